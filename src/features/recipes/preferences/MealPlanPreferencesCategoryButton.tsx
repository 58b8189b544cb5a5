import type { ReactNode } from 'react';
import { Button } from '@/design/buttons/Button';
import { type GlyphName, Icon } from '@/design/icons/Icon';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { SimpleShadow } from '@/design/shadows/SimpleShadow';

interface MealPlanPreferencesCategoryButtonProps {
  icon: GlyphName;
  label: string;
  active: boolean;
  enabled: boolean;
  onPress: () => void;
}

/** A step of the wizard, as a tile. */
export function MealPlanPreferencesCategoryButton({
  icon,
  label,
  active,
  enabled,
  onPress,
}: MealPlanPreferencesCategoryButtonProps) {
  const color = active || enabled ? 'primary' : 'grey';
  return (
    <ButtonShadow>
      <Button
        accessibilityRole="tab"
        aria-selected={active}
        width={78}
        height={73}
        backgroundColor="white"
        borderRadius="widget"
        disabled={!enabled && !active}
        disabledOpacity={1}
        disableFeedback
        onPress={onPress}
      >
        <Box alignItems="center" justifyContent="center" rowGap="xs" flex={1}>
          <Icon name={icon} size={24} color={color} />
          <Text variant="metadata-s" fontWeight="medium" color={color}>
            {label}
          </Text>
          {active && <ColorBar />}
        </Box>
      </Button>
    </ButtonShadow>
  );
}

const ButtonShadow = ({ children }: { children: ReactNode }) => (
  <SimpleShadow offset={[0, 1]} distance={2} opacity={0.07} borderRadius="widget">
    <SimpleShadow offset={[0, 2]} distance={4} opacity={0.04} borderRadius="widget">
      {children}
    </SimpleShadow>
  </SimpleShadow>
);

/** Half of it is hidden below the tile's edge. */
const ColorBar = () => (
  <Box position="absolute" bottom={-4} width={60} height={8} backgroundColor="purple" borderRadius="badge" />
);
