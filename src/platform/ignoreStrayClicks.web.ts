let first: Element | null = null;

/**
 * New screens and dialogs are there at once: without this, the second click of a double click would press something
 * on them.
 */
export function ignoreStrayClicks(): void {
  const check = (event: MouseEvent) => {
    const target = event.target as Element;
    if (event.detail < 2) first = target;
    else if (first?.isConnected) {
      const isCovered = !first.checkVisibility() || first.closest('dialog') !== target.closest('dialog');
      if (isCovered) event.stopPropagation();
    }
  };
  window.addEventListener('click', check, true);
}
