import { parseCues, textAt } from './subtitles';

test.each([
  ['srt', '\uFEFF1\r\n00:00:01,500 --> 00:00:03,200\r\n<i>Buy low</i>\r\n\r\n2\r\nbroken', [1, 2, 3]],
  ['srt', '1\n0:00:00.0 --> 0:00:01.9\nBuy low\n', [0, 1]],
  ['vtt', 'WEBVTT\n\nNOTE draft\n\nintro\n00:01.500 --> 00:03.200 align:start\n<v Asha>Buy low', [2, 3]],
  ['vtt', '<html>Not found</html>', []],
])('%s file %j shows its cue at the seconds %j', (format, file, seconds) => {
  const cues = parseCues(file, format);
  expect([0, 1, 2, 3, 4].filter((second) => textAt(cues, second) === 'Buy low')).toEqual(seconds);
});
