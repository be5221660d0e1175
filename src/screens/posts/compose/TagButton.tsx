import { StyleSheet, View } from 'react-native';

import { Chip } from '@/components/buttons/Chip';
import { useSheet } from '@/components/overlays/useSheet';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import AddTagsBtmSheet from '@/features/home/AddTagsBtmSheet';

import type { Shared } from './useComposer';

type Props = {
  value: Shared['tags'];
  onChange: (tags: Shared['tags']) => void;
  disabled: boolean;
  /** Label shown when no tag is selected. */
  empty?: string;
  inHeader?: boolean;
  onClosed?: () => void;
};

export function TagButton({ value, onChange, disabled, empty = 'Add Tag', inHeader = false, onClosed }: Props) {
  const sheet = useSheet();
  const [first] = value;
  const tag = typeof first === 'string' ? { label: first, value: first } : first;
  const label = tag?.label || empty;
  const color = inHeader ? palette.pureWhite : themeColors.primary_color;
  return (
    <>
      <View style={[styles.place, inHeader && styles.inHeader]}>
        <Chip
          label={label}
          icon={tag ? 'pricetag' : 'pricetag-outline'}
          hint="Chooses the category"
          color={color}
          disabled={disabled}
          onPress={sheet.open}
          style={{ borderColor: color, backgroundColor: 'transparent' }}
        />
      </View>
      <AddTagsBtmSheet
        visible={sheet.visible}
        tags={tag}
        setTags={(chosen) => onChange(chosen?.value ? [chosen] : [])}
        onDismiss={() => {
          sheet.close();
          onClosed?.();
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  place: { maxWidth: 128 },
  inHeader: { maxWidth: '33%', marginRight: 12 },
});
