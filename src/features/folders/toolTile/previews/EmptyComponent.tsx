import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { colorWithOpacity } from '@/design/theme/colorMaths';
import { useIsGenerating } from '@/features/tools/aiFill';

interface EmptyComponentProps {
  aiGeneratingAt?: string | null | undefined;
  textColor: string;
  label?: string | undefined;
}

export function EmptyComponent({ aiGeneratingAt, textColor, label = 'Empty' }: EmptyComponentProps) {
  const isGenerating = useIsGenerating(aiGeneratingAt);
  return (
    <Box
      marginTop="xs"
      padding="xs"
      alignItems="center"
      borderRadius="blockButton"
      style={{
        borderWidth: 1,
        borderStyle: 'dashed',
        borderColor: colorWithOpacity({ color: textColor, opacity: 0.36 }),
      }}
    >
      <Text
        variant="microtext"
        fontWeight="medium"
        numberOfLines={1}
        ellipsizeMode="tail"
        hexColor={textColor}
      >
        {isGenerating ? 'Preparing...' : label}
      </Text>
    </Box>
  );
}
