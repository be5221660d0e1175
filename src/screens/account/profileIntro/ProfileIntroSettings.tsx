import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { accountApi, asPromise } from '@/api';
import { CustomPortal } from '@/components/dialogs/CustomPortal';
import { DisabledWhile } from '@/components/forms/DisabledWhile';
import { UploadDialog } from '@/components/forms/UploadDialog';
import { usePictureUpload } from '@/components/pictures/usePictureUpload';
import { QueryView } from '@/components/query/QueryView';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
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

/** The editor of the pictures or video that introduce the member's profile. */
export default function ProfileIntroSettings() {
  const query = useQuery({
    queryKey: ['profileIntro'],
    queryFn: async () => readIntro(await asPromise(accountApi.fetchUserSettings, { type: 'profileintrosettings' })),
    // Fetch once per visit.
    staleTime: Infinity,
    gcTime: 0,
  });
  const [edited, setEdited] = useState<Intro>();
  const [isSaved, setIsSaved] = useState(false);
  const [isSaving, run] = useRequest(showSnackbar);
  const pictureUpload = usePictureUpload({
    cut: 'none',
    send: accountApi.uploadUserIntroPic,
    failure: 'Unable to upload imgage. Please try again later',
  });
  const videoUpload = useVideoUpload();

  const intro = edited ?? query.data;
  const change = (edit: (intro: Intro) => Partial<Intro>) =>
    setEdited((latest) => {
      const now = latest ?? query.data;
      return now && { ...now, ...edit(now) };
    });

  async function save() {
    if (!intro) return;
    await asPromise(accountApi.uploadProfileIntroSettings, introBody(intro));
    setIsSaved(true);
  }

  async function pickPicture() {
    if (intro && intro.pictures.length >= MOST_PICTURES)
      return showSnackbar(`Maximum ${MOST_PICTURES} images allowed!`);
    const uri = await pictureUpload.upload();
    if (uri) change(({ pictures }) => ({ pictures: addPicture(pictures, uri) }));
  }

  async function pickVideo() {
    const video = await videoUpload.upload();
    if (video) change(() => ({ video }));
  }

  return (
    <View style={styles.fill}>
      <ScreenHeader
        title="Add Profile Intro"
        showCheckButton={!!intro && !isSaving}
        showLoader={isSaving}
        onSubmit={() => void run(save)}
      />
      <QueryView query={{ ...query, data: intro }}>
        {({ type, pictures, video }) => (
          <DisabledWhile when={isSaving}>
            <ScrollView contentContainerStyle={styles.page}>
              <About />
              <IntroType value={type} onChange={(chosen) => change(() => ({ type: chosen }))} />
              {type === 'video' && video && <IntroVideo uri={video} onRemove={() => change(() => ({ video: null }))} />}
              {type === 'video' && !video && (
                <UploadBox
                  label="Click to upload video"
                  note="* Maximum allowed size is 100mb"
                  onPress={() => void pickVideo()}
                />
              )}
              {type === 'images' && pictures.length > 0 && (
                <PictureTiles
                  pictures={pictures}
                  onRemove={({ id }) =>
                    change((now) => ({ pictures: now.pictures.filter((other) => other.id !== id) }))
                  }
                  onAdd={() => void pickPicture()}
                />
              )}
              {type === 'images' && pictures.length === 0 && (
                <UploadBox
                  label="Click to add images"
                  note="* Maximum allowed size is 20 MB"
                  onPress={() => void pickPicture()}
                />
              )}
            </ScrollView>
          </DisabledWhile>
        )}
      </QueryView>
      <UploadDialog visible={pictureUpload.isUploading || videoUpload.isUploading} />
      <CustomPortal
        visible={isSaved}
        hideDialog={() => setIsSaved(false)}
        mainText="Successfully updated your preferences!"
        doneText="OK"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { padding: MARGIN, gap: 16 },
});
