let isTabPressed = false;

const hear = (event: Event) => {
  isTabPressed = event instanceof KeyboardEvent && event.key === 'Tab';
};
window.addEventListener('keydown', hear, true);
window.addEventListener('pointerdown', hear, true);

export const isReachedByTab = (): boolean => isTabPressed;
