import Ionicons from '@expo/vector-icons/Ionicons';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';
import Sortable from 'react-native-sortables';

import { communityApi } from '@/api';
import type { SavedBanner } from '@/api/community/banners';
import { GradientButton } from '@/components/buttons/GradientButton';
import { IconButton } from '@/components/buttons/IconButton';
import { DisabledWhile } from '@/components/forms/DisabledWhile';
import { oncePerVisit } from '@/components/forms/FormScreen';
import { useForm } from '@/components/forms/useForm';
import { CommunityScreenHeader } from '@/components/headers/CommunityScreenHeader';
import { BelowSnackbar } from '@/components/messages/BelowSnackbar';
import { showErrorToast, showToast } from '@/components/messages/toast';
import { Image } from '@/components/pictures/Image';
import { QueryView } from '@/components/query/QueryView';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import type { CommunityRoutes } from '@/navigation/params/community';
import { useSpaceScope } from '@/state/community/requests';

import { captionOf, moved } from './bannerForm';

const SAVED = 'Your changes have been saved successfully';

type RowProps = {
  banner: SavedBanner;
  isDragged: boolean;
  isFirst: boolean;
  isLast: boolean;
  onMove: (by: -1 | 1) => void;
};

const BannerRow = ({ banner, isDragged, isFirst, isLast, onMove }: RowProps) => (
  <View testID="banner-row" style={[styles.row, isDragged && styles.dragged]}>
    <View style={styles.handle}>
      <IconButton icon="chevron-up" label="Move up" size={18} disabled={isFirst} onPress={() => onMove(-1)} />
      <View aria-hidden style={styles.dots}>
        <Ionicons name="ellipsis-vertical" size={18} color={palette.grayLight} />
        <Ionicons name="ellipsis-vertical" size={18} color={palette.grayLight} style={styles.overlap} />
      </View>
      <IconButton icon="chevron-down" label="Move down" size={18} disabled={isLast} onPress={() => onMove(1)} />
    </View>
    <View style={styles.frame}>
      <Image source={banner.image} contentFit="cover" style={styles.fill} />
    </View>
    <Text numberOfLines={3} style={styles.caption}>
      {captionOf(banner)}
    </Text>
  </View>
);

function BannerOrder({ initial, space_id }: { initial: SavedBanner[]; space_id?: string }) {
  const { community_id } = useSpaceScope();
  const form = useForm({
    subject: 'Order of the banners',
    id: space_id ?? 'only',
    load: () => ({ banners: initial }),
    send({ banners }) {
      const offering_data = banners.map(({ id }, index) => ({ _id: id, sort_order: index + 1 }));
      return communityApi
        .updateSortedBanners({ community_id, space_id, offering_type: 'Banner', offering_data })
        .catch(() => Promise.reject('Error Occurred! Please try again later'));
    },
    done: () => ({ ifLeft: SAVED, next: () => showToast(SAVED, '', 'success') }),
    showError: showErrorToast,
  });
  const { banners } = form.values;
  const [draggedId, setDraggedId] = useState<string>();
  const scroll = useAnimatedRef<Animated.ScrollView>();

  return (
    <>
      <Text style={styles.note}>Note : Press and hold a banner row, then drag and drop to reorder</Text>
      <DisabledWhile when={form.isBusy}>
        <Animated.ScrollView ref={scroll}>
          <Sortable.Grid
            data={banners}
            keyExtractor={({ id }) => id}
            renderItem={({ item, index }) => (
              <BannerRow
                banner={item}
                isDragged={item.id === draggedId}
                isFirst={index === 0}
                isLast={index === banners.length - 1}
                onMove={(by) => form.change((current) => ({ banners: moved(current.banners, item, by) }))}
              />
            )}
            scrollableRef={scroll}
            dragActivationDelay={250}
            activeItemScale={1}
            overDrag="vertical"
            onDragStart={({ key }) => setDraggedId(key)}
            onDragEnd={({ data }) => {
              form.change({ banners: data });
              setDraggedId(undefined);
            }}
          />
        </Animated.ScrollView>
      </DisabledWhile>
      <BelowSnackbar style={styles.footer}>
        <GradientButton label="Save Changes" disabled={!!draggedId} busy={form.isBusy} onPress={form.save} />
      </BelowSnackbar>
    </>
  );
}

export default function SortBanner() {
  const space_id = useRoute<RouteProp<CommunityRoutes, 'SortBanner'>>().params?.spaceToOrder?.space_id;
  const query = useQuery({
    ...oncePerVisit,
    queryKey: ['bannersToSort', space_id],
    queryFn: async () => (space_id ? ((await communityApi.fetchBannersToSort({ space_id })).data ?? []) : []),
  });
  return (
    <View style={styles.page}>
      <CommunityScreenHeader title="Go back to banners" titleLeft />
      <QueryView
        query={query}
        isEmpty={(banners) => !banners.length}
        empty={{
          icon: 'images-outline',
          mainText: 'No Banners',
          subText: 'There are no banners added in this feed yet',
        }}
      >
        {(banners) => <BannerOrder key={space_id} initial={banners} space_id={space_id} />}
      </QueryView>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { flex: 1, backgroundColor: palette.pureWhite },
  note: { ...textStyles.note, padding: 16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 8,
    paddingRight: 12,
    borderBottomWidth: 1,
    borderColor: palette.seperator,
    backgroundColor: palette.pureWhite,
  },
  dragged: { backgroundColor: palette.grayLighter },
  handle: { alignItems: 'center' },
  dots: { flexDirection: 'row' },
  overlap: { marginLeft: -11 },
  // Without pointer events a browser doesn't start dragging the image itself.
  frame: {
    width: 175,
    maxWidth: '47%',
    aspectRatio: 1.75,
    overflow: 'hidden',
    borderRadius: 8,
    pointerEvents: 'none',
    backgroundColor: palette.itemSep,
  },
  caption: { ...textStyles.note, flex: 1, marginLeft: 12, color: palette.textBlack },
  footer: { paddingHorizontal: 16, paddingVertical: 12, borderTopWidth: 1, borderColor: palette.seperator },
});
