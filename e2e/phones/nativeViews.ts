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
/** Of what the app has changed in a view without drawing it anew. */
const changed = new WeakMap<object, Node['props']>();
function isHidden({ props, handle }: Node): boolean {
  const { importantForAccessibility, accessibilityElementsHidden } = { ...props, ...changed.get(handle) };
  return importantForAccessibility === 'no-hide-descendants' || accessibilityElementsHidden === true;
}
/** What people can get to. Of a stack it is the last screen. */
const within = ({ name, children }: Node) =>
  name === 'RNSScreenStack'
    ? children.filter((child) => child.name.endsWith('Screen')).slice(-1)
    : children.filter((child) => !isHidden(child));
function findOnTop(nodes: readonly Node[], isIt: (node: Node) => boolean): Node | undefined {
  for (const node of nodes.toReversed()) {
    const found = findOnTop(within(node), isIt) ?? (isIt(node) ? node : undefined);
    if (found) return found;
  }
  return undefined;
}

const isButton = (node: Node, label: string) =>
  Boolean(node.props.onClick) && (node.props.accessibilityLabel ?? textOf(node)) === label;
const buttonNamed = (label: string) => findOnTop(shown, (node) => isButton(node, label));
export const hasButton = (label: string): boolean => buttonNamed(label) !== undefined;
/** As a screen reader does it; false where there is no such button. */
export function press(label: string): boolean {
  const button = buttonNamed(label);
  if (button) dispatch(button.handle, 'topClick', {});
  return button !== undefined;
}

/** Pulls down the card on top. One that the system holds stays, and tells of it; any other is gone by then. */
export function pullDown(): boolean {
  const card = findOnTop(shown, ({ props }) => props.stackPresentation === 'modal');
  const event = card?.props.preventNativeDismiss ? 'topNativeDismissCancelled' : 'topDismissed';
  if (card) dispatch(card.handle, event, { dismissCount: 1 });
  return card !== undefined;
}

const isField = ({ name, props }: Node, label?: string) =>
  /TextInput/.test(name) &&
  props.editable !== false &&
  (!label || [props.accessibilityLabel, props.placeholder].includes(label));
const findNode = (nodes: readonly Node[], isIt: (node: Node) => boolean): Node | undefined => {
  for (const node of nodes) {
    const found = isIt(node) ? node : findNode(node.children, isIt);
    if (found) return found;
  }
  return undefined;
};

/** Of the field that is typed into. */
let focused: object | undefined;
/** As long as a field has the focus, the keyboard covers the lower half of the screen. */
export const isKeyboardUp = (): boolean => findNode(shown, ({ handle }) => handle === focused) !== undefined;
function moveFocus(node: Node | undefined): void {
  const left = focused;
  if (left === node?.handle) return;
  focused = node?.handle;
  if (left) dispatch(left, 'topBlur', {});
  if (node) dispatch(node.handle, 'topFocus', { target: node.tag });
}

/** Goes to the field on top that has this label, or to any, and types; false where there is none. */
export function type(text: string, label?: string): boolean {
  const field = findOnTop(shown, (node) => isField(node, label));
  if (!field) return false;
  moveFocus(field);
  if (text) dispatch(field.handle, 'topChange', { text, eventCount: 1, target: field.tag });
  return true;
}
/** Whether a field on top has this text. */
export const isTyped = (text: string): boolean =>
  findOnTop(shown, (node) => isField(node) && node.props.text === text) !== undefined;
/** With the return key. */
export function endTyping(text: string): boolean {
  if (focused) dispatch(focused, 'topSubmitEditing', { text });
  return isKeyboardUp();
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
  dispatchCommand(node: Node, command: string) {
    if (command === 'focus') moveFocus(node);
    if (command === 'blur' && focused === node.handle) moveFocus(undefined);
  },
};

/** What the elements answer that refs hold. */
export const dom = {
  linkRootNode: () => ({}),
  getTagName: ({ name }: Node) => `RN:${name}`,
  getParentNode: ({ handle }: Node) =>
    findNode(shown, ({ children }) => children.some((child) => child.handle === handle))?.handle,
  getChildNodes: ({ handle }: Node) =>
    findNode(shown, (node) => node.handle === handle)?.children.map((child) => child.handle) ?? [],
  setNativeProps: ({ handle }: Node, props: Node['props']) => void changed.set(handle, props),
  getBoundingClientRect: (node: Node) => Object.values(layoutOf(node)),
  getOffset: (node: Node) => [null, layoutOf(node).y, layoutOf(node).x],
  getInnerSize: (node: Node) => [frame.width, layoutOf(node).height],
  getScrollSize: (node: Node) => [frame.width, layoutOf(node).height],
  getScrollPosition: () => [0, 0],
  measure,
  measureInWindow: measure,
  measureLayout,
};
