import Ionicons from '@expo/vector-icons/Ionicons';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';

import { Avatar } from '@/components/avatars/Avatar';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import type { Community } from '@/state/community/communities';

type Props = {
  title: string;
  communities: Community[];
  /** The id of the community being opened. The others are disabled meanwhile. */
  entering?: string;
  onPress: (community: Community) => void;
};

/** A titled list of communities. Renders nothing if it is empty. */
export function CommunitySection({ title, communities, entering, onPress }: Props) {
  if (!communities.length) return null;
  return (
    <View style={styles.section}>
      <Text accessibilityRole="header" style={styles.title}>{`${title} (${communities.length})`}</Text>
      {communities.map((community, index) => {
        const { id, name, pic } = community;
        const busy = id === entering;
        return (
          <Pressable
            key={id}
            accessibilityRole="button"
            accessibilityLabel={name}
            accessibilityState={{ busy, disabled: !!entering }}
            disabled={!!entering}
            onPress={() => onPress(community)}
            style={({ pressed }) => [styles.row, pressed && styles.pressed, !!entering && !busy && styles.waiting]}
          >
            <View style={styles.ring}>
              <Avatar uri={pic} name={name} size={58} />
            </View>
            <View style={[styles.rest, index > 0 && styles.rule]}>
              <Text numberOfLines={1} style={styles.name}>
                {name}
              </Text>
              {busy ? (
                <ActivityIndicator size={20} color={themeColors.primary_color} />
              ) : (
                <Ionicons name="chevron-forward" size={20} color={palette.grayBase1} />
              )}
            </View>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingTop: 24 },
  title: {
    ...fontStyles.CircularStdMedium,
    fontSize: 18,
    marginHorizontal: 16,
    marginBottom: 4,
    color: palette.textBlack,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingLeft: 16 },
  pressed: { backgroundColor: palette.itemSep },
  waiting: { opacity: 0.5 },
  ring: { borderWidth: 1, borderRadius: 30, borderColor: palette.grayLighter },
  rest: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 84, paddingRight: 16 },
  rule: { borderTopWidth: 1, borderTopColor: palette.grayVarA },
  name: { ...fontStyles.CircularStdMedium, flex: 1, fontSize: 16, color: palette.textBlack },
});
