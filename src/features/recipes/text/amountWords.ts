/** Measures that stand without a number too: "a pinch of salt". */
const small =
  'pinch(?:es)?|dash(?:es)?|handfuls?|prisen?|handvoll|schuss|snuf(?:jes?)?|scheutjes?|pincées?|poignées?|pizcas?|puñados?';
/** What recipes measure by beside the units of the picker. Things bought as such, a can or a clove, are none. */
const measures = [
  small,
  // French and Spanish, before the short words that theirs begin with
  'c(?:uil(?:l[eè]r[eé]e?s?|\\.)?|\\.)? ?à ?(?:soupe|café|thé|[sc])|c\\. ?à ?\\. ?[sc]|cà?[sc]|tasses?',
  'cuill[eè]r[eé]e?s?|cucharad(?:it)?as?(?: (?:soper|ras|colmad)as?)?|cdi?t?as?|tazas?',
  // German and Dutch
  '[et]l|(?:ess|tee)l(?:öffel)?|msp|messerspitzen?|tassen?|pfund|stk|stück|(?:eet|thee)l(?:epels?)?|kop(?:jes?)?|ons|pond|stuks?',
  // Scandinavian and Italian
  '[mt]sk|spsk|cucchiai(?:o|n[io])?',
  // English
  'c|cups?|t|tsps?|tbsps?|tbl?sp?|(?:tea|table) ?spoons?|lbs?|pounds?|(?:fl(?:uid)?\\.? ?)?(?:ozs?|ounces?)',
  'pts?|pints?|qts?|quarts?|gals?|gallons?|dozen|(?:(?:inch(?:es)?|cm) )?pieces?|inch(?:es)?|cm',
  // Metric
  'gr?|gms?|kgs?|kilos?|(?:kilo)?gram(?:s|m|me|mes|mi|o|os)?|[mcd]?ls?|(?:milli|centi|deci)?lit(?:er|re|ro)s?',
];

/** As a whole word, also where it ends in "(s)" or a full stop. */
const oneOf = (words: string) => `(?:${words})(?:\\(\\p{L}+\\))?(?![\\p{L}\\p{N}])\\.?`;
export const SMALL_MEASURE = oneOf(small);
export const MEASURE = oneOf(measures.join('|'));
