import { act, render, screen } from '@testing-library/react-native';
import { AppState, type AppStateStatus, Text } from 'react-native';

import { useClock } from '@/lib/clock';
import { timeAgo } from '@/lib/format/timeAgo';
import { HOUR } from '@/lib/units';
import { dayText } from '@/screens/chat/conversation/rows';
import { timeText } from '@/screens/chat/list/rowTexts';
import { offerTimeLeft, votingStatus } from '@/screens/posts/cards/timeLeft';

// The day after has 23 hours in much of Europe.
const LATE = new Date(2026, 2, 28, 23, 58, 30);
const sent = LATE.toISOString();
const inHours = (hours: number) => LATE.getTime() + hours * HOUR;

const onRender = jest.fn();

function Shown({ text }: { text: (now: number) => string }) {
  const shown = useClock(text);
  onRender(shown);
  return <Text>{shown}</Text>;
}

test.each<[string, (now: number) => string, string[]]>([
  ['a day in a chat', (now) => dayText(sent, now), ['Today', 'Yesterday', 'Saturday']],
  ['a row of the chat list', (now) => timeText(sent, now), ['11:58 PM', '28/03/2026']],
  ['a comment', (now) => timeAgo(sent, now, true), ['a few seconds', '2 minutes', '2 days']],
  [
    'a poll',
    (now) => votingStatus({ expired_at: inHours(26) }, now),
    ["End's in 1 day 2 hours", "End's in 1 day 1 hour", ''],
  ],
  ['a locked message', (now) => offerTimeLeft(inHours(1.5), now), ['1 hours', '']],
])('%s follows the clock, and renders only when its text changes', async (_what, text, texts) => {
  jest.useFakeTimers({ now: LATE });
  const listen = jest.spyOn(AppState, 'addEventListener');
  await render(<Shown text={text} />);
  await act(async () => jest.advanceTimersByTime(90_000));

  // Timers don't fire while the app is in the background.
  jest.setSystemTime(new Date(2026, 2, 30, 23, 59, 30));
  const [, comeBack] = listen.mock.lastCall as [string, (state: AppStateStatus) => void];
  await act(async () => comeBack('active'));
  expect(screen.getByText(texts.at(-1)!)).toBeOnTheScreen();
  expect(onRender.mock.calls.flat()).toEqual(texts);
  onRender.mockClear();
});
