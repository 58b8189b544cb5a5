import { type CSSProperties, type MouseEvent, useLayoutEffect, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import type { ModalLayerProps } from './ModalLayer.types';

const CLEAR_BACKDROP = 'dialog::backdrop { background: none }';
const style: CSSProperties = {
  position: 'fixed',
  inset: 0,
  zIndex: 9999,
  display: 'flex',
  flexDirection: 'column',
  width: '100%',
  height: '100%',
  maxWidth: 'none',
  maxHeight: 'none',
  padding: 0,
  border: 0,
  background: 'none',
  outline: 'none',
};

/** The second click of a double click lands beside the text field that the first one opened. */
function keepFocus(event: MouseEvent): void {
  const target = event.target as Element;
  if (!target.closest('button, input, textarea, [tabindex="0"]')) event.preventDefault();
}

/** The browser keeps the focus inside an open dialog and draws it above all others. */
export function ModalLayer({ label, active = true, initialFocusId, children }: ModalLayerProps) {
  const dialog = useRef<HTMLDialogElement>(null);
  const [opener] = useState(() => document.activeElement);

  useLayoutEffect(() => {
    const element = dialog.current;
    const returnFocus = () => opener instanceof HTMLElement && opener.focus({ preventScroll: true });
    if (!element) return;
    if (!active) {
      // React has just put the focus back into the closed dialog.
      returnFocus();
      return;
    }
    // A text field took the focus while it was mounted; opening would move it away.
    const chosen = element.contains(document.activeElement) ? document.activeElement : null;
    element.showModal();
    const first = chosen ?? (initialFocusId ? document.getElementById(initialFocusId) : null);
    if (first instanceof HTMLElement) first.focus();
    return () => {
      const field = opener instanceof HTMLTextAreaElement ? opener : null;
      const [from, to] = [field?.selectionStart ?? 0, field?.selectionEnd ?? 0];
      element.close();
      returnFocus();
      // Closing puts it in front of a text that has changed meanwhile.
      field?.setSelectionRange(from, to);
    };
  }, [active, initialFocusId, opener]);

  return createPortal(
    <dialog
      ref={dialog}
      aria-label={label}
      style={style}
      onCancel={(event) => event.preventDefault()}
      onMouseDown={keepFocus}
    >
      <style>{CLEAR_BACKDROP}</style>
      {children}
    </dialog>,
    document.body,
  );
}
