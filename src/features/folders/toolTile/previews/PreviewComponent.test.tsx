import { act, render } from '@testing-library/react';
import { addDays } from 'date-fns';
import { beforeEach, expect, it, vi } from 'vitest';
import { getCalendarEventKeyFromDate } from '@/core/dates/calendarKeys';
import { reactiveIsCutOff } from '@/core/state/reactiveVariables';
import { calculateColorShades } from '@/design/theme/colorMaths';
import { PreviewComponent } from './PreviewComponent';

const budget = { __typename: 'ExpenseList', budgetTotal: 100, expenseTotal: 120, currency: 'USD' };
const list = { __typename: 'CheckList', pendingCount: 1, items: { nodes: [] } };
const tools = ['A', 'B', 'C', 'D', 'E'].map((name) => ({ __typename: 'Note', id: name, name }));
const meals = [new Date(), addDays(new Date(), -1)].map((day) => ({
  startDate: getCalendarEventKeyFromDate(day),
}));
const ago = (seconds: number) => new Date(Date.now() - seconds * 1000).toISOString();

beforeEach(() => void reactiveIsCutOff(false));

it.each([
  [
    'a budget that is overdrawn',
    { ...budget, showBudget: true },
    'Balance: $-20.00|Budget: $100.00|Expenses: $120.00',
  ],
  ['a budget that stays hidden', { ...budget, showBudget: false }, 'Expenses: $120.00'],
  ['a list that is being filled', { ...list, aiGeneratingAt: ago(30) }, 'Preparing...'],
  ['a list that was not filled in time', { ...list, aiGeneratingAt: ago(61) }, 'Empty'],
  [
    'a list by what is left to do',
    {
      ...list,
      items: {
        nodes: [
          { key: '1', name: 'Milk' },
          { key: '2', name: 'Eggs' },
        ],
      },
    },
    '1 item|Milk|Eggs',
  ],
  ['no meals', { __typename: 'MealPlan', items: null }, 'No meals today'],
  ['today’s meals only', { __typename: 'MealPlan', items: { nodes: meals } }, '1 meal today'],
  [
    'nothing instead of “No upcoming events” where only those of a former day are known',
    {
      __typename: 'EventList',
      items: { nodes: [{ id: 'e', occurringOn: ago(86_400), endingOn: ago(86_000) }] },
    },
    '',
  ],
  ['four tools of a subfolder', { __typename: 'Stack', items: tools }, '5 items|A|Note|B|Note|C|Note|D|Note'],
])('shows %s', (_, tool, texts) => {
  const shades = calculateColorShades('#B8DEE5');
  const { container } = render(<PreviewComponent tool={tool} shades={shades} tileWidth={170} />);
  const shown = [...container.querySelectorAll('[dir]')].map(({ textContent }) => textContent);
  expect(shown.join('|')).toBe(texts);
});

it('shows nothing instead of “No meals today” while there is no connection', () => {
  reactiveIsCutOff(true);
  const shades = calculateColorShades('#B8DEE5');
  const plan = { __typename: 'MealPlan', items: { nodes: [] } };
  const { container } = render(<PreviewComponent tool={plan} shades={shades} tileWidth={170} />);
  expect(container.textContent).toBe('');
  act(() => void reactiveIsCutOff(false));
  expect(container.textContent).toBe('No meals today');
});

it('says that a list is empty once nothing has come for it', () => {
  vi.useFakeTimers();
  const tool = { ...list, aiGeneratingAt: ago(30) };
  const shades = calculateColorShades('#B8DEE5');
  const { container } = render(<PreviewComponent tool={tool} shades={shades} tileWidth={170} />);
  expect(container.textContent).toContain('Preparing...');
  act(() => vi.advanceTimersByTime(30_000));
  expect(container.textContent).toContain('Empty');
  vi.useRealTimers();
});
