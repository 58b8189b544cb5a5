import type { Store } from '../store.ts';
import type { DemoFamily } from './people.ts';

export function seedFolders(_store: Store, _people: DemoFamily, _now: Date): void {}
