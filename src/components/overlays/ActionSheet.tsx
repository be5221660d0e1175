import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { palette } from '@/config/palette';

import { CustomModal } from '../dialogs/CustomModal';
import type { IconName } from '../icons';
import { Text } from '../text/Text';
import { Sheet } from './Sheet';

type Question = { title: string; text?: string; button: string; cancel?: string; isHarmless?: boolean };

export type SheetAction = {
  label: string;
  /** Secondary text under the label. */
  note?: string;
  icon: IconName;
  isCrossedOut?: boolean;
  iconColor?: string;
  /** Rendered in red. */
  isDestructive?: boolean;
  /** A confirmation to show before `run`. */
  ask?: Question;
  /** Omit for an informational row. */
  run?: () => void;
};

type Props = {
  actions: SheetAction[];
  /** Called once the sheet and its confirmation have both closed. */
  onEnd?: () => void;
};

/** A bottom sheet of actions. Opens on mount; remount it to open it again. */
export function ActionSheet({ actions, onEnd }: Props) {
  const [visible, setVisible] = useState(true);
  const [asked, setAsked] = useState<SheetAction>();

  function end() {
    setVisible(false);
    setAsked(undefined);
    onEnd?.();
  }

  function choose(action: SheetAction) {
    // Ignore presses while the sheet is closing.
    if (!visible) return;
    if (action.ask) {
      setVisible(false);
      return setAsked(action);
    }
    end();
    action.run?.();
  }

  return (
    <>
      <Sheet visible={visible} onClose={end}>
        {actions.map((action, index) => (
          <Row key={index} {...action} onPress={() => choose(action)} />
        ))}
      </Sheet>
      {asked?.ask && (
        <CustomModal
          isVisible
          closeModal={end}
          infoText={asked.ask.title}
          subText={asked.ask.text}
          option1={asked.ask.cancel ?? 'Cancel'}
          onContinue={end}
          option2={asked.ask.button}
          opt2Color={asked.ask.isHarmless ? undefined : palette.red}
          onDone={() => {
            end();
            asked.run?.();
          }}
        />
      )}
    </>
  );
}

const Row = ({
  label,
  note,
  icon,
  isCrossedOut,
  isDestructive,
  iconColor = isDestructive ? palette.danger : palette.likeIconColor,
  run,
  onPress,
}: SheetAction & { onPress: () => void }) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    accessibilityHint={note}
    disabled={!run}
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <View>
      <Ionicons name={icon} size={24} color={iconColor} />
      {isCrossedOut && <View style={styles.stroke} />}
    </View>
    <View style={styles.texts}>
      <Text style={[styles.label, isDestructive && styles.destructive]}>{label}</Text>
      {note ? <Text style={styles.note}>{note}</Text> : null}
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  row: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 20 },
  pressed: { backgroundColor: palette.itemSep },
  stroke: {
    position: 'absolute',
    top: '50%',
    left: -1,
    right: -1,
    height: 1.5,
    backgroundColor: palette.likeIconColor,
    transform: [{ rotate: '45deg' }],
  },
  texts: { flex: 1, gap: 2, paddingVertical: 4 },
  label: { fontSize: 16, color: palette.textBlack },
  destructive: { color: palette.danger },
  note: { fontSize: 13, color: palette.grayLight },
});
