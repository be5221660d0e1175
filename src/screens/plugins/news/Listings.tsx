import { StyleSheet, Text as PlainText, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { useConfirm } from '@/components/dialogs/useConfirm';
import { useAdditions } from '@/components/forms/additions';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { LongList } from '@/components/lists/LongList';
import { openTypedLink } from '@/components/messages/openTypedLink';
import { Image } from '@/components/pictures/Image';
import { useWindowWidth } from '@/components/sizes';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { onBannerPress } from '@/features/home/openBanner';
import { untilEmptyPage } from '@/features/items/pages';
import { deletionOf } from '@/features/items/useItems';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/rootNavigation';

import { CardSkeleton, CornerButton, listStyles } from '../lists/Card';
import { useBanners } from './useBanners';
import { useMayManageNews, useNews } from './useNews';

type CardProps = {
  image: string;
  /** For screen readers. */
  label: string;
  title?: string;
  mayManage: boolean;
  onOpen: () => void;
  onEdit: () => void;
  onDelete: () => void;
};

const ImageDescCard = ({ image, label, title, mayManage, onOpen, onEdit, onDelete }: CardProps) => (
  <View style={styles.slot}>
    <View>
      <Touchable label={label} onPress={onOpen} style={styles.card}>
        <Image source={image} contentFit="contain" transition={150} style={styles.image} />
        {!!title && (
          <PlainText numberOfLines={2} style={styles.title}>
            {title}
          </PlainText>
        )}
      </Touchable>
      {mayManage && (
        <>
          <CornerButton icon="create-outline" label={`Edit ${label}`} onPress={onEdit} style={styles.left} />
          <CornerButton icon="trash-outline" label={`Delete ${label}`} onPress={onDelete} style={styles.right} />
        </>
      )}
    </View>
  </View>
);

function useListLook() {
  const imageHeight = ((useWindowWidth() - 40) * 9) / 16;
  return {
    estimatedItemSize: imageHeight + 48,
    loading: <CardSkeleton imageHeight={imageHeight} />,
    contentContainerStyle: listStyles.content,
  };
}

function BannerListing() {
  const confirm = useConfirm();
  const { query, remove } = useBanners();
  const banners = query.data;
  const rows = banners?.map((banner, index) => ({ banner, label: `Banner ${index + 1}` }));
  return (
    <View style={listStyles.screen}>
      {/* Without spaces the editor saves the whole list, so it opens only with a loaded one. */}
      <ScreenHeader title="Banners" addItem={!!banners} goAddItem={() => navigate('AddNewBanner', { data: banners })} />
      <LongList
        {...useListLook()}
        query={{ ...query, data: rows }}
        keyExtractor={({ banner, label }) => banner.id ?? label}
        renderItem={({ item: { banner, label } }) => (
          <ImageDescCard
            mayManage
            image={banner.image}
            label={label}
            onOpen={() => onBannerPress(banner, false)}
            onEdit={() => navigate('AddNewBanner', { editBanner: banner })}
            onDelete={() => void confirm(deletionOf('item')).then((isSure) => isSure && remove(banner))}
          />
        )}
        empty={{ icon: 'images-outline', mainText: 'No Banners', subText: 'There are no banners added yet' }}
      />
    </View>
  );
}

function NewsListing({ title }: { title: string }) {
  const confirm = useConfirm();
  const mayManage = useMayManageNews();
  const { query, remove } = useNews(15, untilEmptyPage);
  return (
    <View style={listStyles.screen}>
      <ScreenHeader title={title} addItem={mayManage} goAddItem={() => navigate('CreateNews')} />
      <LongList
        key={useAdditions()}
        {...useListLook()}
        query={query}
        extraData={mayManage}
        keyExtractor={({ _id }) => _id}
        renderItem={({ item: article }) => (
          <ImageDescCard
            mayManage={mayManage}
            image={article.image_url}
            label={article.title}
            title={article.title}
            onOpen={() => void openTypedLink(article.link_url)}
            onEdit={() => navigate('CreateNews', { article })}
            onDelete={() => void confirm(deletionOf('news')).then((isSure) => isSure && remove(article._id))}
          />
        )}
        onEndReachedThreshold={1}
        empty={{ icon: 'newspaper-outline', mainText: 'No News', subText: 'There are no news added yet.' }}
      />
    </View>
  );
}

export default function Listings({ route: { params } }: ScreenProps<'Listings'>) {
  const name = params?.name ?? 'News Listing';
  return name === 'Banners' ? <BannerListing /> : <NewsListing title={name} />;
}

const styles = StyleSheet.create({
  slot: { paddingHorizontal: 20, paddingVertical: 8 },
  card: {
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 12,
    borderColor: palette.seperator,
    backgroundColor: palette.pureWhite,
  },
  image: { aspectRatio: 16 / 9, backgroundColor: palette.itemSep },
  title: { ...textStyles.label, margin: 12 },
  left: { top: 0, left: 0 },
  right: { top: 0, right: 0 },
});
