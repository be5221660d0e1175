import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { communityApi } from '@/api';
import type { FeedBanner } from '@/api/community/banners';
import { GradientButton } from '@/components/buttons/GradientButton';
import { ChoiceRow } from '@/components/forms/ChoiceRow';
import { useEdit } from '@/components/forms/edits';
import { FormField } from '@/components/forms/FormField';
import { FormScreen } from '@/components/forms/FormScreen';
import { CoverField } from '@/components/pictures/CoverField';
import { useCommunityPicture } from '@/components/pictures/useCommunityPicture';
import { useRequest } from '@/components/query/useRequest';
import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';
import { FeedSelector } from '@/features/selling/FeedSelector';
import { toggled } from '@/lib/lists';
import type { CommunityRoutes } from '@/navigation/params/community';
import { useSpaceScope, WENT_WRONG } from '@/state/community/requests';
import { setFeedBanner } from '@/state/slices/communityMetadata';
import { showSnackbar } from '@/state/snackbar';
import { store, useAppSelector } from '@/state/store';

import { EndDialog } from '../promotion/EndDialog';
import { ProductChoice } from '../promotion/ProductChoice';
import { RequiredLabel } from '../promotion/RequiredLabel';
import { useProducts } from '../promotion/useProducts';
import {
  type BannerForm,
  bannerOf,
  differs,
  formOf,
  GUIDELINES,
  isFilledIn,
  kindOptions,
  problemOf,
  REDIRECTS,
  withBanner,
} from './bannerForm';
import { UploadedBanners } from './UploadedBanners';

/** Returns the feed's banners after the change. */
async function publish(banner: FeedBanner, edited: FeedBanner | undefined) {
  const { has_spaces, feedBanner = [] } = store.getState().communityMetadata;
  const { space_id } = banner;
  const list = withBanner(feedBanner, banner, edited);
  await (has_spaces && !edited
    ? communityApi.addFeedBannersV2({ space_id, feed_banner: [banner] })
    : communityApi[has_spaces ? 'editFeedBannersV2' : 'editFeedBanners']({ space_id, feed_banner: list }));
  const isInFeed = !has_spaces || banner.spaces.some((id) => id === space_id);
  return isInFeed ? list : list.filter((other) => other !== banner);
}

function Feeds({ selected, onChange }: { selected: string[]; onChange: (feeds: string[]) => void }) {
  const spaces = useAppSelector((state) => state.spaces.spaces) ?? [];
  const ids = spaces.map(({ space_id }) => space_id);
  const hasAll = ids.every((id) => selected.includes(id));
  return (
    <FeedSelector
      feedSpaces={spaces.map(({ space_id, name }) => ({ name, selected: selected.includes(space_id) }))}
      selectFeed={(index) => onChange(toggled(selected, ids[index]!))}
      selectAllObj={{ id: 'selectall', name: 'Select all' }}
      selectAll={hasAll}
      selectAllFeeds={() => onChange(hasAll ? [] : ids)}
    />
  );
}

export default function AddNewBanner() {
  const { editBanner, data = [] } = useRoute<RouteProp<CommunityRoutes, 'AddNewBanner'>>().params ?? {};
  const { community_id, space_id } = useSpaceScope();
  const hasSpaces = useAppSelector(({ communityMetadata }) => !!communityMetadata.has_spaces);
  const uploaded = useAppSelector(({ communityMetadata }) => communityMetadata.feedBanner) ?? [];
  const hasGuidelines = useAppSelector(({ community }) => !!community.meta_data?.guidelines);
  /** The banner as it was last saved, and the form that goes with it. */
  const [start, setStart] = useState(() => ({ edited: editBanner, form: formOf(editBanner) }));
  const [form, setForm] = useState(start.form);
  const [saved, setSaved] = useState<FeedBanner>();
  const [showsUploaded, setShowsUploaded] = useState(data.length > 0);
  const [isSaving, run] = useRequest(showSnackbar);
  const { edited } = start;
  const picture = useCommunityPicture({ initial: edited?.image });
  const page = { limit: 25, offset: 0 };
  const products = useProducts(form.kind, {
    offerings: { community_id, offering_types: [], ...page },
    events: { space_id, ...page },
  });
  useEdit(differs(form, start.form), false);
  const change = (changes: Partial<BannerForm>) => setForm({ ...form, ...changes });

  function save(image: string) {
    const problem = problemOf(form);
    if (problem) return showSnackbar(problem);
    const banner = bannerOf(form, image, space_id, edited);
    void run(
      () => publish(banner, edited),
      (banners) => {
        store.dispatch(setFeedBanner(banners));
        setSaved(banner);
      },
      WENT_WRONG,
    );
  }

  function stay() {
    const next = edited ? form : { redirect: form.redirect, feeds: form.feeds, url: '' };
    if (!edited) picture.remove();
    if (!edited) setShowsUploaded(true);
    setForm(next);
    setStart({ edited: edited && saved, form: next });
    setSaved(undefined);
  }

  return (
    <FormScreen
      title={edited ? 'Edit banner' : 'Add banner'}
      header="communityCentred"
      isSaving={isSaving}
      isSaved={!!saved}
      footer={
        <GradientButton
          label={edited ? 'Update banner' : 'Upload banner'}
          disabled={!picture.url || !isFilledIn(form, hasSpaces) || !!saved}
          busy={isSaving}
          onPress={() => picture.url && save(picture.url)}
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
            checked={form.redirect === value}
            onPress={() =>
              change({ redirect: value, ...(value === 'course-list' && { kind: undefined, product: undefined }) })
            }
          />
        ))}
      </View>
      {form.redirect === 'in-app' && (
        <ProductChoice
          kinds={kindOptions(hasGuidelines)}
          kind={form.kind}
          product={form.product}
          products={products}
          hidesProduct={!form.kind || form.kind === GUIDELINES}
          onChange={change}
        />
      )}
      {form.redirect === 'external' && (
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
            value={form.url}
            onChangeText={(url) => change({ url })}
          />
        </View>
      )}
      {hasSpaces && <Feeds selected={form.feeds} onChange={(feeds) => change({ feeds })} />}
      {saved && <EndDialog text={`Your Banner has been ${edited ? 'updated' : 'added'} successfully`} onClose={stay} />}
    </FormScreen>
  );
}

const styles = StyleSheet.create({ group: { gap: 8 } });
