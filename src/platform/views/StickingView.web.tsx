import { type CSSProperties, useLayoutEffect, useRef } from 'react';
import type { StickingViewProps } from './StickingView.types';
import { stickingEdgeOf } from './stickingEdge.web';

const column: CSSProperties = { display: 'flex', flexDirection: 'column' };

function BrowserView({ rows, stops, isSideways, children }: StickingViewProps) {
  const view = useRef<HTMLDivElement>(null);
  const text = JSON.stringify(stops);
  useLayoutEffect(() => {
    let leave: (() => void) | undefined;
    const stick = () => {
      const source = rows?.current?.getScrollableNode() as unknown as HTMLElement | undefined;
      if (view.current && source)
        leave = stickingEdgeOf(source, isSideways).hold(view.current, JSON.parse(text));
    };
    // What scrolls is known once all around this is there, too, and still before the next picture.
    queueMicrotask(stick);
    return () => leave?.();
  }, [rows, text, isSideways]);
  return (
    <div ref={view} style={column}>
      {children}
    </div>
  );
}

/** Moved by the browser itself, in the same frame as what scrolls, however busy the page is. Older ones can't. */
export const StickingView = 'ScrollTimeline' in globalThis ? BrowserView : undefined;
