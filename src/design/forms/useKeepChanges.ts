import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { isGoingOn } from '@/core/navigation/goOn';
import { showDialog } from '@/core/state/dialogs';
import { keepPage } from '@/platform/history/keepPage';
import { DEFAULT_CONFIRM_TITLE, DEFAULT_ESCAPE_TEXT } from '../menus/optionsMenuTexts';

export const exitFormSubtitle = 'Once you leave this form, changes you have made may not be saved.';
export const LEAVE_FORM = 'Yes, leave this form';

/**
 * For a screen with unsaved changes: a link, a notice, a reminder, or whatever else would take it away asks first. Only
 * what the screen does itself passes: closing, and `goOn`.
 */
export function useKeepChanges(hasChanges: boolean): void {
  const navigation = useNavigation();
  useEffect(() => {
    if (!hasChanges) return;
    let takeBack = () => {};
    const letGo = navigation.addListener('beforeRemove', (event) => {
      if (isGoingOn()) return;
      event.preventDefault();
      takeBack();
      // Above all screens: the form may lie beneath others.
      takeBack = showDialog({
        kind: 'actionSheet',
        title: DEFAULT_CONFIRM_TITLE,
        message: exitFormSubtitle,
        buttons: [
          { text: LEAVE_FORM, onPress: () => navigation.dispatch(event.data.action) },
          { text: DEFAULT_ESCAPE_TEXT, style: 'cancel' },
        ],
      });
    });
    const letPageGo = keepPage();
    return () => {
      takeBack();
      letGo();
      letPageGo();
    };
  }, [navigation, hasChanges]);
}
