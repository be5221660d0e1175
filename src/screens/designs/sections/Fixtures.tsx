import { StyleSheet, View } from 'react-native';

import { flagOf } from '@/lib/format/flags';

import type { SectionOf } from '../design';
import { Box, Fact, Label, layout } from './pieces';

export const Fixtures = ({ fixtures }: SectionOf<'fixtures'>) => (
  <View style={layout.list}>
    {fixtures.map(({ event, regions: [home, away], date, time }) => (
      <Box key={event} fill="surface" style={layout.card}>
        <Label as="label" color="accent">
          {event}
        </Label>
        <View style={layout.spread}>
          <View style={layout.row}>
            <Label aria-hidden style={styles.flag}>
              {flagOf(home)}
            </Label>
            <Label as="title">{home}</Label>
          </View>
          <Label as="note">VS</Label>
          <View style={layout.row}>
            <Label as="title">{away}</Label>
            <Label aria-hidden style={styles.flag}>
              {flagOf(away)}
            </Label>
          </View>
        </View>
        <View style={layout.spread}>
          <Fact line={date} />
          <Fact line={time} />
        </View>
      </Box>
    ))}
  </View>
);

const styles = StyleSheet.create({ flag: { fontSize: 30, lineHeight: 38 } });
