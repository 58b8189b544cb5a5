import { useLayoutEffect, useRef } from 'react';
import { type HostInstance, View } from 'react-native';
import type { StickingViewProps } from './StickingView.types';

/** Not known to the compiler yet. */
declare class ScrollTimeline extends AnimationTimeline {
  constructor(options: { source: Element; axis: 'x' | 'y' });
}

/** What has come to its end isn't moved in the same frame when the scroll turns back: none does. */
const LONGEST_SCROLL = 10_000;

const timelines = new WeakMap<Element, ScrollTimeline>();

function timelineOf(source: Element, isSideways: boolean): ScrollTimeline {
  const timeline = timelines.get(source) ?? new ScrollTimeline({ source, axis: isSideways ? 'x' : 'y' });
  timelines.set(source, timeline);
  return timeline;
}

function BrowserView({ rows, stops, isSideways, children }: StickingViewProps) {
  const view = useRef<HostInstance>(null);
  const text = JSON.stringify(stops);
  useLayoutEffect(() => {
    let animation: Animation | undefined;
    const stick = () => {
      const element = view.current as unknown as HTMLElement | null;
      const source = rows?.current?.getScrollableNode() as unknown as HTMLElement | undefined;
      if (!element || !source) return;
      const places: StickingViewProps['stops'] = JSON.parse(text);
      const [first, last] = [places[0], places.at(-1)];
      const keyframes = [{ ...first, offset: 0 }, ...places, { ...last, offset: LONGEST_SCROLL }].map(
        ({ offset, shift = 0 }) => ({
          offset: offset / LONGEST_SCROLL,
          transform: isSideways ? `translateX(${shift}px)` : `translateY(${shift}px)`,
        }),
      );
      animation = element.animate(keyframes, {
        fill: 'both',
        timeline: timelineOf(source, isSideways),
        rangeStart: '0px',
        rangeEnd: `${LONGEST_SCROLL}px`,
      } as KeyframeAnimationOptions);
    };
    // What scrolls is known once all around this is there, too, and still before the next picture.
    queueMicrotask(stick);
    return () => animation?.cancel();
  }, [rows, text, isSideways]);
  return <View ref={view}>{children}</View>;
}

/** Moved by the browser itself, in the same frame as what scrolls, however busy the page is. Older ones can't. */
export const StickingView = 'ScrollTimeline' in globalThis ? BrowserView : undefined;
