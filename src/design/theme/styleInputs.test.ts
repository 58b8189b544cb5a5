import { expect, it } from 'vitest';
import { resolveInputs, type StyleInputs } from './styleInputs';

it('divides inputs into style and the rest', () => {
  const [style, rest] = resolveInputs(
    { marginTop: 'negative-m', borderRadius: 'card', backgroundColor: 'almond', flex: 1, testID: 'box' },
    { flex: 2, padding: 8 },
  );
  expect(style).toEqual({
    marginTop: -16,
    borderRadius: 28,
    backgroundColor: '#F1E4CC',
    flex: 1,
    padding: 8,
  });
  expect(rest).toEqual({ testID: 'box' });
});

it('survives names that the theme lacks', () => {
  const unknown = { color: '#123456', padding: 'huge', margin: 'toString' } as unknown as StyleInputs;
  expect(resolveInputs(unknown)[0]).toEqual({ color: '#123456' });
});
