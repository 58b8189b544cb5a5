import { useState } from 'react';

const MOVE_MS = 50;

/** A note is being edited while its text has the focus, or, by keyboard, one of the buttons around it. */
export function useEditMode() {
  const [isEditing, setIsEditing] = useState(false);
  const [handlers] = useState(() => createHandlers(setIsEditing));
  return { isEditing, ...handlers };
}

function createHandlers(setIsEditing: (isEditing: boolean) => void) {
  const focused = new Set<string>();
  const handlersOf = (place: string) => ({
    onFocus() {
      focused.add(place);
      setIsEditing(true);
    },
    onBlur() {
      focused.delete(place);
      // The focus leaves one place before it reaches the other.
      setTimeout(() => setIsEditing(focused.size > 0), MOVE_MS);
    },
  });
  return {
    text: handlersOf('text'),
    tools: handlersOf('tools'),
    endEditing() {
      focused.clear();
      setIsEditing(false);
    },
  };
}
