import { Extrapolation, interpolate } from 'react-native-reanimated';
import type { StickingViewProps } from './StickingView.types';

type Stops = StickingViewProps['stops'];

/** Not known to the compiler yet. */
declare class ScrollTimeline extends AnimationTimeline {
  constructor(options: { source: Element; axis: 'x' | 'y' });
}

/** What has come to its end isn't moved in the same frame when the scroll turns back: none does. */
const LONGEST_SCROLL = 10_000;

const shiftAt = (offset: number, stops: Stops): number =>
  interpolate(
    offset,
    stops.map((stop) => stop.offset),
    stops.map((stop) => stop.shift),
    Extrapolation.CLAMP,
  );

/** So long a finger may rest before it scrolls on. */
const HAND_STAYS_MS = 1000;

/**
 * The edge that `source` is scrolled under. Animations run only while a hand is there: at rest they would keep the
 * screen busy, and begun by the scroll itself they would miss its first picture.
 */
function createEdge(source: HTMLElement, isSideways: boolean) {
  const held = new Map<HTMLElement, Stops>();
  let running: Animation[] | undefined;
  let leaving: ReturnType<typeof setTimeout> | undefined;
  const offsetNow = () => (isSideways ? source.scrollLeft : source.scrollTop);
  let offset = offsetNow();
  const move = (shift: number) => (isSideways ? `translateX(${shift}px)` : `translateY(${shift}px)`);
  const timeline = new ScrollTimeline({ source, axis: isSideways ? 'x' : 'y' });

  const rest = (element: HTMLElement, stops: Stops) => {
    const shift = shiftAt(offset, stops);
    element.style.transform = shift ? move(shift) : '';
  };
  const follow = (element: HTMLElement, stops: Stops) => {
    const [first, last] = [stops[0], stops.at(-1)];
    const keyframes = [{ ...first, offset: 0 }, ...stops, { ...last, offset: LONGEST_SCROLL }].map(
      ({ offset: at, shift = 0 }) => ({ offset: at / LONGEST_SCROLL, transform: move(shift) }),
    );
    return element.animate(keyframes, {
      ...{ fill: 'both', timeline, rangeStart: '0px', rangeEnd: `${LONGEST_SCROLL}px` },
    } as KeyframeAnimationOptions);
  };

  const leave = () => {
    for (const [element, stops] of held) rest(element, stops);
    for (const animation of running ?? []) animation.cancel();
    running = undefined;
  };
  const attend = () => {
    running ??= [...held].map(([element, stops]) => follow(element, stops));
    clearTimeout(leaving);
    leaving = setTimeout(leave, HAND_STAYS_MS);
  };
  // Not passive: a finger or a wheel scrolls once they run.
  for (const sign of ['touchmove', 'wheel', 'keydown', 'scroll'])
    source.addEventListener(sign, attend, { passive: false });
  source.addEventListener('scroll', () => {
    offset = offsetNow();
  });
  return {
    /** Gives what lets go of it. */
    hold(element: HTMLElement, stops: Stops): () => void {
      held.set(element, stops);
      rest(element, stops);
      running?.push(follow(element, stops));
      return () => void held.delete(element);
    },
  };
}

const edges = new WeakMap<HTMLElement, ReturnType<typeof createEdge>>();

export function stickingEdgeOf(source: HTMLElement, isSideways: boolean) {
  const edge = edges.get(source) ?? createEdge(source, isSideways);
  edges.set(source, edge);
  return edge;
}
