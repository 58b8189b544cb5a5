import { ScrollView } from 'react-native';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { Box } from '@/design/primitives/Box';
import { Divider } from '@/design/primitives/Divider';
import { ScreenTitleText } from '@/design/primitives/ScreenTitleText';
import { Shape } from '@/design/primitives/Shape';
import { Text } from '@/design/primitives/Text';
import { light } from '@/design/theme/theme';
import { type TextVariant, textVariants } from '@/design/theme/variants';

export default function ThemePage() {
  const texts = Object.keys(textVariants).filter(
    (name) => name !== 'discussionMessageInput',
  ) as TextVariant[];
  return (
    <ScrollView>
      <Box padding="m" gap="s">
        <ScreenTitleText>Theme</ScreenTitleText>
        <Box flexDirection="row" flexWrap="wrap" gap="xs">
          {Object.entries(light.colors).map(([name, color]) => (
            <Box key={name} width={80} alignItems="center">
              <Shape
                variant="circle"
                size={44}
                backgroundColor={color}
                borderColor="greyLight"
                borderWidth={1}
              />
              <Text variant="metadata-xs" numberOfLines={1}>
                {name}
              </Text>
            </Box>
          ))}
        </Box>
        <Divider />
        <Box flexDirection="row" gap="m">
          <Shape variant="square" size={40} borderRadius="widget" backgroundColor="blueGrey" />
          <Shape variant="semiCircleLeft" size={40} backgroundColor="blueGrey" />
          <Shape variant="semiCircleRight" size={40} backgroundColor="pastelPink" />
          <Divider variant="vertical" size={40} color="softBlack" />
          <ActivityIndicator noFill />
          <ActivityIndicator noFill size="large" color="#16A1BB" />
        </Box>
        <Box variant="previewCard">
          <Text>A card with its shadow</Text>
        </Box>
        {(['light', 'normal', 'medium', 'bold'] as const).map((weight) => (
          <Text key={weight} fontWeight={weight} italic={weight !== 'light'} underline={weight === 'bold'}>
            The Parkers buy 12 apples ({weight})
          </Text>
        ))}
        {texts.map((name) => (
          <Text key={name} variant={name} numberOfLines={1}>
            {name}
          </Text>
        ))}
      </Box>
    </ScrollView>
  );
}
