import { createRef, type FC, type RefObject, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { bindInputs } from '../primitives/bindInputs';
import { createValueCell, type ValueCell } from '../primitives/createValueCell';
import { Text } from '../primitives/Text';
import { OptionsMenu, type OptionsMenuHandle } from './OptionsMenu';
import { DEFAULT_ESCAPE_TEXT } from './optionsMenuTexts';

interface ErrorSheetInputs {
  variant?: string;
  message: string;
  tryAgainLabel?: string;
  cancelLabel?: string;
  onPressTryAgain?: () => void;
  onPressCancel?: () => void;
}

/** Says what went wrong and offers to try again, with what the host would do at that moment. */
export function useErrorSheet(inputs: ErrorSheetInputs) {
  const [{ latest, sheet }] = useState(() => createErrorSheet(inputs));
  useLayoutEffect(() => latest.write(inputs));
  return sheet;
}

function createErrorSheet(inputs: ErrorSheetInputs) {
  const latest = createValueCell(inputs);
  const menu = createRef<OptionsMenuHandle>();
  const Component: FC<{ variant?: string }> = bindInputs(ErrorSheet, { latest, menu });
  const show = () => menu.current?.show();
  const hide = () => menu.current?.hide() ?? Promise.resolve();
  return { latest, sheet: [Component, show, hide] as const };
}

interface ErrorSheetProps {
  latest: ValueCell<ErrorSheetInputs>;
  menu: RefObject<OptionsMenuHandle | null>;
  variant?: string;
}

function ErrorSheet({ latest, menu, variant }: ErrorSheetProps) {
  const inputs = useSyncExternalStore(latest.watch, latest.read, latest.read);
  const { message, tryAgainLabel = 'Try Again', cancelLabel = DEFAULT_ESCAPE_TEXT } = inputs;
  return (
    <OptionsMenu
      ref={menu}
      variant={variant ?? inputs.variant}
      TitleComponent={<Text marginHorizontal="m">{message}</Text>}
      options={[
        { title: tryAgainLabel, onPress: () => latest.read().onPressTryAgain?.() },
        { title: cancelLabel, onPress: () => latest.read().onPressCancel?.() },
      ]}
    />
  );
}
