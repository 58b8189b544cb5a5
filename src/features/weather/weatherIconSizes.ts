import { Dimensions } from 'react-native';

/** In points. The offset holds for an icon that is laid over a header. */
export const WeatherIconSizes = {
  xs: { picture: 30, innerRing: 32, outerRing: 60, rightOffset: -10 },
  s: { picture: 36, innerRing: 40, outerRing: 80, rightOffset: -20 },
  m: { picture: 60, innerRing: 120, outerRing: 190, rightOffset: -44 },
  l: { picture: 130, innerRing: 182, outerRing: 286, rightOffset: -60 },
};

export type WeatherIconSize = keyof typeof WeatherIconSizes;

export const calculateDescriptionTextWidth = (size: WeatherIconSize, offset = 0): number =>
  Dimensions.get('window').width - offset - WeatherIconSizes[size].picture;

export function calculateWeatherIconPosition({
  iconKey,
  inset,
}: {
  iconKey: WeatherIconSize;
  inset: number;
}) {
  const { picture, rightOffset } = WeatherIconSizes[iconKey];
  return { right: rightOffset, top: -(picture - inset) / 1.5 };
}
