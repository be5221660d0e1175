import { useNavigation } from '@react-navigation/native';
import { type RefObject, useEffect, useState } from 'react';
import { type BlurEvent, type HostInstance, StyleSheet, type TextInputInstance, View } from 'react-native';

import { IconButton } from '@/components/buttons/IconButton';
import { bareField } from '@/components/forms/bareField';
import { SendField } from '@/components/forms/SendField';
import { Text } from '@/components/text/Text';
import { useWording } from '@/components/text/wording';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

import { RowButton } from './RowButton';
import type { CommentForm } from './useComment';

const PROMPT = 'Write a comment';

type Props = {
  field: RefObject<TextInputInstance | null>;
  comment: CommentForm;
  /** Sending is disabled until the first page of comments has loaded. */
  isLoading: boolean;
  openKeyboard?: boolean;
  onSend: () => void;
};

/** Whether focus moved within the bar. In a browser, the bar's buttons blur the field before their press fires. */
function staysInside({ currentTarget, nativeEvent }: BlurEvent) {
  const { relatedTarget } = nativeEvent as { relatedTarget?: HostInstance };
  return !!relatedTarget && typeof currentTarget !== 'number' && currentTarget.contains(relatedTarget);
}

/** Input for writing or editing a comment or reply. */
export function CommentInputBar({ field, comment, isLoading, openKeyboard, onSend }: Props) {
  const { text, replyTo, edited } = comment.draft;
  const [hasFocus, setHasFocus] = useState(false);
  const wording = useWording();

  // The edit buttons only show while the field is focused, so also focus it when a failed edit is restored.
  const navigation = useNavigation();
  useEffect(() => {
    if (edited && navigation.isFocused()) field.current?.focus();
  }, [edited, field, navigation]);

  function giveUp() {
    field.current?.blur();
    setHasFocus(false);
    comment.cancel();
  }

  function save() {
    setHasFocus(false);
    onSend();
  }

  return (
    <View onBlur={(event) => setHasFocus(staysInside(event))} style={styles.bar}>
      {replyTo && (
        <View style={styles.reply}>
          <Text style={styles.hint}>Replying to:</Text>
          <Text numberOfLines={1} style={styles.name}>
            {replyTo.name}
          </Text>
          <IconButton icon="close-circle" label="Cancel reply" size={20} color={palette.gray} onPress={giveUp} />
        </View>
      )}
      <View style={[styles.box, !edited && styles.line]}>
        <SendField
          ref={field}
          autoFocus={openKeyboard}
          accessibilityLabel={PROMPT}
          placeholder={wording(PROMPT)}
          placeholderTextColor={palette.hint}
          cursorColor={themeColors.primary_color}
          value={text}
          onChangeText={comment.actions.setText}
          onFocus={() => setHasFocus(true)}
          style={[styles.field, !edited && styles.wide]}
        />
        {!edited && !!text && !isLoading && (
          <RowButton text="Post" color={themeColors.primary_color} onPress={onSend} />
        )}
        {edited && hasFocus && (
          <View style={styles.choices}>
            <RowButton text="Cancel" onPress={giveUp} />
            <RowButton text="Save" color={themeColors.primary_color} onPress={save} />
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { paddingHorizontal: 12, paddingVertical: 8, borderTopWidth: 1, borderColor: palette.seperator },
  reply: { flexDirection: 'row', alignItems: 'center', gap: 4, marginTop: -8, marginLeft: 4 },
  hint: { fontSize: 14, color: palette.grayLight },
  name: { ...fontStyles.CircularStdMedium, flex: 1, fontSize: 14, color: palette.textBlack },
  box: { paddingRight: 4, borderRadius: 22, backgroundColor: palette.blueBackground },
  line: { flexDirection: 'row', alignItems: 'flex-end' },
  field: {
    ...bareField,
    minHeight: 44,
    maxHeight: 150,
    paddingHorizontal: 16,
    paddingTop: 12,
    paddingBottom: 12,
    fontSize: 16,
    lineHeight: 20,
    color: palette.textBlack,
  },
  wide: { flex: 1 },
  choices: { flexDirection: 'row', justifyContent: 'flex-end' },
});
