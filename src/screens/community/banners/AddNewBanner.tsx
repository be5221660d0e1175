import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { communityApi, orReadAgain } from '@/api';
import type { FeedBanner } from '@/api/community/banners';
import { GradientButton } from '@/components/buttons/GradientButton';
import { ChoiceRow } from '@/components/forms/ChoiceRow';
import { FormField } from '@/components/forms/FormField';
import { FormScreen } from '@/components/forms/FormScreen';
import { useForm } from '@/components/forms/useForm';
import { CoverField } from '@/components/pictures/CoverField';
import { usePicture } from '@/components/pictures/usePicture';
import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';
import { FeedsField } from '@/features/publishing/FeedsField';
import { useFeeds } from '@/features/publishing/useFeedChoice';
import type { CommunityRoutes } from '@/navigation/params/community';
import { bannersOf, keepBanners } from '@/state/community/banners';
import { useSpaceScope, WENT_WRONG } from '@/state/community/requests';
import { store, useAppSelector } from '@/state/store';

import { EndDialog } from '../promotion/EndDialog';
import { ProductChoice } from '../promotion/ProductChoice';
import { RequiredLabel } from '../promotion/RequiredLabel';
import { useProducts } from '../promotion/useProducts';
import { bannerOf, formOf, GUIDELINES, isFilledIn, kindOptions, problemOf, REDIRECTS, withBanner } from './bannerForm';
import { UploadedBanners } from './UploadedBanners';

/** Returns the banner, and the feed's banners after the change. */
async function publish(banner: FeedBanner, edited: FeedBanner | undefined) {
  const { has_spaces } = store.getState().communityMetadata;
  const { space_id } = banner;
  const list = withBanner(await bannersOf(space_id), banner, edited);
  await (has_spaces && !edited
    ? communityApi.addFeedBannersV2({ space_id, feed_banner: [banner] })
    : communityApi[has_spaces ? 'editFeedBannersV2' : 'editFeedBanners']({ space_id, feed_banner: list }));
  const isInFeed = !has_spaces || banner.spaces.some((id) => id === space_id);
  return { banner, banners: isInFeed ? list : list.filter((other) => other !== banner) };
}

export default function AddNewBanner() {
  const { editBanner, data = [] } = useRoute<RouteProp<CommunityRoutes, 'AddNewBanner'>>().params ?? {};
  const { community_id } = useSpaceScope();
  const { hasSpaces, spaceId: space_id } = useFeeds();
  const uploaded = useAppSelector(({ communityMetadata }) => communityMetadata.feedBanner) ?? [];
  const hasGuidelines = useAppSelector(({ community }) => !!community.meta_data?.guidelines);
  const [edited, setEdited] = useState(editBanner);
  const [saved, setSaved] = useState<FeedBanner>();
  const [showsUploaded, setShowsUploaded] = useState(data.length > 0);
  const outcome = `Your Banner has been ${edited ? 'updated' : 'added'} successfully`;
  const form = useForm({
    subject: 'Banner',
    id: edited?.id,
    load: () => formOf(editBanner),
    check: problemOf,
    send(values) {
      const banner = bannerOf(values, space_id, edited);
      // Any of these feeds may show the banner now.
      const spaces = [...banner.spaces, ...(banner.removed_spaces ?? [])];
      return orReadAgain(publish(banner, edited), () => setEdited(edited && { ...edited, spaces }));
    },
    done({ banner, banners }) {
      keepBanners(banner.space_id, banners);
      return { ifLeft: outcome, next: () => setSaved(banner) };
    },
    otherwise: WENT_WRONG,
  });
  const { values, change, pick, at } = form;
  const picture = usePicture(pick('image'));
  const page = { limit: 25, offset: 0 };
  const products = useProducts(values.kind, {
    offerings: { community_id, offering_types: [], ...page },
    events: { space_id, ...page },
  });

  function stay() {
    if (edited) setEdited(saved);
    else {
      setShowsUploaded(true);
      form.restart({ ...formOf(), redirect: values.redirect, feeds: values.feeds });
    }
    setSaved(undefined);
  }

  return (
    <FormScreen
      title={edited ? 'Edit banner' : 'Add banner'}
      header="communityCentred"
      form={form}
      footer={
        <GradientButton
          label={edited ? 'Update banner' : 'Upload banner'}
          disabled={picture.isUploading || !isFilledIn(values, hasSpaces) || !!saved}
          busy={form.isBusy}
          onPress={form.save}
        />
      }
    >
      <Text style={textStyles.note}>
        Create and add promotion banners in your community feed to draw attention to your offerings or promotions and
        increase engagement.
      </Text>
      {showsUploaded && uploaded.length > 0 && <UploadedBanners banners={uploaded} canReorder={hasSpaces} />}
      <View style={styles.group}>
        <RequiredLabel text="Add new banner" />
        <CoverField picture={picture} name="banner image" />
        <Text style={textStyles.caption}>Banner resolution: 16:9 ratio and Banner size limit: 10 MB</Text>
      </View>
      <View role="radiogroup" aria-label="On banner click redirect to">
        <RequiredLabel text="On banner click redirect to" />
        {REDIRECTS.filter(({ value }) => hasSpaces || value !== 'course-list').map(({ value, label, note }) => (
          <ChoiceRow
            key={value}
            label={label}
            note={note}
            checked={values.redirect === value}
            onPress={() =>
              change({ redirect: value, ...(value === 'course-list' && { kind: undefined, product: undefined }) })
            }
          />
        ))}
      </View>
      {values.redirect === 'in-app' && (
        <View ref={at('product')} style={styles.fields}>
          <ProductChoice
            kinds={kindOptions(hasGuidelines)}
            kind={values.kind}
            product={values.product}
            products={products}
            hidesProduct={!values.kind || values.kind === GUIDELINES}
            onChange={change}
          />
        </View>
      )}
      {values.redirect === 'external' && (
        <View style={styles.group}>
          <RequiredLabel text="Enter URL" />
          <FormField
            label="Enter URL"
            placeholder="Enter the URL"
            multiline
            startsShort
            autoFocus={!edited}
            autoCapitalize="none"
            autoCorrect={false}
            keyboardType="url"
            {...form.bind('url')}
          />
        </View>
      )}
      <FeedsField {...pick('feeds')} />
      {saved && <EndDialog text={outcome} onClose={stay} />}
    </FormScreen>
  );
}

const styles = StyleSheet.create({ group: { gap: 8 }, fields: { gap: 16 } });
