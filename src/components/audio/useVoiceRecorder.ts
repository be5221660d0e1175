import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { AppState } from 'react-native';

import { microphone } from '@/platform/microphone';
import type { Recording } from '@/platform/types';

import { cleanRecorder } from './audioPlayer';

const MOST_SECONDS = 600;
const TICK = 250;

export type VoiceNote = { uri: string; seconds: number };

/** "finished": by `stop` or the ten-minute limit. "left": the screen lost focus or unmounted. */
type Ending = 'finished' | 'left' | 'background';

type Listeners = {
  /** Called once per recording, however it ended. */
  onRecorded: (note: VoiceNote, ending: Ending) => void;
  /** Called when the recorder fails to start or produces no file. */
  onFailed: (step: 'start' | 'stop') => void;
};

const secondsOf = (recording: Recording) => Math.min(Math.floor(recording.milliseconds() / 1000), MOST_SECONDS);

/** Records only while the screen is focused. The caller must request the microphone permission first. */
export function useVoiceRecorder({ onRecorded, onFailed }: Listeners) {
  const isFocused = useIsFocused();
  /** Undefined while not recording. */
  const [seconds, setSeconds] = useState<number>();
  const isRecording = seconds !== undefined;
  const current = useRef<Recording | 'switching'>(undefined);
  const isInFront = useRef(false);

  async function start() {
    if (current.current || !isInFront.current) return;
    current.current = 'switching';
    cleanRecorder();
    const recording = await microphone.record().catch(() => undefined);
    const isWanted = isInFront.current && AppState.currentState !== 'background';
    current.current = isWanted ? recording : undefined;
    if (!recording) onFailed('start');
    else if (isWanted) setSeconds(0);
    else recording.stop().catch(() => {});
  }

  function end(ending: Ending) {
    const recording = current.current;
    if (typeof recording !== 'object') return;
    current.current = 'switching';
    const length = secondsOf(recording);
    void recording
      .stop()
      .then(
        (uri) => onRecorded({ uri, seconds: length }, ending),
        () => onFailed('stop'),
      )
      .finally(() => {
        current.current = undefined;
        setSeconds(undefined);
      });
  }
  const endWith = useEffectEvent(end);

  useEffect(() => {
    if (!isFocused) return;
    isInFront.current = true;
    return () => {
      isInFront.current = false;
      endWith('left');
    };
  }, [isFocused]);

  useEffect(() => {
    if (!isRecording) return;
    const timer = setInterval(() => {
      if (typeof current.current !== 'object') return;
      const soFar = secondsOf(current.current);
      setSeconds(soFar);
      if (soFar === MOST_SECONDS) endWith('finished');
    }, TICK);
    const appState = AppState.addEventListener('change', (state) => state === 'background' && endWith('background'));
    return () => {
      clearInterval(timer);
      appState.remove();
    };
  }, [isRecording]);

  return { isRecording, seconds: seconds ?? 0, start, stop: () => end('finished') };
}
