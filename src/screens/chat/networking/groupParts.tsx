import { StyleSheet, Text as PlainText, View } from 'react-native';

import { Avatar } from '@/components/avatars/Avatar';
import { Chip, ChipRow } from '@/components/buttons/Chip';
import { IconButton } from '@/components/buttons/IconButton';
import { OverflowMenu } from '@/components/headers/ScreenHeader';
import type { MenuOption } from '@/components/overlays/Menu';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { sizeText } from '@/features/chats/countText';
import { networkStyles } from '@/features/chats/networkStyles';
import { formatTime } from '@/lib/format/time';
import { goBack } from '@/navigation/rootNavigation';
import type { ChannelMember, ChatChannel } from '@/platform/chat/client';
import { useChannel } from '@/state/chat/chatHooks';

import { OnlineDot } from '../list/rowParts';
import { nameOrSomeone } from '../otherMember';

function Dated({ label, time }: { label: string; time?: string }) {
  const day = formatTime(time, 'DD/MM/YY');
  return day ? <Text style={networkStyles.grey}>{`${label} ${day}`}</Text> : null;
}

export const TopBar = ({ options }: { options?: MenuOption[] }) => (
  <View style={styles.bar}>
    <IconButton icon="arrow-back" label="Back" color={palette.black} onPress={goBack} />
    {options && <OverflowMenu options={options} color={palette.black} />}
  </View>
);

const Heading = ({ children }: { children: string }) => (
  <Text accessibilityRole="header" style={[networkStyles.name, styles.heading]}>
    {children}
  </Text>
);

/** The section above the member list. */
export function About({ chat, members }: { chat: ChatChannel; members: ChannelMember[] }) {
  const { name, image, member_count, created_at, c_des, interests } = useChannel(chat, ({ data }) => data) ?? {};
  return (
    <View style={styles.about}>
      <View style={styles.top}>
        <Avatar uri={image} name={name} size={image ? 90 : 100} fontSize={50} />
        <PlainText accessibilityRole="header" style={styles.title}>
          {name}
        </PlainText>
        {members.length > 0 && (
          <View style={styles.avatars}>
            {members.slice(0, 3).map(({ user }) => (
              <View key={user.id} aria-hidden style={styles.face}>
                <Avatar uri={user.image} name={nameOrSomeone(user)} size={20} />
              </View>
            ))}
            <Text style={[networkStyles.grey, styles.count]}>{sizeText(member_count)}</Text>
          </View>
        )}
        <Dated label="Created on" time={created_at} />
      </View>
      {!!c_des && (
        <>
          <Heading>About:</Heading>
          <PlainText style={networkStyles.grey}>{c_des}</PlainText>
        </>
      )}
      {!!interests?.length && (
        <>
          <Heading>Interests:</Heading>
          <ChipRow>
            {interests.map((interest) => (
              <Chip key={interest} label={interest} numberOfLines={3} style={styles.chip} />
            ))}
          </ChipRow>
        </>
      )}
      {members.length > 0 && <Heading>Members:</Heading>}
    </View>
  );
}

export const MemberRow = ({ member: { user, created_at } }: { member: ChannelMember }) => (
  <View testID="member" style={networkStyles.card}>
    <View>
      <View aria-hidden>
        <Avatar uri={user.image} name={nameOrSomeone(user)} size={38} />
      </View>
      {user.online && <OnlineDot />}
    </View>
    <View style={styles.lines}>
      <PlainText numberOfLines={1} style={[networkStyles.name, styles.member]}>
        {nameOrSomeone(user)}
      </PlainText>
      <Dated label="Joined on" time={created_at} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  bar: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 4,
  },
  about: { gap: 8, paddingHorizontal: 16, paddingBottom: 8 },
  top: { alignItems: 'center', gap: 8 },
  title: { ...fontStyles.CircularStdMedium, fontSize: 22, textAlign: 'center', color: palette.textBlack },
  avatars: { flexDirection: 'row', alignItems: 'center' },
  face: { marginRight: -10 },
  count: { marginLeft: 18 },
  heading: { marginTop: 16 },
  chip: { backgroundColor: palette.pureWhite },
  lines: { flex: 1, gap: 2 },
  member: { fontSize: 17 },
});
