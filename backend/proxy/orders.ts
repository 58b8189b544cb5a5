// Stands in for the grocery service: a list becomes a page that shows what would be ordered.
import { randomUUID } from 'node:crypto';
import { HttpError, html, json, type Routes, readJson } from '../http.ts';
import { escapeHtml, pageLayout } from '../pages/layout.ts';
import { callerOf } from './callers.ts';

interface Order {
  title: string;
  lines: string[];
}

const MAX_ORDERS = 100;
const orders = new Map<string, Order>();

function place({ title, lines }: Order): string {
  const id = randomUUID();
  orders.set(id, { title, lines });
  const [oldest = ''] = orders.keys();
  if (orders.size > MAX_ORDERS) orders.delete(oldest);
  return id;
}

const recordsIn = (value: unknown): Record<string, unknown>[] =>
  Array.isArray(value) ? value.filter((entry) => typeof entry === 'object' && entry !== null) : [];
const textsIn = (value: unknown): string[] => (Array.isArray(value) ? value.map(String) : []);
const line = (...parts: unknown[]) => parts.filter(Boolean).join(' ');

function orderPage(id: string | null) {
  const order = orders.get(id ?? '');
  if (!order) throw new HttpError(404, 'There is no such order');
  const rows = order.lines.map((text) => `<li>${escapeHtml(text)}</li>`).join('');
  const title = escapeHtml(order.title);
  return html(
    pageLayout(order.title, `<h1>${title}</h1><p>Ready to order:</p><ul>${rows || '<li>Nothing</li>'}</ul>`),
  );
}

export const orderRoutes: Routes = {
  'POST /proxy/instacart/shoppinglist': async (call, service) => {
    callerOf(call, service);
    const { title, line_items } = await readJson(call);
    const lines = recordsIn(line_items).map(({ name, quantity, unit }) => line(quantity, unit, name));
    return json({ products_link_url: `${call.baseUrl}/orders/${place({ title: String(title), lines })}` });
  },
  'POST /v3/partner_recipe': async (call, service) => {
    callerOf(call, service);
    const { title, ingredients, quantities } = await readJson(call);
    const amounts = textsIn(quantities);
    const lines = textsIn(ingredients).map((name, index) => line(amounts[index], name));
    return json({ url: `${call.baseUrl}/orders?id=${place({ title: String(title), lines })}` });
  },
  'GET /orders': ({ url }) => orderPage(url.searchParams.get('id')),
  'GET /orders/*': ({ url }) => orderPage(url.pathname.slice('/orders/'.length)),
};
