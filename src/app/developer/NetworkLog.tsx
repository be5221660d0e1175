import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { SwipeTabs } from '@/components/lists/SwipeTabs';
import { palette } from '@/config/palette';
import { replace } from '@/navigation/rootNavigation';
import { isBrowser } from '@/platform/os';

import { Device } from './Device';
import SamplesPage from './gallery/SamplesPage';
import { Pushes } from './Pushes';
import { RequestList } from './RequestList';

const tabs = [
  { key: 'requests', title: 'Requests', content: <RequestList /> },
  { key: 'pushes', title: 'Pushes', content: <Pushes /> },
  ...(isBrowser ? [{ key: 'device', title: 'Device', content: <Device /> }] : []),
];

/** The page for developers. */
export default function NetworkLog() {
  const [showsSamples, setShowsSamples] = useState(false);
  if (showsSamples) return <SamplesPage onLeave={() => setShowsSamples(false)} />;
  return (
    <View style={styles.page}>
      <ScreenHeader
        title="Developer"
        showCustomButton
        customButtonText="Components"
        onClickCustomButton={() => setShowsSamples(true)}
      />
      <SwipeTabs tabs={tabs} />
      <View style={styles.footer}>
        {/* Replaces this page, so that leaving the samples returns to the app. */}
        <Button label="Sample designs" onPress={() => replace('SampleDesigns')} quiet />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: palette.pureWhite },
  footer: { paddingHorizontal: 16, paddingVertical: 8, borderTopWidth: 1, borderColor: palette.itemSep },
});
