import { useQuery } from '@tanstack/react-query';

import { accountApi, asPromise } from '@/api';
import { FormLoader, oncePerVisit } from '@/components/forms/FormScreen';

import { LandingPageForm } from './LandingPageForm';

async function load() {
  const record = await asPromise(accountApi.fetchUserSettings, { type: 'profilesettings' });
  if (!record) throw new Error('The reply is empty');
  return record;
}

/** The editor of the member's public landing page. */
export default function UserBioSettings() {
  const query = useQuery({ queryKey: ['landingPage'], queryFn: load, ...oncePerVisit });
  return (
    <FormLoader title="Update Bio" query={query}>
      {(record) => <LandingPageForm record={record} />}
    </FormLoader>
  );
}
