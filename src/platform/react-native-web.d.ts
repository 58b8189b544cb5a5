declare module 'react-native-web/dist/exports/Text/TextAncestorContext' {
  import type { Context } from 'react';

  /** Whether there is a text around. */
  const TextAncestorContext: Context<boolean>;
  export default TextAncestorContext;
}
