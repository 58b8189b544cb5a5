// The queue of system-like dialogs. One host draws them on every platform; any code may ask for one.
export interface DialogButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  /** A colour or its name in the theme, instead of the colour of the style. */
  color?: string | undefined;
  bold?: boolean | undefined;
  /** A prompt hands over what was typed. */
  onPress?: (value: string) => void;
}

export interface Dialog {
  kind: 'alert' | 'prompt' | 'actionSheet';
  title?: string | undefined;
  message?: string | undefined;
  /** An alert without buttons gets "OK". */
  buttons: readonly DialogButton[];
  defaultValue?: string | undefined;
  placeholder?: string | undefined;
  onChangeText?: (value: string) => void;
}

export interface QueuedDialog extends Dialog {
  id: number;
}

let queue: readonly QueuedDialog[] = [];
let lastId = 0;
const watchers = new Set<() => void>();

function change(next: readonly QueuedDialog[]): void {
  queue = next;
  for (const watcher of watchers) watcher();
}

/** Gives a function that takes the dialog away without an answer. */
export function showDialog(dialog: Dialog): () => void {
  lastId += 1;
  const id = lastId;
  change([...queue, { ...dialog, id }]);
  return () => closeDialog(id);
}

export function showAlert(title: string, message?: string, buttons: readonly DialogButton[] = []): void {
  showDialog({ kind: 'alert', title, message, buttons });
}

export function closeDialog(id: number): void {
  if (queue.some((dialog) => dialog.id === id)) change(queue.filter((dialog) => dialog.id !== id));
}

/** For the host: the dialog to draw now. */
export const currentDialog = (): QueuedDialog | undefined => queue[0];

export function watchDialogs(watcher: () => void): () => void {
  watchers.add(watcher);
  return () => watchers.delete(watcher);
}

/** At once, or when everything is answered and the screen takes keys again. */
export function onceAnswered(act: () => void): void {
  if (!currentDialog()) {
    act();
    return;
  }
  const stop = watchDialogs(() => {
    if (currentDialog()) return;
    stop();
    queueMicrotask(act);
  });
}
