import { useReactiveSettings } from '@/core/state/settings';
import type { CoverPhotoInfoFragment } from '@/graphql/operations.generated';

type Photo = Pick<CoverPhotoInfoFragment, 'url' | 'mobileUrl'> | null | undefined;

/** The whole photo or its crop. Without a size, as the user wants to see folders. */
export function useFolderPhotoUrl(coverPhoto: Photo, size?: 'original' | '16:9'): string | undefined {
  const { photoSize } = useReactiveSettings('dashboard').folders;
  const whole = coverPhoto?.url || undefined;
  const crop = coverPhoto?.mobileUrl || undefined;
  if (size === 'original') return whole ?? crop;
  if (!size && photoSize === 'original') return whole;
  return crop ?? whole;
}
