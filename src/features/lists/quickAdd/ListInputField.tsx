import { useWatch } from 'react-hook-form';
import { TextButton } from '@/design/buttons/TextButton';
import { TextField, type TextFieldProps } from '@/design/forms/TextField';
import { FolderColorSidebar } from '@/design/layout/FolderColorSidebar';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { type ComponentInput, renderPropsComponent } from '@/design/primitives/renderPropsComponent';
import type { ColorInput } from '@/design/theme/colorMaths';
import { palette } from '@/design/theme/palette';
import { keepFieldFocus } from '@/platform/focus/keepFieldFocus';
import { LeftAlignedComponent } from './LeftAlignedComponent';

interface ListInputFieldProps extends Omit<TextFieldProps, 'onSubmitEditing'> {
  /** False hides the colour strip. */
  showFolderColorSidebarOverride?: boolean | undefined;
  folderColor?: ColorInput | undefined;
  /** Hangs below the field, as one card with it. */
  FooterComponent?: ComponentInput;
  /** Also what the "Add" button does. */
  onSubmitEditing?: (() => void) | undefined;
}

/** The field in which people type one new item after the other. */
export function ListInputField({
  showFolderColorSidebarOverride = true,
  folderColor,
  FooterComponent,
  onSubmitEditing,
  ...field
}: ListInputFieldProps) {
  const text: unknown = useWatch({ name: field.name });
  const lowerCorner = FooterComponent ? 'none' : 'folder';
  return (
    <SurfaceAwareContainer marginVertical="s" {...keepFieldFocus}>
      <Box borderRadius="folder" overflow="hidden">
        <TextField
          variant="filled"
          withoutFormatting
          textVariant="default"
          fontWeight="medium"
          placeholderTextColor={palette.greyDarkest}
          clearButtonMode="never"
          returnKeyType="done"
          enterKeyHint="done"
          submitBehavior="submit"
          blurOnSubmit={false}
          borderBottomLeftRadius={lowerCorner}
          borderBottomRightRadius={lowerCorner}
          LeftAlignedComponent={LeftAlignedComponent}
          RightAlignedComponent={
            text ? (
              <TextButton label="Add" fontWeight="medium" marginLeft="s" onPress={onSubmitEditing} />
            ) : undefined
          }
          {...field}
          onSubmitEditing={() => onSubmitEditing?.()}
        />
        {FooterComponent && (
          <Box
            backgroundColor="whiteDarker"
            borderBottomLeftRadius="textInput"
            borderBottomRightRadius="textInput"
          >
            {renderPropsComponent(FooterComponent)}
          </Box>
        )}
        {showFolderColorSidebarOverride && <FolderColorSidebar color={folderColor} width={5} />}
      </Box>
    </SurfaceAwareContainer>
  );
}
