import { withStallLimit } from './stallLimit';

const mockAwake = new Set<string>();
jest.mock('expo-keep-awake', () => ({
  activateKeepAwakeAsync: async (tag: string) => void mockAwake.add(tag),
  deactivateKeepAwake: async (tag: string) => void mockAwake.delete(tag),
}));

/** Lets pending promises settle. */
const settled = () => new Promise(setImmediate);

test('the phone stays awake until the last upload has ended', async () => {
  let end = () => {};
  const long = withStallLimit(() => new Promise<void>((resolve) => (end = resolve)));
  await expect(withStallLimit(() => Promise.reject(new Error('offline')))).rejects.toThrow('offline');
  await settled();
  expect(mockAwake.size).toBe(1);
  end();
  await long;
  await settled();
  expect(mockAwake.size).toBe(0);
});
