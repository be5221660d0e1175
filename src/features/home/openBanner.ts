import type { FeedBanner } from '@/api/community/banners';
import { openTypedLink } from '@/components/messages/openTypedLink';
import { chatTypeOf } from '@/navigation/resolveTarget';
import { navigate } from '@/navigation/rootNavigation';
import { redirectToScreenFromURL } from '@/state/links/offeringLinks';
import { openMasterSubscriptionURL, openPackagePage } from '@/state/links/salesPage';

export const linkOf = (prefix = '', identifier = '') => `https://${prefix}${identifier}`;

export const chatOf = ({ id, _id }: { id?: string; _id?: string }, prefix = '') => ({
  channelID: id || _id,
  channelType: chatTypeOf(prefix) ?? 'GroupsPaid',
});

/** Opens what a banner promotes. A purchased offering skips the gate of the community's package. */
export function onBannerPress(banner: FeedBanner, isPurchased = banner.is_purchased === true) {
  if (banner.offering_type === 'community_guidelines') return navigate('CommunityGuidelines');
  if (banner.offering_type === 'external') return void openTypedLink(String(banner.offering));

  const offering = banner.offering ?? {};
  const open = (params: ReturnType<typeof chatOf> | undefined) =>
    void redirectToScreenFromURL(linkOf(offering.url_prefix, offering.slug), params, offering, isPurchased);
  switch (banner.offering_type) {
    case 'events':
      return navigate('SingleEvent', { itemId: offering._id });
    case 'group_channels':
    case 'automation_group':
      return open(chatOf(offering, offering.url_prefix));
    case 'ships':
      // Signed in, the package's page knows its holder.
      if (isPurchased && offering.default_package_ref_code) {
        return void openPackagePage(offering.default_package_ref_code);
      }
      return void openMasterSubscriptionURL(offering.redirection_url);
    default:
      return banner.show_list ? navigate('CoursesList') : open(undefined);
  }
}
