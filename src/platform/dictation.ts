/** Drops the character that iPhones put where they still write down speech, and leave there (react-native 0.88.2, #36521). */
export const withoutGaps = (text: string) => text.replaceAll('\uFFFC', '');
