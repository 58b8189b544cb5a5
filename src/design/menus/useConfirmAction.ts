import { type DialogButton, showDialog } from '@/core/state/dialogs';
import { DEFAULT_ESCAPE_TEXT } from './optionsMenuTexts';

export interface ActionSheetConfiguration {
  options: readonly string[];
  title?: string | undefined;
  destructiveButtonIndex?: number | readonly number[] | undefined;
}

type Callbacks = readonly ((() => void) | undefined)[];

/** Opens an action sheet; the callback at the place of the chosen row runs. */
function confirmAction(configuration: ActionSheetConfiguration = { options: [] }, callbacks: Callbacks = []) {
  const { options, title, destructiveButtonIndex = [] } = configuration;
  const destructive = [destructiveButtonIndex].flat();
  const rows = options.map(
    (text, index): DialogButton => ({
      text,
      style: destructive.includes(index) ? 'destructive' : 'default',
      onPress: () => callbacks[index]?.(),
    }),
  );
  const cancel: DialogButton = {
    text: DEFAULT_ESCAPE_TEXT,
    style: 'cancel',
    onPress: () => callbacks[options.length]?.(),
  };
  showDialog({ kind: 'actionSheet', title, buttons: [...rows, cancel] });
}

const result = [confirmAction] as const;

export const useConfirmAction = () => result;
