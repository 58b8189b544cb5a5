import { useRef } from 'react';
import { useCreateBulkTasksMutation } from '@/graphql/operations.generated';

export interface Ingredient {
  name: string;
}

const CHUNK_SIZE = 250;

/** Adds ingredients to a list. After a failure, the next try only sends what hasn't got through. */
export function useAddIngredients() {
  const [createBulkTasks] = useCreateBulkTasksMutation();
  const added = useRef(new Set<string>());

  return async (listId: string, ingredients: readonly Ingredient[]): Promise<void> => {
    const keyOf = ({ name }: Ingredient) => `${listId} ${name}`;
    const missing = ingredients.filter((ingredient) => !added.current.has(keyOf(ingredient)));
    const chunks = Array.from({ length: Math.ceil(missing.length / CHUNK_SIZE) }, (_, index) =>
      missing.slice(index * CHUNK_SIZE, (index + 1) * CHUNK_SIZE),
    );
    const results = await Promise.allSettled(
      chunks.map(async (itemsInput) => {
        await createBulkTasks({ variables: { input: { listId, itemsInput } } });
        for (const ingredient of itemsInput) added.current.add(keyOf(ingredient));
      }),
    );
    const failed = results.find((result) => result.status === 'rejected');
    if (failed) throw failed.reason;
  };
}
