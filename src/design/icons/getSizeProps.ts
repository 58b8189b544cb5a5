export interface SizeInputs {
  size?: number | undefined;
  width?: number | undefined;
  height?: number | undefined;
}

/** Both sides from whichever of the three is given; nothing when none is, so that a drawing keeps its own size. */
export function getSizeProps({ size, width, height }: SizeInputs) {
  if (!size && !width && !height) return {};
  return { width: width || size || height, height: height || size || width };
}
