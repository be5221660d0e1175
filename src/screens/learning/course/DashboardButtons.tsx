/*
 * Two owner buttons that pass the id on as channelID, to the offers together with the price and to
 * the members with extra parameters for a cohort.
 */
import { DashboardButton } from '@/features/selling/OwnerButtons';
import { navigate } from '@/navigation/rootNavigation';

type Props = { id: string; price: number | undefined; isCohort?: boolean };

/** Opens the coupons and the buyers of a course or cohort. */
export function DashboardButtons({ id: channelID, price, isCohort = false }: Props) {
  // The offer dashboard gets the same channelType for a course and a cohort; the member dashboard
  // tells them apart by type, which a plain course leaves out.
  return (
    <>
      <DashboardButton
        icon="gift"
        label="OFFER DASHBOARD"
        onPress={() => navigate('OfferDashboard', { channelID, channelType: 'ZoveCourse', offeringPrice: price })}
      />
      <DashboardButton
        icon="stats-chart"
        label="MEMBER DASHBOARD"
        onPress={() =>
          navigate('CourseDashboard', isCohort ? { channelID, channelType: '', type: 'Cohort' } : { channelID })
        }
      />
    </>
  );
}
