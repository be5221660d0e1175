import { StyleSheet, Text, View } from 'react-native';

import type { MemberListEntry } from '@/api/community/members';
import { Avatar } from '@/components/avatars/Avatar';
import { IconButton } from '@/components/buttons/IconButton';
import { Touchable } from '@/components/buttons/Touchable';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { AuthorName } from '@/features/people/AuthorName';
import { formatTime } from '@/lib/format/time';
import { fullName } from '@/lib/format/words';
import { navigate } from '@/navigation/rootNavigation';
import { useAppSelector } from '@/state/store';

import { shortLabel } from './memberList';
import { useMemberActions } from './useMemberMenu';

export const MEMBER_ROW_HEIGHT = 68;

type Props = { member: MemberListEntry; onMenu: (member: MemberListEntry) => void };

export function MemberRow({ member, onMenu }: Props) {
  const communityName = useAppSelector(({ community }) => community.name);
  const hasMenu = useMemberActions(member).length > 0;
  const { profile_obj: profile, is_verified, profile_label } = member;
  const name = fullName(profile);
  const joined = `Joined On: ${formatTime(member.createdAt, 'MMM D, hh:mm A')}`;
  return (
    <View testID="member-row" style={styles.row}>
      <Touchable
        highlight
        label={[name, is_verified && 'Verified', profile_label, joined].filter(Boolean).join(', ')}
        onPress={() => navigate('Profile', { userID: member.user_id })}
        style={styles.member}
      >
        <Avatar uri={profile.profile_pic_url} name={profile.first_name || communityName} size={38} fontSize={18} />
        <View style={styles.lines}>
          <AuthorName
            isRoomy
            name={name}
            isVerified={is_verified}
            label={shortLabel(profile_label)}
            labelColor={member.profile_label_color}
          />
          <Text style={textStyles.note}>{joined}</Text>
        </View>
      </Touchable>
      {hasMenu && (
        <IconButton
          icon="ellipsis-vertical"
          label={`Options for ${name}`}
          size={20}
          color={palette.grayLight}
          onPress={() => onMenu(member)}
          style={styles.menu}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { justifyContent: 'center' },
  member: {
    minHeight: MEMBER_ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingLeft: 16,
    paddingRight: 48,
    paddingVertical: 8,
  },
  lines: { flex: 1, gap: 2 },
  menu: { position: 'absolute', right: 4 },
});
