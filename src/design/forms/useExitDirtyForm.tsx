import { useState } from 'react';
import { useGoBack } from '../headers/useGoBack';
import { DEFAULT_ESCAPE_TEXT } from '../menus/optionsMenuTexts';
import { useOptionsMenu } from '../menus/useOptionsMenu';
import { bindInputs } from '../primitives/bindInputs';
import { exitFormSubtitle, LEAVE_FORM } from './useKeepChanges';

/** The question of a form's own "Cancel". The screen draws `ConfirmAction`. */
export function useExitDirtyForm() {
  const goBack = useGoBack();
  const [Menu, showConfirmAction, hideConfirmAction] = useOptionsMenu();
  const [exitFormActions] = useState(() => [
    { title: LEAVE_FORM, onPress: goBack },
    { title: DEFAULT_ESCAPE_TEXT },
  ]);
  const [ConfirmAction] = useState<typeof Menu>(() =>
    bindInputs(Menu, { type: 'confirm' }, { subtitle: exitFormSubtitle, options: exitFormActions }),
  );
  return { exitFormSubtitle, exitFormActions, showConfirmAction, hideConfirmAction, ConfirmAction };
}
