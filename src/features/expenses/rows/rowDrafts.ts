// What is typed into the rows of a sheet. It outlives the rows, which are drawn only while they are near the screen.

import { readAmount } from '@/core/money/currency';
import { createValueCell, type ValueCell } from '@/design/primitives/createValueCell';

export interface RowTexts {
  name: string;
  amount: string;
}

/** What somebody has changed and the server doesn't have yet. */
export interface Draft extends Partial<RowTexts> {
  /** The amount as it was typed, once the field shows it rounded. */
  typedAmount?: string | undefined;
}

interface RowInHand {
  draft: ValueCell<Draft>;
  isSaving: boolean;
  isWaiting: boolean;
}

export type RowDrafts = ReturnType<typeof createRowDrafts>;

export function createRowDrafts() {
  const rows = new Map<string, RowInHand>();
  let focusedId: string | undefined;
  return {
    of(id: string): RowInHand {
      const row = rows.get(id) ?? { draft: createValueCell<Draft>({}), isSaving: false, isWaiting: false };
      rows.set(id, row);
      return row;
    },
    /** Nobody gets a row back by having typed into it. */
    keepOnly(ids: readonly string[]): void {
      const kept = new Set(ids);
      for (const id of rows.keys()) if (!kept.has(id)) rows.delete(id);
    },
    /** The row whose field is typed into. */
    focusedId: () => focusedId,
    setFocusedId(id: string | undefined): void {
      focusedId = id;
    },
  };
}

interface RowToSave {
  row: RowInHand;
  /** What the row says without the draft. */
  saved: RowTexts & { value: number };
  /** Is emptied for the next row instead of keeping what it says. */
  isEntry: boolean;
  currency: string;
  send: (row: { name: string; amount: number; totalChange: number }) => Promise<void>;
}

/** One save of a row at a time. What is typed meanwhile stays, and is saved next if somebody has asked for it. */
export async function saveRow({ row, saved, isEntry, currency, send }: RowToSave): Promise<void> {
  row.isWaiting = true;
  if (row.isSaving) return;
  row.isSaving = true;
  try {
    let known = saved;
    while (row.isWaiting) {
      row.isWaiting = false;
      const draft = row.draft.read();
      const { name, amount: text } = { ...known, ...draft };
      if (isEntry && !name && !text) break;
      const value = readAmount(draft.typedAmount ?? text, currency);
      await send({ name, amount: value, totalChange: value - known.value });
      row.draft.write(withoutSent(row.draft.read(), draft));
      if (!isEntry) known = { name, amount: text, value };
    }
  } finally {
    row.isSaving = false;
  }
}

function withoutSent(now: Draft, { name, amount }: Draft): Draft {
  const rest = { ...now };
  if (now.name === name) delete rest.name;
  if (now.amount === amount) {
    delete rest.amount;
    delete rest.typedAmount;
  }
  return rest;
}
