import type { Ref } from 'react';

export interface SandboxedPageHandle {
  send: (text: string) => void;
  focus: () => void;
}

/** A page of the app's own that runs apart from it; both talk by messages. */
export interface SandboxedPageProps {
  html: string;
  label: string;
  onMessage: (text: string) => void;
  ref: Ref<SandboxedPageHandle>;
}
