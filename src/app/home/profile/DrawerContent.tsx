import Ionicons from '@expo/vector-icons/Ionicons';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Divider, DrawerRow } from '@/app/home/DrawerRow';
import { RoundImage } from '@/components/avatars/RoundImage';
import { Touchable } from '@/components/buttons/Touchable';
import { Text } from '@/components/text/Text';
import { appConfig, WHITE_LABEL } from '@/config/app';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { useDeleteAccount } from '@/features/home/useDeleteAccount';
import { navigate } from '@/navigation/rootNavigation';
import { useMemberNames } from '@/state/auth/memberNames';
import { goToChatWithCreator } from '@/state/chat/goToChatWithCreator';
import { drawerOf } from '@/state/community/drawer';
import { inviteToCommunity } from '@/state/community/inviteToCommunity';
import { mayChatWithCreator } from '@/state/community/rights';
import { setIsDrawerVisible } from '@/state/slices/optimizeSlice';
import { store, useAppSelector } from '@/state/store';

import { menuOf } from './menu';
import { Registration } from './Registration';

function Header() {
  const { userId, userDetails } = useAppSelector(({ communityMetadata }) => communityMetadata);
  const drawer = useAppSelector(drawerOf);
  const picture = useAppSelector(({ community }) => community.community_pic);
  const { userFirstName, userVerified } = useMemberNames();
  const name = userDetails?.fn || userFirstName;

  return (
    <View style={styles.header}>
      {picture && !drawer ? <RoundImage uri={picture} dia={48} /> : null}
      {picture && drawer ? (
        <Touchable label="Open the menu" onPress={() => store.dispatch(setIsDrawerVisible(true))}>
          <RoundImage uri={picture} dia={48} />
          {drawer === 'spaces' && (
            <View style={styles.badge}>
              <Ionicons name="swap-vertical" size={14} color={palette.pureWhite} />
            </View>
          )}
        </Touchable>
      ) : null}
      <Touchable label="My profile" onPress={() => navigate('Profile', { userID: userId })} style={styles.greeting}>
        <Text numberOfLines={1} style={styles.name}>
          {name ? `Hi, ${name}` : 'Hi!'}
        </Text>
        {userVerified && (
          <Ionicons name="checkmark-circle" size={20} color={palette.verified} accessibilityLabel="Verified" />
        )}
      </Touchable>
    </View>
  );
}

/** Rows for everybody, and the ways to reach the creator. */
function ClosingRows() {
  const deleteAccount = useDeleteAccount();
  const hasSupport = useAppSelector(mayChatWithCreator);

  return (
    <>
      <DrawerRow label="Invite People" icon="person-add-outline" onPress={inviteToCommunity} />
      <DrawerRow label="Delete Account" icon="trash-outline" onPress={() => void deleteAccount()} />
      {hasSupport && (
        <DrawerRow label="Chat Support" icon="headset-outline" onPress={() => void goToChatWithCreator()} />
      )}
      <DrawerRow label="Sign Out" icon="log-out-outline" onPress={() => navigate('SignOutScreen')} />
      {!WHITE_LABEL && <DrawerRow label="Invite Friends" icon="gift-outline" onPress={() => navigate('Refer')} />}
    </>
  );
}

/** The menu of the profile tab. */
export default function DrawerContent() {
  const communityMetadata = useAppSelector((state) => state.communityMetadata);
  const community = useAppSelector((state) => state.community);
  const activeComm = useAppSelector((state) => state.activeComm);
  const spaces = useAppSelector((state) => state.spaces);

  return (
    <ScrollView contentContainerStyle={styles.list}>
      <Header />
      {menuOf({ communityMetadata, community, activeComm, spaces }).map(({ heading, rows }, index) => (
        <View key={index}>
          {(heading || index === 0) && <Divider />}
          {heading && <Text style={styles.heading}>{heading}</Text>}
          {rows.map(({ label, icon, target }) => (
            <DrawerRow key={label} label={label} icon={icon} onPress={() => navigate(target.name, target.params)} />
          ))}
        </View>
      ))}
      <Divider />
      <ClosingRows />
      <Text style={styles.version}>{appConfig.appVersion}</Text>
      <Registration />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { paddingBottom: 24 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingTop: 16 },
  badge: {
    position: 'absolute',
    right: -4,
    bottom: -4,
    padding: 3,
    borderRadius: 12,
    borderWidth: 2,
    borderColor: palette.pureWhite,
    backgroundColor: themeColors.primary_color,
  },
  greeting: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 48 },
  name: { ...fontStyles.CircularStdBold, flexShrink: 1, fontSize: 22, color: palette.textBlack },
  heading: {
    ...fontStyles.CircularStdMedium,
    paddingHorizontal: 16,
    paddingVertical: 8,
    fontSize: 14,
    color: palette.grayLight,
  },
  version: { paddingHorizontal: 16, paddingTop: 16, color: palette.hint },
});
