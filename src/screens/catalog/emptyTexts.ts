import type { NoContentProps } from '@/components/query/NoContent';

export const noProducts = (mainText: string, subText = ''): NoContentProps => ({
  icon: 'storefront-outline',
  mainText,
  subText,
});

export const noPurchases = (mainText: string): NoContentProps => ({
  icon: 'bag-handle-outline',
  mainText,
  subText: '',
});

export const NOTHING = { bought: noPurchases('Nothing Bought yet'), offered: noProducts('No Offerings added yet') };

export const NO_RESULTS: NoContentProps = { icon: 'search', mainText: 'No results found', subText: '' };

export const NO_WEBINARS = noProducts('No Webinars', 'You have not created any webinar in your community');
