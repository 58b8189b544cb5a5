/** What the browser's buttons need to know of the app. */
export interface Steps {
  /** How often somebody could go back before leaving the app. */
  count: () => number;
  /** The address of what is shown; nothing while the app has no screens. */
  path: () => string | undefined;
  goBack: () => void;
  /** Shows what lies at an address. */
  open: (path: string) => void;
}
