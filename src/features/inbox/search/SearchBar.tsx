import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useForm, useFormContext } from 'react-hook-form';
import { addListener } from '@/core/state/eventBus';
import { getSettingsValue, saveLocalSettings } from '@/core/state/settings';
import { Form } from '@/design/forms/Form';
import { TextField } from '@/design/forms/TextField';
import { TextButton } from '@/design/headers/TextButton';
import { Icon } from '@/design/icons/Icon';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { BoxShadow } from '@/design/shadows/BoxShadow';
import { withTerm } from './searchHistory';

interface SearchBarProps {
  onChangeText: (text: string) => void;
}

export function SearchBar({ onChangeText }: SearchBarProps) {
  const form = useForm({ defaultValues: { search: '' } });
  return (
    <SurfaceAwareContainer paddingVertical="xs">
      <Box variant="basicRow" columnGap="m">
        <Box flex={1}>
          <BoxShadow distance={8} borderRadius="searchBarRound">
            <Form form={form}>
              <InputField onChangeText={onChangeText} />
            </Form>
          </BoxShadow>
        </Box>
        <TextButton label="Cancel" useGoBack />
      </Box>
    </SurfaceAwareContainer>
  );
}

const Glass = () => (
  <Box marginRight="xs">
    <Icon name="Search" size={16} />
  </Box>
);

function InputField({ onChangeText }: SearchBarProps) {
  const navigation = useNavigation();
  const { setValue, getValues } = useFormContext<{ search: string }>();
  const show = useEffectEvent((text: string) => setValue('search', text));
  const save = useEffectEvent(() => prependAndTrimHistory(getValues('search')));
  useEffect(() => addListener('updateSearchFieldValue', (text) => show(text)), []);
  useEffect(() => navigation.addListener('beforeRemove', () => save()), [navigation]);
  return (
    <TextField
      name="search"
      role="searchbox"
      aria-label="Search"
      placeholder="Search"
      textVariant="default"
      withoutFormatting
      backgroundColor="white"
      borderRadius="searchBarRound"
      paddingHorizontal="m"
      autoFocus
      returnKeyType="search"
      LeftAlignedComponent={Glass}
      onChangeText={onChangeText}
    />
  );
}

function prependAndTrimHistory(text: string): void {
  const { history } = getSettingsValue('search');
  const next = withTerm(history, text);
  if (next !== history) saveLocalSettings({ search: { history: next } });
}
