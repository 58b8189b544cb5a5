import type { ReactNode } from 'react';
import { Box } from '@/design/primitives/Box';
import { type ComponentInput, renderPropsComponent } from '@/design/primitives/renderPropsComponent';
import { Text } from '@/design/primitives/Text';
import { BoxShadow } from '@/design/shadows/BoxShadow';
import type { ColorShades } from '@/design/theme/colorMaths';

interface PreviewContainerProps {
  title?: string | undefined;
  TitleComponent?: ComponentInput;
  shades: ColorShades;
  children?: ReactNode;
}

/** The white card on a tile. */
export function PreviewContainer({ title, TitleComponent, shades, children }: PreviewContainerProps) {
  return (
    <Box marginTop="s">
      <BoxShadow outerOffset={[0, 0]} innerOffset={[0, 0]} distance={3} borderRadius="blockButton">
        <Box backgroundColor="white" borderRadius="blockButton" overflow="hidden">
          <Header title={title} TitleComponent={TitleComponent} shades={shades} />
          {children}
        </Box>
      </BoxShadow>
    </Box>
  );
}

function Header({ title, TitleComponent, shades }: Omit<PreviewContainerProps, 'children'>) {
  const [, darkest, , mid] = shades;
  if (!title && !TitleComponent) return null;
  return (
    <Box style={{ backgroundColor: darkest }} paddingHorizontal="xs" paddingVertical="xxs">
      {renderPropsComponent(
        TitleComponent,
        <Text variant="microtext" fontWeight="bold" numberOfLines={1} hexColor={mid}>
          {title}
        </Text>,
      )}
    </Box>
  );
}
