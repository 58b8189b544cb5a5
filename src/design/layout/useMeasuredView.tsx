import { type ComponentType, type Dispatch, type SetStateAction, useState } from 'react';
import type { LayoutRectangle } from 'react-native';
import { Box, type BoxProps } from '../primitives/Box';

export interface MeasuredViewProps extends BoxProps {
  /** Without it the wrapper fills its parent. */
  withoutStyle?: boolean | undefined;
}

type Layout = LayoutRectangle | undefined;

function renderMeasuredView(
  setLayout: Dispatch<SetStateAction<Layout>>,
  { withoutStyle = false, onLayout, ...props }: MeasuredViewProps,
) {
  return (
    <Box
      flex={withoutStyle ? undefined : 1}
      {...props}
      onLayout={(event) => {
        const { x, y, width, height } = event.nativeEvent.layout;
        // Beneath another screen a browser gives it no size. It comes back as it was.
        const isHidden = width === 0 && height === 0;
        setLayout((last) =>
          isHidden || (last?.x === x && last.y === y && last.width === width && last.height === height)
            ? last
            : { x, y, width, height },
        );
        onLayout?.(event);
      }}
    />
  );
}

/** A wrapper, and the place and size it was last laid out with: nothing before the first time. */
export function useMeasuredView(): [ComponentType<MeasuredViewProps>, Layout] {
  const [layout, setLayout] = useState<Layout>();
  const [MeasuredView] = useState(() => renderMeasuredView.bind(null, setLayout));
  return [MeasuredView, layout];
}
