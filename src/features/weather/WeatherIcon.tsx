import { FlairRings } from '@/design/icons/FlairRings';
import { type GlyphName, Icon } from '@/design/icons/Icon';
import { type PictureName, pictures } from '@/design/images/assetImages';
import { Image } from '@/design/images/Image';
import { Box } from '@/design/primitives/Box';
import { Divider } from '@/design/primitives/Divider';
import type { ColorName } from '@/design/theme/styleInputs';
import { type WeatherIconSize, WeatherIconSizes } from './weatherIconSizes';

const NO_DATA = 'nodata';
const FADE_MS = 500;

export type WeatherIconVariant = 'default' | 'indicator' | 'with-flair';

interface WeatherIconProps {
  /** The code of a condition, such as "01d". */
  name: string;
  variant?: WeatherIconVariant;
  size?: WeatherIconSize;
  /** Of an indicator. */
  color?: ColorName;
}

export function WeatherIcon({ name, variant = 'default', size = 's', color }: WeatherIconProps) {
  if (variant === 'indicator')
    return name === NO_DATA ? (
      <Box width={20} height={20} alignItems="center" justifyContent="center">
        <Divider variant="horizontal" thickness={1} color={color} />
      </Box>
    ) : (
      <Icon name={`Weather${name}` as GlyphName} color={color} />
    );
  const { picture, innerRing, outerRing } = WeatherIconSizes[size];
  const image = (
    <Image
      key={`${name} ${size}`}
      source={pictures[`weather-icons/${name}` as PictureName]}
      contentFit="contain"
      transition={FADE_MS}
      style={{ width: picture, height: picture }}
    />
  );
  return variant === 'default' ? (
    image
  ) : (
    <FlairRings outerRingSize={outerRing} innerRingSize={innerRing}>
      {image}
    </FlairRings>
  );
}
