import type { ListItemRecord, ListRecord } from '@/features/tools/listRecord';

const DANGEROUS_CHARACTERS = /[|&;%@“”"'’<>()+,—_-]/g;

export const removeDangerousCharacters = (text: string): string => text.replace(DANGEROUS_CHARACTERS, '');

const itemsOf = (list: ListRecord): ListItemRecord[] => (list.items?.nodes ?? []).filter(Boolean);

/** What the proxy turns into a page with the open items. */
export const proxyRequest = (list: ListRecord) => ({
  title: list.name,
  line_items: itemsOf(list)
    .filter(({ status }) => status !== 'complete')
    .map(({ name, numberOf, measurement }) => ({
      name: removeDangerousCharacters(name ?? ''),
      // JSON writes null for what is no number.
      ...(numberOf ? { quantity: Number.parseFloat(numberOf) } : undefined),
      ...(measurement ? { unit: measurement } : undefined),
    })),
});

/** What the partner itself turns into a page. */
export function partnerRequest(list: ListRecord) {
  const items = itemsOf(list).filter(({ name }) => name);
  return {
    title: list.name,
    ingredients: items.map(({ name }) => removeDangerousCharacters(name ?? '')),
    quantities: items.map(({ numberOf, measurement }) => [numberOf, measurement].filter(Boolean).join(' ')),
  };
}
