import { FORM_FIELD_ITEM_MIN_HEIGHT, NAVIGATION_HEADER_BUTTON_HEIGHT } from '@/core/config/constants';
import type { RadiusName, StyleInputs } from './styleInputs';
import { spacing } from './tokens';

export type FontWeight = 'light' | 'normal' | 'medium' | 'bold';

const row = { flexDirection: 'row', alignItems: 'center' } satisfies StyleInputs;
const paddedRow = { ...row, paddingHorizontal: 'm', paddingVertical: 'xs' } satisfies StyleInputs;
const field = {
  flexDirection: 'row',
  flex: 1,
  paddingHorizontal: 'm',
  justifyContent: 'flex-start',
  alignItems: 'flex-start',
} satisfies StyleInputs;

const boxes = {
  basic: { flex: 1 },
  basicRow: row,
  basicRowTopAligned: { flexDirection: 'row', alignItems: 'flex-start' },
  basicRowBottomAligned: { flexDirection: 'row', alignItems: 'flex-end' },
  touchableRow: paddedRow,
  autocompleteRow: paddedRow,
  planListItem: paddedRow,
  dropListItem: paddedRow,
  touchableCalendarHeaderRow: { ...row, paddingHorizontal: 'xs' },
  editorToolbarButton: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 'toolbarIconButton',
    height: 30,
    width: 30,
    marginHorizontal: 'xxxs',
  },
  centered: { flex: 1, justifyContent: 'center', alignItems: 'center' },
  screenContent: { flex: 1, marginHorizontal: 's' },
  screenContentWithTopRadius: {
    flex: 1,
    backgroundColor: 'background',
    borderTopLeftRadius: 'screenContent',
    borderTopRightRadius: 'screenContent',
    overflow: 'hidden',
  },
  dashboardWidget: { margin: 's', backgroundColor: 'background', borderRadius: 'widget', overflow: 'hidden' },
  dashboardWidgetHeader: {
    ...row,
    backgroundColor: 'widgetHeaderBackground',
    justifyContent: 'flex-start',
    paddingHorizontal: 's',
    paddingVertical: 'l',
    borderTopLeftRadius: 'widget',
    borderTopRightRadius: 'widget',
    overflow: 'hidden',
  },
  dashboardWidgetBody: { backgroundColor: 'background', padding: 's' },
  dashboardWidgetHeaderCarouselItem: {
    ...row,
    justifyContent: 'flex-start',
    padding: 's',
    height: 100,
    backgroundColor: 'almondLighter',
  },
  dashboardWidgetHeaderCarouselItemButtonContent: {
    ...row,
    flex: 1,
    justifyContent: 'space-around',
    paddingHorizontal: 'xs',
  },
  searchBar: {
    flexDirection: 'row',
    paddingHorizontal: 'xs',
    backgroundColor: 'greyLightest',
    borderRadius: 'searchBar',
    marginBottom: 's',
  },
  carouselIndicators: { ...row, justifyContent: 'center', height: 26 },
  taskRowOnWeb: { ...row, paddingVertical: 'xxs' },
  taskRowDueDateFieldOnWeb: { ...field, flexBasis: 75 },
  taskRowTopicFieldOnWeb: { ...field, flexBasis: 100 },
  taskRowForWhoFieldOnWeb: { ...field, flexBasis: 50 },
  calendarWeekViewDayColumn: { flexDirection: 'column', borderRightColor: 'greyLight', borderRightWidth: 1 },
  calendarEvent: {
    backgroundColor: 'sandLighter',
    borderColor: 'white',
    borderWidth: 1,
    borderRadius: 'calendarEvent',
    overflow: 'hidden',
    width: '100%',
  },
  profileScreenLayout: { flexDirection: 'column' },
  profileScreenTitle: { alignItems: 'center' },
  settingsFooterButtons: {
    flexDirection: 'column',
    justifyContent: 'flex-start',
    alignItems: 'stretch',
    borderTopWidth: 1,
    borderTopColor: 'greyLightest',
    paddingHorizontal: 'xxl',
    paddingVertical: 'm',
  },
  formErrorContainer: {
    borderColor: 'red',
    borderWidth: 0.5,
    borderRadius: 'formError',
    marginBottom: 'xxs',
  },
  dragIndicator: {
    height: 4,
    width: 40,
    marginVertical: 'xs',
    borderRadius: 'dragIndicator',
    alignSelf: 'center',
  },
  formFieldGroup: {
    borderWidth: 1,
    borderColor: 'whiteDarkest',
    borderRadius: 'formFieldGroup',
    marginBottom: 'm',
  },
  quickAddFormFieldGroup: {
    borderWidth: 1,
    borderColor: 'neutralGrey',
    borderRadius: 'formFieldGroup',
    marginBottom: 's',
  },
  formFieldGroupItem: {
    borderBottomColor: 'whiteDarkest',
    paddingHorizontal: 'xs',
    minHeight: FORM_FIELD_ITEM_MIN_HEIGHT,
    justifyContent: 'center',
  },
  toggleSwitchOn: {
    backgroundColor: 'white',
    borderRadius: 'textInput',
    shadowColor: 'softBlack',
    shadowOpacity: 0.2,
    shadowRadius: 4,
    shadowOffset: { width: 0, height: 1 },
    elevation: 3,
    paddingHorizontal: 's',
    paddingVertical: 'xs',
    alignItems: 'center',
  },
  toggleSwitchOff: { paddingHorizontal: 's', paddingVertical: 'xs', alignItems: 'center' },
  toggleSwitchContainer: { backgroundColor: 'whiteDarkest', flexDirection: 'row', borderRadius: 'textInput' },
  pill: { borderRadius: 'pillButton', padding: 'xxs' },
  pillActionButtonTextContainer: { ...row, paddingVertical: 'xxxs' },
  draggableRow: { shadowColor: 'softBlack', shadowRadius: 4, shadowOffset: { width: 0, height: 1 } },
  draggingRow: {
    shadowColor: 'softBlack',
    shadowRadius: 4,
    shadowOffset: { width: 0, height: 1 },
    shadowOpacity: 0.2,
    elevation: 3,
    backgroundColor: 'white',
  },
  previewCard: {
    alignSelf: 'stretch',
    padding: 'm',
    marginHorizontal: 'm',
    borderRadius: 'widget',
    backgroundColor: 'white',
    elevation: 4,
    shadowColor: 'softBlack',
    shadowRadius: 5,
    shadowOffset: { width: 0, height: 4 },
    shadowOpacity: 0.3,
  },
  plansTabHeaderContainer: {
    flexDirection: 'row',
    backgroundColor: 'white',
    borderRadius: 'plansTabHeader',
    padding: 'xxs',
    shadowColor: 'softBlack',
    shadowOffset: { width: 0, height: 2 },
    shadowRadius: 3,
    shadowOpacity: 0.04,
    elevation: 4,
  },
  planPreviewList: {
    flex: 1,
    flexDirection: 'column',
    backgroundColor: 'whiteDarker',
    borderWidth: 2,
    borderColor: 'greyLight',
    borderRadius: 'pillActionButton',
    paddingVertical: 's',
  },
  activityFeedItem: {
    flexDirection: 'row',
    paddingRight: 'xs',
    backgroundColor: 'white',
    elevation: 1,
    borderRadius: 'activityFeedItem',
    overflow: 'hidden',
  },
} satisfies Record<string, StyleInputs>;

