import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, View } from 'react-native';

import { Avatar } from '@/components/avatars/Avatar';
import { RoundImage } from '@/components/avatars/RoundImage';
import { RoundView } from '@/components/avatars/RoundView';
import { IconButton } from '@/components/buttons/IconButton';
import { GROWTH, HEADER_HEIGHT } from '@/components/sizes';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { navigate } from '@/navigation/rootNavigation';
import { chooseCommunity } from '@/state/auth/session';
import { goToChatWithCreator } from '@/state/chat/goToChatWithCreator';
import { drawerOf } from '@/state/community/drawer';
import { mayChatWithCreator } from '@/state/community/rights';
import { setOpenFilterSheet } from '@/state/slices/feed';
import { setIsDrawerVisible } from '@/state/slices/optimizeSlice';
import { store, useAppSelector } from '@/state/store';

import { useHasOtherCommunities } from './useHasOtherCommunities';

type Props = {
  /** The title, defaulting to the community's name. If this prop is omitted, the bar is empty. */
  headerDesc?: true | { name?: string };
  /** Shows the community's picture. */
  isFeed?: boolean;
  /** Shows the member's picture and name. */
  isNetwork?: boolean;
  /** A press on the title calls `onHeaderPress` instead of opening the drawer. */
  isNetworkTab?: boolean;
  onHeaderPress?: () => void;
  /** Shows the member's picture as the drawer button, instead of the community's picture and the title. */
  showMenuButton?: boolean;
  /** Shows the notification bell. */
  share?: boolean;
  filter?: boolean;
  showLogout?: boolean;
};

const PICTURE = 36;

const openDrawer = () => void store.dispatch(setIsDrawerVisible(true));

function openNotifications() {
  navigate('NotificationCenter');
}

function CommunityPicture({ hasDisc }: { hasDisc: boolean }) {
  const { name = '', community_pic } = useAppSelector(({ community }) => community);
  const drawer = useAppSelector(drawerOf);
  if (!community_pic && !hasDisc) return null;
  return (
    <View aria-hidden>
      {community_pic ? (
        <RoundImage uri={community_pic} dia={PICTURE} style={styles.picture} />
      ) : (
        <RoundView char={[...name][0] ?? ' '} size={PICTURE} fontSize={16} backgroundColor={palette.blackVar} />
      )}
      {drawer === 'spaces' && (
        <View style={styles.badge}>
          <Ionicons name="swap-vertical" size={15} color={palette.black} />
        </View>
      )}
    </View>
  );
}

function Contents(props: Props) {
  const { headerDesc, isFeed = true, isNetwork = false, isNetworkTab = false, showMenuButton = false } = props;
  const communityName = useAppSelector(({ community }) => community.name);
  const { userDetails, has_spaces, sidePanel } = useAppSelector(({ communityMetadata }) => communityMetadata);
  const drawer = useAppSelector(drawerOf);
  const mayChat = useAppSelector(mayChatWithCreator);
  const hasOtherCommunities = useHasOtherCommunities();

  const { fn = '', ln = '', pic } = userDetails ?? {};
  const avatar = <Avatar uri={pic} name={fn} size={PICTURE} fontSize={18} />;
  const title = (headerDesc !== true && headerDesc?.name) || communityName;
  const opensDrawer = !isNetworkTab && !!has_spaces && !!drawer;
  const color = palette.pureWhite;

  return (
    <>
      {showMenuButton && <IconButton icon={avatar} label="Menu" onPress={openDrawer} style={styles.menu} />}
      <Pressable
        accessibilityRole={opensDrawer || isNetworkTab ? 'button' : undefined}
        accessibilityLabel={opensDrawer ? `${title}, ${drawer === 'spaces' ? 'switch feed' : 'menu'}` : undefined}
        disabled={!opensDrawer && !isNetworkTab}
        onPress={isNetworkTab ? props.onHeaderPress : openDrawer}
        style={({ pressed }) => [styles.place, pressed && styles.pressed]}
      >
        {isNetwork && avatar}
        {isNetwork && <Title>{`${fn} ${ln}`}</Title>}
        {isFeed && !showMenuButton && <CommunityPicture hasDisc={!isNetwork} />}
        {(isFeed || !isNetwork) && !showMenuButton && <Title>{title}</Title>}
      </Pressable>
      {isFeed && hasOtherCommunities && (
        <IconButton icon="home-outline" label="Communities" color={color} onPress={() => void chooseCommunity()} />
      )}
      {mayChat && !has_spaces && !isNetworkTab && !sidePanel?.length && (
        <IconButton icon="headset-outline" label="Support" color={color} onPress={() => void goToChatWithCreator()} />
      )}
      {props.share && (
        <View>
          <IconButton icon="notifications-outline" label="Notifications" color={color} onPress={openNotifications} />
          <View style={styles.dot} />
        </View>
      )}
      {props.filter && (
        <IconButton
          icon="filter"
          label="Filter"
          color={color}
          onPress={() => store.dispatch(setOpenFilterSheet(true))}
        />
      )}
      {props.showLogout && (
        <IconButton icon="log-out-outline" label="Sign out" color={color} onPress={() => navigate('SignOutScreen')} />
      )}
    </>
  );
}

const Title = ({ children }: { children?: string }) => (
  <Text accessibilityRole="header" numberOfLines={1} maxFontSizeMultiplier={GROWTH.title} style={styles.title}>
    {children}
  </Text>
);

/** The header of the home tabs. Shows the title and opens the drawer. */
export const Header = (props: Props) => <View style={styles.bar}>{props.headerDesc && <Contents {...props} />}</View>;

const styles = StyleSheet.create({
  bar: {
    minHeight: HEADER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: 6,
    backgroundColor: themeColors.header_color,
  },
  menu: { marginLeft: 12 },
  place: { flex: 1, minHeight: HEADER_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: 12, paddingLeft: 16 },
  pressed: { opacity: 0.7 },
  title: { ...fontStyles.CircularStdMedium, flexShrink: 1, fontSize: 20, color: palette.pureWhite },
  picture: { borderWidth: 1, borderColor: palette.primaryBackground, backgroundColor: palette.grayLighter },
  badge: {
    position: 'absolute',
    right: -6,
    bottom: -4,
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.pureWhite,
  },
  dot: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: 12,
    height: 12,
    borderRadius: 6,
    backgroundColor: palette.red,
    pointerEvents: 'none',
  },
});
