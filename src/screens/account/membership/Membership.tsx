import { ScrollView, StyleSheet, View } from 'react-native';

import { IconButton } from '@/components/buttons/IconButton';
import { DeadEnd } from '@/components/DeadEnd';
import { Image } from '@/components/pictures/Image';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { goBack } from '@/navigation/rootNavigation';

import { type Benefit, membershipContent, pictureUrl } from './content';

const MembershipItem = ({ text, icon, width = 24, height = 24 }: Benefit) => (
  <View style={styles.item}>
    <Image source={pictureUrl(icon)} contentFit="contain" style={{ width, height }} />
    <Text style={styles.benefit}>{text}</Text>
  </View>
);

export default function Membership() {
  const content = membershipContent();
  if (!content) return <DeadEnd title="Membership" text="There is nothing here." />;
  const { club, access, badge, tier, divider, benefits = [] } = content;
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <IconButton icon="arrow-back" label="Back" color={palette.pureWhite} onPress={goBack} style={styles.back} />
      <Text role="heading" style={styles.club}>
        {club}
      </Text>
      <Text style={styles.access}>{access}</Text>
      <View style={styles.box}>
        <Image source={pictureUrl(badge)} contentFit="contain" style={styles.badge} />
        <Text style={styles.tier}>{tier}</Text>
        <Image source={pictureUrl(divider)} contentFit="fill" style={styles.divider} />
        <View style={styles.benefits}>
          {benefits.map((benefit, position) => (
            <MembershipItem key={position} {...benefit} />
          ))}
        </View>
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: palette.black },
  content: { alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingTop: 64, paddingBottom: 32 },
  // Puts the arrow, not its larger touch target, 12 points from the edges.
  back: { position: 'absolute', top: 2, left: 2 },
  club: { ...fontStyles.CircularStdBold, fontSize: 18, lineHeight: 24, textAlign: 'center', color: palette.bgGold },
  access: { fontSize: 24, lineHeight: 32, textAlign: 'center', color: palette.pureWhite },
  box: {
    width: '100%',
    maxWidth: 420,
    alignItems: 'center',
    gap: 12,
    marginTop: 16,
    padding: 24,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: `${palette.bgGold}66`,
    backgroundColor: '#16140F',
  },
  badge: { width: 50, height: 50 },
  tier: { ...textStyles.heading, textAlign: 'center', color: palette.bgGold },
  divider: { width: 230, height: 1.5 },
  benefits: { alignSelf: 'stretch', gap: 20, marginTop: 8 },
  item: { flexDirection: 'row', alignItems: 'flex-start', gap: 16 },
  benefit: { ...textStyles.body, flex: 1, color: palette.pureWhite },
});
