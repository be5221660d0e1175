import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import type { FreeProductRecord } from '@/api/freeProducts';
import { DeadEnd } from '@/components/DeadEnd';
import type { HeaderIcon } from '@/components/headers/ScreenHeader';
import { buildConfig } from '@/config/build';
import { palette } from '@/config/palette';
import { shareUrl } from '@/features/selling/links';
import { SalesPage } from '@/features/selling/SalesPage';
import { useOffering } from '@/features/selling/useOffering';
import type { ScreenProps } from '@/navigation/params';
import { push } from '@/navigation/rootNavigation';
import { sendEvent } from '@/state/analytics';

import { FeedCard } from '../lockedMessages/content/FeedCard';
import { cardItemOf, linkOf, shareWords } from './productRules';
import { readProduct } from './readProduct';

const TITLE = 'Free Product';

function addAnother() {
  sendEvent('Add another Locked Message', {});
  push('FreeProduct');
}

function iconsOf(product: FreeProductRecord, isOwner: boolean): HeaderIcon[] {
  const share = () => void shareUrl(linkOf(product), shareWords(product, buildConfig.app_name ?? ''));
  const edit = () => push('FreeProduct', { ref_code: product.ref_code });
  return [
    { show: true, name: 'share-social-outline', label: 'Share free product', submit: share },
    { show: isOwner, name: 'add-circle-outline', label: 'New free product', submit: addAnother },
    { show: isOwner, name: 'create-outline', label: 'Edit free product', submit: edit },
  ];
}

function ProductPage({ code }: { code: string }) {
  const navigation = useNavigation();
  const { query } = useOffering([code, 'freeProduct'], () => readProduct(code));
  const { data, refetch } = query;
  useEffect(() => navigation.addListener('focus', () => void refetch({ cancelRefetch: false })), [navigation, refetch]);

  return (
    <SalesPage
      title={TITLE}
      background={palette.grayVar3}
      query={query}
      icons={data ? iconsOf(data.product, data.is_owner) : []}
      isBusy={false}
    >
      {({ product }) => <FeedCard item={cardItemOf(product)} />}
    </SalesPage>
  );
}

export default function SingleFreeProduct({ route: { params } }: ScreenProps<'SingleFreeProduct'>) {
  const code = params?.ref_code;
  return code ? <ProductPage key={code} code={code} /> : <DeadEnd title={TITLE} text="There is nothing here." />;
}
