import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';

import { Avatar } from '@/components/avatars/Avatar';
import { letterColors } from '@/components/avatars/letterColors';
import { RoundView } from '@/components/avatars/RoundView';
import { Touchable } from '@/components/buttons/Touchable';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { useClock } from '@/lib/clock';
import { timeAgo } from '@/lib/format/timeAgo';

/** The grey second line is `note`, or when the person was last seen. */
export type Person = { id: string; name?: string; picture?: string; note?: string; lastActive?: string };

type Props = {
  person: Person;
  /** Rendered at the end of the row. */
  mark?: ReactNode;
  /** Makes the row a checkbox. */
  isChecked?: boolean;
  /** For a row that is one choice of many. */
  role?: 'radio';
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

export const PERSON_ROW_HEIGHT = 66;
const PICTURE = 50;

export function PersonRowPicture({ name, picture }: Pick<Person, 'name' | 'picture'>) {
  if (picture) return <Avatar uri={picture} name={name} size={PICTURE} fontSize={16} />;
  const [char = ' '] = name ?? '';
  const color = letterColors[char.toLowerCase()] ?? palette.darkOrchid;
  return <RoundView char={char} size={PICTURE} fontSize={16} backgroundColor={color} keepsCase />;
}

export function PersonRow({ person, mark, isChecked, role, onPress, style }: Props) {
  const { lastActive } = person;
  const note = useClock((now) => (lastActive ? `Last seen ${timeAgo(lastActive, now)}` : person.note));
  const name = person.name || 'Unnamed member';
  const content = (
    <>
      <View aria-hidden>
        <PersonRowPicture {...person} />
      </View>
      <View style={styles.lines}>
        <Text numberOfLines={1} style={textStyles.label}>
          {name}
        </Text>
        {note ? (
          <Text numberOfLines={1} style={textStyles.note}>
            {note}
          </Text>
        ) : null}
      </View>
      {mark}
    </>
  );
  if (!onPress) return <View style={[styles.row, style]}>{content}</View>;
  return (
    <Touchable
      highlight
      role={role ?? (isChecked === undefined ? 'button' : 'checkbox')}
      aria-checked={isChecked}
      label={[name, note].filter(Boolean).join(', ')}
      onPress={onPress}
      style={[styles.row, style]}
    >
      {content}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: PERSON_ROW_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  lines: { flex: 1 },
});
