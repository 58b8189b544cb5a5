/** Every view leaves as much room below its content. */
export const FLOATING_FOOTER_HEIGHT = 60;
export const FLOATING_FOOTER_BUTTON_HEIGHT = 40;
