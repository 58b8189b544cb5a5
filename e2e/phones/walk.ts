// Opens every screen that the app has registered, one after the other.
import { setTimeout as pause } from 'node:timers/promises';
import '@react-native/js-polyfills/error-guard';
import './faults';
import './machine';
import './native';
// biome-ignore lint/suspicious/noReactNativeDeepImports: bundlers for phones begin with it
import 'react-native/setup-env';
import { registerRootComponent } from 'expo';
import './network';
import { StackActions } from '@react-navigation/native';
import { AppRegistry } from 'react-native';
import { navigationRef } from '@/core/navigation/navigationRef';
import { allKeys } from '@/platform/storage/keyValueStore';
import { App } from '@/shell/start/App';
import { DEEDS } from './deeds';
import { faults } from './faults';
import { isQuiet, tellNews } from './machine';
import { endTyping, hasButton, isKeyboardUp, isTyped, press, pullDown, type } from './nativeViews';
import { phone } from './phone';

interface State {
  key?: string;
  index?: number;
  routeNames?: string[];
  routes: { name: string; state?: State }[];
}

const LONGEST_MS = 5000;
const QUIET_MS = 60;
/** React shows a file that had to load after 0.3 seconds. */
const LOADED_MS = 320;
let rootTag = 1;
let menus = 0;

async function rest(quietFor = QUIET_MS): Promise<void> {
  const end = Date.now() + LONGEST_MS;
  tellNews();
  do await pause(20);
  while (!isQuiet(quietFor) && Date.now() < end);
}

const paramsOf = (name: string) => ({ ...phone.params.any, ...phone.params[name] });
const nested = ([name = '', ...inner]: readonly string[]): object =>
  inner.length > 0 ? { ...paramsOf(name), screen: inner[0], params: nested(inner) } : paramsOf(name);

const rootState = () => navigationRef.getRootState() as State | undefined;
function inView(state = rootState()): string[] {
  const route = state?.routes[state.index ?? state.routes.length - 1];
  return route ? [route.name, ...inView(route.state ?? { routes: [] })] : [];
}
function screensIn(path: readonly string[]): readonly string[] {
  let state = rootState();
  for (const name of path) state = state?.routes.findLast((route) => route.name === name)?.state;
  return state?.routeNames ?? [];
}

async function start(): Promise<void> {
  AppRegistry.runApplication('main', { rootTag: rootTag as never, initialProps: {} });
  // React Native counts the windows of a phone like this.
  rootTag += 10;
  const end = Date.now() + LONGEST_MS * 4;
  while (!navigationRef.isReady() && Date.now() < end) await pause(20);
  await rest();
}

async function visit(path: readonly string[], withMenu = true): Promise<void> {
  faults.screen = path.join(' > ');
  // What has taken the app down is told; the others are still worth a look.
  if (!navigationRef.isReady()) await start();
  const root = rootState();
  if (root && root.routes.length > 1)
    navigationRef.dispatch({ ...StackActions.popToTop(), target: root.key });
  (navigationRef.navigate as (name?: string, params?: object) => void)(path[0], nested(path));
  await rest(path.length === 1 ? LOADED_MS : QUIET_MS);
  if (navigationRef.isReady() && !inView().join().startsWith(path.join()))
    faults.report(`It doesn't stay open; ${inView().join(' > ')} is in view`);
  if (!withMenu) return;
  faults.screen += ', its menu';
  if (press('Options')) {
    menus++;
    await rest();
  }
}

/** In the middle of typing. */
async function openMenu(button: string): Promise<boolean> {
  const isOpen = isKeyboardUp() && press(button);
  await rest();
  return isOpen && !isKeyboardUp();
}

/** Each step is tried until it works. */
async function act(screen: readonly string[], ...steps: (() => boolean | Promise<boolean>)[]): Promise<void> {
  await visit(screen, false);
  for (const step of steps) {
    const end = Date.now() + LONGEST_MS;
    let isDone = await step();
    while (!isDone && Date.now() < end) {
      await pause(20);
      isDone = await step();
    }
    if (!isDone) faults.report(`This doesn't work: ${step}`);
    await rest();
  }
}

async function write(): Promise<void> {
  const { message, event, todo, expense } = DEEDS;
  await act(
    ['Dashboard', 'Calendar'],
    () => press('Add'),
    // Behind the sheet, nobody gets to it.
    () => !press('Back to today'),
    () => press('Close'),
    () => press('Back to today'),
  );
  await act(
    ['Discussion', 'ChatNavigator', 'Chat'],
    () => type(message, 'Message'),
    () => openMenu('Add a photo or file'),
    () => press('Cancel'),
    () => press('Send'),
  );
  await act(
    ['EventForm', 'AddEvent'],
    () => type(event, 'Add a title'),
    () => openMenu('Cancel'),
    () => hasButton('Yes, leave this form'),
    () => press('Cancel'),
    () => press('Add'),
    () => !inView().includes('EventForm'),
  );
  await act(
    ['Discussion', 'TodoList'],
    () => type(todo, 'Add item...'),
    () => endTyping(todo),
  );
  await act(
    ['Discussion', 'ExpenseTracker'],
    () => type(expense, 'Description'),
    () => type('12', 'Amount'),
    () => endTyping('12'),
  );
}

/** On an iPhone a finger takes away a card with all screens in it, unless a form in there has unsaved words. */
async function pullDownForms(): Promise<void> {
  const words = 'Typed on a phone';
  const leave = 'Yes, leave this form';
  const stay = [pullDown, () => hasButton(leave) && press('Cancel'), () => !hasButton(leave)];
  const go = [() => isTyped(words) && pullDown(), () => press(leave), () => inView()[0] === 'Dashboard'];
  await act(
    ['EventForm', 'AddEvent'],
    () => type(words, 'Add a title'),
    () => press('Does not repeat'),
    () => press('Week'),
    () => press('Done'),
    () => isTyped(words),
    ...stay,
    ...go,
  );
  await act(['RecipeSearch', 'Form', 'AddRecipe'], () => type(words, 'Name'), ...stay, ...go);
  await act(['RecipeSearch', 'AddToMealPlan'], () => type(words, 'Meal name'), ...stay, ...go);
  await act(
    ['FolderForm', 'AddFolder'],
    () => type(words, 'Add a folder name'),
    () => press('ReminderGet notified to work on this folder'),
    ...stay,
    () => press('Cancel'),
    ...go,
  );
}

const begun = Date.now();
const seen = new Set<string>();
const paths: (readonly string[])[] = [];
const add = (path: readonly string[]) => {
  for (const name of screensIn(path)) {
    if (!seen.has(name)) paths.push([...path, name]);
    seen.add(name);
  }
};
registerRootComponent(App);
await start();
add([]);
try {
  await write();
  if (phone.platform === 'ios') await pullDownForms();
  // Each may hold others.
  for (const path of paths) {
    await visit(path);
    add(path);
  }
  const unsent = allKeys().filter((key) => key.includes('outbox'));
  if (unsent.length > 0) faults.report(`Still stored, though it was sent: ${unsent.join()}`);
} catch (error) {
  faults.report(error);
}
if (seen.size < 140) faults.report(`Only ${seen.size} screens were found`);
const seconds = Math.round((Date.now() - begun) / 1000);
process.stdout.write(`${phone.platform}: ${seen.size} screens and ${menus} menus in ${seconds} s\n`);
process.exit(faults.count > 0 ? 1 : 0);
