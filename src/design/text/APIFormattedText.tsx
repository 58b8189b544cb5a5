import { memo } from 'react';
import { Box } from '../primitives/Box';
import { Text, type TextProps } from '../primitives/Text';
import type { FontWeight } from '../theme/variants';
import { readFormattedText } from './formattedText';

interface APIFormattedTextProps extends TextProps {
  /** A list of runs, as the server writes it. */
  jsonString?: string | undefined;
  fontWeightOverride?: FontWeight | undefined;
  italicOverride?: boolean | undefined;
}

export const APIFormattedText = memo(function APIFormattedText({
  jsonString = '',
  variant,
  color,
  fontWeightOverride,
  italicOverride,
  flex = 1,
  flexWrap = 'wrap',
  ...props
}: APIFormattedTextProps) {
  const runs = readFormattedText(jsonString);
  if (!runs) return <Box width={50} height={50} backgroundColor="red" />;
  return (
    <Text variant={variant} color={color} flex={flex} flexWrap={flexWrap} {...props}>
      {runs.map(({ words, look }, index) => (
        <Text
          // biome-ignore lint/suspicious/noArrayIndexKey: the runs of a text have no other identity
          key={index}
          variant={variant}
          color={color}
          {...look}
          fontWeight={fontWeightOverride ?? look.fontWeight}
          italic={italicOverride ?? look.italic}
        >
          {`${words} `}
        </Text>
      ))}
    </Text>
  );
});
