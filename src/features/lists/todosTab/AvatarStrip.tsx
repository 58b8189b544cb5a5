import { UNASSIGNED_USER } from '@/core/config/constants';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { ScrollView } from '@/design/scrolling/ScrollView';
import { spacing } from '@/design/theme/tokens';
import { FramedAvatar, UnassignedAvatar } from './FramedAvatar';
import { useUserFilter } from './useUserFilter';

/** Chooses whose to-dos are shown. */
export function AvatarStrip() {
  const { people, isSelected, toggle } = useUserFilter();
  const gutter = useSurfaceAwareGutters();
  const propsOf = (id: string) => ({ selected: isSelected(id), onPress: () => toggle(id) });
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={{ flexGrow: 0, flexShrink: 0 }}
      contentContainerStyle={{
        columnGap: spacing.xs,
        paddingHorizontal: spacing[gutter],
        paddingVertical: spacing.xxs,
      }}
    >
      <UnassignedAvatar {...propsOf(UNASSIGNED_USER.id)} />
      {people.map(({ id, ...person }) => (
        <FramedAvatar key={id} {...person} {...propsOf(id)} />
      ))}
    </ScrollView>
  );
}
