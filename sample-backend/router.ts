import { accountRows, accountRowsByHand } from '../src/api/account/rows';
import { communityCallbackRows, communityRows, communityRowsByHand } from '../src/api/community/rows';
import type { Row } from '../src/api/row';
import { accountAnswers, profileAnswers } from './account/accounts';
import type { Call } from './answer';
import { chatOfferingAnswers } from './chatOfferings/answers';
import { chatListAccountAnswers, chatListAnswers } from './chat/chatLists';
import { communityAnswers } from './community/community';
import { feedAnswers } from './feed/answers';
import { notificationAnswers } from './community/notifications';
import { postAnswers } from './posts/actions';
import { commentAnswers } from './posts/comments';
import { composingAnswers } from './posts/composing';
import { voteAnswers } from './posts/votes';
import { appDumpAnswers, settingsAnswers } from './account/settings';
import { signInAnswers } from './account/signIn';
import { supportAnswers } from './community/support';
import { uploadAnswers } from './uploads';

type AnyRow = Row<never, unknown>;
type Answer = (body: unknown, call: Call) => unknown;

const families: [rows: Record<string, AnyRow>, answers: object][] = [
  [
    { ...accountRows, ...accountRowsByHand },
    { ...signInAnswers, ...settingsAnswers, ...accountAnswers, ...chatOfferingAnswers, ...chatListAccountAnswers },
  ],
  [
    { ...communityRows, ...communityCallbackRows, ...communityRowsByHand },
    {
      ...appDumpAnswers,
      ...communityAnswers,
      ...profileAnswers,
      ...notificationAnswers,
      ...supportAnswers,
      ...chatListAnswers,
      ...feedAnswers,
      ...postAnswers,
      ...commentAnswers,
      ...composingAnswers,
      ...uploadAnswers,
      ...voteAnswers,
    },
  ],
];

const prefixes: Partial<Record<string, string>> = { apiGatewayClient: '/gateway', logsClient: '/logs' };

/** ":name" stands for one segment of a path, "*" for any rest. */
function patternOf({ path, via }: AnyRow) {
  const full = `${prefixes[via ?? ''] ?? ''}/${path.replace(/^\//, '')}`;
  return new RegExp(`^${full.replace(/:\w+/g, '[^/]+').replace('*', '.*')}$`);
}

const answerOf = (answers: object, name: string) => (answers as Record<string, Answer | undefined>)[name];

const endpoints = families.flatMap(([rows, answers]) =>
  Object.entries(rows).map(([name, row]) => ({
    name,
    row,
    pattern: patternOf(row),
    // Both forms of a pair have one answer.
    answer: answerOf(answers, name) ?? answerOf(answers, name.replace(/V2$/, '')),
  })),
);

/** Of functions that share a path the one with an answer speaks for all. */
export function findEndpoint(method: string, path: string) {
  const matching = endpoints.filter(({ row, pattern }) => row.method === method && pattern.test(path));
  return matching.find(({ answer }) => answer) ?? matching[0];
}
