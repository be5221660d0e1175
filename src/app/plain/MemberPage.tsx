import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { accountApi, asPromise } from '@/api';
import { Button } from '@/components/Button';
import { QueryFaces } from '@/components/QueryFaces';
import { device } from '@/platform/device';
import { logoutUser } from '@/state/signOut';

import { Note, Page, Title } from './parts';

const request = { type: 'profilesettings', deviceId: device.deviceId, is_post_network_release: true } as const;

export function MemberPage() {
  const query = useQuery({
    queryKey: ['userSettings'],
    queryFn: () => asPromise(accountApi.fetchUserSettings, request),
  });
  const [leaving, setLeaving] = useState(false);

  return (
    <Page>
      <QueryFaces query={query}>
        {(data) => (
          <>
            <Title>{[data.f_n, data.l_n].filter(Boolean).join(' ') || 'Welcome'}</Title>
            <Note>{data.f_n ? `Signed in with ${data.p_n}.` : `${data.p_n} has no name yet.`}</Note>
          </>
        )}
      </QueryFaces>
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
