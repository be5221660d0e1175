// The digits from 0 to 9 in the scripts that Indian, Arabic and Persian keyboards type.
const DIGIT =
  /[\u0660-\u0669\u06f0-\u06f9\u0966-\u096f\u09e6-\u09ef\u0a66-\u0a6f\u0ae6-\u0aef\u0b66-\u0b6f\u0be6-\u0bef\u0c66-\u0c6f\u0ce6-\u0cef\u0d66-\u0d6f]/g;

/** Digits of any script as 0 to 9, which is all that the backend and `Number` read. */
export const plainDigits = (text: string) =>
  text
    .replace(DIGIT, (digit) => {
      const code = digit.charCodeAt(0);
      return String((code % 16) - (code < 0x900 ? 0 : 6));
    })
    .replaceAll('٫', '.')
    .replaceAll('٬', ',');

/** A phone number as the backend stores it, such as "+915550000012". */
export const phoneDigits = (text: string) => plainDigits(text).replace(/[^\d+]/g, '');
