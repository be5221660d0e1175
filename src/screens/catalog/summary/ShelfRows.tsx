import Ionicons from '@expo/vector-icons/Ionicons';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import type { MoreScreenData } from '@/api/account/dashboard';
import { Avatar } from '@/components/avatars/Avatar';
import { Touchable } from '@/components/buttons/Touchable';
import type { IconName } from '@/components/icons';
import { Image } from '@/components/pictures/Image';
import { useWindowWidth } from '@/components/sizes';
import { palette } from '@/config/palette';
import { readableUnderWhite } from '@/config/readable';
import { textStyles } from '@/config/textStyles';
import { navigate, type Target } from '@/navigation/rootNavigation';

import { earningsOf, type Shelf, type Tile } from './shelves';

const TINT = '#F2ECFF';

const open = (to: Target | undefined) => to && navigate(to.name, to.params);

const Row = ({ title, icon, children }: { title: string; icon: IconName; children: ReactNode }) => (
  <View style={styles.row}>
    <View style={styles.heading}>
      <Ionicons aria-hidden name={icon} size={18} color={palette.textBlack} />
      <Text role="heading" style={styles.small}>
        {title}
      </Text>
    </View>
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.cards}>
      {children}
    </ScrollView>
  </View>
);

function TileCard({ tile: { title, line, avatar, opens } }: { tile: Tile }) {
  const width = useWindowWidth() * 0.65;
  return (
    <Touchable label={`${title}, ${line.text}`} onPress={() => open(opens)}>
      <LinearGradient colors={[palette.pureWhite, TINT]} style={[styles.tile, { width }]}>
        {avatar && <Avatar uri={avatar.uri} name={title} size={40} />}
        <View style={styles.texts}>
          <Text numberOfLines={1} style={textStyles.label}>
            {title}
          </Text>
          <View style={styles.line}>
            <Ionicons name={line.icon} size={15} color={line.color ?? palette.grayLight} />
            <Text numberOfLines={1} style={[textStyles.caption, !!line.color && { color: line.color }]}>
              {line.text}
            </Text>
          </View>
        </View>
      </LinearGradient>
    </Touchable>
  );
}

export const ShelfRow = ({ shelf: { title, icon, tiles, viewAll } }: { shelf: Shelf }) => (
  <Row title={title} icon={icon}>
    {tiles.map((tile, index) => (
      <TileCard key={tile.id ?? index} tile={tile} />
    ))}
    {viewAll && (
      <Touchable label={`VIEW ALL, ${title}`} onPress={() => open(viewAll)} style={styles.viewAll}>
        <Text style={[styles.small, styles.white]}>VIEW ALL</Text>
      </Touchable>
    )}
  </Row>
);

/** The creator's earnings and the platform's suggestions. Neither leads anywhere. */
export function MoneyRows({ data }: { data: MoreScreenData }) {
  const earnings = earningsOf(data);
  const width = useWindowWidth() - 50;
  return (
    <>
      {earnings.length > 0 && (
        <Row title="Earnings" icon="wallet">
          {earnings.map(({ title, amount, color, icon }) => (
            <View key={title} accessible style={[styles.earning, { width, backgroundColor: color }]}>
              <View style={styles.texts}>
                <Text style={[textStyles.note, styles.white]}>{title}</Text>
                <Text style={[textStyles.title, styles.white]}>{amount}</Text>
              </View>
              <Ionicons aria-hidden name={icon} size={50} color="rgba(255, 255, 255, 0.6)" />
            </View>
          ))}
        </Row>
      )}
      {!!data.fetchMakeMoney?.length && (
        <Row title="Make money from Zove" icon="cash">
          {data.fetchMakeMoney.map(({ _id, id, image }) => (
            <Image key={_id ?? id} source={image} contentFit="cover" style={[styles.suggestion, { width }]} />
          ))}
        </Row>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: { gap: 12, paddingVertical: 16, borderBottomWidth: 10, borderColor: palette.grayVar3 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 25 },
  small: { ...textStyles.label, fontSize: 14, lineHeight: 20 },
  white: { color: palette.pureWhite },
  cards: { alignItems: 'center', gap: 15, paddingHorizontal: 25 },
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 15,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: TINT,
  },
  texts: { flex: 1, gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  viewAll: {
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 8,
    backgroundColor: readableUnderWhite(palette.gain),
  },
  earning: {
    minHeight: 100,
    flexDirection: 'row',
    alignItems: 'center',
    padding: 20,
    borderRadius: 12,
  },
  suggestion: { height: 150, borderRadius: 12, backgroundColor: palette.black },
});
