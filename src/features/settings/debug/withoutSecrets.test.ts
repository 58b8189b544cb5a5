import { expect, test } from 'vitest';
import { withoutSecrets } from './withoutSecrets';

test('what signs in, signs an address or names a service is not shown', () => {
  const text = withoutSecrets({
    'AuthenticatedUser:1': { firstName: 'Nora', chatToken: 'hush-1', searchToken: 'hush-2' },
    'inviteToken({"token":"hush-3"})': { url: 'https://home.example/invite?token=hush-4' },
    avatarUrl: 'http://192.168.0.5:4100/storage/nora.webp?expires=1&signature=hush-5',
    body: 'see <a href="https://home.example/x?key=hush-6">this</a>',
  });
  expect(text).not.toMatch(/hush|home\.example|192\.168/);
  expect(text).toContain('/storage/nora.webp');
  expect(text).toContain('Nora');
});
