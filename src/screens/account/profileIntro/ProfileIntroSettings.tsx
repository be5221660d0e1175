import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import { accountApi, asPromise } from '@/api';
import { FormLoader, FormScreen, oncePerVisit } from '@/components/forms/FormScreen';
import { UploadDialog } from '@/components/forms/UploadDialog';
import { useForm } from '@/components/forms/useForm';
import { usePictureUpload } from '@/components/pictures/usePictureUpload';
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
  const form = useForm({
    subject: 'Profile intro',
    id: 'only',
    load: () => loaded,
    send: (intro) => asPromise(accountApi.uploadProfileIntroSettings, introBody(intro)),
    done: () => ({ dialog: 'Successfully updated your preferences!', button: 'OK', next: 'stay' }),
  });
  const { type, pictures, video } = form.values;
  const pictureUpload = usePictureUpload({
    cut: 'none',
    send: accountApi.uploadUserIntroPic,
    failure: 'Unable to upload image. Please try again later',
  });
  const videoUpload = useVideoUpload();
  const running = [pictureUpload, videoUpload].find(({ isUploading }) => isUploading);

  function pickPicture() {
    if (pictures.length >= MOST_PICTURES) return showSnackbar(`Maximum ${MOST_PICTURES} images allowed!`);
    pictureUpload.upload((url) => form.change((now) => ({ pictures: addPicture(now.pictures, url) })));
  }

  const pickVideo = () => videoUpload.upload((url) => form.change({ video: url }));

  return (
    <FormScreen title={TITLE} form={form}>
      <View style={styles.page}>
        <About />
        <IntroType {...form.pick('type')} />
        {type === 'video' && video && <IntroVideo uri={video} onRemove={() => form.change({ video: null })} />}
        {type === 'video' && !video && (
          <UploadBox label="Click to upload video" note="* Maximum allowed size is 100mb" onPress={pickVideo} />
        )}
        {type === 'images' && pictures.length > 0 && (
          <PictureTiles
            pictures={pictures}
            onRemove={(picture) => form.change({ pictures: pictures.filter((other) => other !== picture) })}
            onAdd={pickPicture}
          />
        )}
        {type === 'images' && pictures.length === 0 && (
          <UploadBox label="Click to add images" note="* Maximum allowed size is 20 MB" onPress={pickPicture} />
        )}
      </View>
      <UploadDialog visible={!!running} onCancel={running?.cancel} />
    </FormScreen>
  );
}

// `FormScreen` already pads by 16.
const styles = StyleSheet.create({ page: { padding: MARGIN - 16, gap: 16 } });
