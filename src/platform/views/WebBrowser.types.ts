import type { Ref } from 'react';

export interface VisitedPage {
  url: string;
  canGoBack: boolean;
  canGoForward: boolean;
}

export interface WebBrowserHandle {
  goBack: () => void;
  goForward: () => void;
  reload: () => void;
}

export interface WebBrowserProps {
  /** Where to go next. */
  uri: string;
  /** Of the phone's web view. */
  settings: object;
  /** For those who may not read other sites by themselves. */
  readPage: (url: string) => Promise<{ url: string; html: string }>;
  onVisit: (page: VisitedPage) => void;
  ref?: Ref<WebBrowserHandle>;
}
