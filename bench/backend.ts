import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { startBackend } from '../backend/server.ts';
import { ask, signIn } from '../backend/testing.ts';
import { addLongList } from './longList.ts';
import { measure } from './measure.ts';

const data = mkdtempSync(join(tmpdir(), 'tarvo-'));
writeFileSync(join(data, 'tarvo.db'), '');

/** From the start of the program to its first answer, as somebody waits for it after "npm start". */
async function firstAnswer(): Promise<void> {
  const child = spawn(process.execPath, ['backend/main.ts'], {
    env: { ...process.env, TARVO_BACKEND_PORT: '0', TARVO_DATA: data },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const gone = once(child, 'exit');
  const [greeting] = await once(child.stdout, 'data');
  await fetch(`${/http:\S+/.exec(String(greeting))?.[0]}/terms`);
  child.kill();
  await gone;
}

export async function backend(): Promise<void> {
  await measure('Backend, from start to first answer', firstAnswer, 5);
  rmSync(data, { recursive: true });
  await measure('Backend for a test', async () => (await startBackend()).close());

  const service = await startBackend({ demo: true });
  const { access_token: token } = signIn(service, 'person-nora');
  const folderId = service.store.table('folders').all()[0]?.id ?? '';
  const listId = await addLongList(service, token, folderId);
  await measure('First 25 of 1,000 items, filtered and sorted', () =>
    ask(
      service,
      token,
      `query ($listId: ID!) { list(listId: $listId) { ... on CheckList {
        items(first: 25, query: "status:pending sort:custom") { nodes { id key name status sectionId } } } } }`,
      { listId },
    ),
  );
  await service.close();
}

if (import.meta.main) await backend();
