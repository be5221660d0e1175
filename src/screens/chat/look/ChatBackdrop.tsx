import { StyleSheet, View } from 'react-native';

import { Image } from '@/components/pictures/Image';
import { Loader } from '@/components/query/Loader';
import { palette } from '@/config/palette';
import { buildSettings } from '@/platform/buildValues';

import green from './chat_bg_green.png';

type Props = { isInterestBased?: boolean };

/** Fills its parent, behind the siblings that follow it. */
export function ChatBackdrop({ isInterestBased = false }: Props) {
  const picture = isInterestBased ? buildSettings.interestChatBackgroundUrl : green;
  // Without a picture, use grey so that white bubbles stay visible.
  const backgroundColor = picture ? palette.pureWhite : palette.itemSep;
  return (
    <View aria-hidden pointerEvents="none" style={[StyleSheet.absoluteFill, { backgroundColor }]}>
      {picture ? <Image source={picture} contentFit="cover" contentPosition="top" style={styles.fill} /> : null}
    </View>
  );
}

/** Placeholder shown while a conversation loads. */
export const LoaderChatBackground = ({ isInterestBased }: Props) => (
  <View style={styles.fill}>
    <ChatBackdrop isInterestBased={isInterestBased} />
    <Loader color={palette.chatLoader} />
  </View>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
