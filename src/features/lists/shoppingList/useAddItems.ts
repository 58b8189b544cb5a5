import { randomUUID } from 'expo-crypto';
import { useState } from 'react';
import { type BulkTaskInput, useCreateBulkTasksMutation } from '@/graphql/operations.generated';

const CHUNK_SIZE = 250;

/** Adds items to a list, each of them once: the next try after a failure says which ones the server may have. */
export function useAddItems() {
  const [createBulkTasks] = useCreateBulkTasksMutation();
  const [keys] = useState(() => new Map<string, string>());

  return async (listId: string, items: readonly BulkTaskInput[]): Promise<void> => {
    const inputs = items.map(({ name, sectionName }) => {
      const what = JSON.stringify([listId, name, sectionName]);
      const idempotencyKey = keys.get(what) ?? randomUUID();
      keys.set(what, idempotencyKey);
      return { name, sectionName, idempotencyKey };
    });
    const chunks = Array.from({ length: Math.ceil(inputs.length / CHUNK_SIZE) }, (_, index) =>
      inputs.slice(index * CHUNK_SIZE, (index + 1) * CHUNK_SIZE),
    );
    const results = await Promise.allSettled(
      chunks.map((itemsInput) => createBulkTasks({ variables: { input: { listId, itemsInput } } })),
    );
    const failed = results.find((result) => result.status === 'rejected');
    if (failed) throw failed.reason;
    keys.clear();
  };
}
