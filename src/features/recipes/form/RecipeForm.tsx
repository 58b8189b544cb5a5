import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import type Animated from 'react-native-reanimated';
import { useAnimatedRef, useScrollOffset } from 'react-native-reanimated';
import type { ScrollViewContext } from '@/design/dragLists/DraggableList';
import { KeyboardScrollView } from '@/design/forms/KeyboardScrollView';
import { column } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { Category } from './Category';
import { Details } from './Details';
import { Directions } from './Directions';
import { Ingredients } from './Ingredients';
import { Name } from './Name';
import { Notes } from './Notes';
import { Photo } from './Photo';
import { SectionDivider } from './SectionDivider';
import { Tags } from './Tags';

interface RecipeFormProps {
  variant: 'add' | 'edit';
  externalChatId: string;
  listId: string;
  /** Begins in the name. */
  autofocus?: boolean;
}

/** The body that adding and editing a recipe share. */
export function RecipeForm({ variant, externalChatId, listId, autofocus }: RecipeFormProps) {
  const { navigate } = useNavigation();
  const listRef = useAnimatedRef<Animated.ScrollView>();
  const scrollPosition = useScrollOffset(listRef);
  const [visibleViewSize, setVisibleViewSize] = useState(0);
  const [containerSize, setContainerSize] = useState(0);
  const frame = { listRef, scrollPosition, visibleViewSize, containerSize };
  return (
    <KeyboardScrollView
      ref={listRef}
      style={{ flex: 1 }}
      onLayout={({ nativeEvent }) => setVisibleViewSize(nativeEvent.layout.height)}
      onContentSizeChange={(_, height) => setContainerSize(height)}
    >
      <Box {...column}>
        <Photo />
        <Name autofocus={autofocus} />
        <SectionDivider />
        {variant === 'edit' && (
          <>
            <Category
              listId={listId}
              onPress={(selectedCategoryId) =>
                navigate('CategoryPicker', { externalChatId, listId, selectedCategoryId })
              }
            />
            <SectionDivider />
          </>
        )}
        <PlacedEditor frame={frame}>{(context) => <Ingredients scrollViewContext={context} />}</PlacedEditor>
        <SectionDivider />
        <PlacedEditor frame={frame}>{(context) => <Directions scrollViewContext={context} />}</PlacedEditor>
        <SectionDivider />
        <Details />
        <SectionDivider />
        <Notes />
        <SectionDivider />
        <Tags />
      </Box>
    </KeyboardScrollView>
  );
}

/** What stands above the rows of an editor. */
const EDITOR_HEAD_HEIGHT = 120;

interface PlacedEditorProps {
  frame: Omit<ScrollViewContext, 'viewContainerOffset'>;
  children: (context: ScrollViewContext) => ReactNode;
}

/** Tells an editor where it lies, so that dragging a row scrolls the form. */
function PlacedEditor({ frame, children }: PlacedEditorProps) {
  const [top, setTop] = useState(0);
  return (
    <Box onLayout={({ nativeEvent }) => setTop(nativeEvent.layout.y)}>
      {children({ ...frame, viewContainerOffset: top + EDITOR_HEAD_HEIGHT })}
    </Box>
  );
}
