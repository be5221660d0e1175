import type { Microphone } from './types';

const open = () => navigator.mediaDevices.getUserMedia({ audio: true });
const close = (stream: MediaStream) => stream.getTracks().forEach((track) => track.stop());

/** Fallback for browsers that can't query the microphone permission. */
let wasAllowed = false;

export const microphone: Microphone = {
  async isAllowed() {
    const status = await navigator.permissions?.query({ name: 'microphone' }).catch(() => undefined);
    return status?.state === 'granted' || (wasAllowed && status?.state !== 'denied');
  },

  async ask() {
    try {
      close(await open());
      wasAllowed = true;
    } catch {
      wasAllowed = false;
    }
    return wasAllowed;
  },

  async record() {
    const stream = await open();
    try {
      const recorder = new MediaRecorder(stream, {
        // Prefer MP4, which phones can play; otherwise use the browser's default.
        mimeType: ['audio/mp4;codecs=mp4a.40.2', 'audio/mp4'].find((type) => MediaRecorder.isTypeSupported(type)),
      });
      // The recorder also stops by itself if the microphone is unplugged.
      const sound = new Promise<Blob>((done) => (recorder.ondataavailable = ({ data }) => done(data)));
      recorder.start();
      const since = Date.now();
      return {
        milliseconds: () => Date.now() - since,
        async stop() {
          recorder.stop();
          close(stream);
          return URL.createObjectURL(await sound);
        },
      };
    } catch (error) {
      close(stream);
      throw error;
    }
  },
};
