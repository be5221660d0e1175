import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { accountApi, asPromise } from '@/api';
import type { ServiceRecord } from '@/api/account/services';
import { DeadEnd } from '@/components/DeadEnd';
import { useConfirm } from '@/components/dialogs/useConfirm';
import { Switch } from '@/components/forms/controls';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import type { IconName } from '@/components/icons';
import { QueryView } from '@/components/query/QueryView';
import { useRequest } from '@/components/query/useRequest';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { groupIndian } from '@/lib/format/numbers';
import type { ServicesRoutes } from '@/navigation/params/services';
import { navigate } from '@/navigation/rootNavigation';
import { queryClient } from '@/state/queries';
import { showSnackbar } from '@/state/snackbar';

import { isOn, priceText, statusText } from '../kinds';
import { GreenButton, look, RefreshablePage } from '../parts';
import { fetchService, serviceKeys, usePageQuery } from '../requests';
import { ActiveStatus } from './ActiveStatus';

type Props = { id: string; service: ServiceRecord };

const Row = ({
  icon,
  label,
  value,
  children,
}: {
  icon: IconName;
  label: string;
  value?: string;
  children?: ReactNode;
}) => (
  <View style={[look.row, styles.row]}>
    <Ionicons aria-hidden name={icon} size={20} color={palette.grayLight} />
    <Text style={styles.label}>{label}</Text>
    {children ?? <Text style={styles.value}>{value}</Text>}
  </View>
);

function StatusSwitch({ id, service }: Props) {
  const confirm = useConfirm();
  const [isChanging, run] = useRequest(showSnackbar);
  const activeFlag = !isOn(service.is_active);

  function done() {
    queryClient.setQueryData<ServiceRecord>(
      [...serviceKeys.page, id],
      (held) => held && { ...held, is_active: activeFlag },
    );
    return 'Settings Changed successfully';
  }

  async function changeActiveStatus() {
    const title = `Are you sure you want to change service status to ${statusText(activeFlag)}.`;
    if (!(await confirm({ title, button: 'Yes', cancel: 'No' }))) return;
    const body = { serviceId: service._id, activeFlag };
    await run(() => asPromise(accountApi.toggle1v1ServiceActiveStatus, body), done);
  }

  return (
    <View style={styles.switch}>
      {isChanging ? (
        <ActivityIndicator accessibilityLabel="Loading" size={20} color={themeColors.primary_color} />
      ) : (
        <Switch
          accessibilityLabel="Service is active"
          value={!activeFlag}
          onValueChange={() => void changeActiveStatus()}
        />
      )}
    </View>
  );
}

function Details({ id, service }: Props) {
  const { duration, price, slots_booked, earnings } = service;
  return (
    <>
      <Row icon="person-outline" label="Name" value={service.name} />
      <Row icon="menu-outline" label="Type" value={service.type} />
      <Row icon="wallet-outline" label="Price" value={priceText(price)} />
      <Row icon="time-outline" label="Duration" value={duration ? `${duration} mins` : ''} />
      <Row icon="menu-outline" label="Schedule" value={service.schedule?.name} />
      <Row icon="help-circle-outline" label="Status">
        <ActiveStatus service={service} />
        <StatusSwitch id={id} service={service} />
      </Row>
      <Row
        icon="menu-outline"
        label="Total bookings"
        value={slots_booked ? groupIndian(Math.abs(slots_booked), 2) : '-'}
      />
      <Row icon="wallet-outline" label="Total earnings" value={earnings ? priceText(earnings) : '-'} />
      <View style={styles.buttons}>
        <GreenButton
          label="VIEW BOOKINGS"
          onPress={() => navigate('CheckUpcomingAndPreviousCallsAndQueries', { serviceId: service._id })}
        />
        <GreenButton
          label="OFFER DASHBOARD"
          icon="gift"
          color={palette.offerButton}
          onPress={() => navigate('OfferDashboard', { channelID: id, channelType: '1v1Service', offeringPrice: price })}
        />
      </View>
    </>
  );
}

function ServicePage({ id }: { id: string }) {
  const query = usePageQuery([...serviceKeys.page, id], () => fetchService(id));
  return (
    <View style={look.fill}>
      <ScreenHeader
        title={query.data?.name}
        showCustomIcon
        customIconName="create-outline"
        customIconLabel="Edit service"
        onSubmit={() => navigate('AddNewServicePersonalInteraction', { id })}
      />
      <RefreshablePage refetch={query.refetch}>
        <QueryView query={query}>{(service) => <Details id={id} service={service} />}</QueryView>
      </RefreshablePage>
    </View>
  );
}

export default function SingleDetailedService({
  route,
}: {
  route: { params: ServicesRoutes['SingleDetailedService'] };
}) {
  const id = route.params?.id;
  return id ? <ServicePage key={id} id={id} /> : <DeadEnd title="Service" text="This service can't be found." />;
}

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    marginHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderColor: palette.seperator,
  },
  label: { ...textStyles.body, marginRight: 8, color: palette.grayLight },
  value: { ...textStyles.label, flex: 1, textAlign: 'right' },
  switch: { minWidth: 52, alignItems: 'center' },
  buttons: { gap: 12, paddingHorizontal: '5%', paddingVertical: 24 },
});
