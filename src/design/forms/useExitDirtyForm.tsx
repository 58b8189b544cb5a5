import { useState } from 'react';
import { useGoBack } from '../headers/useGoBack';
import { DEFAULT_ESCAPE_TEXT } from '../menus/optionsMenuTexts';
import { useOptionsMenu } from '../menus/useOptionsMenu';
import { bindInputs } from '../primitives/bindInputs';

const exitFormSubtitle = 'Once you leave this form, changes you have made may not be saved.';

/** Asks before a form with unsaved changes is left. The screen draws `ConfirmAction`. */
export function useExitDirtyForm() {
  const goBack = useGoBack();
  const [Menu, showConfirmAction, hideConfirmAction] = useOptionsMenu();
  const [exitFormActions] = useState(() => [
    { title: 'Yes, leave this form', onPress: goBack },
    { title: DEFAULT_ESCAPE_TEXT },
  ]);
  const [ConfirmAction] = useState<typeof Menu>(() =>
    bindInputs(Menu, { type: 'confirm' }, { subtitle: exitFormSubtitle, options: exitFormActions }),
  );
  return { exitFormSubtitle, exitFormActions, showConfirmAction, hideConfirmAction, ConfirmAction };
}
