/*
 * Chooses how the service editor starts: from a fetched service, from a blank form of a given
 * kind, or not at all when the params have neither. The same params also go down as `result`,
 * since later screens return their answers through them.
 */
import { DeadEnd } from '@/components/DeadEnd';
import { FormLoader } from '@/components/forms/FormScreen';
import type { ServicesRoutes } from '@/navigation/params/services';

import { fetchService, useFormQuery } from '../requests';
import { editorTitle, ServiceEditor } from './ServiceEditor';
import { formOf, newForm } from './serviceForm';

type Params = ServicesRoutes['AddNewServicePersonalInteraction'];

function EditService({ id, params }: { id: string; params: Params }) {
  const query = useFormQuery(['serviceForm', id], () => fetchService(id));
  return (
    <FormLoader title={editorTitle(id)} query={query}>
      {(service) => <ServiceEditor id={id} initial={formOf(service)} result={params} />}
    </FormLoader>
  );
}

export default function AddNewServicePersonalInteraction({ route: { params } }: { route: { params: Params } }) {
  // The id wins over a kind. As a key, it remounts the editor for another service, so no typed
  // values carry over.
  if (params?.id) return <EditService key={params.id} id={params.id} params={params} />;
  if (!params?.service) return <DeadEnd title={editorTitle()} text="Choose the kind of service first." />;
  return (
    <ServiceEditor key={params.service} initial={newForm(params.service, params.contactDetails)} result={params} />
  );
}
