import { PixelRatio } from 'react-native';

/** How much larger than usual people have set their texts, up to a limit. */
export const textScale = (limit: number): number => Math.min(PixelRatio.getFontScale(), limit);
