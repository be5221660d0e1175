import { useQuery } from '@tanstack/react-query';

import { accountApi, asPromise, requireRecord } from '@/api';
import { FormLoader, oncePerVisit } from '@/components/forms/FormScreen';

import { LandingPageForm } from './LandingPageForm';

async function load() {
  const record = await asPromise(accountApi.fetchUserSettings, { type: 'profilesettings' });
  return requireRecord(record, 'bio_obj', 'f_n', 'u_n');
}

/** The editor of the member's public landing page. */
export default function UserBioSettings() {
  const query = useQuery({ queryKey: ['landingPageForm'], queryFn: load, ...oncePerVisit });
  return (
    <FormLoader title="Update Bio" query={query}>
      {(record) => <LandingPageForm record={record} />}
    </FormLoader>
  );
}
