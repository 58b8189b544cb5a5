import { render, renderHook } from '@testing-library/react';
import { Image } from 'react-native';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { tellChange } from '@/core/data/changes';
import { useImageSource } from './imageSource';

const PRIVATE = 'https://bucket.s3.amazonaws.com/one.png';

function Shown({ uri, isSignedURL }: { uri: string; isSignedURL?: boolean }) {
  const { source, dimensions } = useImageSource({ source: { uri }, isSignedURL });
  return <p>{typeof source === 'object' ? `${source.uri} ${dimensions.width}` : 'nothing'}</p>;
}

const face = { uri: 'https://a.example/face.png', width: 40, height: 30 };
const Face = () => String(useImageSource({ source: face }).dimensions.width);

const sign = vi.fn<typeof fetch>();
const measure = vi.spyOn(Image, 'getSize');

beforeEach(() => {
  vi.stubGlobal('fetch', sign);
  measure.mockImplementation(
    (uri: string, done: (w: number, h: number) => void, fail?: (e: Error) => void) => {
      if (uri === PRIVATE) fail?.(new Error('403'));
      else done(40, 30);
    },
  );
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.clearAllMocks();
});

test('a picture that could not be signed is signed the next time it appears, and then remembered', async () => {
  sign.mockResolvedValueOnce(new Response('', { status: 503 }));
  const first = render(<Shown uri={PRIVATE} />);
  await first.findByText(`${PRIVATE} 0`);
  first.unmount();

  sign.mockResolvedValueOnce(Response.json({ signed_url: `${PRIVATE}?signature=1` }));
  const second = render(<Shown uri={PRIVATE} />);
  await second.findByText(`${PRIVATE}?signature=1 40`);
  second.unmount();
  expect(render(<Shown uri={PRIVATE} />).getByText(`${PRIVATE}?signature=1 40`)).toBeTruthy();
});

test('a picture that stands in several places is signed once', async () => {
  const uri = 'https://bucket.s3.amazonaws.com/face.png';
  sign.mockImplementation(async () => Response.json({ signed_url: `${uri}?signature=4` }));
  const places = render(['above', 'below'].map((place) => <Shown key={place} uri={uri} />));
  expect(await places.findAllByText(`${uri}?signature=4 40`)).toHaveLength(2);
  expect(sign).toHaveBeenCalledTimes(1);
});

test('a picture that ships with the app takes its place at once', () => {
  const picture = { uri: '/assets/garden.webp', width: 748, height: 600 };
  expect(renderHook(() => useImageSource({ source: picture })).result.current.dimensions.width).toBe(748);
  expect(measure).not.toHaveBeenCalled();
});

test('a picture shows, too, where it was drawn just before it was known', async () => {
  const shown = render([<Shown key="above" uri={face.uri} />, <Face key="below" />]);
  await shown.findByText(`${face.uri} 40`);
});

test('a picture that failed comes by itself once the connection is back', async () => {
  const uri = 'https://bucket.s3.amazonaws.com/three.png?signature=3';
  measure.mockImplementationOnce((_uri: string, _done: unknown, fail?: (e: Error) => void) =>
    fail?.(new Error('offline')),
  );
  const shown = render(<Shown uri={uri} isSignedURL />);
  await shown.findByText(`${uri} 0`);
  tellChange();
  await shown.findByText(`${uri} 40`);
});

test('a picture that is ready shows at once when it comes back', async () => {
  const uri = 'https://bucket.s3.amazonaws.com/two.png?signature=2';
  const first = render(<Shown uri={uri} isSignedURL />);
  expect(first.getByText('nothing')).toBeTruthy();
  await first.findByText(`${uri} 40`);
  first.unmount();

  expect(render(<Shown uri={uri} isSignedURL />).getByText(`${uri} 40`)).toBeTruthy();
  expect(measure).toHaveBeenCalledTimes(1);
  expect(sign).not.toHaveBeenCalled();
});
