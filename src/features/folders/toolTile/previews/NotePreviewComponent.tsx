import { memo } from 'react';
import { Box } from '@/shared/components/primitives/Box';
import type { ColorShades } from '@/shared/components/theme/colorMaths';
import { spacing } from '@/shared/components/theme/tokens';
import type { NotePreview } from '../toolRecord';
import { EmptyComponent } from './EmptyComponent';
import { HTMLRenderer } from './HTMLRenderer';
import { PreviewContainer } from './PreviewContainer';

const MAX_HEIGHT = 144;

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
        <HTMLRenderer
          source={{ html: tool.preview }}
          contentWidth={tileWidth - 2 * spacing.xs}
          textColor={text}
        />
      </Box>
    </PreviewContainer>
  );
});
