import { Linking, Text as PlatformText } from 'react-native';
import { splitAtLinks } from '@/core/texts/textLinks';
import { Text, type TextProps } from '../primitives/Text';
import { palette } from '../theme/palette';

interface LinkAwareTextProps extends Omit<TextProps, 'children'> {
  text?: string | null | undefined;
}

/** A text of people, whose web links and phone numbers can be tapped. */
export function LinkAwareText({ text, ...props }: LinkAwareTextProps) {
  return (
    <Text {...props}>
      {splitAtLinks(text ?? '').map((part, index) =>
        part.link ? (
          // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a text have no other identity
          <TextLink key={index} text={part.text} link={part.link} />
        ) : (
          part.text
        ),
      )}
    </Text>
  );
}

function TextLink({ text, link }: { text: string; link: string }) {
  // A browser then knows the link as such: it can be copied, and reached by keys.
  const address = { href: link, hrefAttrs: { target: 'blank', rel: 'noopener noreferrer' } };
  return (
    <PlatformText
      {...address}
      role="link"
      style={{ color: palette.ctaPrimaryText }}
      onPress={(event) => {
        event.preventDefault();
        Linking.openURL(link).catch(() => {});
      }}
    >
      {text}
    </PlatformText>
  );
}
