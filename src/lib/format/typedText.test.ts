import { phoneDigits, plainDigits } from './typedText';

test.each([
  ['९८७०', '9870'],
  ['٠١٢٣٤٥٦٧٨٩', '0123456789'],
  ['۰۱۲۳۴۵۶۷۸۹', '0123456789'],
  ['৯৮৭', '987'],
  ['੧੨ ૩૪ ୫୬ ௭௮ ౯౦ ೧೨ ൩൪', '12 34 56 78 90 12 34'],
  ['१,४९९', '1,499'],
  ['٢٫٥', '2.5'],
  ['7 pm', '7 pm'],
])('"%s" is %s', (typed, plain) => expect(plainDigits(typed)).toBe(plain));

test.each(['+91 55500 00012', ' +91-55500-00012 ', '+९१ ५५५०० ०००१२'])('%s is a phone number', (typed) =>
  expect(phoneDigits(typed)).toBe('+915550000012'),
);
