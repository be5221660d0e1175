import Ionicons from '@expo/vector-icons/Ionicons';
import { ScrollView, StyleSheet, Text as PlainText, View } from 'react-native';

import type { ToolEntry } from '@/api/account/settings';
import { Touchable } from '@/components/buttons/Touchable';
import { Image } from '@/components/pictures/Image';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { navigate } from '@/navigation/rootNavigation';
import { sendEvent } from '@/state/analytics';
import { openMasterSubscriptionURL } from '@/state/links/salesPage';
import { useAppSelector } from '@/state/store';

import { listStyles } from '../lists/Card';
import { FeaturedBanner, FeaturedLogo, Padlock } from './drawings';

const arrow = <Ionicons name="arrow-forward" size={22} color={palette.textBlack} />;

const Lock = ({ join }: { join?: string }) => (
  <View style={styles.lock}>
    <Padlock size={40} />
    <PlainText style={styles.lockText}>
      Get the <PlainText style={styles.gold}>Gold Membership</PlainText> to unlock the Davozuv
    </PlainText>
    {!!join && <Text style={styles.join}>{join}</Text>}
  </View>
);

const SmallTool = ({ tool, onPress }: { tool: ToolEntry; onPress: () => void }) => (
  <Touchable
    label={tool.name}
    accessibilityHint={tool.description}
    onPress={onPress}
    style={[styles.card, styles.small]}
  >
    <View style={styles.row}>
      <Image source={tool.image} transition={150} style={styles.image} />
      {arrow}
    </View>
    <Text style={textStyles.label}>{tool.name}</Text>
    <Text style={textStyles.caption}>{tool.description}</Text>
  </Touchable>
);

export default function Tools() {
  const metadata = useAppSelector(({ communityMetadata }) => communityMetadata);
  const { tools = [], davozuv = {}, toolsSecretKey: secret } = metadata;
  const isLocked = !metadata.user_purchased_master_package && !metadata.isOwner;

  async function open(Tool: string, uri: string | undefined, needsPackage = false) {
    sendEvent('Opened Tool', { Tool });
    if (needsPackage && !(await openMasterSubscriptionURL())) return;
    navigate('CustomWebView', { auth: true, sells: false, uri, type: 'tools', secret });
  }

  return (
    <ScrollView style={listStyles.screen} contentContainerStyle={styles.content}>
      <Text role="heading" style={textStyles.title}>
        Financial Planning Tools
      </Text>
      <Touchable
        label={isLocked ? 'Get the Gold Membership to unlock the Davozuv' : 'Davozuv'}
        accessibilityHint={davozuv.description}
        onPress={() => void open('Davozuv', davozuv.url, isLocked)}
        style={styles.card}
      >
        <View style={styles.banner}>
          <FeaturedBanner />
          {isLocked && <Lock join={davozuv.join} />}
        </View>
        <View style={[styles.row, styles.logo]}>
          <FeaturedLogo />
          {arrow}
        </View>
        {!!davozuv.description && <Text style={textStyles.note}>{davozuv.description}</Text>}
      </Touchable>
      <Text role="heading" style={textStyles.heading}>
        More Tools:
      </Text>
      <View style={styles.grid}>
        {tools.map((tool, index) => (
          <SmallTool key={index} tool={tool} onPress={() => void open(tool.name, tool.url)} />
        ))}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16, padding: 16, paddingTop: 24 },
  card: { gap: 4, padding: 12, borderRadius: 12, backgroundColor: palette.pureWhite },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  banner: { aspectRatio: 16 / 9, overflow: 'hidden', borderRadius: 8 },
  logo: { alignItems: 'center', marginTop: 8 },
  lock: {
    ...StyleSheet.absoluteFill,
    left: '19%',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 12,
    backgroundColor: `${palette.blackBase}D9`,
  },
  lockText: { ...textStyles.note, textAlign: 'center', color: palette.pureWhite },
  gold: { color: palette.bgGold },
  join: {
    ...textStyles.label,
    overflow: 'hidden',
    paddingHorizontal: 20,
    paddingVertical: 4,
    borderRadius: 8,
    backgroundColor: palette.bgGold,
  },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
  small: { width: '48%', minHeight: 185 },
  image: { width: 80, height: 80, marginBottom: 4, borderRadius: 12 },
});
