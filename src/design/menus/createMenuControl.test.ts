import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createMenuControl } from './createMenuControl';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

function openMenu(name: string, log: string[]) {
  const start = Date.now();
  const note = (text: string) => log.push(`${Date.now() - start} ${name} ${text}`);
  const menu = createMenuControl((isOpen) => note(isOpen ? 'opens' : 'closes'));
  return { ...menu, note };
}

it('acts once, after the menu has closed, and then opens the confirmation', async () => {
  const log: string[] = [];
  const options = openMenu('options', log);
  const confirmation = openMenu('confirmation', log);
  options.open();
  await vi.advanceTimersByTimeAsync(100);
  options.choose(confirmation.open);
  options.choose(confirmation.open);
  options.choose(() => log.push('another row'));
  await vi.advanceTimersByTimeAsync(1000);
  expect(log).toEqual(['100 options opens', '100 options closes', '550 confirmation opens']);

  options.open();
  await vi.advanceTimersByTimeAsync(100);
  options.choose(() => options.note('acts again'));
  await vi.advanceTimersByTimeAsync(350);
  expect(log.at(-1)).toBe('1550 options acts again');
});

it('stays closed when it is hidden before it has opened', async () => {
  const log: string[] = [];
  const menu = openMenu('menu', log);
  menu.open();
  menu.hide().then(() => menu.note('is closed'));
  await vi.advanceTimersByTimeAsync(1000);
  expect(log).toEqual(['0 menu closes', '350 menu is closed']);
});
