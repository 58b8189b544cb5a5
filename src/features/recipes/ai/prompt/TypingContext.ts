import { createContext } from 'react';

/** Whether the prompt is being typed. Browsers tell nothing of a keyboard, so the field's focus counts. */
export const TypingContext = createContext(false);
