import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemeProvider } from 'react-native-paper';
import { Calendar, en, registerTranslation } from 'react-native-paper-dates';

import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { formatTime, parseTime, toDayText } from '@/lib/format/time';

import { Button } from '../buttons/Button';
import { DialogFrame } from '../dialogs/DialogFrame';
import { theme } from '../paper';
import { Text } from '../text/Text';

registerTranslation('en', en);

/** Days as "YYYY-MM-DD" in the phone's time zone. They are equal for a single day. */
export type DayRange = { from: string; to: string };

type Props = {
  visible: boolean;
  mode: 'range' | 'single';
  /** Selected when the picker opens. A single day must still be pressed before it can be confirmed. */
  initial?: Partial<DayRange>;
  /** Both bounds allow their whole day. */
  earliest?: Date;
  latest?: Date;
  /** The background of the selected day. */
  pickedColor?: string;
  onCancel: () => void;
  onConfirm: (days: DayRange) => void;
};

type Picked = { startDate?: Date; endDate?: Date };

const titles = { range: 'Choose dates', single: 'Choose a date' };

const calendarTheme = (primary: string = palette.pickedDay) => ({
  ...theme,
  colors: {
    ...theme.colors,
    primary,
    primaryContainer: palette.lightPink,
    surface: palette.pureWhite,
    onSurfaceVariant: themeColors.primary_color,
    elevation: { ...theme.colors.elevation, level3: palette.pureWhite },
  },
});

function Contents({ mode, initial, earliest, latest, pickedColor, onCancel, onConfirm }: Props) {
  const [start] = useState(() => parseTime(initial?.from)?.toDate());
  // The calendar doesn't report a change of the year, so a single day that is already picked would keep its old one.
  const [{ startDate, endDate }, setPicked] = useState<Picked>(
    mode === 'range' ? { startDate: start, endDate: parseTime(initial?.to)?.toDate() } : {},
  );
  const openedIn = (start ?? new Date()).getFullYear();
  const shared = {
    locale: 'en',
    validRange: { startDate: earliest, endDate: latest },
    // Otherwise the calendar has 400 years.
    ...(earliest &&
      latest && {
        startYear: Math.min(earliest.getFullYear(), openedIn),
        endYear: Math.max(latest.getFullYear(), openedIn),
      }),
  };
  const isOtherYear = mode === 'single' && startDate?.getFullYear() !== new Date().getFullYear();
  const days = [startDate, endDate].flatMap((day) => formatTime(day, isOtherYear ? 'MMM DD, YYYY' : 'MMM DD') || []);

  function confirm() {
    if (startDate) onConfirm({ from: toDayText(startDate), to: toDayText(endDate ?? startDate) });
  }

  return (
    <>
      <View style={styles.header}>
        <Text accessibilityRole="header" style={styles.title}>
          {days.join(' – ') || titles[mode]}
        </Text>
      </View>
      <View style={styles.calendar}>
        <ThemeProvider theme={calendarTheme(pickedColor)}>
          {mode === 'range' ? (
            <Calendar {...shared} mode="range" startDate={startDate} endDate={endDate} onChange={setPicked} />
          ) : (
            <Calendar
              {...shared}
              mode="single"
              date={startDate ?? start}
              onChange={({ date }) => setPicked({ startDate: date })}
            />
          )}
        </ThemeProvider>
      </View>
      <View style={styles.actions}>
        <Button quiet label="Cancel" onPress={onCancel} />
        <Button quiet label="Confirm" disabled={!startDate} onPress={confirm} />
      </View>
    </>
  );
}

/** A calendar dialog for a range of days or a single day. The caller hides it. */
export const DatePicker = (props: Props) => (
  <DialogFrame
    visible={props.visible}
    label={titles[props.mode]}
    onClose={props.onCancel}
    dim={0.5}
    style={styles.card}
  >
    <Contents {...props} />
  </DialogFrame>
);

const styles = StyleSheet.create({
  card: { borderRadius: 12, backgroundColor: palette.pureWhite },
  header: { padding: 16, backgroundColor: themeColors.primary_color },
  title: { ...textStyles.heading, color: palette.pureWhite },
  calendar: { height: 420, flexShrink: 1 },
  actions: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    padding: 8,
    borderTopWidth: 1,
    borderColor: palette.seperator,
  },
});
