import { StyleSheet, View } from 'react-native';
import { useSurfaceAwareGutters } from '../layout/useSurfaceAwareGutters';
import { light } from '../theme/theme';
import { spacing } from '../theme/tokens';
import { liftedRow } from './liftedRow';

/** Lies under a row that is held: a little larger than what people see of it, which ends at the gutters. */
export function LiftedPlate() {
  const inset = spacing[useSurfaceAwareGutters()] - spacing.xs;
  return <View style={[StyleSheet.absoluteFill, liftedRow, styles.plate, { left: inset, right: inset }]} />;
}

const styles = StyleSheet.create({ plate: { borderRadius: light.borderRadii.folder } });
