import Ionicons from '@expo/vector-icons/Ionicons';

import type { BottomTab } from '@/api/records';
import type { IconName } from '@/components/icons';
import { Image } from '@/components/pictures/Image';
import type { Navigators } from '@/navigation/params';
import type { WebPageParams } from '@/navigation/params/shell';
import { buildSettings } from '@/platform/buildValues';
import type { CommunityMetadata } from '@/state/slices/communityMetadata';

type TabName = keyof Navigators['tabs'];

type TabLook = {
  /** The tab's key in the community's `bottom_tabs`. */
  entry?: string;
  /** Fixed label; defaults to the entry's. */
  label?: string;
  /** Take the label from this entry instead. */
  labelEntry?: string;
  /** Fallback label. */
  otherwise?: string;
  icon: IconName;
  /** Size of the community's custom icon; unset for tabs that allow none. */
  pictureSize?: number;
  params?: (entry: BottomTab) => object;
  /** Web page that a press opens instead of switching tabs. */
  page?: (entry: BottomTab) => WebPageParams | undefined;
};

const named = (tabname: string) => () => ({ tabname });

/** The tabs in the order of the bar. */
const looks: Record<TabName, TabLook> = {
  Courses: { label: 'Course', icon: 'school' },
  Feed: { entry: 'feed', icon: 'home' },
  DevaDave: { entry: 'devadave', icon: 'flash', params: ({ domain }) => ({ domain }) },
  Chats: { entry: 'messages', icon: 'chatbubbles', pictureSize: 20 },
  Network: { entry: 'network', label: 'Network', icon: 'people', params: () => ({ data: true }) },
  Money: {
    entry: 'moneyZovizodi',
    icon: 'cash',
    // A build without a page of its own has the screen.
    page: () =>
      buildSettings.moneyPageUrl ? { sells: false, uri: buildSettings.moneyPageUrl, type: 'money' } : undefined,
  },
  Products: { entry: 'products', icon: 'storefront' },
  Offerings: { entry: 'offerings', icon: 'storefront', params: named('offerings') },
  Purchases: { entry: 'purchases', icon: 'bag-handle', pictureSize: 25, params: named('purchases') },
  Dashboard: { entry: 'dashboard', label: 'Dashboard', icon: 'stats-chart' },
  Premium: { entry: 'premium', icon: 'star', pictureSize: 22, params: named('premium') },
  Tools: { entry: 'ziredaTools', labelEntry: 'tools', otherwise: 'Tools', icon: 'construct', params: named('tools') },
  External: {
    entry: 'external',
    icon: 'open',
    pictureSize: 20,
    page: ({ external_url, type, user_auth_param }) => ({
      sells: type === 'store',
      uri: external_url,
      type,
      userAuthParam: user_auth_param,
    }),
  },
  DrawerProfile: { entry: 'profile', otherwise: 'Profile', icon: 'person-circle' },
};

export const findTab = (tabs: BottomTab[] | undefined, key: string) => tabs?.find(({ value }) => value === key);

export type ShownTab = Pick<TabLook, 'icon' | 'pictureSize'> & {
  name: TabName;
  tab: BottomTab;
  title: string;
  params?: object;
  page?: WebPageParams;
};

/** Returns the tabs visible to this member, always at least one. */
export function shownTabs({ bottom_tabs, is_educator }: CommunityMetadata): ShownTab[] {
  const shown = (Object.keys(looks) as TabName[]).flatMap((name) => {
    const look = looks[name];
    const entry = findTab(bottom_tabs, look.entry ?? '');
    const isShown = name === 'Courses' ? is_educator : name === 'DrawerProfile' ? !entry?.hide_for_user : entry;
    if (!isShown) return [];
    const tab = entry ?? { value: '', label: '' };
    const title =
      look.label ?? findTab(bottom_tabs, look.labelEntry ?? look.entry ?? '')?.label ?? look.otherwise ?? name;
    return [{ ...look, name, tab, title, params: look.params?.(tab), page: look.page?.(tab) }];
  });
  return shown.length ? shown : shownTabs({});
}

type IconProps = { icon: IconName; focused: boolean; color: string };

export const TabBarIcon = ({ icon, focused, color }: IconProps) => (
  <Ionicons name={focused ? icon : (`${icon}-outline` as IconName)} size={24} color={color} />
);

/** Renders the community's custom icon, or the default one. */
export function TabIcon({ shown, ...state }: Omit<IconProps, 'icon'> & { shown: ShownTab }) {
  const { icon, pictureSize, tab } = shown;
  const picture = (state.focused && tab.icon_url_filled) || tab.icon_url;
  if (pictureSize && picture) {
    return <Image source={picture} style={{ width: pictureSize, height: pictureSize }} contentFit="contain" />;
  }
  return <TabBarIcon icon={icon} {...state} />;
}
