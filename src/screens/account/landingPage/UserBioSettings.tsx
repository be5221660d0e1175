import { useQuery } from '@tanstack/react-query';

import { FormLoader, oncePerVisit } from '@/components/forms/FormScreen';

import { LandingPageForm, readPage } from './LandingPageForm';

/** The editor of the member's public landing page. */
export default function UserBioSettings() {
  const query = useQuery({ queryKey: ['landingPageForm'], queryFn: readPage, ...oncePerVisit });
  return (
    <FormLoader title="Update Bio" query={query}>
      {(record) => <LandingPageForm record={record} />}
    </FormLoader>
  );
}
