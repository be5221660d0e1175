import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { GradientButton } from '@/components/buttons/GradientButton';
import { TextInput } from '@/components/forms/TextInput';
import { useFocusWhenOpen } from '@/components/overlays/useFocusWhenOpen';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { toggled } from '@/lib/lists';

import { TopicChip } from './TopicChip';

type Props = {
  /** The available topics. */
  categories: { value: string }[];
  selectCateg: string[];
  setSelectCateg: (topics: string[]) => void;
  /** Called when the submit button is pressed, which also adds a typed topic. */
  addToSelectCateg?: () => void;
  edited?: boolean;
  /** Called on the first change. */
  setEdited?: (edited: true) => void;
  title?: string;
  btnTitle?: string;
  placeholder?: string;
  autoFocusTextField?: boolean;
  /** Gives the chips their own scroll view; in a sheet everything scrolls together. */
  noBottomSheet?: boolean;
  /** Prevents adding custom topics. */
  disableNewCategory?: boolean;
  /** How many chips can be selected. */
  max?: number;
  /** Compact dark variant, for a page with its own counter and submit button. */
  navigationSource?: 'bottomTabs';
};

/** A searchable, multi-select list of topic chips. */
export function AddCategories(props: Props) {
  const { categories, selectCateg, setSelectCateg, addToSelectCateg, edited = false, setEdited, max = 50 } = props;
  const { title = 'Categories', btnTitle, placeholder, autoFocusTextField = true, noBottomSheet = false } = props;
  const isCompact = props.navigationSource === 'bottomTabs';
  const [search, setSearch] = useState('');
  const [own, setOwn] = useState<string[]>([]);
  // The caller may remove a deselected topic from `categories`; keep its chip until the next search.
  const [kept, setKept] = useState<string[]>([]);
  // A sheet fits its content, so keep the tallest height or filtering would move the field.
  const [tallest, setTallest] = useState(0);

  const field = useFocusWhenOpen(autoFocusTextField);

  const text = search.trim();
  const topics = [...new Set([...kept, ...categories.map(({ value }) => value), ...own])];
  const visible = topics.filter((topic) => topic.includes(text));
  const isOwn = !!text && !visible.length && !props.disableNewCategory;
  const count = selectCateg.length;

  const searchFor = (next: string) => {
    setSearch(next);
    setKept([]);
  };

  const select = (next: string[]) => {
    setSelectCateg(next);
    if (!edited) setEdited?.(true);
  };

  const toggle = (topic: string) => {
    const isSelected = selectCateg.includes(topic);
    if (!isSelected && count >= max) return;
    setKept(topics);
    select(toggled(selectCateg, topic));
  };

  const addOwn = () => {
    setOwn([...own, text]);
    searchFor('');
    select([...new Set([...selectCateg, text])]);
  };

  const submit = () => {
    if (isOwn) addOwn();
    addToSelectCateg?.();
  };

  const chips = (
    <View style={styles.chips}>
      {visible.map((topic) => (
        <TopicChip
          key={topic}
          topic={topic}
          selected={selectCateg.includes(topic)}
          dark={isCompact}
          onPress={() => toggle(topic)}
        />
      ))}
      {!visible.length && <Text style={styles.none}>No topics found</Text>}
    </View>
  );

  return (
    <View style={noBottomSheet && styles.fill}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <View style={styles.search}>
        <Ionicons name="search" size={16} color={palette.gray} />
        <TextInput
          dense
          innerRef={field}
          placeholder={placeholder || 'Search for topics or add your own'}
          placeholderTextColor={palette.gray}
          underlineColor="transparent"
          activeUnderlineColor="transparent"
          returnKeyType="search"
          value={search}
          onChangeText={searchFor}
          style={styles.field}
          contentStyle={styles.fieldText}
        />
        {!props.disableNewCategory && !visible.length && (
          <Pressable
            accessibilityRole="button"
            disabled={!text}
            onPress={addOwn}
            style={({ pressed }) => [styles.add, pressed && styles.pressed]}
          >
            <Text style={styles.addText}>Add</Text>
          </Pressable>
        )}
      </View>
      <View
        onLayout={({ nativeEvent: { layout } }) => setTallest(Math.max(tallest, layout.height))}
        style={[noBottomSheet ? styles.fill : { minHeight: tallest }, isCompact && styles.lower]}
      >
        {!isCompact && visible.length > 0 && (
          <View style={styles.hints}>
            <Text style={styles.hint}>Tap on topics you like to add</Text>
            <Text style={[styles.hint, count > 0 && styles.counted]}>{`${count} selected`}</Text>
          </View>
        )}
        {noBottomSheet ? (
          <ScrollView keyboardShouldPersistTaps="handled" style={styles.fill}>
            {chips}
          </ScrollView>
        ) : (
          chips
        )}
        {!isCompact && (count > 0 || !search) && (
          <View style={styles.button}>
            <GradientButton label={btnTitle || 'Add'} disabled={!count} onPress={submit} />
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  title: { ...fontStyles.CircularStdMedium, fontSize: 18, lineHeight: 24, marginHorizontal: 16 },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    marginTop: 12,
    marginHorizontal: 16,
    paddingLeft: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: palette.inputBorder,
  },
  field: { flex: 1, fontSize: 16, backgroundColor: 'transparent' },
  fieldText: { paddingLeft: 8 },
  add: { minWidth: 56, minHeight: 46, alignItems: 'center', justifyContent: 'center' },
  addText: { ...fontStyles.CircularStdMedium, fontSize: 16, color: themeColors.primary_color },
  pressed: { opacity: 0.6 },
  hints: { flexDirection: 'row', justifyContent: 'space-between', gap: 8, marginTop: 16, marginHorizontal: 16 },
  hint: { fontSize: 14, lineHeight: 20, color: palette.grayLight },
  counted: { color: palette.mainBlue },
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: 10,
    paddingTop: 4,
    paddingHorizontal: 16,
    paddingBottom: 24,
  },
  lower: { marginTop: 12 },
  none: { flex: 1, marginVertical: 32, fontSize: 16, textAlign: 'center', color: palette.grayLight },
  button: { marginTop: 'auto', marginHorizontal: 16 },
});
