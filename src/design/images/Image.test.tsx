import { fireEvent, render, waitFor } from '@testing-library/react';
import { Image as NativeImage } from 'react-native';
import { expect, it, vi } from 'vitest';
import { Image } from './Image';

it('shows something else where a picture is gone', async () => {
  vi.spyOn(NativeImage, 'getSize').mockImplementation((_uri, _done, fail?: (error: Error) => void) =>
    fail?.(new Error('404')),
  );
  const [photo, pattern] = ['https://a.example/gone.jpg', 'https://a.example/pattern.png'];
  const { container } = render(<Image source={{ uri: photo }} fallbackImageSource={{ uri: pattern }} />);
  const shown = (uri: string) => container.querySelector(`img[src="${uri}"]`);
  await waitFor(() => expect(shown(photo)).toBeTruthy());
  fireEvent.error(shown(photo)!);
  await waitFor(() => expect(shown(pattern)).toBeTruthy());
  expect(shown(photo)).toBeNull();
});
