import { useWindowWidth } from '@/components/sizes';
import { palette } from '@/config/palette';

type ChatLook = {
  ownBubble: string;
  otherBubble: string;
  /** Colour of links, read receipts and the host in link previews. */
  accent: string;
  /** Background colour while a picture loads. */
  placeholder: string;
  text: { fontSize: number; color: string };
  /** Background colour of date labels and notices. Without it they are plain grey text. */
  label?: string;
};

export type ChatTheme = ChatLook & {
  /** Maximum bubble width, and the width of pictures and link previews. */
  bubbleWidth: number;
};

const text = { fontSize: 16, color: palette.black };

const defaultChatTheme: ChatLook = {
  ownBubble: palette.ownBubble,
  otherBubble: palette.pureWhite,
  accent: palette.chatLink,
  placeholder: palette.gainsboro,
  text,
  label: palette.chatLabel,
};

/** The networking theme. */
const chatTheme: ChatLook = {
  ownBubble: palette.gainsboro,
  otherBubble: palette.pureWhite,
  accent: palette.networkAccent,
  placeholder: palette.gainsboro,
  text,
};

export const themeOf = (isInterestBased = false) => (isInterestBased ? chatTheme : defaultChatTheme);

export function useChatTheme(isInterestBased = false): ChatTheme {
  const width = useWindowWidth();
  return { ...themeOf(isInterestBased), bubbleWidth: isInterestBased ? width - 72 : Math.round(width * 0.7) };
}
