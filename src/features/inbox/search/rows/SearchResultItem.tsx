import type { ReactNode } from 'react';
import { Analytics } from '@/core/reporting/analytics';
import { TouchableRow } from '@/design/buttons/TouchableRow';
import { type GlyphName, Icon } from '@/design/icons/Icon';
import { useSurfaceAwareGutters } from '@/design/layout/useSurfaceAwareGutters';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { APIFormattedText } from '@/design/text/APIFormattedText';
import { colorWithOpacity, textColorProp, translateColorValues } from '@/design/theme/colorMaths';
import { type DisplayData, displayDataOf } from '../highlights';

export interface FolderMetadata {
  name: string;
  background?: string | null | undefined;
  extra?: readonly (string | null | undefined)[];
}

interface SearchResultItemProps {
  /** The type of the result. */
  __typename: string;
  iconName: GlyphName;
  /** The plain fields, the name first. */
  fields: Record<string, string | null | undefined>;
  highlights: string | null;
  folderMetadata: FolderMetadata;
  /** How many lines the title may have. */
  titleLines?: number;
  showDetails?: boolean;
  onPress: () => void;
  /** Between title and details. */
  children?: ReactNode;
}

export const getFolderMetadata = (
  folder: { name: string | null; background: string | null } | null | undefined,
): FolderMetadata => ({ name: folder?.name ?? '', background: folder?.background });

const IconLabel = ({ name }: { name: GlyphName }) => (
  <Box width={30}>
    <Icon name={name} size={22} />
  </Box>
);

function FolderLabel({ name, background, extra = [] }: FolderMetadata) {
  const [, palest, , mid] = translateColorValues(background ?? 'white');
  const texts = [name, ...extra.flatMap((entry) => (entry ? `> ${entry}` : []))].filter(Boolean);
  if (texts.length === 0) return null;
  return (
    <Box
      alignSelf="flex-start"
      maxWidth="100%"
      borderRadius="card"
      marginTop="xxs"
      paddingHorizontal="xs"
      paddingVertical="xxxs"
      style={{ backgroundColor: colorWithOpacity({ color: palest, opacity: 0.6 }) }}
    >
      <Text variant="microtext" fontWeight="medium" numberOfLines={1} {...textColorProp(mid)}>
        {texts.join(' ')}
      </Text>
    </Box>
  );
}

const SearchResultDetails = ({ data }: { data: DisplayData }) =>
  Object.entries(data).map(([field, segments]) =>
    field === 'name' || segments.length === 0 ? null : (
      <APIFormattedText
        key={field}
        variant="subtext"
        flex={undefined}
        jsonString={JSON.stringify(segments)}
      />
    ),
  );

/** What all results look like: a glyph, the name with its marks, and where it is. */
export function SearchResultItem(props: SearchResultItemProps) {
  const { __typename, iconName, fields, highlights, folderMetadata, titleLines, children } = props;
  const gutter = useSurfaceAwareGutters();
  const data = displayDataOf(fields, highlights);
  const press = () => {
    Analytics.track('tap_search_result', { resultType: __typename });
    props.onPress();
  };
  return (
    <TouchableRow variant="basicRowTopAligned" paddingHorizontal={gutter} paddingVertical="s" onPress={press}>
      <IconLabel name={iconName} />
      <Box flex={1}>
        <APIFormattedText
          jsonString={JSON.stringify(data.name)}
          fontWeightOverride="medium"
          flex={undefined}
          numberOfLines={titleLines}
        />
        {children}
        {props.showDetails && <SearchResultDetails data={data} />}
        <FolderLabel {...folderMetadata} />
      </Box>
    </TouchableRow>
  );
}
