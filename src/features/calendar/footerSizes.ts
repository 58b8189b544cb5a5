export const FLOATING_FOOTER_HEIGHT = 60;
export const FLOATING_FOOTER_BUTTON_HEIGHT = 40;

/** For the content of every view, so that its end isn't beneath the buttons. */
export const aboveFooter = { paddingBottom: FLOATING_FOOTER_HEIGHT };
