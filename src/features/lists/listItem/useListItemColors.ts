import { useRoute } from '@react-navigation/native';
import { useReactiveSettings } from '@/core/state/settings';
import {
  type ColorShades,
  getColorQualityVariant,
  hexColorFromThemeColor,
  safeHexColor,
  translateColorValues,
} from '@/design/theme/colorMaths';
import { palette } from '@/design/theme/palette';

/** Strip, card, open circle, finished text, open text and finished circle. */
export function useListItemColors(folderColor: string | null | undefined): ColorShades {
  const isTodosTab = useRoute().name === 'Todos';
  const { showFolderColors } = useReactiveSettings('todosScreen');
  const color = folderColor ?? undefined;
  if (!isTodosTab || showFolderColors) {
    const [strip, background, circle, strong, text] = translateColorValues(color);
    // Beside dark colours, the last shade is too bright to be read.
    return [strip, background, circle, strong, getColorQualityVariant(color) === 'dark' ? strong : text];
  }
  return [
    hexColorFromThemeColor(safeHexColor(color)),
    palette.whiteDarker,
    palette.greyLight,
    palette.greyDark,
    palette.primary,
  ];
}
