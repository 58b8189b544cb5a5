/** In a browser the focus never leaves by itself what it was moved to. */
export { moveFocus as holdFocus } from './moveFocus';
