import { palette } from './palette';
import { borderRadii, spacing } from './tokens';
import { avatarVariants, boxVariants, buttonVariants, textVariants } from './variants';

/** The one look of the app, for code that needs values; views take the names. */
export const light = {
  colors: palette,
  spacing,
  borderRadii,
  boxVariants,
  textVariants,
  buttonVariants,
  avatarVariants,
};
