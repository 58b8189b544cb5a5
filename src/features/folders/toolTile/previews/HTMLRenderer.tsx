import RenderHTML, { defaultSystemFonts, type RenderHTMLProps } from '@native-html/render';
import { palette } from '@/design/theme/palette';
import { spacing } from '@/design/theme/tokens';
import { getFontFamilyFromWeight } from '@/design/theme/variants';

const TEXT = getFontFamilyFromWeight('normal');
const HEADING = getFontFamilyFromWeight('medium');
const FONTS = [...defaultSystemFonts, TEXT, HEADING];

interface HTMLRendererProps extends Pick<RenderHTMLProps, 'source' | 'contentWidth'> {
  textColor?: string | undefined;
}

/** Draws the HTML of a note with native texts. */
export function HTMLRenderer({ textColor = palette.softBlack, ...props }: HTMLRendererProps) {
  const base = { color: textColor, marginVertical: spacing.xxxs };
  const text = { ...base, fontFamily: TEXT, fontSize: 12 };
  const list = { ...text, paddingLeft: spacing.m };
  const heading = { ...base, fontFamily: HEADING, fontSize: 16, fontWeight: '500' } as const;
  return (
    <RenderHTML
      {...props}
      systemFonts={FONTS}
      tagsStyles={{
        p: text,
        blockquote: text,
        ol: list,
        ul: list,
        a: text,
        h1: heading,
        h2: heading,
        h3: heading,
      }}
    />
  );
}
