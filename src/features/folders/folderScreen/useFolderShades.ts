import { translateColorValues } from '@/design/theme/colorMaths';
import { useDiscussionByExternalChatId } from '../data/folderLookups';

/** The colours of the folder that a screen is shown in. */
export function useFolderShades() {
  const { discussion } = useDiscussionByExternalChatId();
  const [base, , , , highlight] = translateColorValues(discussion?.background || 'almond');
  return { base, highlight };
}
