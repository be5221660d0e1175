import { statusBadge } from './status';

const PENDING = 'CreatedByCreatorAndValidationByTeamZovePending';

test.each([
  [PENDING, undefined, 'Waiting to publish', 'Waiting to publish'],
  [PENDING, true, undefined, undefined],
  ['Rejected', true, 'Rejected', 'Rejected'],
  ['PublishedAndSelling', true, 'Selling', 'Selling'],
  ['PublishedAndSelling', false, undefined, undefined],
  ['Completed', true, 'Sold out', 'Sold out'],
  ['Completed', false, undefined, undefined],
  ['CompletedByZove', true, 'Sold out', 'Sold out'],
  ['CompletedByZove', false, undefined, 'Sold out'],
] as const)('%s, published %p: %p for a group, %p for a webinar', (c_status, c_published_flag, group, webinar) => {
  const record = { c_status, c_published_flag };
  expect(statusBadge(record, 'groupPage')?.text).toBe(group);
  expect(statusBadge(record, 'card')?.text.trim()).toBe(group);
  expect(statusBadge(record, 'webinarPage')?.text).toBe(webinar);
});
