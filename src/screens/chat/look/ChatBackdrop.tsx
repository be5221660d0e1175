import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { Loader } from '@/components/query/Loader';
import { palette } from '@/config/palette';
import { buildSettings } from '@/platform/buildValues';

import green from './chat_bg_green.png';

type Props = { isInterestBased?: boolean };

/** Lies behind whatever follows it in its parent. */
export function ChatBackdrop({ isInterestBased = false }: Props) {
  const picture = isInterestBased ? buildSettings.interestChatBackgroundUrl : green;
  // Without a picture white bubbles need some ground to stand on.
  const backgroundColor = picture ? palette.pureWhite : palette.itemSep;
  return (
    <View aria-hidden pointerEvents="none" style={[StyleSheet.absoluteFill, { backgroundColor }]}>
      {picture ? <Image source={picture} contentFit="cover" contentPosition="top" style={styles.fill} /> : null}
    </View>
  );
}

/** Stands in a conversation's place while it loads. */
export const LoaderChatBackground = ({ isInterestBased }: Props) => (
  <View style={styles.fill}>
    <ChatBackdrop isInterestBased={isInterestBased} />
    <Loader color={palette.chatLoader} />
  </View>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
