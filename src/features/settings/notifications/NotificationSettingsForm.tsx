import { useState } from 'react';
import { type UseFormReturn, useWatch } from 'react-hook-form';
import { OnOffSwitch } from '@/design/forms/OnOffSwitch';
import { SwitchField } from '@/design/forms/SwitchField';
import { Icon } from '@/design/icons/Icon';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { ScrollView } from '@/design/scrolling/ScrollView';
import type { PushNotificationSettingsInfoFragment } from '@/graphql/operations.generated';
import { type NotificationValues, notificationSectionListData } from './notificationSettingsConfig';
import { useSaveNotificationSettings } from './useSaveNotificationSettings';

type Section = (typeof notificationSectionListData)[number];

const isOn = (values: NotificationValues, { data }: Section) =>
  data.some(({ pushNotificationSettingKey }) => values[pushNotificationSettingKey]);
const sectionsInUse = (values: NotificationValues) =>
  notificationSectionListData.filter((section) => isOn(values, section));

interface NotificationSettingsFormProps {
  form: UseFormReturn<NotificationValues>;
  /** As it is stored. */
  record: PushNotificationSettingsInfoFragment;
}

export function NotificationSettingsForm({ form, record }: NotificationSettingsFormProps) {
  const values = useWatch({ control: form.control }) as NotificationValues;
  const [visibleSections, setVisibleSections] = useState(() => sectionsInUse(values));
  const save = useSaveNotificationSettings(form, record, (saved) => setVisibleSections(sectionsInUse(saved)));

  const toggleSection = (section: Section, value: boolean) => {
    const others = visibleSections.filter((other) => other !== section);
    setVisibleSections(value ? [...others, section] : others);
    for (const { pushNotificationSettingKey } of section.data)
      form.setValue(pushNotificationSettingKey, value);
    save();
  };
  return (
    <ScrollView showsVerticalScrollIndicator={false}>
      <SurfaceAwareContainer useTabletMaxWidth alignSelf="center" paddingBottom="xxxxl">
        {notificationSectionListData.map((section) => (
          <Box key={section.sectionName}>
            <SectionHeader
              section={section}
              value={isOn(values, section)}
              onChange={(value) => toggleSection(section, value)}
            />
            {(visibleSections.includes(section) || isOn(values, section)) &&
              section.data.map(({ pushNotificationSettingKey: key, label }) => (
                <Box key={key} variant="basicRow" columnGap="s" paddingVertical="xs">
                  <Text flex={1} color={values[key] ? 'primary' : 'placeholderTextColor'}>
                    {label}
                  </Text>
                  <SwitchField name={key} accessibilityLabel={label} onPress={save} />
                </Box>
              ))}
          </Box>
        ))}
      </SurfaceAwareContainer>
    </ScrollView>
  );
}

interface SectionHeaderProps {
  section: Section;
  /** Whether any of the section is on. */
  value: boolean;
  onChange: (value: boolean) => void;
}

const SectionHeader = ({ section: { sectionIcon, title }, value, onChange }: SectionHeaderProps) => (
  <Box
    variant="basicRow"
    columnGap="s"
    marginTop="l"
    paddingVertical="m"
    borderTopWidth={1}
    borderBottomWidth={1}
    borderColor="whiteDarkest"
  >
    <Icon name={sectionIcon} size={20} />
    <Text role="heading" flex={1} fontWeight="medium">
      {title}
    </Text>
    <OnOffSwitch accessibilityLabel={title} value={value} onValueChange={onChange} />
  </Box>
);
