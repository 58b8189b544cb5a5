import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { addListener } from '@/core/state/eventBus';
import { Button } from '@/design/buttons/Button';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { OptionsButton } from './OptionsButton';
import { useFamilyName } from './useFamilyName';

interface FamilyNameProps {
  subtitle?: string | undefined;
  onPressSubtitle?: (() => void) | undefined;
  /** All in one line. */
  isFlat?: boolean;
}

/** The large title of the tabs. */
export function FamilyName({ subtitle, onPressSubtitle, isFlat = false }: FamilyNameProps) {
  const navigation = useNavigation();
  const { familyName, showEditFamilyNamePrompt } = useFamilyName();

  // Each tab has a title that hears this; only the one in sight asks.
  const ask = useEffectEvent(() => {
    if (navigation.isFocused()) showEditFamilyNamePrompt();
  });
  useEffect(() => addListener('showFamilyRenamePrompt', () => ask()), []);

  return (
    <Box paddingVertical="xs" {...(isFlat && { flexDirection: 'row', alignItems: 'center', columnGap: 'm' })}>
      <Box variant="basicRow" flexShrink={1}>
        <Box role="heading" flexShrink={1}>
          <Button disableFeedback onPress={showEditFamilyNamePrompt}>
            <Text
              variant="headline-l"
              fontWeight="bold"
              color={familyName ? 'softBlack' : 'ctaPrimaryText'}
              paddingRight="xs"
              numberOfLines={isFlat ? 1 : 2}
            >
              {familyName || 'Add family name'}
            </Text>
          </Button>
        </Box>
        <OptionsButton />
      </Box>
      {subtitle !== undefined && (
        <Button alignItems="flex-start" onPress={onPressSubtitle ?? showEditFamilyNamePrompt}>
          <Text color="grey" fontWeight="medium">
            {subtitle}
          </Text>
        </Button>
      )}
    </Box>
  );
}
