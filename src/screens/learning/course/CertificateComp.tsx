import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import { communityApi } from '@/api';
import type { CourseDetails } from '@/api/account/courses';
import { openLinkOrWarn } from '@/components/messages/openLinkOrWarn';
import { Sheet } from '@/components/overlays/Sheet';
import { useSheet } from '@/components/overlays/useSheet';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { ActionButton } from '@/features/selling/ActionButton';
import { shareUrl } from '@/features/selling/links';
import { showSnackbar } from '@/state/snackbar';

import { certificatePageOf } from './courseRules';
import { CertificatePicture } from './pictures';

const LINKEDIN_BLUE = '#0A66C2';

/** The card of an issued certificate, with download and share. */
export function CertificateComp({ course }: { course: CourseDetails }) {
  const { certificate_credential_id: id = '', certificate_url } = course;
  const sheet = useSheet();
  const details = useQuery({
    queryKey: ['certificate', id],
    queryFn: () => communityApi.fetchCertificateDetails({ data: id }),
    enabled: !!id,
  });
  const page = certificatePageOf(course);

  function addToLinkedIn() {
    const url = details.data?.linked_share_complete_url;
    if (url) return void openLinkOrWarn(url);
    if (details.isFetching) return;
    sheet.close();
    showSnackbar('Unable to proceed. Please try later!');
    if (id) void details.refetch();
  }

  function sharePage() {
    sheet.close();
    void shareUrl(page, { title: '', message: '' });
  }

  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <CertificatePicture size={60} />
        <Text style={styles.text}>Congratulations on completing all the modules and getting your certificate</Text>
      </View>
      <View style={styles.row}>
        <View style={styles.half}>
          <ActionButton
            icon="download-outline"
            label="Download"
            color={palette.offerGreen}
            onPress={() => void openLinkOrWarn(certificate_url)}
          />
        </View>
        <View style={[styles.half, styles.filled]}>
          <ActionButton icon="share-social" label="Share" color={palette.pureWhite} onPress={sheet.open} />
        </View>
      </View>
      <Sheet label="Share certificate" visible={sheet.visible} onClose={sheet.close}>
        <View style={styles.sheet}>
          <ActionButton
            icon="logo-linkedin"
            label="Add to Linked In"
            color={palette.pureWhite}
            background={LINKEDIN_BLUE}
            onPress={addToLinkedIn}
          />
          {page && (
            <ActionButton
              icon="arrow-redo"
              label="Share Url"
              color={palette.textBlack}
              background={palette.grayVarA}
              onPress={sharePage}
            />
          )}
        </View>
      </Sheet>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 16, margin: 16, marginBottom: 0, padding: 16, borderRadius: 12, backgroundColor: palette.pureWhite },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { ...textStyles.label, flex: 1 },
  half: { flex: 1, borderWidth: 1, borderRadius: 8, borderColor: palette.offerGreen },
  filled: { backgroundColor: palette.offerGreen },
  sheet: { gap: 12, padding: 16 },
});
