import { render } from '@testing-library/react-native';
import ReactNativeBlobUtil from 'react-native-blob-util';

import { PdfDocument } from './pdf';

const mockCancel = jest.fn();
jest.mock('react-native-blob-util', () => ({
  __esModule: true,
  default: {
    fs: { dirs: { CacheDir: '/cache' }, stat: () => Promise.reject(new Error('missing')), unlink: async () => {} },
    config: jest.fn(() => ({
      fetch: () => ({ progress: () => Object.assign(new Promise(() => {}), { cancel: mockCancel }) }),
    })),
  },
}));

test('closing a document ends its download, which would delete what the next visit loads', async () => {
  const nothing = () => {};
  const { unmount } = await render(
    <PdfDocument
      address="https://files.test/a.pdf"
      fresh={false}
      loading={<></>}
      onPage={nothing}
      onLink={nothing}
      onLoad={nothing}
      onError={nothing}
    />,
  );
  await new Promise(setImmediate);
  expect(ReactNativeBlobUtil.config).toHaveBeenCalled();
  await unmount();
  expect(mockCancel).toHaveBeenCalled();
});
