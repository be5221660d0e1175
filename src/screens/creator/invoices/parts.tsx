import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode, Ref } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { RemoveButton } from '@/components/buttons/RemoveButton';
import { Touchable } from '@/components/buttons/Touchable';
import { DialogFrame } from '@/components/dialogs/DialogFrame';
import type { IconName } from '@/components/icons';
import { RoundIcon } from '@/components/overlays/sheetParts';
import { Image } from '@/components/pictures/Image';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';

type BlockProps = { ref?: Ref<ViewInstance>; icon?: IconName; title: string; text?: string; children?: ReactNode };

export const Block = ({ ref, icon, title, text, children }: BlockProps) => (
  <View ref={ref} style={styles.block}>
    <View style={styles.head}>
      {icon && (
        <View aria-hidden>
          <RoundIcon name={icon} />
        </View>
      )}
      <View style={styles.fill}>
        <Text role="heading" style={icon ? textStyles.heading : textStyles.label}>
          {title}
        </Text>
        {text && <Text style={textStyles.note}>{text}</Text>}
      </View>
    </View>
    {children}
  </View>
);

export const Band = () => <View style={styles.band} />;

export const UploadBox = ({ onPress }: { onPress: () => void }) => (
  <Touchable label="Upload your GST Certificate" onPress={onPress} style={[styles.dashed, styles.box]}>
    <Ionicons name="cloud-upload-outline" size={40} color={themeColors.primary_color} />
    <Text style={textStyles.note}>Upload your GST Certificate</Text>
    <Text style={styles.upload}>Upload</Text>
  </Touchable>
);

type PictureProps = { name: string; uri: string; height: number; onRemove?: () => void };

export const FramedPicture = ({ name, uri, height, onRemove }: PictureProps) => (
  <View style={[styles.dashed, { height }]}>
    <Image accessibilityLabel={`Your ${name}`} source={{ uri }} contentFit="contain" style={styles.fill} />
    {onRemove && <RemoveButton label={`Remove ${name}`} color={palette.loss} onPress={onRemove} />}
  </View>
);

const CARDS: Partial<Record<string, { icon: IconName; title: string; color: string }>> = {
  process: { icon: 'stopwatch-outline', title: 'In Process', color: themeColors.primary_color },
  failed: { icon: 'alert', title: 'Failed', color: palette.loss },
  completed: { icon: 'checkmark', title: 'Verified', color: palette.gain },
};

export function StatusCard({ status = '', error }: { status?: string; error?: string }) {
  const card = CARDS[status];
  if (!card) return null;
  return (
    <View style={styles.statusBand}>
      <View accessible style={styles.status}>
        <View style={styles.head}>
          <View aria-hidden style={[styles.ring, { borderColor: card.color }]}>
            <Ionicons name={card.icon} size={24} color={card.color} />
          </View>
          <View style={styles.fill}>
            <Text style={[textStyles.heading, { color: card.color }]}>{card.title}</Text>
            <Text style={textStyles.note}>GST certificate verification</Text>
          </View>
        </View>
        {status === 'failed' && (
          <View style={styles.error}>
            <Text style={textStyles.label}>Error Observed</Text>
            <Text style={[textStyles.note, { color: palette.black }]}>{error}</Text>
          </View>
        )}
      </View>
    </View>
  );
}

export const SubmitUI = ({ visible, text, onClose }: { visible: boolean; text: string; onClose: () => void }) => (
  <DialogFrame visible={visible} label="Thank You!" onClose={onClose} dim={0.5} style={styles.thanks}>
    <View aria-hidden style={styles.like}>
      <Ionicons name="thumbs-up" size={44} color={palette.offerGreen} />
    </View>
    <Text style={[textStyles.title, styles.centred]}>Thank You!</Text>
    <Text style={[textStyles.body, styles.centred]}>{text}</Text>
    <Button label="Okay" color={palette.offerGreen} onPress={onClose} />
  </DialogFrame>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  centred: { textAlign: 'center' },
  block: { gap: 16 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  band: { height: 10, marginHorizontal: -16, backgroundColor: palette.itemSep },
  dashed: {
    padding: 4,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 12,
    borderColor: themeColors.primary_color,
  },
  box: { minHeight: 160, alignItems: 'center', justifyContent: 'center', gap: 8 },
  upload: {
    ...textStyles.label,
    overflow: 'hidden',
    paddingHorizontal: 24,
    paddingVertical: 8,
    borderRadius: 8,
    color: palette.pureWhite,
    backgroundColor: themeColors.primary_color,
  },
  statusBand: { margin: -16, marginBottom: 0, padding: 16, backgroundColor: palette.itemSep },
  status: { gap: 12, padding: 16, borderRadius: 12, backgroundColor: palette.pureWhite },
  ring: { padding: 8, borderWidth: 2, borderRadius: 24 },
  error: { gap: 4, paddingTop: 12, borderTopWidth: 1, borderColor: palette.seperator },
  thanks: { gap: 16, padding: 24, borderRadius: 12, backgroundColor: palette.pureWhite },
  like: { alignSelf: 'center', padding: 24, borderRadius: 48, backgroundColor: palette.greenBase3 },
});
