// Browsers keep UUIDs and digests from pages that come over plain http, as they do in a home network.
const ROUNDS = 64;
const rotate = (word: number, by: number) => (word >>> by) | (word << (32 - by));

/** The fractional parts of the roots of the first primes, as the standard defines its constants. */
function fractions(count: number, root: number): number[] {
  const found: number[] = [];
  const primes: number[] = [];
  for (let number = 2; found.length < count; number++) {
    if (primes.some((prime) => number % prime === 0)) continue;
    primes.push(number);
    found.push((number ** (1 / root) * 2 ** 32) | 0);
  }
  return found;
}

export function sha256(message: Uint8Array): ArrayBuffer {
  const length = Math.ceil((message.length + 9) / 64) * 64;
  const bytes = new Uint8Array(length);
  bytes.set(message);
  bytes[message.length] = 0x80;
  const view = new DataView(bytes.buffer);
  view.setUint32(length - 8, Math.floor(message.length / 2 ** 29));
  view.setUint32(length - 4, message.length * 8);

  const constants = fractions(ROUNDS, 3);
  const state = Int32Array.from(fractions(8, 2));
  const words = new Int32Array(ROUNDS);
  for (let block = 0; block < length; block += 64) {
    let [a, b, c, d, e, f, g, h] = state as unknown as [
      number,
      number,
      number,
      number,
      number,
      number,
      number,
      number,
    ];
    for (let i = 0; i < ROUNDS; i++) {
      if (i < 16) {
        words[i] = view.getInt32(block + i * 4);
      } else {
        const [old, recent] = [words[i - 15] as number, words[i - 2] as number];
        const low = rotate(old, 7) ^ rotate(old, 18) ^ (old >>> 3);
        const high = rotate(recent, 17) ^ rotate(recent, 19) ^ (recent >>> 10);
        words[i] = (words[i - 16] as number) + low + (words[i - 7] as number) + high;
      }
      const mixed = rotate(e, 6) ^ rotate(e, 11) ^ rotate(e, 25);
      const first = (h + mixed + ((e & f) ^ (~e & g)) + (constants[i] as number) + (words[i] as number)) | 0;
      const second = (rotate(a, 2) ^ rotate(a, 13) ^ rotate(a, 22)) + ((a & b) ^ (a & c) ^ (b & c));
      [a, b, c, d, e, f, g, h] = [(first + second) | 0, a, b, c, (d + first) | 0, e, f, g];
    }
    [a, b, c, d, e, f, g, h].forEach((word, index) => {
      state[index] = (state[index] as number) + word;
    });
  }
  const digest = new DataView(new ArrayBuffer(32));
  state.forEach((word, index) => {
    digest.setInt32(index * 4, word);
  });
  return digest.buffer;
}

function randomUUID() {
  const bytes = crypto.getRandomValues(new Uint8Array(16));
  bytes[6] = ((bytes[6] as number) & 0x0f) | 0x40;
  bytes[8] = ((bytes[8] as number) & 0x3f) | 0x80;
  const text = [...bytes].map((byte) => byte.toString(16).padStart(2, '0')).join('');
  return text.replace(/(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');
}

/** Gives a page what its browser keeps from it. A build drops a file of which nothing is called. */
export function provideCrypto(): void {
  if (!crypto.randomUUID) Object.assign(crypto, { randomUUID });
  if (!crypto.subtle) {
    const digest = async (_: string, data: Uint8Array) => sha256(data);
    Object.defineProperty(crypto, 'subtle', { value: { digest } });
  }
}
