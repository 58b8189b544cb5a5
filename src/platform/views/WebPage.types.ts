export interface WebPageProps {
  uri: string;
  /** Without the cookies and the storage of earlier visits. */
  incognito?: boolean;
  userAgent?: string;
  onNavigationStateChange?: (page: { url: string; loading: boolean }) => void;
}
