import {
  type ComponentRef,
  type ComponentType,
  type Dispatch,
  type SetStateAction,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import type { LayoutRectangle, View } from 'react-native';
import { Box, type BoxProps } from '../primitives/Box';

export interface MeasuredViewProps extends BoxProps {
  /** Without it the wrapper fills its parent. */
  withoutStyle?: boolean | undefined;
}

type Layout = LayoutRectangle | undefined;

interface MeasuredProps extends MeasuredViewProps {
  setLayout: Dispatch<SetStateAction<Layout>>;
}

function keep({ x, y, width, height }: LayoutRectangle, setLayout: MeasuredProps['setLayout']) {
  // Beneath another screen a browser gives it no size. It comes back as it was.
  const isHidden = width === 0 && height === 0;
  setLayout((last) =>
    isHidden || (last?.x === x && last.y === y && last.width === width && last.height === height)
      ? last
      : { x, y, width, height },
  );
}

function Measured({ setLayout, withoutStyle = false, onLayout, ...props }: MeasuredProps) {
  const view = useRef<ComponentRef<typeof View>>(null);
  // The event comes after the first picture, which would be drawn without a size.
  useLayoutEffect(() => {
    const {
      offsetLeft: x = 0,
      offsetTop: y = 0,
      offsetWidth: width = 0,
      offsetHeight: height = 0,
    } = view.current ?? {};
    keep({ x, y, width, height }, setLayout);
  }, [setLayout]);
  return (
    <Box
      ref={view}
      flex={withoutStyle ? undefined : 1}
      {...props}
      onLayout={(event) => {
        keep(event.nativeEvent.layout, setLayout);
        onLayout?.(event);
      }}
    />
  );
}

/** A wrapper, and the place and size it was last laid out with: nothing before the first time. */
export function useMeasuredView(): [ComponentType<MeasuredViewProps>, Layout] {
  const [layout, setLayout] = useState<Layout>();
  const [MeasuredView] = useState(() => (props: MeasuredViewProps) => (
    <Measured setLayout={setLayout} {...props} />
  ));
  return [MeasuredView, layout];
}
