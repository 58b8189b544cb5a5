import { useState } from 'react';
import { useWatch } from 'react-hook-form';
import { Button } from '@/design/buttons/Button';
import { TextField } from '@/design/forms/TextField';
import { TextFieldFrame } from '@/design/forms/TextFieldFrame';
import { Text } from '@/design/primitives/Text';
import { detailInputs } from './detailInputs';

/** Where a recipe comes from: shown short, edited whole. */
export function DetailsReferenceField({ name, label }: { name: string; label: string }) {
  const link: string | null | undefined = useWatch({ name });
  const [isEditing, setEditing] = useState(false);
  if (isEditing)
    return (
      <TextField
        name={name}
        accessibilityLabel={label}
        autoFocus
        autoCapitalize="none"
        textAlign="left"
        onBlur={() => setEditing(false)}
        {...detailInputs}
      />
    );
  return (
    <TextFieldFrame>
      <Button accessibilityLabel={`${label}: ${link || 'none'}`} padding="s" onPress={() => setEditing(true)}>
        <Text alignSelf="stretch" numberOfLines={1} ellipsizeMode="tail">
          {link?.replace(/https?:\/\/www\.?/, '') || '\u00a0'}
        </Text>
      </Button>
    </TextFieldFrame>
  );
}
