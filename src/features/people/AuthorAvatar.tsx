import type { ComponentProps } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { Avatar } from '@/components/avatars/Avatar';
import { navigate } from '@/navigation/rootNavigation';

type Props = ComponentProps<typeof Avatar> & { userId: string | undefined; size: number };

/** An author's avatar. Pressing it opens their profile. */
export function AuthorAvatar({ userId, ...avatar }: Props) {
  const { name, size, showBorder } = avatar;
  const reach = Math.max(0, (44 - size - (showBorder ? 6 : 0)) / 2);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={name?.trim() ? `Profile of ${name.trim()}` : 'Profile'}
      disabled={!userId}
      onPress={() => navigate('Profile', { userID: userId })}
      style={({ pressed }) => [{ padding: reach, margin: -reach }, pressed && styles.pressed]}
    >
      <Avatar {...avatar} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.6 } });
