import type { ReactNode } from 'react';
import { navigationIcons, type TabBarEntry } from '@/app/navigation/navigationIcons';
import { Icon } from '@/shared/components/icons/Icon';
import { useSurfaceAwareGutters } from '@/shared/components/layout/useSurfaceAwareGutters';
import { Box } from '@/shared/components/primitives/Box';
import { Text } from '@/shared/components/primitives/Text';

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
