import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { FeedBanner } from '@/api/community/banners';
import { Button } from '@/components/buttons/Button';
import { ChoiceRow } from '@/components/forms/ChoiceRow';
import { Sheet } from '@/components/overlays/Sheet';
import { SheetTitle } from '@/components/overlays/SheetTitle';
import { useSheet } from '@/components/overlays/useSheet';
import { Image } from '@/components/pictures/Image';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { navigate } from '@/navigation/rootNavigation';
import { useAppSelector } from '@/state/store';

import { captionOf } from './bannerForm';

/** A strip of the current banners. "Re-order" asks for a feed space, then opens its order. */
export function UploadedBanners({ banners, canReorder }: { banners: FeedBanner[]; canReorder: boolean }) {
  const spaces = useAppSelector((state) => state.spaces.spaces) ?? [];
  const [chosen, setChosen] = useState(spaces[0]);
  const sheet = useSheet();

  function reorder() {
    sheet.close();
    navigate('SortBanner', { spaceToOrder: chosen });
  }

  return (
    <View style={styles.bleed}>
      <View style={styles.head}>
        <Text role="heading" style={textStyles.label}>
          Uploaded banners
        </Text>
        {canReorder && <Button quiet label="Re-order" onPress={sheet.open} />}
      </View>
      <ScrollView horizontal tabIndex={0} showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
        {banners.map((banner, index) => (
          <Image
            key={index}
            source={banner.image}
            accessibilityLabel={captionOf(banner)}
            contentFit="cover"
            style={styles.tile}
          />
        ))}
      </ScrollView>
      <Sheet label="Select Feed" visible={sheet.visible} onClose={sheet.close}>
        <SheetTitle title="Select Feed" onClose={sheet.close} />
        <View style={styles.feeds}>
          <View role="radiogroup" aria-label="Feed">
            {spaces.map((space) => (
              <ChoiceRow
                key={space.space_id}
                label={space.name}
                numberOfLines={1}
                checked={space.space_id === chosen?.space_id}
                onPress={() => setChosen(space)}
              />
            ))}
          </View>
          <Button label="Continue" onPress={reorder} />
        </View>
      </Sheet>
    </View>
  );
}

const styles = StyleSheet.create({
  bleed: { marginHorizontal: -16 },
  head: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingLeft: 16 },
  strip: { gap: 8, paddingHorizontal: 16 },
  tile: { width: 160, height: 90, borderRadius: 8, backgroundColor: palette.itemSep },
  feeds: { gap: 16, paddingHorizontal: 16 },
});
