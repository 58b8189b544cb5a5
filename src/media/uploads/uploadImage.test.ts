import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { uploadImage } from './uploadImage';

/** Answers with its status, or never when it has none. */
const storage = (status?: number) =>
  class {
    upload = {};
    status = status;
    responseText = '<Error/>';
    onload?: () => void;
    onabort?: () => void;
    open() {}
    send() {
      if (status) queueMicrotask(() => this.onload?.());
    }
    abort() {
      this.onabort?.();
    }
  };

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test.each([
  ['refuses with 403', 403, 'failed to upload image'],
  ['refuses with 500', 500, 'failed to upload image'],
  ['never answers', undefined, 'The file could not be sent'],
])('an upload that the storage %s fails', async (_, status, message) => {
  vi.stubGlobal('XMLHttpRequest', storage(status));
  const upload = expect(uploadImage('https://storage/one.png', new Blob())).rejects.toThrow(message);
  await vi.runAllTimersAsync();
  await upload;
});
