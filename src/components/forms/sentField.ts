import { isIoS } from '@/platform/os';

/** In milliseconds. Nobody swipes the next word or picks a suggestion sooner. */
const LONGEST_DELAY = 300;

/** Keyboards insert typed letters one by one, but a correction as a whole. */
const WORD = /\p{L}.*\p{L}/su;

/**
 * Follows the text of a field that empties. React Native doesn't empty it if somebody types on meanwhile, so the sent
 * text would come back (react-native 0.88.2, #33947). iPhones also correct the last word too late, when it has been sent,
 * and the correction would come into the emptied field (#27019).
 */
export function followField(text: string) {
  /** What the field contains, as far as the app knows. */
  let known = text;
  /** What the keyboard has just inserted. A paste has no such event. */
  let inserted = '';
  /** What the field may still contain of the sent text. */
  let rest = '';
  let timer: ReturnType<typeof setTimeout>;

  function expectRest(text: string) {
    clearTimeout(timer);
    rest = text;
    timer = setTimeout(() => (rest = ''), LONGEST_DELAY);
  }

  /** Returns what is new in the reported text. */
  function cut(reported: string, added: string) {
    // Only a chosen suggestion gets a blank. Android reports some keys after the text, but corrects no sent word.
    const mayBeLate = rest && (!isIoS || (added && !added.endsWith(' ')));
    if (mayBeLate && isIoS && WORD.test(added) && reported.startsWith(rest.replace(/\S+$/, ''))) {
      rest = reported;
      return '';
    }
    // Typed before the phone had emptied the field.
    if (mayBeLate && reported.length > rest.length && reported.startsWith(rest)) {
      expectRest(rest);
      return reported.slice(rest.length);
    }
    rest = '';
    return reported;
  }

  return {
    onKey: (key: string) => void (inserted = key),
    /** Returns the text without what was sent. */
    onText(reported: string) {
      known = cut(reported, inserted);
      inserted = '';
      return known;
    },
    /** Takes the text that the app gives the field. Returns whether it is another one. */
    take(value: string) {
      if (value === known) return false;
      expectRest(value ? '' : known);
      known = value;
      return true;
    },
  };
}
