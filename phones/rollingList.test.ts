import { render } from '@testing-library/react-native';
import { createElement } from 'react';

const { default: ScrollView } = jest.requireActual('react-native/Libraries/Components/ScrollView/ScrollView');

test('A rolling list takes taps again after the system has taken a touch away', async () => {
  const { root } = await render(createElement(ScrollView, { onMomentumScrollEnd() {} }));
  const { onMomentumScrollBegin, onStartShouldSetResponderCapture: swallows, onTouchCancel } = root!.props;
  onMomentumScrollBegin({});
  expect(swallows({})).toBe(true);
  onTouchCancel({});
  // React Native lets a list count as rolling for 16 ms longer.
  await new Promise((resume) => setTimeout(resume, 50));
  expect(swallows({})).toBe(false);
});
