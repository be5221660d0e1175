import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { communityApi } from '@/api';
import { Button } from '@/components/buttons/Button';
import { ChoiceRow } from '@/components/forms/ChoiceRow';
import { useEdit } from '@/components/forms/edits';
import { FormField } from '@/components/forms/FormField';
import { FormScreen, oncePerVisit } from '@/components/forms/FormScreen';
import { SwitchRow } from '@/components/forms/SwitchRow';
import { CoverField } from '@/components/pictures/CoverField';
import { useCommunityPicture } from '@/components/pictures/useCommunityPicture';
import { Loader } from '@/components/query/Loader';
import { useRequest } from '@/components/query/useRequest';
import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';
import { useSpaceScope } from '@/state/community/requests';
import { isModeratorRole } from '@/state/community/rights';
import { showSnackbar } from '@/state/snackbar';
import { useAppSelector } from '@/state/store';

import { EndDialog } from '../promotion/EndDialog';
import { ProductChoice } from '../promotion/ProductChoice';
import { PRODUCT_KINDS } from '../promotion/products';
import { RequiredLabel } from '../promotion/RequiredLabel';
import { useProducts } from '../promotion/useProducts';
import { AudienceChoice } from './AudienceChoice';
import {
  audienceOf,
  AUDIENCES,
  BLANK,
  type Broadcast,
  cleared,
  problemOf,
  PUSH_KINDS,
  requestOf,
  resultText,
} from './broadcast';
import { PreviewButton } from './PreviewButton';

const TITLE = 'Broadcast Message';
const kinds = PUSH_KINDS.map((value) => ({ value, label: PRODUCT_KINDS[value].push }));

type FieldProps = {
  label: string;
  placeholder: string;
  value: string;
  maxLength: number;
  autoFocus?: boolean;
  startsShort?: boolean;
  onChangeText: (text: string) => void;
};

const CountedField = (field: FieldProps) => (
  <View style={styles.group}>
    <View style={styles.head}>
      <RequiredLabel text={field.label} note="REQUIRED" isMarked={!field.value.trim()} />
      <Text style={textStyles.caption}>
        {field.value.length}/{field.maxLength}
      </Text>
    </View>
    <FormField multiline {...field} />
  </View>
);

export default function CommNotificationSettings() {
  const scope = useSpaceScope();
  const hasSpaces = useAppSelector(({ communityMetadata }) => !!communityMetadata.has_spaces);
  const hasPremium = useAppSelector(({ communityMetadata }) => !!communityMetadata.is_master_subscription_enabled);
  const allow_for_moderator = useAppSelector(({ community }) => isModeratorRole(community.follower_roles?.name));
  const [form, setForm] = useState(BLANK);
  // The form itself sets the audience when packages arrive late.
  useEdit(JSON.stringify({ ...form, audience: undefined }));
  const [result, setResult] = useState<string>();
  const [isSending, run] = useRequest(showSnackbar);
  const picture = useCommunityPicture();
  const packages = useQuery({
    ...oncePerVisit,
    queryKey: ['broadcastPackages', scope, allow_for_moderator],
    queryFn: async () =>
      (await communityApi.fetchPackages({ ...scope, limit: 50, offset: 0, allow_for_moderator })).data ?? [],
    enabled: hasSpaces,
  });
  const page = { limit: 100, offset: 0 };
  const products = useProducts(form.kind, {
    offerings: { community_id: scope.community_id, offering_types: PUSH_KINDS, ...page, show_ship_offerings: true },
    events: { ...scope, ...page },
    preloadsEvents: true,
  });

  const change = (changes: Partial<Broadcast>) => setForm({ ...form, ...changes });
  const audience = audienceOf(form, !!packages.data?.length);
  const { title, body } = form;
  const isReady = !!title.trim() && !!body.trim() && !result;

  async function send() {
    Keyboard.dismiss();
    const problem = problemOf(form, audience, picture);
    if (problem) return problem;
    return communityApi[AUDIENCES[audience].endpoint](requestOf(form, audience, scope, picture.url)).then(
      (reply) => setResult(resultText(reply)),
      () => 'Something went wrong, please try again',
    );
  }

  function startOver() {
    setResult(undefined);
    setForm(cleared(form));
    picture.remove();
  }

  if (hasSpaces && !packages.isFetched) {
    return (
      <FormScreen title={TITLE} header="communityCentred">
        <Loader />
      </FormScreen>
    );
  }

  return (
    <FormScreen
      title={TITLE}
      header="communityCentred"
      isSaving={isSending}
      isSaved={!!result}
      footer={
        <View style={styles.buttons}>
          <PreviewButton content={{ title, body, picture: picture.shown }} disabled={!isReady || isSending} />
          <View style={styles.fill}>
            <Button label={TITLE} disabled={!isReady} busy={isSending} onPress={() => void run(send)} />
          </View>
        </View>
      }
    >
      <Text style={textStyles.note}>
        You can send a direct push notification to inform all your members in the community.
      </Text>
      <CountedField
        label="TITLE"
        placeholder="Add a title for this message"
        maxLength={48}
        autoFocus
        startsShort
        value={title}
        onChangeText={(text) => change({ title: text })}
      />
      <CountedField
        label="DESCRIPTION"
        placeholder="Add description"
        maxLength={300}
        value={body}
        onChangeText={(text) => change({ body: text })}
      />
      <View style={styles.group}>
        <Text style={textStyles.label}>MEDIA</Text>
        <CoverField picture={picture} name="image" prompt="ADD MEDIA" aspectRatio={picture.shown ? 2 : 3} />
      </View>
      <SwitchRow
        label="Send broadcast push notification for in-app products"
        note="Users will be redirected to in-app offering detail page"
        value={form.hasProduct}
        onChange={(hasProduct) =>
          change(hasProduct ? { hasProduct } : { hasProduct, audience: 'all', kind: undefined, product: undefined })
        }
      />
      {form.hasProduct && (
        <ProductChoice kinds={kinds} kind={form.kind} product={form.product} products={products} onChange={change} />
      )}
      {hasSpaces && <AudienceChoice form={form} audience={audience} packages={packages} onChange={change} />}
      {hasPremium && (
        <ChoiceRow
          role="checkbox"
          label="Send only to premium members of the community"
          checked={form.premium}
          onPress={() => change({ premium: !form.premium })}
        />
      )}
      <Text style={textStyles.note}>
        Note: This will go as a push notification to your members in the community. For a priority message/information,
        we suggest you to post in the feed.
      </Text>
      {result ? <EndDialog text={result} onClose={startOver} /> : null}
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  group: { gap: 8 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  buttons: { flexDirection: 'row', gap: 8 },
});
