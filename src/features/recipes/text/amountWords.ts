/** Measures that stand without a number too: "a pinch of salt". */
const small = [
  'pinch(?:es)?|dash(?:es)?|handfuls?|prisen?|handvoll|schuss|snuf(?:jes?)?|mespunt(?:jes?)?|scheutjes?',
  'pincées?|poignées?|pizcas?|puñados?|pitadas?|punhados?|pizzic(?:o|hi)|manciat[ae]',
  'klyper?|nyp(?:a|or)|nip|knivspids(?:er)?|ripaus|szczypt[aęy]|garś(?:ć|ci)|קורט|קמצוץ',
].join('|');
/** What recipes measure by beside the units of the picker. Things bought as such, a can or a clove, are none. */
const measures = [
  small,
  // French, Spanish and Portuguese, before the short words that theirs begin with
  'c(?:uil(?:l[eè]r[eé]e?s?|\\.)?|\\.)? ?à ?(?:soupe|café|thé|[sc])|c\\. ?à ?\\. ?[sc]|c\\. ?[sc]|cà?[sc]|tasses?',
  'cuill[eè]r[eé]e?s?|cucharad(?:it)?as?(?: (?:soper|ras|colmad)as?)?|cdi?t?as?|tazas?',
  'col(?:h(?:er(?:es|\\(es\\))?)?)?\\.? ?(?:de )?\\(?(?:de )?(?:sopa|sobremesa|chá|café)\\)?|colher(?:es)?',
  'c\\.? ?(?:de )?\\(?(?:sopa|soupe|sobremesa|chá|thé|café)\\)?(?= de )',
  // "xícara de chá" is a teacup, unless tea is what it holds.
  'xíc(?:aras?)?(?:\\(s\\))?\\.?(?: ?\\((?:de )?(?:chá|café)\\)| de (?:chá|café)(?= de ))?|copos?|quilos?',
  // German and Dutch
  '[et]l|(?:ess|tee)l(?:öffel)?|msp|messerspitzen?|tassen?|pfund|stk|stück|(?:eet|thee)l(?:epels?)?|kop(?:jes?)?|ons|pond|stuks?',
  // Scandinavian, Finnish and Italian
  '[mt]sk|spsk|[st]s|krm|kopp(?:er|ar)?|rkl|cucchiai(?:o|n[io])?|bicchier[ei]|tazz(?:in)?[ae]',
  // Polish and Hebrew
  'łyż(?:ecz)?(?:k[aięą]|ek)|szklan(?:k[aięą]|ek)|כוס(?:ות)?|כף|כפ(?:ות|ית|יות)',
  // English
  'c|cups?|t|tsps?|tbl?s?p?s?|(?:tea|table) ?spoons?|lbs?|pounds?|(?:fl(?:uid)?\\.? ?)?(?:ozs?|ounces?)',
  'pts?|pints?|qts?|quarts?|gals?|gallons?|dozen|(?:(?:inch(?:es)?|cm) )?pieces?|inch(?:es)?|cm',
  // Metric
  'gr?|gms?|kgs?|kilos?|(?:kilo)?gram(?:s|m|me|mes|mi|os?|as?)?|[mcd]?ls?|(?:milli|centi|deci)?lit(?:er|re|ro)s?',
];

/** As a whole word, also where it ends in "(s)" or a full stop. */
const oneOf = (words: string) => `(?:${words})(?:\\(\\p{L}+\\))?(?![\\p{L}\\p{N}])\\.?`;
export const SMALL_MEASURE = oneOf(small);
export const MEASURE = oneOf(measures.join('|'));
