import type { ComponentType } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { getSizeProps, type SizeInputs } from '../icons/getSizeProps';

interface SVGProps extends SizeInputs {
  SourceElement: ComponentType<Pick<SizeInputs, 'width' | 'height'> & { style: StyleProp<ViewStyle> }>;
  style?: StyleProp<ViewStyle>;
}

export function SVG({ SourceElement, style = {}, ...sides }: SVGProps) {
  return <SourceElement style={style} {...getSizeProps(sides)} />;
}
