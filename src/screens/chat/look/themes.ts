import { width } from '@/components/sizes';
import { palette } from '@/config/palette';

export type ChatTheme = {
  ownBubble: string;
  otherBubble: string;
  /** Colour of links, read receipts and the host in link previews. */
  accent: string;
  /** Background colour while a picture loads. */
  placeholder: string;
  text: { fontSize: number; color: string };
  /** Maximum bubble width, and the width of pictures and link previews. */
  bubbleWidth: number;
  /** Background colour of date labels and notices. Without it they are plain grey text. */
  label?: string;
};

const text = { fontSize: 16, color: palette.black };

const defaultChatTheme: ChatTheme = {
  ownBubble: palette.ownBubble,
  otherBubble: palette.pureWhite,
  accent: palette.chatLink,
  placeholder: palette.gainsboro,
  text,
  bubbleWidth: Math.round(width * 0.7),
  label: palette.chatLabel,
};

/** The networking theme. */
const chatTheme: ChatTheme = {
  ownBubble: palette.gainsboro,
  otherBubble: palette.pureWhite,
  accent: palette.networkAccent,
  placeholder: palette.gainsboro,
  text,
  bubbleWidth: width - 72,
};

export const themeOf = (isInterestBased = false) => (isInterestBased ? chatTheme : defaultChatTheme);
