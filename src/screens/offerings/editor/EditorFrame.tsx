import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { accountApi, asPromise } from '@/api';
import { FormField } from '@/components/forms/FormField';
import { FormScreen } from '@/components/forms/FormScreen';
import type { FormPart } from '@/components/forms/useForm';
import { choosePicture } from '@/components/pictures/choosePicture';
import { PictureField } from '@/components/pictures/PictureField';
import { useUpload } from '@/components/pictures/useUpload';
import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';

import type { Details, DetailTexts } from './details';

type Props = {
  form: FormPart<Details>;
  isNew?: boolean;
  texts: DetailTexts;
  uploadLogo?: typeof accountApi.uploadChannelLogo;
  /** Rendered above the logo and title. */
  intro?: ReactNode;
  children: ReactNode;
};

export const WithHint = ({ hint, children }: { hint: string; children: ReactNode }) => (
  <View style={styles.hinted}>
    {children}
    <Text style={textStyles.note}>{hint}</Text>
  </View>
);

/** The header, logo, title and description of every offering's form, followed by its own sections. */
export function EditorFrame({ form, isNew, texts, uploadLogo = accountApi.uploadChannelLogo, intro, children }: Props) {
  const { values, change, bind } = form;
  const { isUploading, upload } = useUpload({
    choose: () => choosePicture('round'),
    send: async (file) => (await asPromise(uploadLogo, file)).logourl,
    failure: 'Unable to upload image. Please try again later',
  });

  return (
    <FormScreen title={texts.header} form={form} isUploading={isUploading}>
      {intro}
      <View style={styles.row}>
        <PictureField
          label={values.logo ? 'Change the logo' : 'Add a logo'}
          uri={values.logo}
          isLogo
          isBusy={isUploading}
          onPress={() => upload((logo) => change({ logo }))}
        />
        <FormField
          label={texts.titlePlaceholder}
          placeholder={texts.titlePlaceholder}
          autoFocus={isNew}
          multiline={!isNew}
          startsShort
          {...bind('title', 'description')}
          style={styles.title}
        />
      </View>
      <WithHint hint={texts.descriptionHint}>
        <FormField label="Description" placeholder="Description" multiline {...bind('description')} />
      </WithHint>
      {children}
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  hinted: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1, minWidth: 0 },
});
