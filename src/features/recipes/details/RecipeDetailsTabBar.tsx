import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { Button } from '@/design/buttons/Button';
import { Box } from '@/design/primitives/Box';
import { Divider } from '@/design/primitives/Divider';
import { Text } from '@/design/primitives/Text';
import { type ColorInput, hexColorFromThemeColor } from '@/design/theme/colorMaths';

interface RecipeDetailsTabBarProps extends Pick<BottomTabBarProps, 'state' | 'descriptors' | 'navigation'> {
  /** Of the bar below the tab that is shown. */
  activeColor: ColorInput | null | undefined;
}

export function RecipeDetailsTabBar({
  state,
  descriptors,
  navigation,
  activeColor,
}: RecipeDetailsTabBarProps) {
  const press = (key: string, name: string, isActive: boolean) => {
    const { defaultPrevented } = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true });
    if (!isActive && !defaultPrevented) navigation.navigate(name);
  };
  return (
    <Box backgroundColor="white">
      <Box role="tablist" flexDirection="row" columnGap="l" paddingHorizontal="xl">
        {state.routes.map(({ key, name }, index) => {
          const isActive = index === state.index;
          return (
            <Button
              key={key}
              accessibilityRole="tab"
              aria-selected={isActive}
              paddingTop="xs"
              onPress={() => press(key, name, isActive)}
            >
              <Box rowGap="xs">
                <Text variant="metadata-m" fontWeight="medium">
                  {descriptors[key]?.options.title}
                </Text>
                <Box
                  height={4}
                  borderTopLeftRadius="badge"
                  borderTopRightRadius="badge"
                  style={{
                    backgroundColor:
                      isActive && activeColor ? hexColorFromThemeColor(activeColor) : undefined,
                  }}
                />
              </Box>
            </Button>
          );
        })}
      </Box>
      <Divider variant="horizontal" color="neutralGrey" />
    </Box>
  );
}
