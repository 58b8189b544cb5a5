import Svg, { Path } from 'react-native-svg';
import { rgbToHex } from '../theme/colorMaths';

const STEPS = 60;

/** Cyan over magenta and yellow back to cyan: each of the three lacks one primary colour at its place. */
function colorAt(turn: number): string {
  const channel = (place: number) => {
    const distance = Math.abs(((turn - place + 1.5) % 1) - 0.5);
    return Math.round(255 * Math.min(1, distance * 3));
  };
  return rgbToHex({ r: channel(0), g: channel(1 / 3), b: channel(2 / 3) });
}

const wedges = Array.from({ length: STEPS }, (_, step) => {
  // Each reaches under the next, so that no seam shines through.
  const [from, to] = [step / STEPS, (step + 1.5) / STEPS].map((turn) => turn * 2 * Math.PI) as [
    number,
    number,
  ];
  const edge = (angle: number) => `${(2 * Math.sin(angle)).toFixed(3)} ${(-2 * Math.cos(angle)).toFixed(3)}`;
  return { d: `M0 0L${edge(from)}L${edge(to)}Z`, fill: colorAt((step + 0.5) / STEPS) };
});

/** A square in which all hues go around the centre. */
export function ColorWheel({ size }: { size: number }) {
  return (
    <Svg width={size} height={size} viewBox="-1 -1 2 2">
      {wedges.map((wedge) => (
        <Path key={wedge.d} {...wedge} />
      ))}
    </Svg>
  );
}
