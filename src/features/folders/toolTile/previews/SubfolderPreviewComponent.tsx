import { getReadableToolType } from '@/core/texts/readableToolType';
import { Text } from '@/design/primitives/Text';
import type { ColorShades } from '@/design/theme/colorMaths';
import type { SubfolderPreview, ToolRecord } from '@/features/tools/toolRecord';
import { countOf } from './countOf';
import { EmptyComponent } from './EmptyComponent';
import { PreviewContainer } from './PreviewContainer';
import { PreviewRow } from './PreviewRow';

const ROWS = 4;

export function SubfolderPreviewComponent({ tool, shades }: { tool: SubfolderPreview; shades: ColorShades }) {
  const [, , , mid, text] = shades;
  const tools: readonly ToolRecord[] = tool.items ?? [];
  if (tools.length === 0) return <EmptyComponent textColor={mid} />;
  return (
    <PreviewContainer title={countOf(tools.length, 'item')} shades={shades}>
      {tools.slice(0, ROWS).map(({ __typename, id, name }, index) => (
        <PreviewRow key={`${__typename}-${id}`} shades={shades} hasDivider={index < tools.length - 1}>
          <Text variant="microtext" numberOfLines={1} hexColor={text}>
            {name}
          </Text>
          <Text variant="submicrotext" lineHeight={16} numberOfLines={1} hexColor={mid}>
            {getReadableToolType(__typename)}
          </Text>
        </PreviewRow>
      ))}
    </PreviewContainer>
  );
}
