import Ionicons from '@expo/vector-icons/Ionicons';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { VirtualizedView } from '@/components/lists/VirtualizedView';
import { Image } from '@/components/pictures/Image';
import { GROWTH, useWindowWidth } from '@/components/sizes';
import { WHITE_LABEL } from '@/config/app';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { navigate } from '@/navigation/rootNavigation';
import { getContactList } from '@/state/contacts/contactList';

import { ContactList } from './ContactList';
import { type Tile, tiles } from './tiles';

const PICTURE = 48;
const GAP = 10;

const OfferingTile = ({ label, colors, icon, picture, opens, width }: Tile & { width: number }) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label.replace('\n', ' ')}
    onPress={() => navigate(opens.name, opens.params)}
    style={({ pressed }) => pressed && styles.pressed}
  >
    <LinearGradient colors={colors} style={[styles.tile, { width }]}>
      {picture ? (
        <Image source={picture} contentFit="contain" style={styles.picture} />
      ) : (
        <Ionicons name={icon} size={PICTURE} color={palette.pureWhite} />
      )}
      <Text maxFontSizeMultiplier={GROWTH.label} style={styles.label}>
        {label}
      </Text>
    </LinearGradient>
  </Pressable>
);

/** The creator's entry screen for creating any offering. */
export default function AddNewMessage() {
  useEffect(() => void getContactList(), []);
  const width = Math.floor(useWindowWidth() * 0.3);
  return (
    <View style={styles.page}>
      {!WHITE_LABEL && <ScreenHeader title="Create" />}
      <ScreenHeader title="Create Offering" />
      <VirtualizedView>
        <>
          <View style={[styles.tiles, { width: 3 * width + 2 * GAP }]}>
            {tiles.map((tile) => (
              <OfferingTile key={tile.label} {...tile} width={width} />
            ))}
          </View>
          {!WHITE_LABEL && <ContactList />}
        </>
      </VirtualizedView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  tiles: {
    alignSelf: 'center',
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: GAP,
    marginVertical: 16,
  },
  tile: {
    flexGrow: 1,
    minHeight: 132,
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 4,
    paddingTop: 20,
    paddingBottom: 12,
    borderRadius: 10,
  },
  pressed: { opacity: 0.7 },
  picture: { width: PICTURE, height: PICTURE },
  label: { ...fontStyles.ProximaNovaBold, fontSize: 14, lineHeight: 18, textAlign: 'center', color: palette.pureWhite },
});
