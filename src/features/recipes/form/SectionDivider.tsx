import { Divider } from '@/design/primitives/Divider';

export const SectionDivider = () => <Divider variant="horizontal" thickness={1} color="greyLightest" />;
