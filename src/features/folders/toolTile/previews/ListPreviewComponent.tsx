import { Text } from '@/design/primitives/Text';
import { Emoji } from '@/design/text/Emoji';
import type { ColorShades } from '@/design/theme/colorMaths';
import type { CheckListPreview, TodoListPreview } from '@/features/tools/toolRecord';
import { TaskStatus } from '@/graphql/operations.generated';
import { countOf } from './countOf';
import { EmptyComponent } from './EmptyComponent';
import { PreviewContainer } from './PreviewContainer';
import { PreviewRow } from './PreviewRow';

interface ListPreviewComponentProps {
  tool: TodoListPreview | CheckListPreview;
  shades: ColorShades;
}

interface Row {
  key: string;
  name: string | null;
  emoji?: string | null;
  status?: TaskStatus | null;
}

/** The first items of a to-do list, checklist or shopping list. */
export function ListPreviewComponent({ tool, shades }: ListPreviewComponentProps) {
  const [, , , mid, text] = shades;
  const items: readonly Row[] = tool.items?.nodes ?? [];
  if (items.length === 0) return <EmptyComponent aiGeneratingAt={tool.aiGeneratingAt} textColor={mid} />;
  return (
    <PreviewContainer title={countOf(tool.pendingCount ?? 0, 'item')} shades={shades}>
      {items.map(({ key, name, emoji, status }, index) => (
        <PreviewRow
          key={key}
          shades={shades}
          hasDivider={index < items.length - 1}
          variant="basicRowTopAligned"
          columnGap="xxs"
        >
          {emoji?.trim() ? <Emoji variant="microtext">{emoji}</Emoji> : null}
          <Text
            variant="microtext"
            flexShrink={1}
            numberOfLines={3}
            hexColor={text}
            textDecorationLine={status === TaskStatus.complete ? 'line-through' : 'none'}
          >
            {name}
          </Text>
        </PreviewRow>
      ))}
    </PreviewContainer>
  );
}
