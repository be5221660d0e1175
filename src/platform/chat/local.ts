// Adapter for the sample backend's chat: calls over HTTP, events over a WebSocket.
import axios from 'axios';

import { fileForm } from '../fileForm';
import { errorOf, type Own, type ServiceEvent, type ServiceFor, TIME_LIMIT, UNREACHABLE } from './service';

/** A WebSocket message. The first identifies the member; one with only a timestamp is a heartbeat. */
export type Frame = { at: string; own?: Own; event?: ServiceEvent };

/** The backend sends a heartbeat at least every 20 seconds. */
const SILENCE_LIMIT = 45_000;

function refuse(error: unknown): never {
  const response = axios.isAxiosError(error) ? error.response : undefined;
  const message: unknown = response?.data?.message;
  throw errorOf(typeof message === 'string' && message ? message : UNREACHABLE, response?.status);
}

export const localService =
  (backendUrl: string): ServiceFor =>
  (userId, token) => {
    const baseURL = `${backendUrl}/chat-service`;
    const http = axios.create({ baseURL, headers: { Authorization: token } });
    let closeSocket = () => {};

    return {
      open: (listener) =>
        new Promise((resolve, reject) => {
          closeSocket();
          const socket = new WebSocket(`${baseURL.replace(/^http/, 'ws')}/events`);
          let isOpen = false;
          let timer = setTimeout(disconnect, TIME_LIMIT);

          function end() {
            clearTimeout(timer);
            socket.onopen = socket.onmessage = socket.onclose = null;
            socket.close();
            reject(new Error(UNREACHABLE));
          }
          function disconnect() {
            end();
            if (isOpen) listener.onDisconnect();
          }

          closeSocket = end;
          socket.onopen = () => socket.send(JSON.stringify({ userId, token }));
          socket.onclose = disconnect;
          // A close event always follows and handles it.
          socket.onerror = () => {};
          socket.onmessage = ({ data }) => {
            clearTimeout(timer);
            timer = setTimeout(disconnect, SILENCE_LIMIT);
            const { at, own, event }: Frame = JSON.parse(data);
            if (!own) return listener.onEvent(at, event);
            isOpen = true;
            resolve({ ...own, at });
          };
        }),

      pause: () => closeSocket(),
      close: async () => closeSocket(),

      call: (name, body) => http.post(name, body, { timeout: TIME_LIMIT }).then(({ data }) => data, refuse),

      async upload(name, cid, file, { onProgress, signal }) {
        try {
          const form = await fileForm(file);
          form.append('cid', cid);
          const { data } = await http.post(name, form, {
            signal,
            headers: { 'Content-Type': 'multipart/form-data' },
            onUploadProgress: ({ progress = 0 }) => onProgress?.(progress),
          });
          return data;
        } catch (error) {
          refuse(error);
        }
      },
    };
  };
