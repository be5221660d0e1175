import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { IconButton } from '@/components/buttons/IconButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Announced } from '@/components/text/Announced';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';

import { type Choice, problemOf, select, selectedIds } from './choice';

type Props = { choice: Choice; onChoose: (choice: Choice) => void; onClose: () => void };

const primary = themeColors.primary_color;

const Title = ({ text, onClose }: { text: string; onClose: () => void }) => (
  <View style={styles.title}>
    <Text role="heading" style={textStyles.heading}>
      {text}
    </Text>
    <IconButton icon="close" label="Close" color={palette.textBlack} onPress={onClose} />
  </View>
);

const marks = {
  checkbox: { true: 'check-box', false: 'check-box-outline-blank', mixed: 'indeterminate-check-box' },
  radio: { true: 'radio-button-checked', false: 'radio-button-unchecked', mixed: 'radio-button-unchecked' },
} as const;

type OptionProps = { role?: keyof typeof marks; label: string; checked: boolean | 'mixed'; onPress: () => void };

const Option = ({ role = 'checkbox', label, checked, onPress }: OptionProps) => (
  <Touchable role={role} label={label} aria-checked={checked} highlight onPress={onPress} style={styles.row}>
    <MaterialIcons name={marks[role][`${checked}`]} size={22} color={checked ? primary : palette.hint} />
    <Text style={styles.label}>{label}</Text>
  </Touchable>
);

export const SortOptions = ({ choice, onChoose, onClose }: Props) => (
  <>
    <Title text="Sort" onClose={onClose} />
    {choice.sorts.map(({ s_val: { id, display_name } }) => (
      <Option
        key={id}
        role="radio"
        label={display_name}
        checked={id === choice.sortOrder}
        onPress={() => onChoose({ ...choice, sortOrder: id })}
      />
    ))}
  </>
);

/** Edits a copy of the choice until "Apply". */
export function FilterOptions({ choice, onChoose, onClose }: Props) {
  const [draft, setDraft] = useState(choice);
  // Errors are shown in the sheet, because it covers the snackbar.
  const [hasApplied, setHasApplied] = useState(false);
  const problem = problemOf(draft.filters);
  const { selectedIndex } = draft;
  const shown = draft.filters[selectedIndex]!;
  const count = selectedIds(shown).length;
  const hasAll = count > 0 && count === shown.f_value.length;
  const set = (selected: boolean, valueId?: string) => setDraft(select(draft, selectedIndex, selected, valueId));

  return (
    <>
      <Title text="Filter" onClose={onClose} />
      <View style={styles.columns}>
        <View role="tablist" style={styles.groups}>
          {draft.filters.map((group, index) => {
            const isShown = index === selectedIndex;
            return (
              <Touchable
                key={group.f_name.id}
                role="tab"
                label={group.f_name.display_name}
                aria-selected={isShown}
                onPress={() => setDraft({ ...draft, selectedIndex: index })}
                style={[styles.row, styles.group, isShown && styles.shownGroup]}
              >
                <Text style={[styles.label, isShown && styles.shownLabel]}>{group.f_name.display_name}</Text>
                {selectedIds(group).length > 0 && (
                  <View style={[styles.dot, { backgroundColor: isShown ? primary : palette.gray }]} />
                )}
              </Touchable>
            );
          })}
        </View>
        <View style={styles.values}>
          <Option label="Show All" checked={hasAll || (count > 0 && 'mixed')} onPress={() => set(!hasAll)} />
          {shown.f_value.map(({ name, selected }) => (
            <Option
              key={name.id}
              label={name.display_name}
              checked={selected}
              onPress={() => set(!selected, name.id)}
            />
          ))}
        </View>
      </View>
      {hasApplied && problem && <Announced style={styles.problem}>{problem}</Announced>}
      <View style={styles.buttons}>
        <View style={styles.half}>
          <Button label="Clear All" white onPress={() => set(false)} />
        </View>
        <View style={styles.half}>
          <Button label="Apply" onPress={() => (problem ? setHasApplied(true) : onChoose(draft))} />
        </View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: 16,
    paddingRight: 4,
    borderBottomWidth: 1,
    borderColor: palette.seperator,
  },
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  label: { ...textStyles.body, flex: 1 },
  columns: { minHeight: 300, flexDirection: 'row', borderBottomWidth: 1, borderColor: palette.seperator },
  groups: { width: 148, borderRightWidth: 1, borderColor: palette.seperator },
  group: { gap: 4, paddingRight: 8, borderRightWidth: 3, borderColor: 'transparent' },
  shownGroup: { borderColor: primary, backgroundColor: `${primary}14` },
  shownLabel: { ...fontStyles.CircularStdBold, color: primary },
  dot: { width: 8, height: 8, borderRadius: 4 },
  values: { flex: 1 },
  problem: { ...textStyles.note, marginHorizontal: 16, marginTop: 12, color: palette.danger },
  buttons: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingTop: 12 },
  half: { flex: 1 },
});
