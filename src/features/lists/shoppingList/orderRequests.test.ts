import { expect, it } from 'vitest';
import type { ListRecord } from '@/features/tools/listRecord';
import { partnerRequest, proxyRequest } from './orderRequests';

const item = (name: string, more: object = {}) => ({ id: name, key: name, name, status: 'pending', ...more });
const list = {
  id: 'list',
  name: 'Groceries',
  items: {
    nodes: [
      item('Salt & pepper (fine)', { numberOf: '1.5', measurement: 'Cups' }),
      item('Milk'),
      item('Eggs', { status: 'complete', numberOf: 'a few' }),
    ],
  },
} as ListRecord;

it('orders what is open, with amounts where there are some', () => {
  const order = {
    title: 'Groceries',
    line_items: [{ name: 'Salt  pepper fine', quantity: 1.5, unit: 'Cups' }],
  };
  expect(proxyRequest(list)).toEqual({ ...order, line_items: [...order.line_items, { name: 'Milk' }] });
});

it('gives the partner one amount for each ingredient', () => {
  expect(partnerRequest(list)).toEqual({
    title: 'Groceries',
    ingredients: ['Salt  pepper fine', 'Milk', 'Eggs'],
    quantities: ['1.5 Cups', '', 'a few'],
  });
});
