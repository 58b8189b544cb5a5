import { resolveInputs } from '../theme/styleInputs';
import { light } from '../theme/theme';

/** How a row looks that is held. */
export const [liftedRow] = resolveInputs(light.boxVariants.draggingRow);
