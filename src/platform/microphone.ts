import { requireNativeModule } from 'expo';
import {
  getRecordingPermissionsAsync,
  type NativeAudioModule,
  RecordingPresets,
  requestRecordingPermissionsAsync,
  setAudioModeAsync,
} from 'expo-audio';

import { beginRecordingSession } from './audioSession';
import { stayAwake } from './awake';
import { isIoS } from './os';
import type { Microphone } from './types';

// Use the native class directly: the hook releases the recorder and its file on unmount (expo-audio 58.0.12).
const { AudioRecorder } = requireNativeModule<NativeAudioModule>('ExpoAudio');

/** AAC in MP4. */
const VOICE = { ...RecordingPresets.HIGH_QUALITY, numberOfChannels: 1, bitRate: 64000 };

// iOS plays more quietly while recording is allowed.
const allowRecording = (allowsRecording: boolean) =>
  setAudioModeAsync({
    allowsRecording,
    playsInSilentMode: true,
    interruptionMode: 'doNotMix',
    shouldPlayInBackground: false,
    shouldRouteThroughEarpiece: false,
  });

export const microphone: Microphone = {
  isAllowed: async () => (await getRecordingPermissionsAsync()).granted,
  ask: async () => (await requestRecordingPermissionsAsync()).granted,

  async record() {
    await allowRecording(true);
    // iOS configures its encoder in the constructor and expects the format at the top level of the options
    // (expo-audio 58.0.12).
    const recorder = new AudioRecorder({ ...VOICE, ...(isIoS && VOICE.ios) });
    const letSleep = stayAwake();
    const endSession = beginRecordingSession();
    const release = () => {
      recorder.release();
      letSleep();
      endSession();
      allowRecording(false).catch(() => {});
    };
    try {
      await recorder.prepareToRecordAsync(VOICE);
      recorder.record();
    } catch (error) {
      release();
      throw error;
    }
    return {
      milliseconds: () => recorder.getStatus().durationMillis,
      async stop() {
        try {
          // Android returns what it wrote: nothing, if the recording ended as it began (expo-audio 58.0.12).
          const written = (await recorder.stop()) as { url?: string } | undefined;
          const uri = isIoS ? recorder.uri : written?.url;
          if (!uri) throw new Error('The recorder wrote no file');
          return uri;
        } finally {
          release();
        }
      },
    };
  },
};
