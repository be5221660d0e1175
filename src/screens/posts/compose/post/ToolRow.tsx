import { StyleSheet, View } from 'react-native';

import type { AttachmentKind } from '@/api/community/posts';
import { IconButton } from '@/components/buttons/IconButton';
import type { IconName } from '@/components/icons';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

import { type Attachment, canAdd } from './attachments';
import type { Pickers } from './usePickers';

/** `entry` is the tool's label in the attachment sheet. */
type Tool = { name: keyof Pickers['tools']; kind: AttachmentKind; icon: IconName; label: string; entry?: string };

export const TOOLS: Tool[] = [
  { name: 'camera', kind: 'image', icon: 'camera-outline', label: 'Take a photo' },
  { name: 'photos', kind: 'image', icon: 'images-outline', label: 'Add photos', entry: 'Photos' },
  { name: 'video', kind: 'video', icon: 'videocam-outline', label: 'Add a video', entry: 'Videos' },
  { name: 'voice', kind: 'audio', icon: 'mic-outline', label: 'Record a voice note', entry: 'Audio' },
  { name: 'documents', kind: 'document', icon: 'document-attach-outline', label: 'Add documents', entry: 'Documents' },
];

export const ToolRow = ({ files, pickers }: { files: Attachment[]; pickers: Pickers }) => (
  <View style={styles.row}>
    {TOOLS.map(({ name, kind, icon, label }) => (
      <IconButton
        key={name}
        icon={icon}
        label={label}
        size={26}
        color={themeColors.primary_color}
        disabled={!canAdd(kind, files)}
        onPress={() => void pickers.tools[name]()}
        style={styles.tool}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', borderTopWidth: 1, borderColor: palette.seperator },
  tool: { flex: 1, minHeight: 56 },
});
