import Ionicons from '@expo/vector-icons/Ionicons';
import { useRoute } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import type { DashboardTabConfig } from '@/api/account/dashboard';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { SwipeTabs } from '@/components/lists/SwipeTabs';
import { NoContent } from '@/components/query/NoContent';
import { QueryView } from '@/components/query/QueryView';
import { Text } from '@/components/text/Text';
import { WHITE_LABEL } from '@/config/app';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { Header } from '@/features/home/Header';

import { CreatorEarnings } from './CreatorEarnings';
import { CreatorTransactions } from './CreatorTransactions';
import { MembersData } from './MembersData';
import { layoutQuery, loadTabOnce } from './tabData';
import { useRefetchInFront } from './useRefetchInFront';

function TabPage({ config }: { config: DashboardTabConfig }) {
  if (config.viewType === 'textView') return <CreatorEarnings config={config} />;
  if (config.viewType === 'LIST') return <CreatorTransactions />;
  return (
    <View style={styles.centre}>
      <NoContent icon="stats-chart-outline" subText="There is nothing to show here yet." />
    </View>
  );
}

function Tabs({ configs }: { configs: DashboardTabConfig[] }) {
  const tabs = [
    { key: 'members', title: 'Members', content: <MembersData /> },
    ...configs.map((config) => ({ key: config.key, title: config.displayName, content: <TabPage config={config} /> })),
  ];
  function load(selected: string) {
    const config = configs.find(({ key }) => key === selected);
    if (config) loadTabOnce(config);
  }
  return <SwipeTabs tabs={tabs} onSelect={load} />;
}

const Maintenance = () => (
  <View style={styles.centre}>
    <View aria-hidden style={styles.picture}>
      <Ionicons name="construct-outline" size={56} color={themeColors.primary_color} />
    </View>
    <Text style={textStyles.label}>Under Maintenance</Text>
    <Text style={styles.subtitle}>We will get back in 6 hours.</Text>
  </View>
);

/** Serves the bottom tab `Dashboard` and the stack route `MyDashboard`. */
export default function CreatorDashboard() {
  const isTab = useRoute().name === 'Dashboard';
  const layout = useQuery(layoutQuery);
  const isEnabled = layout.data?.isEnabled === true;
  useRefetchInFront(layout, () => !isEnabled);

  return (
    <View style={styles.screen}>
      {(isTab || !WHITE_LABEL) && <Header headerDesc={{ name: 'Dashboard' }} />}
      {!(isTab && WHITE_LABEL) && <ScreenHeader title="My Dashboard" />}
      <QueryView query={layout.error && !isEnabled ? { ...layout, data: undefined } : layout}>
        {({ tabs }) => (isEnabled ? <Tabs configs={tabs?.items ?? []} /> : <Maintenance />)}
      </QueryView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.pureWhite },
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8 },
  picture: {
    width: 120,
    height: 120,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 8,
    borderRadius: 60,
    backgroundColor: palette.itemSep,
  },
  subtitle: { ...textStyles.body, color: palette.gray },
});
