import { BulkInput } from './rows/BulkInput';
import { InputSectionContainer } from './rows/InputSectionContainer';
import { InputSectionHeader } from './rows/InputSectionHeader';

export const Notes = () => (
  <InputSectionContainer>
    <InputSectionHeader title="Add Notes" />
    <BulkInput name="notes" label="Notes" placeholderText="Add any special notes here" minHeight={100} />
  </InputSectionContainer>
);
