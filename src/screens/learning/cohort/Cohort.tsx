import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { DeadEnd } from '@/components/DeadEnd';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { BelowSnackbar } from '@/components/messages/BelowSnackbar';
import { buildConfig } from '@/config/build';
import { shareUrl } from '@/features/selling/links';
import { usePackageRedirect } from '@/features/selling/useOffering';
import type { ScreenProps } from '@/navigation/params';
import type { LinkedOffering } from '@/navigation/params/links';
import { mayOpenLesson } from '@/state/lessonProgress';

import { CertificateCelebration } from '../course/CertificateCelebration';
import { isLive, isOnSale } from '../course/courseRules';
import { isProspect, isSuspended, nextPlanOf } from '../payment/instalments';
import { PaymentBar } from '../payment/PaymentBar';
import { PaymentSheet, PayNextTab } from '../payment/PaymentSheet';
import { BufferUnlockModal, InstallmentReminderBanner } from '../payment/reminders';
import { usePayment } from '../payment/usePayment';
import { type Cohort as OpenCohort, paysInInstalments, shareWords } from './cohortRules';
import { Curriculum } from './Curriculum';
import { PendingCohort } from './parts';
import { useCohort } from './useCohort';

function CohortPage({ cohort }: { cohort: OpenCohort }) {
  const payment = usePayment(cohort);
  const [isBannerClosed, setIsBannerClosed] = useState(false);
  const next = nextPlanOf(cohort);
  const { urlToShare } = cohort;
  const share = () =>
    void shareUrl(urlToShare && `https://${urlToShare}`, shareWords(cohort, buildConfig.app_name ?? ''));

  return (
    <View style={styles.fill}>
      <ScreenHeader
        extraCustomIcons={[
          { show: isLive(cohort), name: 'share-social-outline', label: 'Share cohort', marginRight: 10, submit: share },
        ]}
      />
      {next && paysInInstalments(cohort) && !isBannerClosed && (
        <InstallmentReminderBanner
          key={next._id}
          plan={next}
          onPress={payment.openSheet}
          onClose={() => setIsBannerClosed(true)}
        />
      )}
      <Curriculum payment={payment} />
      <BelowSnackbar>
        {isSuspended(cohort) && (
          <View style={styles.payNext}>
            <Button dark label="Pay Next Instalment" onPress={payment.openSheet} />
          </View>
        )}
        {(cohort.isOwner || isProspect(cohort)) && <PaymentBar payment={payment} />}
      </BelowSnackbar>
      <PayNextTab payment={payment} bottom="10%" />
      <PaymentSheet payment={payment} />
      <BufferUnlockModal cohort={cohort} onPay={payment.openSheet} />
      <CertificateCelebration course={cohort} />
    </View>
  );
}

function CohortLoader({ refCode, params }: { refCode: string; params: LinkedOffering }) {
  const query = useCohort(refCode);
  const cohort = query.data;
  const isForSale = !!cohort && isOnSale(cohort) && !mayOpenLesson(cohort) && !isSuspended(cohort);
  const redirects = usePackageRedirect(params, isForSale);
  return cohort && !redirects ? <CohortPage cohort={cohort} /> : <PendingCohort query={query} />;
}

export default function Cohort({ route: { params = {} } }: ScreenProps<'Cohort'>) {
  const { refCode } = params;
  if (!refCode) return <DeadEnd text="This cohort does not exist" />;
  return <CohortLoader key={refCode} refCode={refCode} params={params} />;
}

const styles = StyleSheet.create({ fill: { flex: 1 }, payNext: { paddingHorizontal: 16, paddingVertical: 12 } });
