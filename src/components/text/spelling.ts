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
  let result = corrected.get(texts);
  if (!result) {
    const respelled = Object.entries(texts).map(([text, own]) => [
      text.replace(pattern, (word) => MISSPELLED[word]!),
      own,
    ]);
    result = { ...Object.fromEntries(respelled), ...texts };
    corrected.set(texts, result);
  }
  return result;
}