export type BoxVariant = keyof typeof boxes | 'default' | 'defaults';
export const boxVariants: Readonly<Record<BoxVariant, StyleInputs>> = { defaults: {}, default: {}, ...boxes };

interface TextVariantValues {
  color: 'text';
  fontWeight: FontWeight;
  fontSize: number;
  lineHeight: number;
  fontFamily?: string;
}

const text = (
  fontSize: number,
  lineHeight: number,
  others?: Partial<TextVariantValues>,
): TextVariantValues => ({
  color: 'text',
  fontWeight: 'normal',
  fontSize,
  lineHeight,
  ...others,
});

const texts = {
  defaults: text(17, 22),
  default: text(17, 22),
  'headline-xxxl': text(40, 44),
  'headline-xxl': text(36, 40),
  'headline-xl': text(32, 36),
  'headline-l': text(28, 32),
  'headline-m': text(24, 28),
  'headline-s': text(20, 24),
  subtext: text(15, 20),
  microtext: text(13, 16),
  submicrotext: text(11, 11),
  topTabToggleSwitchLabel: text(16, 18),
  fieldLabel: text(14, 18),
  emojiChip: text(22, 32),
  'interaction-header': text(28, 38),
  'pill-text': text(10, 22),
  'plan-item-metadata-text': text(8, 10.58),
  'wave-reaction-count-text': text(8, 14),
  'heart-reaction-count-text': text(10, 14),
  'plan-feed-title': text(16, 18),
  'plan-details-title': text(18, 20),
  'activity-feed-section-header': text(13, 16),
  'folder-title-text': text(18, 22),
  'folder-metadata-text': text(13, 16),
  'login-with-email-button': text(17, 21),
  'weather-details-highlight': text(64, 85),
  'mealplan-month-heading': text(30, 32),
  'metadata-xs': text(10, 12),
  'metadata-s': text(12, 14),
  'metadata-m': text(14, 16),
  'metadata-m-tall': text(14, 19),
  'metadata-m-xtall': text(14, 27),
  'button-s': text(14, 16),
  'note-icon': text(10, 24),
  'note-editor': text(16, 26),
  'tab-title': text(10, 14),
  'display-xs': text(16, 21),
  'display-s': text(18, 24),
  'display-m': text(20, 26),
  'display-l': text(22, 29),
  'display-xl': text(24, 32),
  'display-xxl': text(32, 42),
  'display-xxxl': text(42, 56),
  'display-xxxxl': text(44, 58),
  monospace: text(14, 16, { fontFamily: 'RobotoMono' }),
  libreTitle: text(34, 42, { fontFamily: 'LibreBaskerville', fontWeight: 'bold' }),
  topicPanelHeader: text(16, 21, { fontWeight: 'medium' }),
};

