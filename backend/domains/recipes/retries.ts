import { ifOpen } from '../../access.ts';
import type { Context } from '../../context.ts';
import type { Item } from '../../records.ts';
import { once } from '../../tries.ts';
import type { UpsertListItemInput } from '../../types.generated.ts';
import { readMetadata } from '../lists/metadata.ts';
import { saveItem, written } from './items.ts';

/** Saves a row that may be sent again. Each field of a recipe counts by itself, though they come as one text. */
export function saveItemOnce(context: Context, request: UpsertListItemInput): Item | undefined {
  const { idempotencyKey, delete: isDeleted, input } = request;
  const { metadata, ...fields } = input ?? {};
  const asked = { ...readMetadata(metadata), ...fields, isDeleted, idempotencyKey };
  return once<typeof asked, Item>(context, asked, {
    written: Object.keys(written),
    make: () => saveItem(context, request),
    find: ({ store }, id) => ifOpen(context, store.table('items').get(id)),
    change(context, { id, listId }, corrected) {
      const isIn = ([name]: [string, unknown]) => name in fields;
      const entries = Object.entries(corrected);
      const rest = entries.filter((entry) => !isIn(entry));
      saveItem(context, {
        listId,
        listItemId: id,
        delete: corrected.isDeleted,
        input: {
          ...Object.fromEntries(entries.filter(isIn)),
          metadata: JSON.stringify(Object.fromEntries(rest)),
        },
      });
    },
  });
}
