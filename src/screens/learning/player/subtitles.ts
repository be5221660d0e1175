/** Times are in seconds. */
type Cue = { start: number; end: number; text: string };

const TIME = String.raw`(?:(\d+):)?(\d\d):(\d\d)[.,](\d{1,3})`;
const TIMING = new RegExp(String.raw`^\s*${TIME}\s+-->\s+${TIME}`);

const entities: Record<string, string> = { amp: '&', lt: '<', gt: '>', nbsp: ' ' };

/** Removes styling and speaker tags. */
const plainText = (text: string) =>
  text
    .replace(/<\/?\w[^>]*>/g, '')
    .replace(/&(amp|lt|gt|nbsp);/g, (_, name: string) => entities[name]!)
    .trim();

export const formatOf = (url: string) => /\.(srt|vtt)$/.exec(url)?.[1];

/** Parses SRT or WebVTT. SRT times are rounded down to whole seconds. */
export function parseCues(file: string, format: string | undefined): Cue[] {
  const secondsOf = ([hours = '0', minutes, seconds, fraction]: (string | undefined)[]) =>
    Number(hours) * 3600 + Number(minutes) * 60 + Number(format === 'srt' ? seconds : `${seconds}.${fraction}`);

  return file
    .replace(/\r\n?/g, '\n')
    .split(/\n\s*\n/)
    .flatMap((block) => {
      const lines = block.split('\n');
      const index = lines.findIndex((line) => TIMING.test(line));
      const times = TIMING.exec(lines[index] ?? '');
      if (!times) return [];
      const text = plainText(lines.slice(index + 1).join('\n'));
      return { start: secondsOf(times.slice(1, 5)), end: secondsOf(times.slice(5)), text };
    });
}

/** Where two cues cover the second, the later one wins. */
export function textAt(cues: Cue[], second: number) {
  return cues.filter(({ start, end }) => start <= second && second <= end).pop()?.text ?? '';
}