export type TextVariant = keyof typeof texts;
export const textVariants = {
  ...texts,
  /** The plain style of a platform text field, not a look of `Text`. */
  discussionMessageInput: {
    fontSize: 16,
    lineHeight: 21,
    fontFamily: 'RedHatDisplay_400Regular',
    maxHeight: 100,
    paddingVertical: spacing.xxs,
  },
};

export interface ButtonVariantValues extends StyleInputs {
  fontWeight?: FontWeight;
}

const round = {
  borderRadius: 'actionButton',
  paddingHorizontal: 'l',
  paddingVertical: 'xs',
  marginVertical: 'xs',
  marginHorizontal: 'l',
  fontWeight: 'normal',
  overflow: 'hidden',
} satisfies ButtonVariantValues;
const block = { ...round, borderRadius: 'blockButton' } satisfies ButtonVariantValues;
const action = {
  ...block,
  marginHorizontal: 'none',
  marginVertical: 'none',
  paddingVertical: 's',
} satisfies ButtonVariantValues;
const centred = { alignItems: 'center', justifyContent: 'center' } satisfies ButtonVariantValues;
const primaryBlock = {
  ...block,
  color: 'white',
  backgroundColor: 'primary',
  borderWidth: 1,
  borderColor: 'primary',
} satisfies ButtonVariantValues;
const pill = {
  ...round,
  paddingHorizontal: 'm',
  paddingVertical: 'xxs',
  marginHorizontal: 'xxs',
  borderWidth: 1,
  borderColor: 'primary',
} satisfies ButtonVariantValues;

