import { Box } from '../primitives/Box';
import { Shape } from '../primitives/Shape';

/** The look of a switch, for a row that is one itself. */
export const SwitchPicture = ({ isOn }: { isOn: boolean }) => (
  <Box
    width={40}
    height={20}
    borderRadius="pillButton"
    alignItems={isOn ? 'flex-end' : 'flex-start'}
    backgroundColor={isOn ? 'ctaPrimaryButton' : 'greyLight'}
  >
    <Shape variant="circle" size={20} backgroundColor="white" borderWidth={1} borderColor="greyLight" />
  </Box>
);
