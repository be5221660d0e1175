import { useRoute } from '@react-navigation/native';

import { useAppSelector } from '@/state/store';

import { AcademyTab } from '../academy/AcademyTab';
import { Crestvane } from './Crestvane';
import { StoreTab } from './StoreTab';

/** The offerings, purchases and premium tabs. The community's entry for the tab chooses the screen. */
export default function StoreTabs() {
  const tabname = useRoute().name.toLowerCase();
  const entry = useAppSelector(({ communityMetadata }) =>
    communityMetadata.bottom_tabs?.find(({ value }) => value === tabname),
  );
  const title = entry?.label || tabname;
  if (tabname === 'purchases') return <StoreTab title={title} side="bought" />;
  if (tabname === 'offerings') {
    return entry?.template_name === 'crestvane_offerings' ? <Crestvane /> : <StoreTab title={title} side="offered" />;
  }
  return entry?.show_purchases_offerings ? <AcademyTab title={title} /> : <StoreTab title={title} />;
}
