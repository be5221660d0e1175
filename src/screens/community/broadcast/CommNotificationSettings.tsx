import { useQuery } from '@tanstack/react-query';
import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { communityApi, failWith } from '@/api';
import { Button } from '@/components/buttons/Button';
import { ChoiceRow } from '@/components/forms/ChoiceRow';
import { FormField } from '@/components/forms/FormField';
import { FormScreen, oncePerVisit } from '@/components/forms/FormScreen';
import { SwitchRow } from '@/components/forms/SwitchRow';
import { useForm } from '@/components/forms/useForm';
import { CoverField } from '@/components/pictures/CoverField';
import { usePicture } from '@/components/pictures/usePicture';
import { Loader } from '@/components/query/Loader';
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

type FieldProps = Pick<ComponentProps<typeof FormField>, 'innerRef'> & {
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
  const [result, setResult] = useState<string>();
  const packages = useQuery({
    ...oncePerVisit,
    queryKey: ['broadcastPackages', scope, allow_for_moderator],
    queryFn: async () =>
      (await communityApi.fetchPackages({ ...scope, limit: 50, offset: 0, allow_for_moderator })).data ?? [],
    enabled: hasSpaces,
  });
  const audienceFor = (values: Broadcast) => audienceOf(values, !!packages.data?.length);
  const form = useForm({
    subject: 'Broadcast',
    id: undefined,
    about: scope.space_id,
    load: () => BLANK,
    check: (values, isUploading) => problemOf(values, audienceFor(values), isUploading),
    send(values) {
      const audience = audienceFor(values);
      return communityApi[AUDIENCES[audience].endpoint](requestOf(values, audience, scope)).catch((reason) =>
        failWith(reason, 'Something went wrong, please try again'),
      );
    },
    done(reply) {
      const text = resultText(reply);
      return { ifLeft: text, next: () => setResult(text) };
    },
  });
  const { values, change, pick, at } = form;
  const picture = usePicture(pick('image'));
  const page = { limit: 100, offset: 0 };
  const products = useProducts(values.kind, {
    offerings: { community_id: scope.community_id, offering_types: PUSH_KINDS, ...page, show_ship_offerings: true },
    events: { ...scope, ...page },
    preloadsEvents: true,
  });

  const audience = audienceFor(values);
  const { title, body } = values;
  const isReady = !!title.trim() && !!body.trim() && !result;

  const send = () =>
    picture.hasFailed ? showSnackbar('The image was not uploaded. Please retry or remove it.') : form.save();

  function startOver() {
    setResult(undefined);
    form.restart(cleared(values));
  }

  if (hasSpaces && !packages.isFetched) {
    return (
      <FormScreen title={TITLE} header="communityCentred" form={undefined}>
        <Loader />
      </FormScreen>
    );
  }

  return (
    <FormScreen
      title={TITLE}
      header="communityCentred"
      form={form}
      footer={
        <View style={styles.buttons}>
          <PreviewButton content={{ title, body, picture: picture.shown }} disabled={!isReady || form.isBusy} />
          <View style={styles.fill}>
            <Button label={TITLE} disabled={!isReady} busy={form.isBusy} onPress={send} />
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
        {...form.bind('title')}
      />
      <CountedField label="DESCRIPTION" placeholder="Add description" maxLength={300} {...form.bind('body')} />
      <View ref={at('image')} style={styles.group}>
        <Text style={textStyles.label}>MEDIA</Text>
        <CoverField picture={picture} name="image" prompt="ADD MEDIA" aspectRatio={picture.shown ? 2 : 3} />
      </View>
      <SwitchRow
        label="Send broadcast push notification for in-app products"
        note="Users will be redirected to in-app offering detail page"
        value={values.hasProduct}
        onChange={(hasProduct) =>
          change(hasProduct ? { hasProduct } : { hasProduct, audience: 'all', kind: undefined, product: undefined })
        }
      />
      {values.hasProduct && (
        <View ref={at('product')} style={styles.fields}>
          <ProductChoice
            kinds={kinds}
            kind={values.kind}
            product={values.product}
            products={products}
            onChange={change}
          />
        </View>
      )}
      {hasSpaces && (
        <View ref={at('packageIds')} style={styles.fields}>
          <AudienceChoice
            form={values}
            audience={audience}
            packages={packages}
            onChange={change}
            onKeep={form.accept}
          />
        </View>
      )}
      {hasPremium && (
        <ChoiceRow
          role="checkbox"
          label="Send only to premium members of the community"
          checked={values.premium}
          onPress={() => change({ premium: !values.premium })}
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
  fields: { gap: 16 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  buttons: { flexDirection: 'row', gap: 8 },
});
