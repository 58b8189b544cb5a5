import type { ReactNode } from 'react';
import { Icon } from '@/design/icons/Icon';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { navigationIcons, type TabBarEntry } from '@/design/navigation/navigationIcons';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

const IconContainer = ({ children }: { children: ReactNode }) => (
  <Box width={30} alignItems="center" justifyContent="center">
    {children}
  </Box>
);

export function NavigationItem({ item }: { item: TabBarEntry }) {
  const { label, ...icon } = navigationIcons[item];
  const gutter = useSurfaceAwareGutters();
  return (
    <Box variant="touchableRow" flex={1} backgroundColor="white" paddingHorizontal={gutter}>
      <IconContainer>
        <Icon {...icon} />
      </IconContainer>
      <Text flex={1} marginLeft="xl">
        {label}
      </Text>
      <Icon name="DragHandle" color="grey" />
    </Box>
  );
}
