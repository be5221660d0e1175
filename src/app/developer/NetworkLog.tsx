import { type ComponentType, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { isBrowser } from '@/platform/os';

import SamplesPage from './gallery/SamplesPage';
import { Device } from './Device';
import { Pushes } from './Pushes';
import { RequestList } from './RequestList';

const sections: Record<string, ComponentType> = { Requests: RequestList, Pushes, ...(isBrowser ? { Device } : {}) };

/** The page for developers. */
export default function NetworkLog() {
  const [section, setSection] = useState('Requests');
  const [showsSamples, setShowsSamples] = useState(false);
  const Content = sections[section] ?? RequestList;
  if (showsSamples) return <SamplesPage onLeave={() => setShowsSamples(false)} />;
  return (
    <View style={styles.page}>
      <ScreenHeader
        title="Developer"
        showCustomButton
        customButtonText="Samples"
        onClickCustomButton={() => setShowsSamples(true)}
      />
      <View role="tablist" style={styles.tabs}>
        {Object.keys(sections).map((name) => (
          <Pressable
            key={name}
            role="tab"
            aria-selected={name === section}
            onPress={() => setSection(name)}
            style={({ pressed }) => [styles.tab, name === section && styles.open, pressed && styles.pressed]}
          >
            <Text style={[styles.name, name !== section && styles.other]}>{name}</Text>
          </Pressable>
        ))}
      </View>
      <Content />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: palette.pureWhite },
  tabs: { flexDirection: 'row', borderBottomWidth: 1, borderColor: palette.seperator },
  tab: {
    flex: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 2,
    borderColor: 'transparent',
  },
  open: { borderColor: palette.black },
  pressed: { backgroundColor: palette.itemSep },
  name: { ...fontStyles.CircularStdMedium, fontSize: 15, color: palette.textBlack },
  other: { color: palette.grayLight },
});
