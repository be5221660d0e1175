import { ordered, type StoreKind } from './sections';

test('sections with a sort order come first, and empty ones are left out', () => {
  const kinds: StoreKind[] = ['locked', 'events', 'chats', 'courses', 'packages'];
  const names = [
    { label: 'locked_messages', value: 'Secrets', sortOrder: 2 },
    { label: 'groups_channels', value: 'Chats', sortOrder: 1 },
    { label: 'courses', value: 'Courses', sortOrder: 0 },
  ];
  const sections = kinds.map((kind) => ({ kind, items: kind === 'events' ? [] : [{}] }));
  expect(ordered(sections, names).map(({ kind }) => kind)).toEqual(['chats', 'locked', 'packages', 'courses']);
});
