import { memo } from 'react';
import { loadLater } from '@/core/timing/loadLater';
import { WaitForCode } from '@/core/timing/WaitForCode';
import { Box } from '@/design/primitives/Box';
import type { ColorShades } from '@/design/theme/colorMaths';
import { spacing } from '@/design/theme/tokens';
import type { NotePreview } from '@/features/tools/toolRecord';
import { EmptyComponent } from './EmptyComponent';
import { PreviewContainer } from './PreviewContainer';

const MAX_HEIGHT = 144;
// A large library that only notes need.
const { HTMLRenderer } = loadLater(() => import('./HTMLRenderer'));

interface NotePreviewComponentProps {
  tool: NotePreview;
  shades: ColorShades;
  tileWidth: number;
}

export const NotePreviewComponent = memo(function NotePreviewComponent({
  tool,
  shades,
  tileWidth,
}: NotePreviewComponentProps) {
  const [, , , mid, text] = shades;
  if (!tool.preview) return <EmptyComponent aiGeneratingAt={tool.aiGeneratingAt} textColor={mid} />;
  return (
    <PreviewContainer shades={shades}>
      <Box margin="xs" maxHeight={MAX_HEIGHT} overflow="hidden" pointerEvents="none">
        <WaitForCode>
          <HTMLRenderer
            source={{ html: tool.preview }}
            contentWidth={tileWidth - 2 * spacing.xs}
            textColor={text}
          />
        </WaitForCode>
      </Box>
    </PreviewContainer>
  );
});
