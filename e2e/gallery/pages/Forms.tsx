import { yupResolver } from '@hookform/resolvers/yup';
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { array, object, string } from 'yup';
import { TouchableRow } from '@/design/buttons/TouchableRow';
import { Banner } from '@/design/forms/Banner';
import { CheckBox } from '@/design/forms/CheckBox';
import { CounterField } from '@/design/forms/CounterField';
import { CustomSwitch } from '@/design/forms/CustomSwitch';
import { Form } from '@/design/forms/Form';
import { FormError } from '@/design/forms/FormError';
import { FormFieldGroup } from '@/design/forms/FormFieldGroup';
import { FormSection } from '@/design/forms/FormSection';
import { KeyboardScrollView } from '@/design/forms/KeyboardScrollView';
import { SearchField } from '@/design/forms/SearchField';
import { SwitchField } from '@/design/forms/SwitchField';
import { SwitchLabel } from '@/design/forms/SwitchLabel';
import { TagsInputField } from '@/design/forms/TagsInputField';
import { TextField } from '@/design/forms/TextField';
import { Accordion } from '@/design/layout/Accordion';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { ScreenTitleText } from '@/design/primitives/ScreenTitleText';
import { Text } from '@/design/primitives/Text';
import { APIFormattedText } from '@/design/text/APIFormattedText';

const schema = object({ name: string().required(), tags: array().of(string().required()).required() });
const activity = JSON.stringify([
  { text: 'Nora', font_weight: 'bold' },
  { text: 'moved Swimming to' },
  { date: '2026-03-05T10:30:00Z', type: 'start', color: 'ctaPrimaryText' },
  { text: 'until' },
  { date: '2026-03-05T11:45:00Z', type: 'end', color: 'ctaPrimaryText' },
]);

export default function FormsPage() {
  const form = useForm({
    defaultValues: {
      name: 'Groceries',
      notes: '',
      amount: '',
      search: '',
      tagsInput: '',
      tags: ['Gluten', 'Nuts'],
      notify: true,
      adults: 0,
    },
    resolver: yupResolver(schema) as never,
  });
  const [isOpen, setIsOpen] = useState(false);
  const [view, setView] = useState('hours');
  return (
    <Form form={form}>
      <KeyboardScrollView>
        <SurfaceAwareContainer useTabletMaxWidth alignSelf="center" gap="s" paddingVertical="l">
          <ScreenTitleText>Forms</ScreenTitleText>
          <FormError message="Sorry, an error occurred when submitting this form. Please try refreshing your app." />
          <Banner visible text="Image Uploading..." />
          <FormFieldGroup>
            <TextField name="name" accessibilityLabel="Name" placeholder="Name" withoutFormatting />
            <TextField name="notes" placeholder="Notes" multiline withoutFormatting textVariant="default" />
            {null}
            <TouchableRow onPress={() => setIsOpen(!isOpen)} showChevron>
              <Text>Repeat</Text>
            </TouchableRow>
            <Box variant="basicRow" justifyContent="space-between">
              <Text>Notify everyone</Text>
              <SwitchField name="notify" accessibilityLabel="Notify everyone" />
            </Box>
          </FormFieldGroup>
          <TextField name="amount" type="number" placeholder="Amount" />
          <TextField name="name" accessibilityLabel="Name" variant="filled" withoutFormatting />
          <SearchField name="search" showIcon placeholder="Search for a location" underlineColor="grey" />
          <TagsInputField
            name="tags"
            placeholderText="Type one ingredient at a time"
            tagsPlaceholderText="Example: Gluten"
            submitButtonLabel="Add"
            paddingHorizontal="s"
          />
          <FormSection title="Number Of Adults 13+">
            <CounterField name="adults" />
          </FormSection>
          <Box variant="basicRow" gap="m">
            <CheckBox selected />
            <CheckBox />
            <CustomSwitch
              enableToggle
              width={180}
              height={36}
              backgroundColor="whiteDarkest"
              foreGroundColor="white"
              options={['hours', 'days'].map((id) => ({
                id,
                label: <SwitchLabel variant={view === id ? 'on' : 'off'} label={id} />,
                selected: view === id,
                onSelect: () => setView(id),
              }))}
            />
          </Box>
          <Accordion
            expanded={isOpen}
            StaticComponent={<Text fontWeight="bold">Always here</Text>}
            CollapsedComponent={<Text>Closed</Text>}
            ExpandedComponent={
              <Box height={120} backgroundColor="blueGrey">
                <Text>Open</Text>
              </Box>
            }
          />
          <APIFormattedText jsonString={activity} />
        </SurfaceAwareContainer>
      </KeyboardScrollView>
    </Form>
  );
}
