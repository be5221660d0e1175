import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { StyleSheet, View } from 'react-native';

import { communityApi } from '@/api';
import { Button } from '@/components/buttons/Button';
import { GradientButton } from '@/components/buttons/GradientButton';
import { Touchable } from '@/components/buttons/Touchable';
import { useUnsaved } from '@/components/forms/guard';
import { choosePicture } from '@/components/pictures/choosePicture';
import { Image } from '@/components/pictures/Image';
import { UploadOverlay } from '@/components/pictures/UploadOverlay';
import { useUpload } from '@/components/pictures/useUpload';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { navigate } from '@/navigation/rootNavigation';

import { openCategories, useDraft, writeDraft } from './draft';
import { Sentence, Step } from './Step';

async function choose() {
  const { file, refusal } = await choosePicture('round');
  return { refusal, file: file && Promise.resolve(file).then((picture) => ({ ...picture, name: 'community.png' })) };
}

const send = async (form: FormData) => (await communityApi.uploadcommunity_pic(form)).picurl;

export default function CommunityAddPicture() {
  const { community_id, name, community_pic, community_url_identifier } = useDraft();
  // Closing the wizard's first screen drops the draft.
  useUnsaved(!community_id && !!(name || community_pic || community_url_identifier) && 'edited');
  const { upload, isUploading, retry } = useUpload({ choose, send, failure: 'Please try again' });
  const pick = () => upload((url) => writeDraft({ community_pic: url }));

  return (
    <Step
      footer={
        <GradientButton
          label="Next"
          disabled={!community_pic || isUploading}
          // The name's step can be left while the community is being created.
          onPress={() => (community_id ? openCategories() : navigate('CommunityName'))}
        />
      }
    >
      <View style={styles.middle}>
        <View style={styles.disc}>
          {community_pic ? (
            <Image source={community_pic} accessibilityLabel="Community picture" style={styles.fill} />
          ) : (
            <Touchable label="Add a picture" onPress={pick} style={styles.placeholder}>
              {!isUploading && <MaterialIcons name="add-a-photo" size={56} color={themeColors.primary_color} />}
            </Touchable>
          )}
          <UploadOverlay name="picture" upload={{ isUploading, hasFailed: false, retry }} />
        </View>
        <Button label={community_pic ? 'Edit' : 'Upload picture'} onPress={pick} quiet />
        <Sentence centred parts={['Add a suitable picture or a ', 'logo for your community']} />
      </View>
    </Step>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  middle: { alignSelf: 'center', maxWidth: 240, alignItems: 'center', gap: 12, marginTop: 64 },
  disc: { width: 176, height: 176, overflow: 'hidden', borderRadius: 88, backgroundColor: palette.itemSep },
  placeholder: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
