import { StyleSheet, Text, View } from 'react-native';

import { Image } from '@/components/pictures/Image';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import type { Attachment } from '@/platform/chat/client';

import { linkOf } from './drawing';
import { openPage } from './openPage';
import { FRAME, RowButton, useRow } from './row';
import { TimeLine } from './TimeLine';

const hostOf = (address = '') => /^https?:\/\/(?:[^/?#\\]*@)?(?:www\.)?([^/?#:\\]+)/i.exec(address)?.[1];

export function LinkPreview({ attachment }: { attachment: Attachment }) {
  const { theme } = useRow();
  const { title, text } = attachment;
  const link = linkOf(attachment);
  const picture = attachment.image_url || attachment.thumb_url;
  return (
    <>
      <RowButton
        role="link"
        onPress={() => openPage(link)}
        style={[styles.card, { width: theme.bubbleWidth - 2 * FRAME }]}
      >
        {picture ? (
          <Image source={picture} transition={150} style={[styles.picture, { backgroundColor: theme.placeholder }]} />
        ) : null}
        <View style={styles.words}>
          {title ? (
            <Text numberOfLines={2} style={styles.title}>
              {title}
            </Text>
          ) : null}
          {text ? (
            <Text numberOfLines={3} style={styles.text}>
              {text}
            </Text>
          ) : null}
          <Text numberOfLines={1} style={[styles.text, { color: theme.accent }]}>
            {hostOf(link)}
          </Text>
        </View>
      </RowButton>
      <TimeLine />
    </>
  );
}

const styles = StyleSheet.create({
  card: { minHeight: 44, overflow: 'hidden', borderRadius: 12, backgroundColor: palette.chatCardShade },
  picture: { width: '100%', aspectRatio: 1.9 },
  words: { gap: 2, padding: 8 },
  title: { ...fontStyles.CircularStdMedium, fontSize: 14, lineHeight: 19, color: palette.textBlack },
  text: { fontSize: 13, lineHeight: 17, color: palette.grayLight },
});
