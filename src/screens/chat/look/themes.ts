import { width } from '@/components/sizes';
import { palette } from '@/config/palette';

export type ChatTheme = {
  ownBubble: string;
  otherBubble: string;
  /** Of links, read marks and the hosts of link previews. */
  accent: string;
  /** Where a picture will be. */
  placeholder: string;
  text: { fontSize: number; color: string };
  /** No bubble is wider; pictures and link previews are this wide. */
  bubbleWidth: number;
  /** Days and notices stand on a label; without one they are grey words. */
  label?: string;
};

const text = { fontSize: 16, color: palette.black };

export const defaultChatTheme: ChatTheme = {
  ownBubble: palette.ownBubble,
  otherBubble: palette.pureWhite,
  accent: palette.chatLink,
  placeholder: palette.gainsboro,
  text,
  bubbleWidth: Math.round(width * 0.7),
  label: palette.chatLabel,
};

/** The look of networking. */
export const chatTheme: ChatTheme = {
  ownBubble: palette.gainsboro,
  otherBubble: palette.pureWhite,
  accent: palette.networkAccent,
  placeholder: palette.gainsboro,
  text,
  bubbleWidth: width - 72,
};

export const themeOf = (isInterestBased = false) => (isInterestBased ? chatTheme : defaultChatTheme);
