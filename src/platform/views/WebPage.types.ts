export interface WebPageProps {
  uri: string;
  onNavigationStateChange?: (page: { url: string; loading: boolean }) => void;
  /** Without the cookies and the storage of earlier visits. */
  incognito?: boolean;
  userAgent?: string;
  /** The rest only matters on phones. */
  contentMode?: 'recommended' | 'mobile' | 'desktop';
  originWhitelist?: readonly string[];
  allowsFullscreenVideo?: boolean;
  allowsInlineMediaPlayback?: boolean;
}
