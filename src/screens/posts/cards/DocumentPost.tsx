import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text as PlainText, View } from 'react-native';

import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { isWebAddress } from '@/platform/address';
import { openAddress } from '@/state/links/salesPage';

import type { BodyProps } from './card';
import { type DocumentType, documentTypeOf, fileNameOf } from './documents';

/** Dark enough for white letters. */
const colors: Record<DocumentType, string> = {
  doc: palette.blue,
  pdf: palette.danger,
  xls: '#2E7D32',
  txt: palette.grayLight,
  ppt: '#B45309',
};

const FileIcon = ({ type }: { type: DocumentType | undefined }) => (
  <View style={[styles.sheet, { backgroundColor: type ? colors[type] : palette.grayVarient }]}>
    <View style={styles.fold} />
    {type ? (
      <PlainText allowFontScaling={false} style={styles.type}>
        {type.toUpperCase()}
      </PlainText>
    ) : (
      <Ionicons name="attach" size={16} color={palette.pureWhite} />
    )}
  </View>
);

function FileRow({ url = '' }: { url?: string }) {
  const name = fileNameOf(url);
  return (
    <Pressable
      accessibilityRole="link"
      accessibilityLabel={`Download ${name}`}
      onPress={() => isWebAddress(url) && openAddress(url)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <FileIcon type={documentTypeOf(url)} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Text style={styles.download}>Download</Text>
      </View>
    </Pressable>
  );
}

export const DocumentPost = ({ item }: BodyProps) => (
  <View style={styles.files}>
    {item.media?.map(({ url }, index) => (
      <FileRow key={index} url={url} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  files: { gap: 10, marginBottom: 8 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    paddingRight: 60,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: palette.seperator,
    backgroundColor: palette.fileGround,
  },
  pressed: { opacity: 0.7 },
  sheet: { width: 25, height: 32, alignItems: 'center', justifyContent: 'flex-end', paddingBottom: 5, borderRadius: 3 },
  fold: {
    position: 'absolute',
    top: 0,
    right: 0,
    borderTopWidth: 9,
    borderLeftWidth: 9,
    borderTopColor: palette.fileGround,
    borderLeftColor: 'rgba(255, 255, 255, 0.45)',
  },
  type: { ...fontStyles.CircularStdBold, fontSize: 8, color: palette.pureWhite },
  texts: { flex: 1, gap: 4 },
  name: { ...fontStyles.CircularStdMedium, fontSize: 14, color: palette.textBlack },
  download: { ...fontStyles.CircularStdMedium, fontSize: 12, color: themeColors.primary_color },
});
