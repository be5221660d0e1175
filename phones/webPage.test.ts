import { Linking } from 'react-native';

import { navigate } from '@/navigation/rootNavigation';

import { until, untilShown, visible } from './screen';
import { phoneTest, startAt } from './walk';

phoneTest('a page opens payment apps, and says if one is missing', async () => {
  await startAt({ navigator: 'main', as: 'reader' });
  navigate('CustomWebView', { uri: 'https://community.example/pick-package/gold', sells: false });
  const page = () => visible().find(({ type }) => type === 'RNCWebView');
  await until('the page', page);
  const goTo = (url: string) => page()!.props.onShouldStartLoadWithRequest({ nativeEvent: { url, lockIdentifier: 1 } });

  const openURL = jest.mocked(Linking.openURL);
  goTo('intent://pay?am=1#Intent;scheme=tez;package=net.one.app;end');
  await until('the payment app', () => openURL.mock.lastCall?.[0] === 'tez://pay?am=1');
  openURL.mockRejectedValueOnce(new Error('No Activity found'));
  goTo('phonepe://pay?am=1');
  await untilShown("The app for this isn't installed.");
  goTo('unknown://pay');
  await untilShown("This page can't be opened.");
  expect(openURL).toHaveBeenCalledTimes(2);
});
