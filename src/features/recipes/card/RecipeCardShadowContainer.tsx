import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Shadow } from '@/design/shadows/Shadow';
import { colorWithOpacity } from '@/design/theme/colorMaths';
import { borderRadii } from '@/design/theme/tokens';

const shade = (opacity: number) => colorWithOpacity({ color: 'black', opacity });

export function RecipeCardShadowContainer({ children }: { children?: ReactNode }) {
  return (
    <Shadow stretch startColor={shade(0.1)} offset={[0, 1]} distance={2} style={styles.card}>
      <Shadow stretch startColor={shade(0.05)} offset={[0, 4]} distance={4} style={styles.card}>
        {children}
      </Shadow>
    </Shadow>
  );
}

const styles = StyleSheet.create({ card: { borderRadius: borderRadii.recipeCard, flexGrow: 1 } });
