import { TagsInputField } from '@/design/forms/TagsInputField';
import { InputSectionContainer } from './rows/InputSectionContainer';
import { InputSectionHeader } from './rows/InputSectionHeader';

export const Tags = () => (
  <InputSectionContainer>
    <InputSectionHeader
      title="Add Tags"
      subtitle="Adding tags will help when searching for recipes in other areas of Tarvo like Meal Plans."
    />
    <TagsInputField
      name="tags"
      accessibilityLabel="Tags"
      placeholderText="Enter a keyword and press enter or next."
      paddingHorizontal="m"
    />
  </InputSectionContainer>
);
