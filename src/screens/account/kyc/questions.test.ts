import type { KycField } from '@/api/community/kyc';
import { toggled } from '@/lib/lists';

import { answersOf, canConfirm, choicesOf, type Entry, problemOf, questionsOf } from './questions';

const question = (type: string, more?: Partial<KycField>): KycField => ({ key: 'k', label: 'Age', type, ...more });
const required = (type: string, option?: string[]) => question(type, { required: true, option });

test.each<[KycField, Entry | undefined, boolean, boolean]>([
  [required('text_field'), { value: '  ' }, false, false],
  [required('text_field'), { value: 'a' }, false, true],
  [required('multi_check_box', ['a']), { value: [] }, false, false],
  [required('date'), undefined, false, false],
  [required('dropdown', ['Other']), { value: 'Other' }, false, true],
  [required('dropdown'), undefined, false, true],
  [required('signature'), undefined, false, true],
  [required('tnc'), undefined, true, true],
  [question('tnc'), undefined, false, false],
])('%j with %j, terms accepted %s: can be confirmed %s', (field, entry, hasAccepted, expected) => {
  expect(canConfirm([field], { 0: entry }, hasAccepted)).toBe(expected);
  if (expected) expect(problemOf([field], { 0: entry })).toBeUndefined();
});

test.each<[Partial<KycField>, string, boolean]>([
  [{ regex: '^\\d+$' }, 'x1', false],
  [{ regex: '\\d' }, 'x1', true],
  [{ regex: '^\\d+$' }, ' ', true],
  [{ regex: '([' }, 'x', true],
  [{ keyboard_type: 'number', min: 10 }, '5', false],
  [{ keyboard_type: 'number', min: 10, max: 99 }, '100', false],
  [{ keyboard_type: 'number', min: 10, max: 99 }, '10', true],
  [{ keyboard_type: 'number', min: 0, max: 9 }, '-1', true],
  [{ keyboard_type: 'number', min: 10 }, '', true],
  [{ keyboard_type: 'number', min: 10 }, '12abc', false],
])('a text field with %j and the answer %j passes: %s', (rules, value, passes) => {
  const problem = { field: 'entries.0.value', message: 'Please check your answer to "Age"' };
  expect(problemOf([question('text_field', rules)], { 0: { value } })).toEqual(passes ? undefined : problem);
});

test('sends every question in order, and follower fields by key', () => {
  const follower = (key: string, type: string) => question(type, { key, label: key, saveInFollower: true });
  const ticked = ['b', 'c', 'a', 'c'].reduce<string[]>(toggled, []);
  const questions = [
    follower('trade', 'dropdown'),
    { ...follower('income', 'dropdown'), option: ['Low'] },
    question('dropdown'),
    question('multi_check_box'),
    question('tnc'),
  ];
  const entries = {
    0: { value: 'Other', otherValue: 'Farming' },
    2: { value: 'Other', otherValue: ' ' },
    3: { value: ticked },
  };
  expect(answersOf(questions, entries)).toStrictEqual({
    kycDetails: [
      { label: 'trade', answer: 'Farming' },
      { label: 'income' },
      { label: 'Age', answer: 'Other' },
      { label: 'Age', answer: ['b', 'a'] },
      { label: 'Age' },
    ],
    follower_meta_data: { trade: 'Farming' },
  });
});

test('falls back to the built-in locations, and survives malformed questions', () => {
  expect(choicesOf(question('dropdown', { key: 'location', option: [] }))).toContain('Pune, India');
  expect([undefined, [], {}, [null]].map((data) => questionsOf(data as never))).toEqual([undefined, [], [], []]);
});
