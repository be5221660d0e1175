const MISSPELLED: Record<string, string> = {
  acces: 'access',
  Affilaite: 'Affiliate',
  Alloting: 'Allotting',
  atleast: 'at least',
  bussiness: 'business',
  Caclculator: 'Calculator',
  imgage: 'image',
  Maxium: 'Maximum',
  occured: 'occurred',
  Occured: 'Occurred',
  proiority: 'priority',
  Skils: 'Skills',
  Somethinng: 'Something',
  succesfully: 'successfully',
  successfull: 'successful',
  Unkown: 'Unknown',
  upto: 'up to',
};

const pattern = new RegExp(`\\b(${Object.keys(MISSPELLED).join('|')})\\b`, 'g');
const corrected = new WeakMap<object, Record<string, string>>();

/** The backend stores a community's wording by the app's original texts, some of which were misspelled. */
export function withRightSpelling(texts: Record<string, string>) {
  const known = corrected.get(texts);
  if (known) return known;
  const respelled = Object.entries(texts).map(([text, own]) => [
    text.replace(pattern, (word) => MISSPELLED[word]!),
    own,
  ]);
  const all: Record<string, string> = { ...Object.fromEntries(respelled), ...texts };
  corrected.set(texts, all);
  return all;
}
