import { Box } from '@/design/primitives/Box';
import { type ComponentInput, renderPropsComponent } from '@/design/primitives/renderPropsComponent';
import { Text } from '@/design/primitives/Text';

interface BottomPanelContentProps {
  title: string;
  description: string;
  FooterComponent?: ComponentInput;
}

export const BottomPanelContent = ({ title, description, FooterComponent }: BottomPanelContentProps) => (
  <Box flex={1} alignItems="center" padding="l">
    <Text variant="display-s" fontWeight="medium">
      {title}
    </Text>
    <Text textAlign="center" marginTop="xs">
      {description}
    </Text>
    {renderPropsComponent(FooterComponent)}
  </Box>
);
