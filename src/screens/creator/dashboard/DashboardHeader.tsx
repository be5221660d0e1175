import Ionicons from '@expo/vector-icons/Ionicons';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { DialogFrame } from '@/components/dialogs/DialogFrame';
import { DatePicker, type DayRange } from '@/components/forms/DatePicker';
import { ClockText } from '@/components/text/ClockText';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';

import { calendarBounds, CUSTOM, rangeText, selectionOf } from './filters';
import { isFromToday, type TabEntry, tabQuery, useChooseRange } from './tabData';
import { useRefetchInFront } from './useRefetchInFront';

/** The range of a tab's data, and the button that changes it. */
export function DashboardHeader({ entry: { tab, selectedDates } }: { entry: TabEntry }) {
  const [open, setOpen] = useState<'list' | 'calendar'>();
  const chooseRange = useChooseRange(tab);
  const query = useQuery(tabQuery(tab));
  const isOutdated = () => !isFromToday(query.dataUpdatedAt);
  useRefetchInFront(query, isOutdated);
  const filters = tab.defaultFilters ?? {};
  const options = Object.entries(filters);
  const { filterKey, displayName } = selectedDates;
  const close = () => setOpen(undefined);

  function choose(key: string) {
    if (key === CUSTOM) return setOpen('calendar');
    close();
    if (key !== filterKey || isOutdated()) chooseRange(selectionOf(filters, key));
  }

  function confirm(days: DayRange) {
    close();
    chooseRange({ ...days, filterKey: CUSTOM, displayName: 'Custom' });
  }

  return (
    <View style={styles.row}>
      <ClockText text={(now) => rangeText(selectedDates, now)} style={styles.range} />
      {options.length > 0 && (
        <Touchable label={displayName || 'Choose dates'} onPress={() => setOpen('list')} style={styles.button}>
          {displayName ? <Text style={textStyles.body}>{displayName}</Text> : null}
          <Ionicons name="caret-down" size={14} color={palette.textBlack} />
        </Touchable>
      )}
      <DialogFrame visible={open === 'list'} label="Date filter" onClose={close} dim={0.5} style={styles.list}>
        <ScrollView role="radiogroup">
          {options.map(([key, filter]) => (
            <Touchable
              key={key}
              highlight
              role="radio"
              aria-checked={key === filterKey}
              label={filter.displayName}
              onPress={() => choose(key)}
              style={styles.option}
            >
              <Ionicons
                name="checkmark"
                size={22}
                color={key === filterKey ? themeColors.primary_color : 'transparent'}
              />
              <Text style={styles.label}>{filter.displayName}</Text>
            </Touchable>
          ))}
        </ScrollView>
      </DialogFrame>
      {open === 'calendar' && (
        <DatePicker
          visible
          mode="range"
          initial={filterKey === CUSTOM ? selectedDates : undefined}
          {...calendarBounds(filters)}
          onCancel={close}
          onConfirm={confirm}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 68, flexDirection: 'row', alignItems: 'center', gap: 8 },
  range: { ...fontStyles.CircularStdMedium, flex: 1, fontSize: 14, color: palette.textBlack },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: palette.pureWhite,
  },
  list: { width: '90%', alignSelf: 'center', paddingVertical: 8, borderRadius: 12, backgroundColor: palette.pureWhite },
  option: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  label: { flex: 1, fontSize: 17, color: palette.textBlack },
});
