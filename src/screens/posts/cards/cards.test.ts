import type { Activity } from '@/api/records';

import { cardKindOf } from './cardKind';
import { documentTypeOf, fileNameOf } from './documents';
import { pillsOf, postTime, shownName } from './headerTexts';
import { offerTimeLeft, votingStatus } from './timeLeft';

const post = (fields: object) => ({ activity_type: 'POST', attachment_type: 'text', ...fields }) as Activity;

test.each([
  ['POST', 'VIDEO', 'video'],
  ['POST', 'TEXT', 'text'],
  ['QUESTION', 'question', 'text'],
  ['QUESTION', 'image', 'image'],
  ['LOCKED_MESSAGE', 'video', 'locked'],
  ['QNA', 'QNA', 'quiz'],
  ['poll', 'POLL', undefined],
  ['POST', undefined, undefined],
])('%s with %s renders as the card %s', (activity_type, attachment_type, kind) => {
  expect(cardKindOf(post({ activity_type, attachment_type }))).toBe(kind);
});

test('in a list, a re-share renders as a text card whatever its attachment type', () => {
  const reShare = post({ attachment_type: 'video', is_reshare_activity: true });
  expect([cardKindOf(reShare, true), cardKindOf(reShare)]).toEqual(['text', 'video']);
});

describe('the header', () => {
  const long = 'Venkatanarasimha Rajuvaripetass';

  test.each([
    ['', false, 'Venkatanarasimha Rajuvari...'],
    ['', true, long],
    [undefined, false, long],
    ['Mentor', true, 'Venkatanarasimha Rajuvar...'],
  ])('a long name with the label %p, company mode %p', (label, inCompanyMode, name) => {
    const [first_name, last_name] = long.split(' ');
    expect(shownName(post({ user_details: { first_name, last_name, label } }), inCompanyMode)).toBe(name);
  });

  test('handles missing fields and tags that are plain strings', () => {
    const bare = post({ user_details: null });
    expect([shownName(bare, false), postTime(bare), pillsOf(bare)]).toEqual(['', '', []]);
    expect(pillsOf(post({ activity_type: 'QNA', tags: ['News', 'Jobs'] }))).toEqual(['Quiz', 'News']);
  });
});

test.each([
  ['https://files.test/Quarterly%20Report.pdf', 'Quarterly%20Report.pdf', 'pdf'],
  ['https://files.test/a/slides.PPTX?v=2', 'slides.PPTX?v=2', 'ppt'],
  ['https://files.test/', 'File', undefined],
])('file name and type of %s', (address, name, type) => {
  expect([fileNameOf(address), documentTypeOf(address)]).toEqual([name, type]);
});

test.each([
  [53 * 60, "End's in 2 days 5 hours", '2 days'],
  [36 * 60, "End's in 1 day 12 hours", '1 days'],
  [24 * 60, "End's in 1 day", '24 hours'],
  [61, "End's in 1 hour 1 min", '1 hours'],
  [45, "End's in 45 mins", '45 minutes'],
  [0.5, "End's in 1 min", '0 minutes'],
  [-300, '', ''],
])('time left %d minutes before the end', (minutes, voting, offer) => {
  const now = Date.UTC(2026, 2, 5);
  const end = now + minutes * 60_000;
  expect(votingStatus({ expired_at: new Date(end).toISOString() }, now)).toBe(voting);
  expect(offerTimeLeft(end, now)).toBe(offer);
});
