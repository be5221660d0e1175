import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, Text, View } from 'react-native';

import type { FreeProductRecord } from '@/api/freeProducts';
import { Touchable } from '@/components/buttons/Touchable';
import { Image } from '@/components/pictures/Image';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { formatDateTime } from '@/lib/format/time';
import { redirectToScreenFromURL } from '@/state/links/offeringLinks';

type Props = { item: FreeProductRecord; fromPurchases?: boolean; /** Fills its parent by default. */ width?: number };

export function FreeProductCardCustom({ item, fromPurchases = false, width }: Props) {
  const { url_prefix, ref_code, teaser_image, teaser_text } = item;
  const created = formatDateTime(item.created_at);
  const open = () =>
    void redirectToScreenFromURL(`https://${url_prefix}${ref_code}`, { ref_code }, undefined, fromPurchases);

  return (
    <Touchable label={teaser_text || 'Free product'} onPress={open} style={[styles.card, { width }]}>
      <View style={styles.cover}>
        {teaser_image ? (
          <Image source={teaser_image} recyclingKey={ref_code} contentFit="cover" style={StyleSheet.absoluteFill} />
        ) : (
          <Ionicons name="gift-outline" size={48} color={themeColors.primary_color} />
        )}
      </View>
      {!!teaser_text && (
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.teaser}>
            {teaser_text}
          </Text>
          {!!created && (
            <Text numberOfLines={1} style={textStyles.caption}>
              {created}
            </Text>
          )}
        </View>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    overflow: 'hidden',
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: 4,
    borderColor: palette.inputBorder,
    backgroundColor: palette.pureWhite,
  },
  cover: {
    aspectRatio: 16 / 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: `${themeColors.primary_color}14`,
  },
  texts: { gap: 4, margin: 12 },
  teaser: { ...textStyles.label, fontSize: 14, lineHeight: 20 },
});
