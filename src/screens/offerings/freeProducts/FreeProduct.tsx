import { StackActions, useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import { failWith, freeProductApi, requireRecord } from '@/api';
import type { FreeProductRecord, FreeProductRequest } from '@/api/freeProducts';
import { AddBox } from '@/components/buttons/AddBox';
import { RemoveButton } from '@/components/buttons/RemoveButton';
import { Touchable } from '@/components/buttons/Touchable';
import { FieldLabel } from '@/components/forms/FieldLabel';
import { FormLoader, FormScreen, oncePerVisit } from '@/components/forms/FormScreen';
import { useForm } from '@/components/forms/useForm';
import { showErrorToast, showToast } from '@/components/messages/toast';
import { Image } from '@/components/pictures/Image';
import { palette } from '@/config/palette';
import type { ScreenProps } from '@/navigation/params';
import { openOverHome, target } from '@/navigation/rootNavigation';

import { hosts } from '../lockedMessages/attachments/hosts';
import { useAttachments } from '../lockedMessages/attachments/useAttachments';
import { LockedContentField, TeaserField } from '../lockedMessages/form/contentFields';
import { SEND_FAILED } from '../lockedMessages/form/messageForm';
import { checkForm, formOf, requestOf } from './productRules';
import { readProduct } from './readProduct';

const EDIT_TITLE = 'Edit Free Product';

/** Returns the product's link code. */
async function saveProduct(request: FreeProductRequest, edited: FreeProductRecord | undefined) {
  if (!edited) return requireRecord((await freeProductApi.addFreeProduct(request)).product, 'ref_code').ref_code;
  await freeProductApi.editFreeProduct({ ...request, product_id: edited.id });
  return edited.ref_code;
}

type TeaserImageProps = { url: string | null; onPick: () => void; onRemove: () => void };

const TeaserImage = ({ url, onPick, onRemove }: TeaserImageProps) => (
  <View>
    <FieldLabel text="Teaser Image" />
    {url ? (
      <View>
        <Touchable label="Change teaser image" onPress={onPick}>
          <Image source={url} contentFit="cover" style={[styles.wide, styles.image]} />
        </Touchable>
        <RemoveButton label="Remove teaser image" onPress={onRemove} />
      </View>
    ) : (
      <AddBox icon="image-outline" label="Upload teaser image" onPress={onPick} style={styles.wide} />
    )}
  </View>
);

function ProductEditor({ edited }: { edited?: FreeProductRecord }) {
  const navigation = useNavigation();
  const message = `Product ${edited ? 'edited' : 'added'} successfully`;
  const form = useForm({
    subject: 'Product',
    id: edited?.id,
    load: () => formOf(edited),
    check: checkForm,
    send: (values) => saveProduct(requestOf(values), edited).catch((reason) => failWith(reason, SEND_FAILED)),
    done: (ref_code) => ({
      ifLeft: message,
      next() {
        showToast(message, '', 'success');
        if (edited) navigation.dispatch(StackActions.popTo('SingleFreeProduct', { ref_code }));
        else openOverHome(target('SingleFreeProduct', { ref_code }));
      },
    }),
    showError: showErrorToast,
  });
  const { values, change, bind } = form;
  const editor = useAttachments(hosts.FreeProduct, form);

  return (
    <FormScreen title={edited ? EDIT_TITLE : 'Send Free Product'} form={form} isUploading={editor.isBusy}>
      <TeaserImage
        url={values.teaser_image}
        onPick={() => editor.pickOtherImage((teaser_image) => change({ teaser_image }))}
        onRemove={() => change({ teaser_image: null })}
      />
      <TeaserField {...bind('teaser_text')} />
      <LockedContentField editor={editor} {...bind('locked_text')} />
    </FormScreen>
  );
}

function EditProduct({ code }: { code: string }) {
  const query = useQuery({ queryKey: ['freeProductForm', code], queryFn: () => readProduct(code), ...oncePerVisit });
  return (
    <FormLoader title={EDIT_TITLE} query={query}>
      {({ product }) => <ProductEditor edited={product} />}
    </FormLoader>
  );
}

export default function FreeProduct({ route: { params } }: ScreenProps<'FreeProduct'>) {
  const code = params?.ref_code;
  return code ? <EditProduct key={code} code={code} /> : <ProductEditor />;
}

const styles = StyleSheet.create({
  wide: { aspectRatio: 16 / 9 },
  image: { borderRadius: 12, backgroundColor: palette.itemSep },
});
