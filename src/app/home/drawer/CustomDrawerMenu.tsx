import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { SidePanelItem } from '@/api/records';
import { DrawerRow } from '@/app/home/DrawerRow';
import { Avatar } from '@/components/avatars/Avatar';
import { IconButton } from '@/components/buttons/IconButton';
import { Image } from '@/components/pictures/Image';
import { Text } from '@/components/text/Text';
import { appConfig } from '@/config/app';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { openSentRoute } from '@/navigation/rootNavigation';
import { sendEvent } from '@/state/analytics';
import { goToChatWithCreator } from '@/state/chat/goToChatWithCreator';
import { inviteToCommunity } from '@/state/community/inviteToCommunity';
import { useAppSelector } from '@/state/store';

const SIGN_OUT: SidePanelItem = { name: 'Sign Out', key: 'signOut', redirect: 'SignOutScreen', icon: '' };

/** Returns true if the item navigated to its route. */
function onPressItem({ key, redirect, name }: SidePanelItem) {
  let hasNavigated = false;
  if (key === 'referAndEarn') inviteToCommunity();
  else if (key === 'helpCentre') void goToChatWithCreator();
  else hasNavigated = openSentRoute(redirect);
  sendEvent('Opened Side Panel Item', { Item: name });
  return hasNavigated;
}

type OptionProps = { item: SidePanelItem; onPress: () => void };

const RenderDrawerMenuOptions = ({ item, onPress }: OptionProps) =>
  item.name === 'divider' ? (
    <View style={styles.line} />
  ) : (
    <DrawerRow
      label={item.name}
      icon={
        item.icon ? (
          <Image source={item.icon} style={styles.icon} contentFit="contain" />
        ) : (
          item === SIGN_OUT && 'log-out-outline'
        )
      }
      onPress={onPress}
    />
  );

/** The side drawer of a community that has a menu of its own. */
export default function CustomDrawerMenu({ onSelectCloseDrawer }: { onSelectCloseDrawer: () => void }) {
  const {
    sidePanel = [],
    userDetails,
    isOwner,
    user_purchased_master_package,
  } = useAppSelector(({ communityMetadata }) => communityMetadata);
  const navigation = useNavigation();

  function press(item: SidePanelItem) {
    // Still focused: the target was the home or one of its tabs, which the drawer would cover.
    if (onPressItem(item) && navigation.isFocused()) onSelectCloseDrawer();
  }

  const items = sidePanel.filter((item) => isOwner || user_purchased_master_package || !item.premium_user);

  return (
    <ScrollView contentContainerStyle={styles.list}>
      <View style={styles.header}>
        <Avatar uri={userDetails?.pic} name={userDetails?.fn} size={100} fontSize={50} />
        <IconButton
          icon="close-sharp"
          label="Close"
          size={25}
          color={palette.textBlack}
          onPress={onSelectCloseDrawer}
        />
      </View>
      <Text numberOfLines={1} style={styles.name}>
        {userDetails?.fn}
      </Text>
      {[...items, SIGN_OUT].map((item, index) => (
        <View key={index} style={styles.item}>
          <RenderDrawerMenuOptions item={item} onPress={() => press(item)} />
        </View>
      ))}
      <Text style={styles.version}>{appConfig.appVersion}</Text>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { paddingVertical: 16 },
  header: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between', paddingHorizontal: 16 },
  name: { ...fontStyles.CircularStdMedium, padding: 16, fontSize: 20, color: palette.textBlack },
  item: { marginBottom: 18 },
  icon: { width: 30, height: 30 },
  line: { height: 1, backgroundColor: '#eeeeee' },
  version: { paddingHorizontal: 16, color: palette.hint },
});
