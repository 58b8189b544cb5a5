import { useState } from 'react';
import { Keyboard } from 'react-native';
import { FontScale } from '@/core/config/constants';
import { parseTokenFromUrl } from '@/core/navigation/useDeeplinks';
import { reactiveInviteToken } from '@/core/state/reactiveVariables';
import { TextFieldFrame } from '@/design/forms/TextFieldFrame';
import { BackHeader } from '@/design/headers/BackHeader';
import { TextButton } from '@/design/headers/TextButton';
import { useScreenHeader } from '@/design/headers/useScreenHeader';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Text } from '@/design/primitives/Text';
import { palette } from '@/design/theme/palette';
import { spacing } from '@/design/theme/tokens';
import { getFontFamilyFromWeight, textVariants } from '@/design/theme/variants';
import { TextInput } from '@/platform/texts/TextInput';

/** Takes an invitation link that was pasted instead of opened. */
export function JoinFamily() {
  const [link, setLink] = useState('');
  const join = () => {
    const token = parseTokenFromUrl(link.trim());
    if (!token) return;
    reactiveInviteToken(token);
    Keyboard.dismiss();
  };
  useScreenHeader(
    <BackHeader
      title="Join family"
      RightAlignedComponent={<TextButton label="Join" disabled={link === ''} onPress={join} />}
    />,
  );
  return (
    <SurfaceAwareContainer useTabletMaxWidth flex={1} alignSelf="center">
      <Text fontWeight="bold" marginTop="l">
        Invite link
      </Text>
      <Text marginVertical="s">
        Enter the URL given to you by an existing Tarvo user to join their family and start working together.
      </Text>
      <TextFieldFrame>
        <TextInput
          accessibilityLabel="Invite link"
          value={link}
          onChangeText={setLink}
          onSubmitEditing={join}
          placeholder="https://"
          placeholderTextColor={palette.grey}
          maxFontSizeMultiplier={FontScale.Point5}
          keyboardType="url"
          autoCapitalize="none"
          autoCorrect={false}
          autoFocus
          returnKeyType="join"
          enablesReturnKeyAutomatically
          submitBehavior="submit"
          style={style}
        />
      </TextFieldFrame>
    </SurfaceAwareContainer>
  );
}

const style = {
  padding: spacing.m,
  fontFamily: getFontFamilyFromWeight('normal'),
  fontSize: textVariants.default.fontSize,
  color: palette.primary,
};
