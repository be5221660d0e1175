import Ionicons from '@expo/vector-icons/Ionicons';
import { use, useState } from 'react';
import { StyleSheet, Text as PlainText, useWindowDimensions, View } from 'react-native';

import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { searchable } from '@/lib/format/searchable';

import { Touchable } from '../buttons/Touchable';
import { DialogFrame } from '../dialogs/DialogFrame';
import { VirtualList } from '../lists/VirtualList';
import { Sheet, SheetContext } from '../overlays/Sheet';
import { SheetTitle } from '../overlays/SheetTitle';
import { useSheet } from '../overlays/useSheet';
import { Text } from '../text/Text';
import { PickerField, type PickerFieldProps } from './PickerField';
import { SearchField } from './SearchField';

export type DropdownOption<Value> = { value: Value; label: string };

type Props<Value> = PickerFieldProps & {
  options: readonly DropdownOption<Value>[];
  /** A value that isn't among the options shows as `unlistedText`, or as no choice. */
  value: Value | null | undefined;
  unlistedText?: string;
  onChange: (value: Value) => void;
  /** By default only long lists have a search field. */
  hasSearch?: boolean;
  /** Set it for a field in a dialog, which would cover a sheet. */
  isInDialog?: boolean;
  /** A percentage of the screen height. By default the sheet fits its options. */
  sheetHeight?: number;
  /** The heading of the list; the label by default. */
  title?: string;
};

const LONG_LIST = 14;
const ROW_HEIGHT = 48;

/** A field for one choice out of a list. Short lists open in a sheet, long ones in a virtualized dialog. */
export function Dropdown<Value extends string | number>(props: Props<Value>) {
  const { options, value, unlistedText, onChange, ...rest } = props;
  const { hasSearch = options.length > LONG_LIST, isInDialog, sheetHeight, ...field } = rest;
  const { visible, open, close } = useSheet();
  // A second sheet would replace the one that holds this field.
  const isInSheet = use(SheetContext);
  const list = {
    title: props.title ?? field.label,
    options,
    value,
    onClose: close,
    onPick(picked: Value) {
      close();
      onChange(picked);
    },
  };
  return (
    <>
      <PickerField
        {...field}
        text={options.find((option) => option.value === value)?.label ?? unlistedText}
        isActive={visible}
        onPress={open}
      />
      {hasSearch || isInSheet || isInDialog || options.length > LONG_LIST ? (
        visible && <OptionDialog {...list} hasSearch={hasSearch} />
      ) : (
        <Sheet label={field.label} visible={visible} onClose={close} height={sheetHeight}>
          <SheetTitle {...list} />
          {options.map((option) => (
            <Option key={option.value} option={option} isChosen={option.value === value} onPick={list.onPick} />
          ))}
          {!options.length && <NoOptions />}
        </Sheet>
      )}
    </>
  );
}

type ListProps<Value> = Pick<Props<Value>, 'options' | 'value'> & {
  title: string;
  onClose: () => void;
  onPick: (value: Value) => void;
};

function OptionDialog<Value>({
  options,
  value,
  onPick,
  hasSearch,
  ...head
}: ListProps<Value> & { hasSearch: boolean }) {
  const [search, setSearch] = useState('');
  const [openedAt] = useState(() => options.findIndex((option) => option.value === value));
  const window = useWindowDimensions();
  const wanted = searchable(search);
  const found = wanted ? options.filter(({ label }) => searchable(label).includes(wanted)) : options;
  const height = Math.min(window.height * 0.6, Math.max(2, options.length) * ROW_HEIGHT);
  return (
    <DialogFrame visible label={head.title} onClose={head.onClose} dim={0.5} style={styles.dialog}>
      <SheetTitle {...head} />
      {hasSearch && <SearchField value={search} onChangeText={setSearch} style={styles.search} />}
      <View style={{ height, flexShrink: 1 }}>
        <VirtualList
          // Remount, so that search results start at the top.
          key={wanted}
          data={found}
          extraData={value}
          keyExtractor={(option) => String(option.value)}
          renderItem={({ item }) => <Option option={item} isChosen={item.value === value} onPick={onPick} />}
          estimatedItemSize={ROW_HEIGHT}
          initialScrollIndex={!wanted && openedAt > 3 ? openedAt - 3 : undefined}
          recycleItems
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          ListEmptyComponent={<NoOptions />}
          style={styles.fill}
        />
      </View>
    </DialogFrame>
  );
}

type OptionProps<Value> = { option: DropdownOption<Value>; isChosen: boolean; onPick: (value: Value) => void };

function Option<Value>({ option: { value, label }, isChosen, onPick }: OptionProps<Value>) {
  return (
    <Touchable
      role="radio"
      label={label}
      aria-checked={isChosen}
      highlight
      onPress={() => onPick(value)}
      style={styles.row}
    >
      {/* No wording lookup: an option can be a name, or text that a member wrote. */}
      <PlainText style={[isChosen ? textStyles.label : textStyles.body, styles.fill]}>{label}</PlainText>
      <Ionicons
        name={isChosen ? 'checkmark-circle' : 'ellipse-outline'}
        size={22}
        color={isChosen ? themeColors.primary_color : palette.silver}
      />
    </Touchable>
  );
}

const NoOptions = () => <Text style={styles.none}>Nothing found</Text>;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  dialog: { paddingVertical: 8, borderRadius: 12, backgroundColor: palette.pureWhite },
  search: { marginHorizontal: 16, marginBottom: 8 },
  row: {
    minHeight: ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  none: { ...textStyles.note, padding: 24, textAlign: 'center' },
});
