// Leaving the app and coming back. Phones stop the app's timers meanwhile.
import { AppState, type AppStateStatus, Platform } from 'react-native';

const listen = jest.mocked(AppState.addEventListener);

/** Sends the app's new state to its listeners. */
export function reportState(state: AppStateStatus) {
  AppState.currentState = state;
  listen.mock.calls.forEach(([type, hear], index) => {
    if (type === 'change' && !jest.mocked(listen.mock.results[index]!.value.remove).mock.calls.length) hear(state);
  });
}

const { setTimeout: start } = globalThis;
let waiting: (() => void)[] | undefined;

/** A timer that runs on while the app is away. */
export const pause = (duration: number) => new Promise<void>((resume) => void start(resume, duration));

for (const name of ['setTimeout', 'setInterval', 'requestAnimationFrame', 'setImmediate'] as const) {
  const original = globalThis[name] as (run: (...values: unknown[]) => void, ...more: unknown[]) => unknown;
  const held = (run: (...values: unknown[]) => void, ...more: unknown[]) =>
    original((...values) => (waiting ? void waiting.push(() => run(...values)) : run(...values)), ...more);
  Object.assign(globalThis, { [name]: held });
}

function leave() {
  reportState('background');
  waiting ??= [];
}

function comeBack() {
  const late = waiting?.splice(0) ?? [];
  waiting = undefined;
  reportState('active');
  late.forEach((run) => run());
}

const IN_FRONT_MS = 50;

/** Runs something that opens another app in front of this one, such as Android's camera. iPhones open it inside the app. */
export async function inFront<Result>(run: () => Promise<Result>) {
  if (Platform.OS === 'ios') return run();
  leave();
  await pause(IN_FRONT_MS);
  const result = await run();
  comeBack();
  return result;
}
