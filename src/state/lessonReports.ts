import { accountApi, isFinalRefusal, isUnanswered, reportChange, resultOf } from '@/api';
import type { LessonProgressUpdate } from '@/api/account/courses';
import { differs } from '@/lib/differs';
import { sleep } from '@/lib/sleep';

import { session } from './auth/session';
import { takeServerPositions, updateStored, type VideoProgressKey } from './lessonProgress';
import { onReturn } from './queries';

type Report = LessonProgressUpdate;

/** How long a course or a sign-out waits for the reports, in milliseconds. */
const SEND_LIMIT = 3000;

/** Reports are sent only for the member who made them, and in the same community. */
const ownPrefix = () => `${session.get()?.member}/${session.get()?.commData}/`;

const keyOf = ({ courseId, lessonId }: Report) => `${ownPrefix()}${courseId}/${lessonId}`;

async function post(key: string, report: Report) {
  // The session changed meanwhile.
  if (key !== keyOf(report)) return { isAccepted: false, isFinal: false, isOffline: true };
  const result = await resultOf(accountApi.updateCourseVideoWatchTime, report);
  const isAccepted = result.status < 300;
  if (isAccepted && report.status === 'COMPLETED') reportChange(['learning']);
  return {
    isAccepted,
    // 403: the member has lost access to the course.
    isFinal: isAccepted || result.status === 403 || isFinalRefusal(result),
    isOffline: isUnanswered(result),
  };
}

const forget = (key: string, report: Report) =>
  updateStored('reports', ({ [key]: kept = [] }) => {
    const rest = kept.filter((other) => differs(other, report));
    return { [key]: rest.length ? rest : undefined };
  });

/** Resolves to false if any report is still to be accepted, or was refused. */
async function sendKept(lesson?: string) {
  const kept = (await updateStored('reports')) ?? {};
  const keys = lesson ? [lesson] : Object.keys(kept).filter((key) => key.startsWith(ownPrefix()));
  let areAccepted = true;
  for (const key of keys) {
    for (const report of kept[key] ?? []) {
      const { isAccepted, isFinal, isOffline } = await post(key, report);
      if (isOffline) return false;
      areAccepted &&= isAccepted;
      // The lesson's later position must not arrive before its completion.
      if (!isFinal) break;
      await forget(key, report);
    }
  }
  return areAccepted;
}

let lastRun: Promise<unknown> = Promise.resolve();
const waitingRuns = new Map<string | undefined, Promise<boolean>>();

/** Sends the kept reports of one lesson, or all. One at a time, so that an older position never arrives last. */
export function sendReports(lesson?: string) {
  const waiting = waitingRuns.get(lesson);
  if (waiting) return waiting;
  const run = lastRun.then(() => {
    waitingRuns.delete(lesson);
    return sendKept(lesson);
  });
  waitingRuns.set(lesson, run);
  lastRun = run.catch(() => {});
  return run;
}

/**
 * Keeps a report on the device until `sendReports` has sent it. It replaces the lesson's last position, but not its
 * completion. If it can't be stored, it is sent at once. Resolves to false if it is lost.
 */
export async function keepReport(report: Report) {
  if (!session.get()?.member) return false;
  const key = keyOf(report);
  const staysBefore = ({ status }: Report) => status === 'COMPLETED' && report.status !== 'COMPLETED';
  const kept = await updateStored('reports', ({ [key]: earlier = [] }) => ({
    [key]: [...earlier.filter(staysBefore), report],
  }));
  return !!kept?.[key]?.includes(report) || (await post(key, report)).isAccepted;
}

/** Resolves to whether the backend accepted the report. Otherwise it is sent again later. */
export async function reportProgress(report: Report) {
  const key = keyOf(report);
  return (await keepReport(report)) && sendReports(key);
}

type ServerPosition = { lessonId: string | undefined; key: VideoProgressKey; position?: number };

const trySending = () => Promise.race([sendReports(), sleep(SEND_LIMIT)]);

/** Whether a sign-out would lose any. Tries to send them first. */
export async function hasUnsentReports() {
  await trySending();
  return Object.keys((await updateStored('reports')) ?? {}).length > 0;
}

/**
 * Call right before reading a course, so that the response contains what was left to report. Resolves to the function
 * that stores the response's positions, except those that are still older than the device's.
 */
export async function startCourseRead() {
  await trySending();
  const askedAt = Date.now();
  const kept = Object.values((await updateStored('reports')) ?? {});
  const unsent = new Set(kept.flatMap((reports = []) => reports.map(({ lessonId }) => lessonId)));
  return (positions: ServerPosition[]) =>
    takeServerPositions(
      positions.filter(({ lessonId = '' }) => !unsent.has(lessonId)),
      askedAt,
    );
}

const sendKeptReports = () => void sendReports();

/** Sends what the last run of the app left, and on each return what has failed since. */
export function resumeReports() {
  sendKeptReports();
  onReturn(sendKeptReports);
}