const buttons = {
  defaults: { ...centred, color: 'text' },
  default: { ...centred, color: 'text' },
  unstyled: {},
  primary: { ...round, color: 'almond', backgroundColor: 'primary', borderWidth: 1, borderColor: 'primary' },
  primaryBlock,
  primaryBlockAlmond: {
    ...block,
    color: 'primary',
    backgroundColor: 'almond',
    borderWidth: 1,
    borderColor: 'almond',
  },
  onboardingBlock: { ...primaryBlock, paddingVertical: 'm' },
  flat: { ...round, ...centred, color: 'text' },
  flatBlock: { ...block, ...centred, color: 'text' },
  primaryAction: { ...action, backgroundColor: 'ctaPrimaryButton' },
  secondaryAction: { ...action, backgroundColor: 'ctaSecondaryButton' },
  destructiveAction: { ...action, backgroundColor: 'ctaDestructiveButton' },
  outline: { ...round, padding: 'xxl', borderWidth: 1, borderColor: 'primary' },
  outlineBlock: { ...block, padding: 'xxl', borderWidth: 1, borderColor: 'primary' },
  lightOutline: { ...round, borderWidth: 1, borderColor: 'greyDark' },
  lightOutlineBlock: { ...block, borderWidth: 1, borderColor: 'greyDark' },
  addFamilyMember: {
    borderRadius: 'blockButton',
    backgroundColor: 'blueGreen',
    paddingHorizontal: 'm',
    paddingVertical: 'l',
  },
  inlineAddButton: {
    borderRadius: 'blockButton',
    borderWidth: 1,
    borderColor: 'grey',
    paddingVertical: 's',
    paddingHorizontal: 'm',
  },
  pill,
  pillActive: { ...pill, backgroundColor: 'primary' },
  headerIconButton: {
    width: NAVIGATION_HEADER_BUTTON_HEIGHT,
    height: NAVIGATION_HEADER_BUTTON_HEIGHT,
    borderRadius: 'headerIconButton',
  },
  iconOnly: { ...centred, color: 'primary', width: 44, height: 44, borderRadius: 'iconButton' },
  iconOnlyEvent: {
    ...centred,
    color: 'primary',
    width: 32,
    height: 32,
    paddingHorizontal: 's',
    borderRadius: 'iconButton',
  },
  headerNavIcon: {
    color: 'primary',
    width: 44,
    height: 44,
    borderRadius: 'iconButton',
    alignItems: 'flex-start',
    justifyContent: 'center',
    paddingLeft: 's',
    marginLeft: 'negative-xs',
  },
  link: { ...centred, paddingVertical: 's' },
  navigationBarItem: { ...centred, color: 'primary' },
  subdued: {
    ...round,
    flex: 1,
    color: 'text',
    alignItems: 'flex-start',
    justifyContent: 'center',
    backgroundColor: 'whiteDarkest',
  },
  navigationButton: { height: '100%', justifyContent: 'center', paddingHorizontal: 's' },
  formFieldButton: { borderRadius: 'textInput', padding: 'xs' },
  pillActionButton: {
    borderRadius: 'pillActionButton',
    backgroundColor: 'whiteDarkest',
    paddingHorizontal: 'xs',
    paddingVertical: 'xxs',
    marginRight: 'xxxs',
  },
  plansTabHeaderButton: { ...centred, width: '50%', flexDirection: 'row', paddingVertical: 'xs' },
  navToolButton: {
    marginBottom: 'xxs',
    borderRadius: 'navToolButton',
    alignItems: 'flex-start',
    padding: 'xs',
  },
  navAccountButton: {
    marginBottom: 'xxs',
    borderRadius: 'blockButton',
    alignItems: 'flex-start',
    backgroundColor: 'almond',
    paddingHorizontal: 's',
    paddingVertical: 'xs',
  },
} satisfies Record<string, ButtonVariantValues>;

export type ButtonVariant = keyof typeof buttons;
export const buttonVariants: Readonly<Record<ButtonVariant, ButtonVariantValues>> = buttons;

const square = (side: number, borderRadius: RadiusName) => ({ width: side, height: side, borderRadius });

export const avatarVariants = {
  defaults: square(24, 'avatarXXSmall'),
  default: square(24, 'avatarXXSmall'),
  xxxsmall: square(20, 'avatarXXXSmall'),
  xxsmall: square(24, 'avatarXXSmall'),
  xsmall: square(30, 'avatarXSmall'),
  small: square(32, 'avatarSmall'),
  medium: square(36, 'avatarMedium'),
  large: square(72, 'avatarLarge'),
  xlarge: square(100, 'avatarXLarge'),
  xxlarge: square(140, 'avatarXXLarge'),
  todosUserSelector: square(47, 'avatarTodosUserSelector'),
  lastMessagePreview: square(38, 'avatarLastMessagePreview'),
  profilePhoto: square(80, 'avatarProfilePhoto'),
  listItem: square(26, 'avatarListItem'),
  folderHeader: square(28, 'avatarListItem'),
  navbar: square(28, 'avatarListItem'),
  collaboratingUser: square(40, 'avatarCollaboratingUser'),
};
export type AvatarVariant = keyof typeof avatarVariants;
const FACES: Record<FontWeight, string> = {
  light: '300Light',
  normal: '400Regular',
  medium: '500Medium',
  bold: '700Bold',
};

/** Each weight is a family of its own. An unknown weight, as a server text may name, reads as normal. */
export function getFontFamilyFromWeight(weight: FontWeight, family = 'RedHatDisplay', italic = false) {
  const face = Object.hasOwn(FACES, weight) ? FACES[weight] : FACES.normal;
  return `${family}_${face}${italic ? '_Italic' : ''}`;
}
