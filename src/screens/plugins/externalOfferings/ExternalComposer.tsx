import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { communityApi } from '@/api';
import type { ExternalOfferingRecord } from '@/api/community/externalOfferings';
import { Touchable } from '@/components/buttons/Touchable';
import { useConfirm } from '@/components/dialogs/useConfirm';
import { useRequest } from '@/components/query/useRequest';
import { Text } from '@/components/text/Text';
import { useWhenFocused } from '@/components/useWhenFocused';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { applyEdit } from '@/features/items/applyEdit';
import { queryKeys } from '@/state/queryKeys';
import { showSnackbar } from '@/state/snackbar';
import { useAppSelector } from '@/state/store';

import { Composer } from '../composer/Composer';
import { ImageField, TextField, urlKeyboard, useComposerPicture } from '../composer/fields';
import { useForm } from '../composer/useForm';
import { externalFormOf, externalProblem } from './externalForm';

type Props = { noun: string; hasDescription: boolean; item?: Partial<ExternalOfferingRecord> };

/** Adds, edits or removes a link to an outside page: exclusive content, or an external product. */
export function ExternalComposer({ noun, hasDescription, item }: Props) {
  const navigation = useNavigation();
  const creator_id = useAppSelector(({ community }) => community.created_by ?? '');
  const { form, bind, focus } = useForm(() => externalFormOf(item));
  const picture = useComposerPicture(item?.image_url);
  const _id = item?._id;

  function send() {
    const product = { creator_id, image_url: picture.url!, link: form.link, title: form.title, subtitle: '' as const };
    const content = { ...product, description: form.description };
    if (!_id) {
      return hasDescription
        ? communityApi.exclusiveContentCreate(content)
        : communityApi.externalProductsCreate(product);
    }
    const request = hasDescription
      ? communityApi.exclusiveContentEdit({ _id, ...content })
      : communityApi.externalProductsEdit({ _id, ...product });
    return request.then(() => applyEdit(queryKeys.ownOfferings, { _id, ...(hasDescription ? content : product) }));
  }

  const confirm = useConfirm();
  const [isDeleting, run] = useRequest(showSnackbar);
  const [, whenFocused] = useWhenFocused();
  async function remove(id: string) {
    if (!(await confirm({ title: 'Are you sure, you want to delete', button: 'Remove', color: palette.red }))) return;
    await run(
      () => communityApi.externalProductsDelete({ _id: id }),
      () => {
        whenFocused(navigation.goBack);
        return 'External Product deleted successfully';
      },
    );
  }

  return (
    <Composer
      title={`${item ? 'Edit' : 'Add'} ${noun}`}
      check={() => externalProblem(form, picture)}
      send={send}
      savedText={item ? 'Successfully updated' : 'Successfully added'}
      savedButton="OK"
      isBusy={isDeleting}
    >
      <ImageField picture={picture} hint="Image size limit: 10 MB" onUploadStart={() => focus('link')} />
      <TextField required label="Enter URL" placeholder="Enter the URL" {...urlKeyboard} {...bind('link', 'title')} />
      <TextField
        required
        multiline
        startsShort
        label="Enter Title"
        placeholder="Enter title"
        {...bind('title', hasDescription ? 'description' : undefined)}
      />
      {hasDescription && (
        <TextField multiline label="Enter Description" placeholder="Enter Description" {...bind('description')} />
      )}
      {!!_id && (
        <Touchable label="Remove" onPress={() => void remove(_id)} style={styles.remove}>
          <Text style={styles.removeText}>Remove</Text>
        </Touchable>
      )}
    </Composer>
  );
}

const styles = StyleSheet.create({
  remove: {
    alignSelf: 'center',
    justifyContent: 'center',
    marginTop: 8,
    paddingHorizontal: 40,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: palette.danger,
  },
  removeText: { ...textStyles.label, color: palette.danger },
});
