import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { isGoingOn } from '@/core/navigation/goOn';
import { showDialog } from '@/core/state/dialogs';
import { keepPage } from '@/platform/history/keepPage';
import { DEFAULT_CONFIRM_TITLE, DEFAULT_ESCAPE_TEXT } from '../menus/optionsMenuTexts';

export const exitFormSubtitle = 'Once you leave this form, changes you have made may not be saved.';
export const LEAVE_FORM = 'Yes, leave this form';

/**
 * For a screen with unsaved changes: a link, a notice, a reminder, a swipe, or whatever else would take it away asks
 * first, also when it would take a card that holds the screen. Only what the screen does itself passes: closing, and
 * `goOn`.
 */
export function useKeepChanges(hasChanges: boolean): void {
  const navigation = useNavigation();
  const takeBack = useRef(() => {});
  usePreventRemove(hasChanges, ({ data }) => {
    const leave = () => navigation.dispatch(data.action);
    if (isGoingOn()) {
      leave();
      return;
    }
    takeBack.current();
    // Above all screens: the form may lie beneath others.
    takeBack.current = showDialog({
      kind: 'actionSheet',
      title: DEFAULT_CONFIRM_TITLE,
      message: exitFormSubtitle,
      buttons: [
        { text: LEAVE_FORM, onPress: leave },
        { text: DEFAULT_ESCAPE_TEXT, style: 'cancel' },
      ],
    });
  });
  useEffect(() => {
    if (!hasChanges) return;
    const letPageGo = keepPage();
    return () => {
      takeBack.current();
      letPageGo();
    };
  }, [hasChanges]);
}
