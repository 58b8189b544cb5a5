import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import type { SandboxedPageProps } from './SandboxedPage.types';

export function SandboxedPage({ html, label, onMessage, ref }: SandboxedPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  useImperativeHandle(ref, () => ({
    send: (text) => frame.current?.contentWindow?.postMessage(text, '*'),
    focus: () => frame.current?.focus(),
  }));
  const hear = useEffectEvent(({ source, data }: MessageEvent) => {
    if (source === frame.current?.contentWindow) onMessage(String(data));
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => hear(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);
  return (
    <iframe ref={frame} title={label} srcDoc={html} sandbox="allow-scripts" style={{ flex: 1, border: 0 }} />
  );
}
