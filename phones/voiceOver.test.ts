import { openByName } from '@/navigation/rootNavigation';

import { textOf, until, untilShown, visible } from './screen';
import { phoneTest, startAt } from './walk';

/** Finds what VoiceOver stops at. It hides what is inside, and gets no actions of a `Text` (react-native 0.88.2). */
async function stopAt(name: string) {
  const find = () =>
    visible().find(
      (node) =>
        node.type !== 'Text' &&
        node.props.accessible &&
        (node.props.accessibilityLabel ?? node.props['aria-label'] ?? textOf(node)).startsWith(name),
    );
  await until(`"${name}"`, find);
  return find()!.props;
}

phoneTest('a text message has its menu, and the backdrop is pressed beside it', async () => {
  await startAt({ navigator: 'main' });
  openByName('GroupChat', { channelID: 'group-free', channelType: 'Groups' });
  (await stopAt('We meet at seven')).onAccessibilityAction();
  await untilShown('Delete message');
  // Without it, VoiceOver touches the middle of the screen.
  expect((await stopAt('Bottom sheet backdrop')).onAccessibilityTap).toBeDefined();
});

phoneTest('a lesson player hides its controls, and its sliders move', async () => {
  await startAt({ navigator: 'main' });
  openByName('VideoPlayerScreen', { videos: [{ videoUrl: 'https://cdn.test/lesson.mp4' }] });
  (await stopAt('Hide controls')).onAccessibilityTap();
  await stopAt('Show controls');
  const { accessibilityRole, onAccessibilityAction } = await stopAt('Volume');
  expect(accessibilityRole).toBe('adjustable');
  onAccessibilityAction({ nativeEvent: { actionName: 'decrement' } });
  await until('the new volume', () => visible().some(({ props }) => props['aria-valuenow'] === 90));
});
