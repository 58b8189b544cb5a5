// The views of a phone, without pixels: React Native's renderer builds its tree here and is told where each view lies.
import { tellNews } from './machine';

interface Node {
  tag: number;
  name: string;
  props: Record<string, unknown>;
  children: Node[];
  /** React's side of it. */
  handle: object;
}
type Tell = (...numbers: number[]) => void;

export const insets = { top: 47, right: 0, bottom: 34, left: 0 };
export const frame = { x: 0, y: 0, width: 390, height: 844 };
const ROW = 100;

let dispatch = (_handle: object, _event: string, _data: object) => {};
const laidOut = new WeakSet<object>();

const layoutOf = ({ name }: Node) => ({ ...frame, height: /Scroll|Screen/.test(name) ? frame.height : ROW });
function measure(node: Node, tell: Tell): void {
  const { x, y, width, height } = layoutOf(node);
  tell(x, y, width, height, x, y);
}
const measureLayout = (node: Node, _other: Node, _fail: () => void, tell: Tell) => measure(node, tell);

function layOut(node: Node): void {
  node.children.forEach(layOut);
  if (laidOut.has(node.handle)) return;
  laidOut.add(node.handle);
  if (node.name === 'RNCSafeAreaProvider')
    setTimeout(() => dispatch(node.handle, 'topInsetsChange', { insets, frame }));
  if (node.props.onLayout)
    setTimeout(() => dispatch(node.handle, 'topLayout', { layout: layoutOf(node), target: node.tag }));
}

let shown: Node[] = [];
const textOf = ({ props, children }: Node): string => `${props.text ?? ''}${children.map(textOf).join('')}`;
/** The one on top. */
function findButton(nodes: readonly Node[], label: string): Node | undefined {
  for (const node of nodes.toReversed()) {
    const inner = findButton(node.children, label);
    if (inner) return inner;
    if (node.props.onClick && (node.props.accessibilityLabel ?? textOf(node)) === label) return node;
  }
  return undefined;
}
/** As a screen reader does it; false where there is no such button. */
export function press(label: string): boolean {
  const button = findButton(shown, label);
  if (button) dispatch(button.handle, 'topClick', {});
  return button !== undefined;
}

const withProps = (node: Node, props: object) => ({ ...node, props: { ...node.props, ...props } });

export const views = {
  registerEventHandler(handler: typeof dispatch) {
    dispatch = handler;
  },
  createNode: (
    tag: number,
    name: string,
    _root: number,
    props: Node['props'] | null,
    handle: object,
  ): Node => ({
    tag,
    name,
    props: props ?? {},
    children: [],
    handle,
  }),
  cloneNode: (node: Node) => ({ ...node }),
  cloneNodeWithNewChildren: (node: Node) => ({ ...node, children: [] }),
  cloneNodeWithNewProps: withProps,
  cloneNodeWithNewChildrenAndProps: (node: Node, props: object) => ({
    ...withProps(node, props),
    children: [],
  }),
  createChildSet: (): Node[] => [],
  appendChild(parent: Node, child: Node) {
    parent.children.push(child);
    return parent;
  },
  appendChildToSet: (set: Node[], child: Node) => void set.push(child),
  completeRoot(_root: number, set: Node[]) {
    shown = set;
    set.forEach(layOut);
    tellNews();
  },
  measure,
  measureInWindow: measure,
  measureLayout,
};

/** What the elements answer that refs hold. */
export const dom = {
  linkRootNode: () => ({}),
  getChildNodes: () => [],
  getBoundingClientRect: (node: Node) => Object.values(layoutOf(node)),
  getOffset: (node: Node) => [null, layoutOf(node).y, layoutOf(node).x],
  getInnerSize: (node: Node) => [frame.width, layoutOf(node).height],
  getScrollSize: (node: Node) => [frame.width, layoutOf(node).height],
  getScrollPosition: () => [0, 0],
  measure,
  measureInWindow: measure,
  measureLayout,
};
