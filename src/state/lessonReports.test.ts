import { accountApi, reportChange } from '@/api';
import type { LessonProgressUpdate } from '@/api/account/courses';
import { failure } from '@/api/endpoint';
import { plainStorage } from '@/platform/plainStorage';

import { session } from './auth/session';
import { readPosition, resetLessonProgress, savePosition } from './lessonProgress';
import { hasUnsentReports, keepReport, reportProgress, sendReports, startCourseRead } from './lessonReports';

jest.mock('@/api', () => ({
  ...jest.requireActual('@/api'),
  accountApi: { updateCourseVideoWatchTime: jest.fn() },
  reportChange: jest.fn(),
}));

const send = jest.mocked(accountApi.updateCourseVideoWatchTime);
const sent = () => send.mock.calls.map(([{ lessonId, currentProgress }]) => `${lessonId} ${currentProgress}`);

/** Without a status there is no response. */
const respond = (status?: number) =>
  send.mockImplementation((_, done) =>
    done(status === 200 ? { status, data: {} } : failure({ response: status && { status } })),
  );

const reportOf = (lessonId: string, currentProgress: number, status: LessonProgressUpdate['status'] = 'IN_PROGRESS') =>
  ({ courseId: 'c', lessonId, type: 'video', status, currentProgress, lessonDuration: 600 }) as const;

beforeEach(async () => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  respond(200);
  resetLessonProgress();
  session.set({ member: 'me', commData: '' });
  await plainStorage.removeAll();
});
afterEach(() => jest.useRealTimers());

test.each<[string, number | undefined, number]>([
  ['accepted', 200, 10],
  ['refused for good', 404, 10],
  ['refused to somebody without access', 403, 10],
  ['lost with the connection', undefined, 300],
  ['answered with an error', 500, 300],
])('with 300 on the device, whose report was %s, a course with 10 leaves %3$d', async (_, status, position) => {
  respond(status);
  await savePosition('key', 300);
  await reportProgress(reportOf('a', 300));
  // As after a restart of the app.
  resetLessonProgress();
  const storePositions = await startCourseRead();
  await storePositions([{ lessonId: 'a', key: 'key', position: 10 }]);
  expect(await readPosition('key')).toBe(position);
});

test('sends what failed once the line is back: per lesson the completion and the last position, each once', async () => {
  respond();
  expect(await reportProgress(reportOf('a', 590))).toBe(false);
  await reportProgress(reportOf('a', 600, 'COMPLETED'));
  await reportProgress(reportOf('a', 5));
  await keepReport(reportOf('a', 15));
  await keepReport(reportOf('b', 40));
  expect(reportChange).not.toHaveBeenCalled();

  send.mockClear();
  respond(200);
  expect(await Promise.all([sendReports(), sendReports(), reportProgress(reportOf('b', 50))])).toEqual([
    true,
    true,
    true,
  ]);
  await sendReports();
  expect(sent()).toEqual(['a 600', 'a 15', 'b 50']);
  expect(jest.mocked(reportChange).mock.calls).toEqual([[['learning']]]);
});

test('a position waits for the completion before it, other lessons do not', async () => {
  respond(500);
  await keepReport(reportOf('a', 600, 'COMPLETED'));
  await keepReport(reportOf('a', 5));
  await keepReport(reportOf('b', 40));
  expect(await sendReports()).toBe(false);
  expect(sent()).toEqual(['a 600', 'b 40']);
});

test("another member's reports, and another community's, stay unsent", async () => {
  await keepReport(reportOf('a', 1));
  session.set({ member: 'me', commData: 'other' });
  await sendReports();
  session.set({ member: 'you', commData: '' });
  await sendReports();
  expect(sent()).toEqual([]);
  session.set({ member: 'me', commData: '' });
  await sendReports();
  expect(sent()).toEqual(['a 1']);
});

test('a sign-out loses only what it cannot send before', async () => {
  respond();
  await keepReport(reportOf('a', 1));
  expect(await hasUnsentReports()).toBe(true);
  respond(200);
  expect(await hasUnsentReports()).toBe(false);
});

test('full storage costs no report, and a hanging connection delays a course by three seconds', async () => {
  jest.spyOn(plainStorage, 'setItem').mockRejectedValueOnce(new Error());
  expect(await reportProgress(reportOf('a', 1))).toBe(true);
  expect(sent()).toEqual(['a 1']);

  send.mockImplementation(() => {});
  void reportProgress(reportOf('a', 2));
  const ready = jest.fn();
  void startCourseRead().then(ready);
  await jest.advanceTimersByTimeAsync(2999);
  expect(ready).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(ready).toHaveBeenCalled();
});
