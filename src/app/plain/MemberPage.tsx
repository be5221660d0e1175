import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { accountApi, asPromise, messageOf } from '@/api';
import { device } from '@/platform/device';
import { logoutUser } from '@/state/signOut';

import { Button, Loading, Note, Page, Problem, Title } from './parts';

const request = { type: 'profilesettings', deviceId: device.deviceId, is_post_network_release: true } as const;

export function MemberPage() {
  const { data, error, isFetching, refetch } = useQuery({
    queryKey: ['userSettings'],
    queryFn: () => asPromise(accountApi.fetchUserSettings, request),
  });
  const [leaving, setLeaving] = useState(false);

  return (
    <Page>
      {data ? (
        <>
          <Title>{[data.f_n, data.l_n].filter(Boolean).join(' ') || 'Welcome'}</Title>
          <Note>{data.f_n ? `Signed in with ${data.p_n}.` : `${data.p_n} has no name yet.`}</Note>
        </>
      ) : isFetching ? (
        <Loading />
      ) : (
        <>
          <Problem>{messageOf(error)}</Problem>
          <Button label="Try again" onPress={() => void refetch()} />
        </>
      )}
      <Button
        label="Sign out"
        onPress={() => {
          setLeaving(true);
          void logoutUser();
        }}
        busy={leaving}
        quiet
      />
    </Page>
  );
}
