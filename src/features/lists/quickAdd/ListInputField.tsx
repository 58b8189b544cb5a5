import { useWatch } from 'react-hook-form';
import { keepFieldFocus } from '@/platform/keepFieldFocus';
import { TextButton } from '@/shared/components/buttons/TextButton';
import { TextField, type TextFieldProps } from '@/shared/components/forms/TextField';
import { SurfaceAwareContainer } from '@/shared/components/layout/SurfaceAwareContainer';
import { Box } from '@/shared/components/primitives/Box';
import {
  type ComponentInput,
  renderPropsComponent,
} from '@/shared/components/primitives/renderPropsComponent';
import type { ColorInput } from '@/shared/components/theme/colorMaths';
import { palette } from '@/shared/components/theme/palette';
import { FolderColorSidebar } from '../listItem/FolderColorSidebar';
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
