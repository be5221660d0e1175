/** @jest-environment node */
import { expect, test } from '@jest/globals';

import type { Area } from './area';
import { createRouter } from './router';
import { stateFactory } from './state';

const area = (parts: Partial<Area>): Area => ({
  seed: () => ({}),
  accountAnswers: [],
  communityAnswers: [],
  states: {},
  ...parts,
});

const answer = (): never => {
  throw new Error('Not called');
};

const mailCode = area({ accountAnswers: [{ sendEmailOTP: answer }] });

test.each<[string, Partial<Area>, Partial<Area>, string]>([
  ['an endpoint', mailCode, mailCode, 'as sendEmailOTP and as sendEmailOTP'],
  ['a path under two names', mailCode, { accountAnswers: [{ loginViaEmail: answer }] }, 'as loginViaEmail'],
  ['an endpoint that needs no answer', mailCode, { needNoAnswer: ['sendEmailOTP'] }, 'answered twice'],
  ['a page', { pages: { '/lm/:code': answer } }, { pages: { '/lm/:id': answer } }, 'served twice'],
  ['a named state', { states: { empty() {} } }, { states: { empty() {} } }, 'named state "empty"'],
  ['a state key', { seed: () => ({ jobs: [] }) }, { seed: () => ({ jobs: [] }) }, 'state key "jobs"'],
])('refuses to start when two areas define %s', (_what, first, second, message) => {
  const areas = [area(first), area(second)];
  expect(() => [createRouter(areas), stateFactory(areas)()]).toThrow(message);
});

test('an endpoint has no answer unless an area answers or lists it', () => {
  const find = (parts: Partial<Area>) => createRouter([area(parts)]).findEndpoint('POST', '/api/authV1/send_email_otp');
  expect(find({})).toHaveProperty('answer', undefined);
  expect(find({ needNoAnswer: ['loginViaEmail'] })).toMatchObject({
    name: 'loginViaEmail',
    answer: expect.any(Function),
  });
});
