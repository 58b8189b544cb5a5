import { resolveInputs } from '@/shared/components/theme/styleInputs';
import { light } from '@/shared/components/theme/theme';

/** How a row looks that is held. */
export const [liftedRow] = resolveInputs(light.boxVariants.draggingRow);
