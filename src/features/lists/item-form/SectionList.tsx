import { emitEvent } from '@/app/state/eventBus';
import type { SectionDataFragment } from '@/graphql/operations.generated';
import { TouchableRow } from '@/shared/components/buttons/TouchableRow';
import { Icon } from '@/shared/components/icons/Icon';
import { Box } from '@/shared/components/primitives/Box';
import { Text } from '@/shared/components/primitives/Text';

interface SectionListProps {
  selectedSectionId: string | null | undefined;
  sections: readonly Pick<SectionDataFragment, 'id' | 'name'>[];
  bottomPadding?: number | undefined;
  onSelect?: (() => void) | undefined;
}

/** The sections of a list, to pick one. */
export function SectionList({ selectedSectionId, sections, bottomPadding = 0, onSelect }: SectionListProps) {
  return (
    <>
      {sections.map(({ id, name }) => (
        <TouchableRow
          key={id}
          variant="touchableRow"
          alignItems="stretch"
          paddingVertical="s"
          aria-selected={id === selectedSectionId}
          onPress={() => {
            emitEvent('selectSection', id);
            onSelect?.();
          }}
        >
          <Text flexShrink={1}>{name}</Text>
          {id === selectedSectionId && <Icon name="Check" size={22} color="green" />}
        </TouchableRow>
      ))}
      <Box height={bottomPadding} />
    </>
  );
}
