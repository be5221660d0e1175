import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { accountApi, asPromise } from '@/api';
import { CustomPortal } from '@/components/dialogs/CustomPortal';
import { useFormState } from '@/components/forms/edits';
import { FormLoader, FormScreen, oncePerVisit } from '@/components/forms/FormScreen';
import { UploadDialog } from '@/components/forms/UploadDialog';
import { usePictureUpload } from '@/components/pictures/usePictureUpload';
import { useRequest } from '@/components/query/useRequest';
import { showSnackbar } from '@/state/snackbar';

import { About } from './About';
import { addPicture, type Intro, introBody, readIntro } from './intro';
import { IntroType } from './IntroType';
import { IntroVideo } from './IntroVideo';
import { MARGIN } from './parts';
import { PictureTiles } from './PictureTiles';
import { UploadBox } from './UploadBox';
import { useVideoUpload } from './useVideoUpload';

const MOST_PICTURES = 5;
const TITLE = 'Add Profile Intro';

/** The editor of the pictures or video that introduce the member's profile. */
export default function ProfileIntroSettings() {
  const query = useQuery({
    queryKey: ['profileIntro'],
    queryFn: async () => readIntro(await asPromise(accountApi.fetchUserSettings, { type: 'profileintrosettings' })),
    ...oncePerVisit,
  });
  return (
    <FormLoader title={TITLE} query={query}>
      {(intro) => <IntroForm loaded={intro} />}
    </FormLoader>
  );
}

function IntroForm({ loaded }: { loaded: Intro }) {
  const [intro, setIntro] = useFormState(loaded);
  const [isSaved, setIsSaved] = useState(false);
  const [isSaving, run] = useRequest(showSnackbar);
  const pictureUpload = usePictureUpload({
    cut: 'none',
    send: accountApi.uploadUserIntroPic,
    failure: 'Unable to upload image. Please try again later',
  });
  const videoUpload = useVideoUpload();

  const { type, pictures, video } = intro;
  const change = (edit: (intro: Intro) => Partial<Intro>) => setIntro((now) => ({ ...now, ...edit(now) }));

  async function save() {
    await asPromise(accountApi.uploadProfileIntroSettings, introBody(intro));
    setIsSaved(true);
  }

  function pickPicture() {
    if (pictures.length >= MOST_PICTURES) return showSnackbar(`Maximum ${MOST_PICTURES} images allowed!`);
    pictureUpload.upload((url) => change((now) => ({ pictures: addPicture(now.pictures, url) })));
  }

  const pickVideo = () => videoUpload.upload((url) => change(() => ({ video: url })));

  return (
    <FormScreen title={TITLE} onSave={() => void run(save)} isSaving={isSaving} isSaved={isSaved}>
      <View style={styles.page}>
        <About />
        <IntroType value={type} onChange={(chosen) => change(() => ({ type: chosen }))} />
        {type === 'video' && video && <IntroVideo uri={video} onRemove={() => change(() => ({ video: null }))} />}
        {type === 'video' && !video && (
          <UploadBox label="Click to upload video" note="* Maximum allowed size is 100mb" onPress={pickVideo} />
        )}
        {type === 'images' && pictures.length > 0 && (
          <PictureTiles
            pictures={pictures}
            onRemove={({ id }) => change((now) => ({ pictures: now.pictures.filter((other) => other.id !== id) }))}
            onAdd={pickPicture}
          />
        )}
        {type === 'images' && pictures.length === 0 && (
          <UploadBox label="Click to add images" note="* Maximum allowed size is 20 MB" onPress={pickPicture} />
        )}
      </View>
      <UploadDialog visible={pictureUpload.isUploading || videoUpload.isUploading} />
      <CustomPortal
        visible={isSaved}
        hideDialog={() => setIsSaved(false)}
        mainText="Successfully updated your preferences!"
        doneText="OK"
      />
    </FormScreen>
  );
}

// `FormScreen` already pads by 16.
const styles = StyleSheet.create({ page: { padding: MARGIN - 16, gap: 16 } });
