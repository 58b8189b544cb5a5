import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import type { SandboxedPageProps } from './SandboxedPage.types';

export function SandboxedPage({ html, label, onFocus, onMessage, ref }: SandboxedPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  useImperativeHandle(ref, () => ({
    send: (text) => frame.current?.contentWindow?.postMessage(text, '*'),
    focus: () => frame.current?.focus(),
    blur: () => frame.current?.blur(),
  }));
  const hear = useEffectEvent(({ source, data }: MessageEvent) => {
    if (source === frame.current?.contentWindow) onMessage(String(data));
  });
  const hearFocus = useEffectEvent(() => {
    if (document.activeElement === frame.current) onFocus();
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => hear(event);
    const focusListener = () => hearFocus();
    window.addEventListener('message', listener);
    window.addEventListener('blur', focusListener);
    return () => {
      window.removeEventListener('message', listener);
      window.removeEventListener('blur', focusListener);
    };
  }, []);
  return (
    <iframe
      ref={frame}
      title={label}
      srcDoc={html}
      sandbox="allow-scripts"
      // A double click that has led here selects the whole frame else.
      style={{ flex: 1, border: 0, userSelect: 'none' }}
    />
  );
}
