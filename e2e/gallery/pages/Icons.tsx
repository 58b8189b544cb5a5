import { ScrollView } from 'react-native';
import { FlairRings } from '@/design/icons/FlairRings';
import { glyphs } from '@/design/icons/glyphs';
import { type GlyphName, Icon } from '@/design/icons/Icon';
import { IconWithColorDot } from '@/design/icons/IconWithColorDot';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';

export default function Icons() {
  return (
    <ScrollView>
      <Box flexDirection="row" flexWrap="wrap" backgroundColor="white">
        <Box width={100} height={90} backgroundColor="crystalBlue">
          <FlairRings outerRingSize={80} innerRingSize={40}>
            <Icon name="Weather02d" color="white" />
          </FlairRings>
        </Box>
        <IconWithColorDot
          icon="Folder"
          iconSize={14}
          dotSize={8}
          dotColor="#E5ACA1"
          width={14}
          height={14}
          margin="m"
        />
        <Icon name="Star" color="favorite" width={28} height={24} />
        {(Object.keys(glyphs) as GlyphName[]).map((name) => (
          <Box key={name} width={92} margin="xxs" alignItems="center">
            <Box flexDirection="row" alignItems="center" gap="xxs">
              <Icon name={name} size={14} />
              <Icon name={name} />
              <Icon name={name} size={40} />
            </Box>
            <Text variant="microtext">{name}</Text>
          </Box>
        ))}
      </Box>
    </ScrollView>
  );
}
