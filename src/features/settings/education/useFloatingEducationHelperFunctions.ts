import type { RefObject } from 'react';
import type { FloatingEducationBoxHandle } from './FloatingEducationBox';

/** For a button that shows a card and may do something else besides. */
const handleOnPress =
  (box: RefObject<FloatingEducationBoxHandle | null>, callback?: () => void) => (): void => {
    box.current?.show();
    callback?.();
  };

const functions = { handleOnPress };

export const useFloatingEducationHelperFunctions = () => functions;
