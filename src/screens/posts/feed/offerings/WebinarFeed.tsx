import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/text/Text';
import { offeringGrounds, palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

import { openPage } from '../destinations';
import { OfferingFrame, type OfferingProps, panel } from './OfferingFrame';
import { onlyAt, webinarTitle } from './texts';

const Dashes = ({ count }: { count: number }) => (
  <View style={styles.dashes}>
    {Array.from({ length: count }, (_, index) => (
      <View key={index} style={styles.dash} />
    ))}
  </View>
);

const When = ({ value, label }: { value: string; label: string }) => (
  <View style={styles.column}>
    <Text style={[panel.text, panel.accent]}>{value}</Text>
    <Text style={[panel.text, styles.label]}>{label}</Text>
  </View>
);

export function WebinarFeed({ item }: OfferingProps) {
  const [first, second] = webinarTitle(item.title);
  const date = dayjs(item.date ?? null);
  return (
    <OfferingFrame
      title={item.title}
      colors={offeringGrounds.webinar}
      price={onlyAt(item)}
      buttonColor={themeColors.primary_color}
      onPress={() => openPage(item)}
    >
      <View style={styles.box}>
        <View style={[panel.row, styles.spread]}>
          <Text numberOfLines={1} style={[panel.title, styles.narrow]}>
            {first}
          </Text>
          <View style={styles.column}>
            <Dashes count={10} />
            <Dashes count={10} />
          </View>
        </View>
        {second ? (
          <Text numberOfLines={1} style={[panel.title, panel.accent]}>
            {second}
          </Text>
        ) : null}
        <Text numberOfLines={1} style={panel.text}>
          By {item.creator_name}
        </Text>
      </View>
      <View style={[panel.row, styles.spread]}>
        <View style={[styles.box, styles.narrow]}>
          <Text style={panel.text}>Webinar {item.language ? `[${item.language}]` : ''}</Text>
        </View>
        {date.isValid() && (
          <View style={styles.when}>
            <When value={date.format('D MMM')} label="Date" />
            <View style={styles.column}>
              <Dashes count={6} />
              <When value={date.format('hh:mm A')} label="Time" />
              <Dashes count={6} />
            </View>
          </View>
        )}
      </View>
    </OfferingFrame>
  );
}

const styles = StyleSheet.create({
  box: { gap: 4, padding: 12, borderWidth: 1, borderRadius: 8, borderColor: palette.pureWhite },
  spread: { justifyContent: 'space-between' },
  narrow: { flexShrink: 1 },
  when: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  column: { alignItems: 'center' },
  label: { fontSize: 12, lineHeight: 16 },
  dashes: { flexDirection: 'row', gap: 4, marginVertical: 4 },
  dash: { width: 6, height: 2, opacity: 0.6, backgroundColor: palette.pureWhite },
});
