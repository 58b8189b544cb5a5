import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

const DOUBLE_TAP_MS = 300;

/** Takes the second tap of a double tap, which would choose something in the layer that the first one opened. */
export function StrayTapGuard() {
  const [isOver, setIsOver] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsOver(true), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, []);
  return isOver ? null : <View collapsable={false} style={StyleSheet.absoluteFill} />;
}
