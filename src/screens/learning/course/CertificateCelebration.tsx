import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { FadeIn, ZoomIn } from 'react-native-reanimated';

import { communityApi } from '@/api';
import type { CourseDetails } from '@/api/account/courses';
import { Portal } from '@/components/overlays/Portal';
import { useAppSelector } from '@/state/store';

import { CertificatePicture } from './pictures';

const DURATION = 1500;

type Props = {
  course: Pick<CourseDetails, 'id' | '_id' | 'purchasedFlag' | 'certificate_url' | 'is_certificate_seen'>;
};

/** On mount, briefly celebrates a certificate that the buyer hasn't seen, and reports it as seen. Cohorts use it too. */
export function CertificateCelebration({ course }: Props) {
  const userId = useAppSelector((state) => state.communityMetadata.userId);
  const [isVisible, setIsVisible] = useState(
    !!course.purchasedFlag && !!course.certificate_url && course.is_certificate_seen === false,
  );

  // After a failure the record still says "not seen", so the next visit reports again.
  const reportSeen = useEffectEvent(() =>
    communityApi
      .getCertificateStatus({ userId: userId ?? '', courseId: course.id || course._id || '' })
      .catch(() => {}),
  );
  useEffect(() => {
    if (!isVisible) return;
    void reportSeen();
    const timer = setTimeout(() => setIsVisible(false), DURATION);
    return () => clearTimeout(timer);
  }, [isVisible]);

  if (!isVisible) return null;
  return (
    <Portal>
      <Animated.View entering={FadeIn} style={styles.layer}>
        <Animated.View entering={ZoomIn} accessible role="img" aria-label="You earned the certificate">
          <CertificatePicture size={300} isFestive />
        </Animated.View>
      </Animated.View>
    </Portal>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', backgroundColor: '#00000080' },
});
