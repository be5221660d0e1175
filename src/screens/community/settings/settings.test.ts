import { toggleRight } from './roles';
import { settingsBody, shownRows, type Stored, storedValues, switched } from './switches';

const stored = (communityMetadata: Stored['communityMetadata']): Stored => ({
  communityMetadata,
  activeComm: { webinarConfig: { hide_past_webinar_with_no_recording: true } },
  spaces: { activeSpace: {} },
});

test.each([
  [{ available_feed_type: true }, {}, 16],
  [{ available_feed_type: true }, { has_spaces: true }, 11],
  [{ hide_past_webinar: true }, { has_spaces: true }, 9],
  [{ available_feed_type: true }, { has_spaces: true, merge_events_webinars: true }, 9],
])('with %j in %j there are %i rows', (values, community, count) => {
  expect(shownRows(values, community)).toHaveLength(count);
});

test('without spaces the whole record is sent, unknown keys included; a parent switches its child off', () => {
  const state = stored({ permissions: { can_comment: true, can_fly: true }, feedTypes: [{ name: 'top', order: 2 }] });
  const before = storedValues(state);
  const parent = shownRows(before, {}).find(({ key }) => key === 'hide_past_webinar')!;
  const body = settingsBody({ ...before, ...switched(parent, true) }, state);
  expect(body.permissions).toMatchObject({ can_comment: true, can_fly: true, available_feed_type: true });
  expect(body.community_permissions).toEqual({
    available_feed_type: [
      { name: 'recent', order: 1 },
      { name: 'top', order: 2 },
    ],
    webinar_config: { hide_past_webinar: true, hide_past_webinar_with_no_recording: false },
    show_purchased_events_on_feed: true,
  });
  expect(body.space_id).toBeUndefined();
});

test('merged events send no webinar settings', () => {
  const { community_permissions } = settingsBody({}, stored({ merge_events_webinars: true }));
  expect(community_permissions).not.toHaveProperty('webinar_config');
});

test.each([
  [[false, true, false], 0, [true, true, true]],
  [[true, true, true], 0, [false, false, false]],
  [[true, true, true], 2, [false, true, false]],
  [[false, true, false], 2, [false, true, true]],
  [[undefined, false, false], 0, [true, false, false]],
])('toggling %j at %i returns %j', (before, at, after) => {
  const rights = before.map((value, index) => ({ key: `${index}`, label: '', value: value as boolean }));
  expect(toggleRight(rights, `${at}`).map(({ value }) => value)).toEqual(after);
});
