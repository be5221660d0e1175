// React Native's own XMLHttpRequest, FormData and WebSocket, on top of Node's networking.
const { DeviceEventEmitter, Platform } = require('react-native');

const { define, emitter } = require('./define');

const emit = (...event) => DeviceEventEmitter.emit(...event);

const running = new Map();
const connecting = new Set();
exports.isNetworkBusy = () => running.size + connecting.size > 0;

function bodyOf({ string, formData } = {}, headers) {
  if (!formData) return string;
  for (const name of Object.keys(headers)) if (/^content-type$/i.test(name)) delete headers[name];
  const form = new outside.FormData();
  for (const part of formData) {
    if (part.uri && !part.type) throw new Error('Android fails to upload a file without a type');
    if (part.uri) form.append(part.fieldName, new outside.Blob(['file'], { type: part.type }), part.name);
    else form.append(part.fieldName, part.string);
  }
  return form;
}

async function send(id, method, url, headers, data) {
  const abort = new outside.AbortController();
  running.set(id, abort);
  try {
    const body = method === 'GET' ? undefined : bodyOf(data, headers);
    const response = await outside.fetch(url, { method, headers, body, signal: abort.signal });
    const text = await response.text();
    emit('didReceiveNetworkResponse', [id, response.status, Object.fromEntries(response.headers), url]);
    emit('didReceiveNetworkData', [id, text]);
    emit('didCompleteNetworkResponse', [id, null]);
  } catch (error) {
    // The app would only show "Request failed".
    if (!abort.signal.aborted) console.error(`${method} ${url} failed:`, error.cause ?? error);
    emit('didCompleteNetworkResponse', [id, error.message]);
  } finally {
    running.delete(id);
  }
}

let lastId = 0;
define('Networking', {
  ...emitter,
  abortRequest: (id) => running.get(id)?.abort(),
  sendRequest:
    Platform.OS === 'ios'
      ? ({ method, url, headers, data }, onId) => {
          onId(++lastId);
          void send(lastId, method, url, { ...headers }, data);
        }
      : (method, url, id, headers, data) => void send(id, method, url, Object.fromEntries(headers), data),
});

const sockets = new Map();
define('WebSocketModule', {
  ...emitter,
  connect(url, _protocols, _options, id) {
    const socket = new outside.WebSocket(url);
    sockets.set(id, socket);
    connecting.add(id);
    for (const event of ['open', 'close']) socket.on(event, () => connecting.delete(id));
    socket.on('open', () => emit('websocketOpen', { id }));
    socket.on('message', (data) => emit('websocketMessage', { id, type: 'text', data: String(data) }));
    socket.on('close', (code) => emit('websocketClosed', { id, code, reason: '' }));
    socket.on('error', ({ message }) => emit('websocketFailed', { id, message }));
  },
  send: (text, id) => sockets.get(id).send(text),
  close: (_code, _reason, id) => sockets.get(id).close(),
});
define('BlobModule', null);
global.XMLHttpRequest = require('react-native/Libraries/Network/XMLHttpRequest').default;
global.FormData = require('react-native/Libraries/Network/FormData').default;
global.WebSocket = require('react-native/Libraries/WebSocket/WebSocket').default;
