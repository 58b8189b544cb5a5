import { Button } from '@/design/buttons/Button';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

interface ToggleSwitchProps<Value> {
  items: readonly { label: string; value: Value }[];
  selected: Value;
  /** Also hears a press on what is selected already. */
  onChange: (value: Value) => void;
}

export const ToggleSwitch = <Value,>({ items, selected, onChange }: ToggleSwitchProps<Value>) => (
  <Box variant="toggleSwitchContainer" role="radiogroup">
    {items.map(({ label, value }) => {
      const isSelected = value === selected;
      return (
        <Button
          key={label}
          accessibilityRole="radio"
          aria-checked={isSelected}
          disableFeedback
          onPress={() => onChange(value)}
        >
          <Box variant={isSelected ? 'toggleSwitchOn' : 'toggleSwitchOff'}>
            <Text
              fontWeight={isSelected ? 'medium' : 'normal'}
              color={isSelected ? undefined : 'greyDarkest'}
            >
              {label}
            </Text>
          </Box>
        </Button>
      );
    })}
  </Box>
);
