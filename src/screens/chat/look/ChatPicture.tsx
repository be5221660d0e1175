import { letterColors } from '@/components/avatars/letterColors';
import { RoundImage } from '@/components/avatars/RoundImage';
import { RoundView } from '@/components/avatars/RoundView';
import { palette } from '@/config/palette';

type Props = { uri?: string; name?: string; size: number; fontSize?: number; keepsCase?: boolean };

/** A chat's avatar: the picture, falling back to the name's first character, then to an empty circle. */
export function ChatPicture({ uri, name = '', size, fontSize = Math.round(size * 0.42), keepsCase }: Props) {
  const [char = ''] = name;
  const initial = (
    <RoundView
      char={char}
      size={size}
      fontSize={fontSize}
      backgroundColor={letterColors[char.toLowerCase()] ?? palette.darkOrchid}
      keepsCase={keepsCase}
    />
  );
  return uri ? <RoundImage uri={uri} dia={size} fallback={initial} /> : initial;
}
