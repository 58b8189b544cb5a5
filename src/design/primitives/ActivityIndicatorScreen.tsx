import type { ColorName } from '../theme/styleInputs';
import { ActivityIndicator } from './ActivityIndicator';

export function ActivityIndicatorScreen({ backgroundColor = 'almond' }: { backgroundColor?: ColorName }) {
  return <ActivityIndicator size="large" backgroundColor={backgroundColor} />;
}
