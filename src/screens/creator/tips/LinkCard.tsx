import { ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { IconButton } from '@/components/buttons/IconButton';
import type { IconName } from '@/components/icons';
import { Loader } from '@/components/query/Loader';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { copyLink, shareUrl } from '@/features/selling/links';

import { Illustration } from './Illustration';

type Props = {
  icon: IconName;
  /** Empty if there is none; undefined while it loads. */
  link: string | undefined;
  text: string;
  shareLabel: string;
  shareTitle: string;
  /** The link is appended to it. */
  shareMessage: string;
};

/** The body of a page that offers one link for sharing and copying. */
export const LinkCard = ({ icon, link, text, shareLabel, shareTitle, shareMessage }: Props) => (
  <ScrollView style={styles.page} contentContainerStyle={styles.content}>
    {link === undefined ? (
      <Loader color={palette.pureWhite} />
    ) : (
      <View style={styles.card}>
        <Illustration icon={icon} />
        <View style={[styles.pill, !link && styles.emptyPill]}>
          <Text selectable={!!link} style={styles.link}>
            {link || 'No link yet'}
          </Text>
        </View>
        <Text style={styles.text}>{text}</Text>
        <View style={styles.actions}>
          <View style={styles.share}>
            <Button
              label={shareLabel}
              icon="share-social"
              disabled={!link}
              onPress={() => void shareUrl(link, { title: shareTitle, message: shareMessage + link })}
            />
          </View>
          <IconButton
            icon="copy-outline"
            label="Copy link"
            color={themeColors.primary_color}
            disabled={!link}
            onPress={() => void copyLink(link)}
            style={styles.copy}
          />
        </View>
      </View>
    )}
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeColors.primary_color },
  content: { flexGrow: 1, justifyContent: 'center', padding: 16 },
  card: { gap: 24, padding: 24, borderRadius: 12, backgroundColor: palette.pureWhite },
  pill: { paddingHorizontal: 16, paddingVertical: 12, borderRadius: 24, backgroundColor: palette.greenBase3 },
  emptyPill: { backgroundColor: palette.itemSep },
  link: { ...textStyles.note, textAlign: 'center', color: palette.textBlack },
  text: { ...textStyles.body, textAlign: 'center', color: palette.grayLight },
  actions: { flexDirection: 'row', gap: 8 },
  share: { flex: 1 },
  copy: { width: 52, borderWidth: 1, borderRadius: 12, borderColor: palette.inputBorder },
});
