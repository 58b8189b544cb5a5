// The queue of system-like dialogs. One host draws them on every platform; any code may ask for one.
export interface DialogButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  /** A prompt hands over what was typed. */
  onPress?: (value: string) => void;
}

export interface Dialog {
  kind: 'alert' | 'prompt' | 'actionSheet';
  title?: string;
  message?: string;
  /** An alert without buttons gets "OK". */
  buttons: readonly DialogButton[];
  defaultValue?: string;
  placeholder?: string;
}

let queue: readonly Dialog[] = [];
const watchers = new Set<() => void>();

function change(next: readonly Dialog[]): void {
  queue = next;
  for (const watcher of watchers) watcher();
}

export function showDialog(dialog: Dialog): void {
  change([...queue, dialog]);
}

export function showAlert(title: string, message?: string, buttons: readonly DialogButton[] = []): void {
  showDialog({ kind: 'alert', title, message, buttons });
}

export function closeDialog(dialog: Dialog): void {
  change(queue.filter((other) => other !== dialog));
}

/** For the host: the dialog to draw now. */
export const currentDialog = (): Dialog | undefined => queue[0];

export function watchDialogs(watcher: () => void): () => void {
  watchers.add(watcher);
  return () => watchers.delete(watcher);
}
