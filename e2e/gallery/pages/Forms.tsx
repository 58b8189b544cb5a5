import { yupResolver } from '@hookform/resolvers/yup';
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { array, object, string } from 'yup';
import { TouchableRow } from '@/shared/components/buttons/TouchableRow';
import { Banner } from '@/shared/components/forms/Banner';
import { CheckBox } from '@/shared/components/forms/CheckBox';
import { CounterField } from '@/shared/components/forms/CounterField';
import { CustomSwitch } from '@/shared/components/forms/CustomSwitch';
import { Form } from '@/shared/components/forms/Form';
import { FormError } from '@/shared/components/forms/FormError';
import { FormFieldGroup } from '@/shared/components/forms/FormFieldGroup';
import { FormSection } from '@/shared/components/forms/FormSection';
import { KeyboardScrollView } from '@/shared/components/forms/KeyboardScrollView';
import { SearchField } from '@/shared/components/forms/SearchField';
import { SwitchField } from '@/shared/components/forms/SwitchField';
import { SwitchLabel } from '@/shared/components/forms/SwitchLabel';
import { TagsInputField } from '@/shared/components/forms/TagsInputField';
import { TextField } from '@/shared/components/forms/TextField';
import { Accordion } from '@/shared/components/layout/Accordion';
import { SurfaceAwareContainer } from '@/shared/components/layout/SurfaceAwareContainer';
import { Box } from '@/shared/components/primitives/Box';
import { ScreenTitleText } from '@/shared/components/primitives/ScreenTitleText';
import { Text } from '@/shared/components/primitives/Text';
import { APIFormattedText } from '@/shared/components/text/APIFormattedText';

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
      ...{ name: 'Groceries', notes: '', amount: '', search: '', tagsInput: '' },
      ...{ tags: ['Gluten', 'Nuts'], notify: true, adults: 0 },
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
            <TextField name="name" placeholder="Name" withoutFormatting />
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
          <TextField name="name" variant="filled" withoutFormatting />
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
