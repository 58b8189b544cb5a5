import { useReactiveVar } from '@apollo/client/react';
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { useEffect, useState } from 'react';
import { NAVIGATION_HEADER_BUTTON_HEIGHT } from '@/core/config/constants';
import { reactiveMealPlanPreferencesFormConfig } from '@/core/state/reactiveVariables';
import { PillButtonWithOpacity } from '@/design/headers/PillButtonWithOpacity';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { ScreenWithBackground } from '@/design/images/ScreenWithBackground';
import { Box } from '@/design/primitives/Box';
import { MealPlanPreferencesCategoryButton } from './MealPlanPreferencesCategoryButton';
import { saveLabel, steps } from './preferenceSteps';

/** The second tap of a double tap would pass a step that nobody has seen. */
const SETTLE_MS = 300;

interface PreferencesTabBarProps extends Pick<BottomTabBarProps, 'state' | 'navigation'> {
  isFirstSetup: boolean;
  onLeaveDirty: () => void;
  onFinish: () => void;
}

/** The header of the wizard: its steps, and what saves the current one. */
export function PreferencesTabBar({
  state,
  navigation,
  isFirstSetup,
  onLeaveDirty,
  onFinish,
}: PreferencesTabBarProps) {
  const { index } = state;
  const current = steps[index]?.name ?? 'Diet';
  const { isDirty, submit } = useReactiveVar(reactiveMealPlanPreferencesFormConfig)[current];
  const [settledIndex, setSettledIndex] = useState(index);
  useEffect(() => {
    const timer = setTimeout(() => setSettledIndex(index), SETTLE_MS);
    return () => clearTimeout(timer);
  }, [index]);
  const open = (next: number) => {
    const step = steps[next];
    if (step) navigation.navigate(step.name, state.routes[index]?.params);
  };
  const saveAndGoOn = () => {
    submit?.();
    if (index < steps.length - 1) open(index + 1);
    else onFinish();
  };
  const goTo = (next: number) => {
    if (next === index) return;
    open(next);
    submit?.();
  };
  return (
    <Box backgroundColor="white">
      <ScreenWithBackground variant="purple" modal style={{ paddingBottom: NAVIGATION_HEADER_BUTTON_HEIGHT }}>
        <ScreenHeader
          variant="modalCenteredTitle"
          backgroundOpacity={0}
          LeftAlignedComponent={
            <TextButton label="Cancel" color="primary" onPress={isDirty ? onLeaveDirty : onFinish} />
          }
          RightAlignedComponent={
            <PillButtonWithOpacity
              label={saveLabel({ index, isFirstSetup, isDirty })}
              textColor="white"
              backgroundColor="softBlack"
              backgroundOpacity={1}
              disabled={settledIndex !== index}
              disabledOpacity={1}
              onPress={saveAndGoOn}
            />
          }
        />
      </ScreenWithBackground>
      <Box
        role="tablist"
        flexDirection="row"
        justifyContent="center"
        columnGap="xs"
        style={{ marginTop: -NAVIGATION_HEADER_BUTTON_HEIGHT }}
      >
        {steps.map(({ name, icon }, position) => (
          <MealPlanPreferencesCategoryButton
            key={name}
            icon={icon}
            label={name}
            active={position === index}
            enabled={!isFirstSetup || position <= index}
            onPress={() => goTo(position)}
          />
        ))}
      </Box>
    </Box>
  );
}
