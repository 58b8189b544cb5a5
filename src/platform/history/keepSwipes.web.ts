/** A browser would take a swipe beyond the first column for a step back, out of the app. */
export function keepSwipes(): void {
  document.documentElement.style.overscrollBehaviorX = 'none';
}
