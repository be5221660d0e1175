import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useEffectEvent, useState } from 'react';
import { FlatList, Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { IconButton } from '@/components/buttons/IconButton';
import { SheetRow } from '@/components/overlays/sheetParts';
import { errorText } from '@/components/pictures/cameraErrorText';
import { useWindowHeight } from '@/components/sizes';
import { Text } from '@/components/text/Text';
import { useWording } from '@/components/text/wording';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { withCount } from '@/lib/format/words';
import { toggled } from '@/lib/lists';
import { photoLibrary } from '@/platform/photoLibrary';
import type { RecentItem } from '@/platform/types';

import { type Attachment, canAdd } from './attachments';
import { CELL, Thumbnail } from './Thumbnail';
import { TOOLS } from './ToolRow';
import type { Pickers } from './usePickers';

const MOST_RECENT = 15;
const FOUR_ENTRIES = 232;

type Props = { files: Attachment[]; pickers: Pickers; alert: (text: string) => void; onClose: () => void };

/** Takes the keyboard's place, so the text, the previews and any snackbar stay visible. */
export function AttachmentSheet({ files, pickers, alert, onClose }: Props) {
  const wording = useWording();
  const height = useWindowHeight();
  const [recent, setRecent] = useState<RecentItem[]>([]);
  const [marks, setMarks] = useState<string[]>([]);
  const fits = ({ isVideo }: RecentItem) => canAdd(isVideo ? 'video' : 'image', files);
  const marked = recent.filter((item) => marks.includes(item.id) && fits(item));

  const showError = useEffectEvent((error: unknown) => alert(errorText(error)));
  useEffect(() => void photoLibrary.recent(MOST_RECENT).then(setRecent, (error: unknown) => showError(error)), []);

  const recentCell = (item: RecentItem, index: number) => (
    <Pressable
      role="checkbox"
      aria-label={`Recent ${item.isVideo ? 'video' : 'photo'} ${index + 1}`}
      aria-checked={marked.includes(item)}
      disabled={!fits(item)}
      onPress={() => setMarks(toggled(marks, item.id))}
      style={!fits(item) && styles.disabled}
    >
      <Thumbnail uri={item.id} isVideo={item.isVideo} />
      {marked.includes(item) && (
        <View style={styles.outline}>
          <Ionicons name="checkmark" size={16} color={palette.pureWhite} style={styles.tick} />
        </View>
      )}
    </Pressable>
  );

  return (
    <View style={[styles.sheet, { height: Math.max(height * (recent.length ? 0.55 : 0.32), FOUR_ENTRIES) }]}>
      <IconButton icon="chevron-down" label="Hide the attachments" size={20} color={palette.gray} onPress={onClose} />
      <ScrollView>
        {recent.length > 0 && (
          <View style={styles.recent}>
            <Text style={styles.title}>{'Recent Photos & Videos'}</Text>
            <FlatList
              horizontal
              data={recent}
              keyExtractor={({ id }) => id}
              renderItem={({ item, index }) => recentCell(item, index)}
              initialNumToRender={7}
              showsHorizontalScrollIndicator={false}
              contentContainerStyle={styles.strip}
              ListHeaderComponent={
                <IconButton
                  icon="camera"
                  label="Camera"
                  size={32}
                  color={themeColors.primary_color}
                  disabled={!canAdd('image', files)}
                  onPress={() => void pickers.tools.camera()}
                  style={styles.camera}
                />
              }
            />
          </View>
        )}
        {TOOLS.filter(({ name }) => name !== 'documents' || !marked.length).map(
          ({ name, kind, icon, entry }) =>
            entry && (
              <SheetRow
                key={name}
                label={wording(entry)}
                disabled={!canAdd(kind, files)}
                before={<Ionicons name={icon} size={24} color={themeColors.primary_color} />}
                onPress={() => void pickers.tools[name]()}
              />
            ),
        )}
      </ScrollView>
      {marked.length > 0 && (
        <View style={styles.foot}>
          <Button
            label={`Add ${withCount(marked.length, 'Item')}`}
            busy={pickers.isPicking}
            onPress={() => void pickers.addItems(marked)}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: {
    flexShrink: 1,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: palette.pureWhite,
    boxShadow: '0 -2px 12px rgba(0, 0, 0, 0.14)',
  },
  recent: { gap: 8, marginBottom: 4, paddingBottom: 16, borderBottomWidth: 1, borderColor: palette.seperator },
  title: { ...fontStyles.CircularStdMedium, marginHorizontal: 16, fontSize: 16, color: palette.textBlack },
  strip: { gap: 8, paddingHorizontal: 16 },
  camera: { width: CELL, height: CELL, borderRadius: 8, backgroundColor: palette.itemSep },
  disabled: { opacity: 0.4 },
  outline: {
    ...StyleSheet.absoluteFill,
    alignItems: 'flex-end',
    borderWidth: 3,
    borderRadius: 8,
    borderColor: themeColors.primary_color,
  },
  tick: { padding: 2, backgroundColor: themeColors.primary_color },
  foot: { paddingHorizontal: 16, paddingVertical: 8 },
});
