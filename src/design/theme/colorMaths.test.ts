import { beforeEach, expect, it } from 'vitest';
import { getSettingsValue, saveLocalSettings } from '@/core/state/settings';
import {
  calculateColorShades,
  calculateTextColorFromBaseHexColor,
  colorWithOpacity,
  hexToRgb,
  hslToHex,
  textColorProp,
  translateColorValues,
} from './colorMaths';

const setSoftColors = (softEventColors: boolean) =>
  saveLocalSettings({ calendar: { ...getSettingsValue('calendar'), softEventColors } });

beforeEach(() => {
  saveLocalSettings({ translatedColorValues: {}, previouslyUsedColors: {} });
  setSoftColors(true);
});

it.each([
  ['#B8DEE5', ['#B8DEE5', '#ebf8fa', '#d1ebf0', '#0f4c57', '#0f4c57'], '#262626'],
  ['#16A1BB', ['#16A1BB', '#ebf8fa', '#d1ebf0', '#0f4c57', '#0f778a'], '#FFFFFF'],
  ['#262626', ['#262626', '#faebeb', '#f0d1d1', '#8a0f0f', '#c20a0a'], '#FFFFFF'],
  [undefined, ['#ffffff', '#faebeb', '#f0d1d1', '#570f0f', '#570f0f'], '#262626'],
])('gives %s its shades and a readable text', (color, shades, text) => {
  expect(translateColorValues(color)).toEqual(shades);
  expect(calculateTextColorFromBaseHexColor(color)).toBe(text);
});

it('works a colour out once, letter by letter, and remembers nothing of a preview', () => {
  const first = translateColorValues('#F1E4CC');
  expect(translateColorValues('#F1E4CC')).toBe(first);
  translateColorValues('#f1e4cc');
  calculateColorShades('#123456');
  expect(Object.keys(getSettingsValue('translatedColorValues'))).toEqual(['#F1E4CC', '#f1e4cc']);
});

it('paints calendar items in their full colour when soft colours are off', () => {
  setSoftColors(false);
  const full = ['#16A1BB', '#16A1BB', '#16A1BB', '#FFFFFF', '#FFFFFF'];
  expect(translateColorValues('#16A1BB', true)).toEqual(full);
  expect(getSettingsValue('translatedColorValues')).toEqual({});
  expect(translateColorValues('#16A1BB')).not.toEqual(full);
});

it('prefers the text colour that was saved with a custom colour', () => {
  saveLocalSettings({ previouslyUsedColors: { '#B8DEE5': '#FFFFFF' } });
  expect(calculateTextColorFromBaseHexColor('#B8DEE5')).toBe('#FFFFFF');
});

it('reads short, missing and unusable colours', () => {
  expect(hexToRgb('#abc')).toEqual({ r: 170, g: 187, b: 204 });
  expect(hexToRgb(undefined)).toEqual({ r: 140, g: 161, b: 120 });
  expect(hexToRgb('transparent')).toEqual({ r: 0, g: 0, b: 0 });
  expect(hslToHex({ h: 360, s: 100, l: 50 })).toBe('#ff0000');
  expect(colorWithOpacity({ color: 'greenLighter', opacity: 0.5 })).toBe('rgba(0,0,0, 0.5)');
  expect(textColorProp('almond')).toEqual({ color: 'almond' });
  expect(textColorProp('#1972E6')).toEqual({ hexColor: '#1972E6' });
});
