import { StyleSheet } from 'react-native';

import { communityApi } from '@/api';
import type { ExternalOfferingRecord } from '@/api/community/externalOfferings';
import { Touchable } from '@/components/buttons/Touchable';
import { useConfirm } from '@/components/dialogs/useConfirm';
import { FormScreen } from '@/components/forms/FormScreen';
import { useForm } from '@/components/forms/useForm';
import { useRequest } from '@/components/query/useRequest';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { applyEdit } from '@/features/items/applyEdit';
import { queryKeys } from '@/state/queryKeys';
import { showSnackbar } from '@/state/snackbar';
import { useAppSelector } from '@/state/store';

import { ImageField, TextField, urlKeyboard } from '../composer/fields';
import { useComposerPicture } from '../composer/useComposerPicture';
import { type ExternalForm, externalFormOf, externalProblem } from './externalForm';

type Props = { noun: string; hasDescription: boolean; item?: Partial<ExternalOfferingRecord> };

/** Adds, edits or removes a link to an outside page: exclusive content, or an external product. */
export function ExternalComposer({ noun, hasDescription, item }: Props) {
  const creator_id = useAppSelector(({ community }) => community.created_by ?? '');
  const _id = item?._id;

  const productOf = ({ image_url = '', link, title }: ExternalForm) => ({
    ...{ creator_id, image_url, link, title },
    subtitle: '' as const,
  });
  const contentOf = (values: ExternalForm) => ({ ...productOf(values), description: values.description });

  function send(values: ExternalForm): Promise<unknown> {
    if (hasDescription) {
      const content = contentOf(values);
      return _id
        ? communityApi.exclusiveContentEdit({ _id, ...content })
        : communityApi.exclusiveContentCreate(content);
    }
    const product = productOf(values);
    return _id ? communityApi.externalProductsEdit({ _id, ...product }) : communityApi.externalProductsCreate(product);
  }

  const form = useForm({
    subject: noun,
    id: _id,
    load: () => externalFormOf(item),
    check: externalProblem,
    send,
    done(_reply, values) {
      if (_id) applyEdit(queryKeys.ownOfferings, { _id, ...(hasDescription ? contentOf : productOf)(values) });
      return { dialog: item ? 'Successfully updated' : 'Successfully added', button: 'OK' };
    },
  });
  const { bind } = form;
  const picture = useComposerPicture(form.pick('image_url'), () => form.focus('link'));

  const confirm = useConfirm();
  const [isDeleting, run] = useRequest(showSnackbar);
  async function remove(id: string) {
    if (!(await confirm({ title: 'Are you sure, you want to delete', button: 'Remove', color: palette.red }))) return;
    await run(
      () => communityApi.externalProductsDelete({ _id: id }),
      () => {
        form.close();
        return 'External Product deleted successfully';
      },
    );
  }

  return (
    <FormScreen title={`${item ? 'Edit' : 'Add'} ${noun}`} form={form} isBusy={isDeleting}>
      <ImageField ref={form.at('image_url')} picture={picture} hint="Image size limit: 10 MB" />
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
    </FormScreen>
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
