const HIDDEN = '…';
const SECRET_NAME = /token|password|secret|signature|dsn|clientid|apikey/i;
const ADDRESS = /(https?|wss?):\/\/[^\s"\\/?#]+([^\s"\\?#]*)[^\s"\\]*/g;
/** The cache keeps what a field was asked with in the name of the field. */
const NAMED_SECRET = /(\\"\w*(?:token|password|secret)\w*\\":\\")(?:[^\\"]|\\\\.)*/gi;

/** JSON for people to read, without what signs in, signs an address or tells where a service is. */
export const withoutSecrets = (value: unknown): string =>
  (
    JSON.stringify(
      value,
      (name, part) => (SECRET_NAME.test(name) && typeof part === 'string' ? HIDDEN : part),
      2,
    ) ?? ''
  )
    .replace(NAMED_SECRET, `$1${HIDDEN}`)
    .replace(ADDRESS, `$1://${HIDDEN}$2`);
