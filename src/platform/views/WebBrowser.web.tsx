import { type SyntheticEvent, useEffect, useEffectEvent, useImperativeHandle, useState } from 'react';
import type { WebBrowserProps } from './WebBrowser.types';

interface Trail {
  urls: readonly string[];
  at: number;
}

interface Page {
  url: string;
  html: string;
}

/** Addresses inside the page count from its own. */
function withBase({ url, html }: Page): string {
  const base = `<base href="${url.replaceAll('&', '&amp;').replaceAll('"', '&quot;')}">`;
  return /<head[^>]*>/i.test(html) ? html.replace(/<head[^>]*>/i, (head) => head + base) : base + html;
}

const NOT_FOUND = '<p style="font: 16px sans-serif; padding: 24px">This page can\'t be opened.</p>';

/** No script of a page runs here, so it neither knows the app nor leaves the frame: links are followed for it. */
export function WebBrowser({ uri, readPage, onVisit, ref }: WebBrowserProps) {
  const [trail, setTrail] = useState<Trail>({ urls: [uri], at: 0 });
  const [reloads, setReloads] = useState(0);
  const [page, setPage] = useState<Page>();
  const url = trail.urls[trail.at] ?? uri;

  const visit = (next: string) =>
    setTrail(({ urls, at }) =>
      urls[at] === next ? { urls, at } : { urls: [...urls.slice(0, at + 1), next], at: at + 1 },
    );
  const [wanted, setWanted] = useState(uri);
  if (wanted !== uri) {
    setWanted(uri);
    visit(uri);
  }

  const move = (step: number) =>
    setTrail(({ urls, at }) => ({ urls, at: Math.min(Math.max(at + step, 0), urls.length - 1) }));
  useImperativeHandle(ref, () => ({
    goBack: () => move(-1),
    goForward: () => move(1),
    reload: () => setReloads((count) => count + 1),
  }));

  const read = useEffectEvent(readPage);
  const tell = useEffectEvent(() =>
    onVisit({ url, canGoBack: trail.at > 0, canGoForward: trail.at < trail.urls.length - 1 }),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: a reload reads the same address again
  useEffect(() => {
    let isWanted = true;
    tell();
    read(url)
      .catch(() => ({ url, html: NOT_FOUND }))
      .then((found) => {
        if (isWanted) setPage(found);
      });
    return () => {
      isWanted = false;
    };
  }, [url, reloads]);

  const followLinks = ({ currentTarget }: SyntheticEvent<HTMLIFrameElement>) =>
    currentTarget.contentDocument?.addEventListener('click', (event) => {
      const link = (event.target as Element).closest('a');
      if (!link) return;
      event.preventDefault();
      if (/^https?:/.test(link.href)) visit(link.href);
    });
  return (
    <iframe
      title="Web page"
      srcDoc={page ? withBase(page) : ''}
      sandbox="allow-same-origin"
      referrerPolicy="no-referrer"
      aria-busy={page?.url !== url}
      style={{ flex: 1, border: 0 }}
      onLoad={followLinks}
    />
  );
}
