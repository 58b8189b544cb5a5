import { useController, useFormContext } from 'react-hook-form';
import { Button } from '../buttons/Button';
import { Icon } from '../icons/Icon';
import { Box } from '../primitives/Box';
import { Shape } from '../primitives/Shape';
import { Text } from '../primitives/Text';

const MAX = 99;

export function CounterField({ name }: { name: string }) {
  const { setValue } = useFormContext();
  const { field } = useController({ name });
  const count = Number(field.value);
  const set = (next: number) =>
    setValue(name, next, { shouldDirty: true, shouldTouch: true, shouldValidate: true });
  const button = (icon: 'MinusSign' | 'PlusSign') => (
    <Shape variant="circle" size={40} borderColor="greyLightest">
      <Icon name={icon} width={12} />
    </Shape>
  );
  return (
    <Box variant="basicRow" justifyContent="center">
      <Button
        flex={3}
        alignItems="flex-end"
        accessibilityLabel="One less"
        disabled={count < 1}
        onPress={() => set(count - 1)}
      >
        {button('MinusSign')}
      </Button>
      <Text flex={2} variant="display-xxl" fontWeight="medium" textAlign="center">
        {count}
      </Text>
      <Button
        flex={3}
        alignItems="flex-start"
        accessibilityLabel="One more"
        disabled={count >= MAX}
        onPress={() => set(count + 1)}
      >
        {button('PlusSign')}
      </Button>
    </Box>
  );
}
