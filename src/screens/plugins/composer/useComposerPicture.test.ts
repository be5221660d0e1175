import { act, renderHook } from '@testing-library/react-native';

import { pickPicture } from '@/platform/media';

import { useComposerPicture } from './useComposerPicture';

jest.mock('@/platform/media', () => ({ pickPicture: jest.fn() }));

const photo = { uri: 'a', name: 'a', type: 'image/png', width: 1, height: 1 };

test('the next field gets the focus once, after a picture, not while one is looked for', async () => {
  jest.useFakeTimers();
  const moveOn = jest.fn();
  const { result } = await renderHook(() => useComposerPicture({ value: '', onChange() {} }, moveOn));
  async function choose(picked?: typeof photo) {
    let close: (file: typeof picked) => void = () => {};
    jest.mocked(pickPicture).mockReturnValue(new Promise((resolve) => (close = resolve)));
    await act(async () => result.current.pick());
    await act(() => jest.advanceTimersByTimeAsync(5000));
    expect(moveOn).not.toHaveBeenCalled();
    await act(async () => close(picked));
  }
  await choose();
  await choose(photo);
  expect(moveOn).toHaveBeenCalledTimes(1);
});
