import Ionicons from '@expo/vector-icons/Ionicons';
import { ActivityIndicator, StyleSheet, Text as PlainText, View } from 'react-native';

import type { LandingChannel, LandingCommunity } from '@/api/community/communities';
import { Avatar } from '@/components/avatars/Avatar';
import { RoundImage } from '@/components/avatars/RoundImage';
import { RoundView } from '@/components/avatars/RoundView';
import { Touchable } from '@/components/buttons/Touchable';
import { useRequest } from '@/components/query/useRequest';
import { Text } from '@/components/text/Text';
import { WHITE_LABEL } from '@/config/app';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { formatTime } from '@/lib/format/time';
import { chatScreens, chatTypeOf } from '@/navigation/resolveTarget';
import { navigate, target } from '@/navigation/rootNavigation';
import { showSnackbar } from '@/state/snackbar';

import { enterCommunity } from './entries';

const TIME = 'hh:mm A';
const PICTURE = 40;

/** A white-label build has the feed on its home. */
const feed = WHITE_LABEL ? [] : [target('FeedScreen')];

const LastMessage = ({ label, text }: { label?: string; text?: string }) => (
  <PlainText numberOfLines={1} style={styles.message}>
    {!!label && <PlainText style={styles.sender}>{text ? `${label}: ` : label}</PlainText>}
    {text}
  </PlainText>
);

function ChannelCard({ channel: { channel_data, message } }: { channel: LandingChannel }) {
  const { _id: channelID, name, c_pic, c_url_prefix, member_count, last_message_at } = channel_data;
  const channelType = chatTypeOf(c_url_prefix);
  return (
    <Touchable
      label={[name, message?.text].filter(Boolean).join(', ')}
      onPress={() => channelType && navigate(chatScreens[channelType], { channelID, channelType })}
      style={[styles.row, styles.channel]}
    >
      <View style={styles.picture}>
        {!!(c_pic || name) && <Avatar uri={c_pic} name={name} size={PICTURE} />}
        {!!member_count && (
          <View style={styles.count}>
            <PlainText style={styles.countText}>{member_count}</PlainText>
          </View>
        )}
      </View>
      <View style={styles.lines}>
        <View style={styles.line}>
          <PlainText numberOfLines={1} style={[styles.name, styles.channelName]}>
            {name}
          </PlainText>
          <PlainText style={textStyles.caption}>{formatTime(last_message_at, TIME)}</PlainText>
        </View>
        <LastMessage label={name} text={message?.text} />
      </View>
    </Touchable>
  );
}

export function CommunityCard({ entry }: { entry: LandingCommunity }) {
  const { name = '', community_pic, member_count, message } = entry.communityDetails ?? entry;
  const participants = member_count ? `${member_count} Participants` : '';
  const [isEntering, run] = useRequest(showSnackbar);

  return (
    <View style={styles.card}>
      <Touchable
        label={[name, participants].filter(Boolean).join(', ')}
        aria-busy={isEntering}
        onPress={() => void run(() => enterCommunity(entry, ...feed))}
        style={styles.row}
      >
        {community_pic ? (
          <RoundImage uri={community_pic} dia={PICTURE} style={styles.square} />
        ) : (
          <RoundView char={[...name][0] ?? ' '} keepsCase size={PICTURE} fontSize={18} style={styles.square} />
        )}
        <View style={styles.lines}>
          <PlainText numberOfLines={2} style={styles.name}>
            {name}
          </PlainText>
          {!!participants && (
            <View style={styles.line}>
              <Ionicons name="people" size={14} color={palette.grayLight} />
              <Text style={textStyles.note}>{participants}</Text>
            </View>
          )}
          {!!(message?.text || message?.user?.name) && (
            <View style={styles.line}>
              <LastMessage label={message.user?.name} text={message.text} />
              <PlainText style={textStyles.caption}>{formatTime(entry.updatedAt, TIME)}</PlainText>
            </View>
          )}
        </View>
        {isEntering && <ActivityIndicator accessibilityLabel="Loading" color={themeColors.primary_color} />}
      </Touchable>
      {entry.channels?.map(
        (channel) => channel?.channel_data && <ChannelCard key={channel.channel_data._id} channel={channel} />,
      )}
      <View style={[styles.row, styles.channel]}>
        <Text style={styles.message}>View All</Text>
        <Ionicons aria-hidden name="chevron-down" size={16} color={palette.grayLight} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 16,
    marginTop: 8,
    marginBottom: 22,
    borderRadius: 5,
    backgroundColor: palette.pureWhite,
    boxShadow: `0 5px 12px ${palette.lightBlack}57`,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  channel: { borderTopWidth: 1, borderColor: palette.itemSep },
  square: { borderRadius: 2 },
  picture: { width: PICTURE, height: PICTURE },
  count: {
    position: 'absolute',
    right: -6,
    bottom: -4,
    minWidth: 20,
    minHeight: 20,
    justifyContent: 'center',
    paddingHorizontal: 3,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: palette.pureWhite,
    backgroundColor: themeColors.primary_color,
  },
  countText: { ...fontStyles.CircularStdMedium, fontSize: 10, textAlign: 'center', color: palette.pureWhite },
  lines: { flex: 1, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { ...textStyles.label, ...fontStyles.CircularStdBold },
  channelName: { flex: 1, fontSize: 15 },
  message: { ...textStyles.note, flexGrow: 1, flexShrink: 1 },
  sender: { color: palette.textBlack },
});
