import { emitEvent } from '@/core/state/eventBus';
import { PickRow } from '@/design/pickers/PickRow';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import type { SectionDataFragment } from '@/graphql/operations.generated';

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
        <PickRow
          key={id}
          isSelected={id === selectedSectionId}
          checkSize={22}
          onPress={() => {
            emitEvent('selectSection', id);
            onSelect?.();
          }}
        >
          <Text flexShrink={1}>{name}</Text>
        </PickRow>
      ))}
      <Box height={bottomPadding} />
    </>
  );
}
