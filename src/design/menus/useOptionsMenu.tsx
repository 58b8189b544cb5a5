import { createRef, type FC, useState } from 'react';
import { bindInputs } from '../primitives/bindInputs';
import {
  OptionsMenu,
  type OptionsMenuDisplay,
  type OptionsMenuHandle,
  type OptionsMenuProps,
} from './OptionsMenu';

/** Gives the menu to draw, and what opens and closes it. */
export function useOptionsMenu(variant?: string) {
  const [menu] = useState(() => createMenu(variant));
  return menu;
}

function createMenu(variant: string | undefined) {
  const menu = createRef<OptionsMenuHandle>();
  const Component: FC<Omit<OptionsMenuProps, 'ref'>> = bindInputs(OptionsMenu, { ref: menu }, { variant });
  const show = (display?: OptionsMenuDisplay) => menu.current?.show(display);
  const hide = () => menu.current?.hide() ?? Promise.resolve();
  return [Component, show, hide] as const;
}
