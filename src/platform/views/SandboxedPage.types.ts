import type { Ref } from 'react';

export interface SandboxedPageHandle {
  send: (text: string) => void;
  focus: () => void;
  blur: () => void;
}

/** A page of the app's own that runs apart from it; both talk by messages. */
export interface SandboxedPageProps {
  html: string;
  label: string;
  /** In a browser: at once, before any key that is pressed then. A message about it would come later. */
  onFocus: () => void;
  onMessage: (text: string) => void;
  ref: Ref<SandboxedPageHandle>;
}
