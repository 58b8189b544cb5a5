import { Button } from '@/design/buttons/Button';
import { useSubmitForm } from '@/design/forms/Form';
import { SearchField } from '@/design/forms/SearchField';
import { type GlyphName, Icon } from '@/design/icons/Icon';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';

interface RecipeBrowserHeaderProps {
  hasText: boolean;
  onChangeText: (text: string) => void;
  /** Without one, the button can't be pressed. */
  onPressBack: (() => void) | undefined;
  onPressForward: (() => void) | undefined;
  onPressRefresh: () => void;
}

/** The address bar. */
export function RecipeBrowserHeader({
  hasText,
  onChangeText,
  onPressBack,
  onPressForward,
  onPressRefresh,
}: RecipeBrowserHeaderProps) {
  const submit = useSubmitForm();
  return (
    <SurfaceAwareContainer variant="basicRow" columnGap="s" paddingVertical="s">
      <Box flex={1}>
        <SearchField
          name="address"
          showIcon
          variant="framed"
          textVariant="default"
          withoutFormatting
          autoFocus
          autoCapitalize="none"
          autoCorrect={false}
          clearButtonMode="never"
          returnKeyType="go"
          enterKeyHint="go"
          placeholder="Search or enter website"
          paddingHorizontal="s"
          onChangeText={onChangeText}
          onSubmitEditing={submit}
          RightAlignedComponent={
            hasText ? (
              <Button accessibilityLabel="Reload" marginLeft="xs" onPress={onPressRefresh}>
                <Icon name="ArrowRotateRight" size={16} />
              </Button>
            ) : undefined
          }
        />
      </Box>
      <StepButton icon="ChevronLeft" label="Previous page" onPress={onPressBack} />
      <StepButton icon="ChevronRight" label="Next page" onPress={onPressForward} />
    </SurfaceAwareContainer>
  );
}

interface StepButtonProps {
  icon: GlyphName;
  label: string;
  onPress: (() => void) | undefined;
}

const StepButton = ({ icon, label, onPress }: StepButtonProps) => (
  <Button accessibilityLabel={label} padding="xs" disabled={!onPress} disabledOpacity={0.1} onPress={onPress}>
    <Icon name={icon} size={18} />
  </Button>
);
