import { useEffect, useRef } from 'react';
import { StyleSheet, type TextInputInstance, type TextInputKeyPressEvent, View } from 'react-native';

import { bareField } from '@/components/forms/bareField';
import { SendField } from '@/components/forms/SendField';
import { AddingFiles } from '@/components/pictures/AddingFiles';
import { useIsNarrow } from '@/components/sizes';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { isBrowser } from '@/platform/os';

import { CustomAttachButton } from './CustomAttachButton';
import { useMessageInputContext } from './MessageInputProvider';
import { ReferenceStrip } from './ReferenceStrip';
import { SendSlot } from './SendSlot';
import { UploadStrip } from './UploadStrip';

/** Enter sends in the browser, except with Shift (new line) or during IME composition. */
function isSendKey({ nativeEvent }: TextInputKeyPressEvent) {
  const { key, shiftKey, isComposing } = nativeEvent as Partial<KeyboardEvent>;
  return isBrowser && key === 'Enter' && !shiftKey && !isComposing;
}

export function Composer() {
  const { text, uploads, waitsForFiles, editing, quotedMessage, rights, onChange, sendMessage } =
    useMessageInputContext();
  const isNarrow = useIsNarrow();
  const field = useRef<TextInputInstance>(null);

  const reference = editing ?? quotedMessage;
  const known = useRef(reference);
  useEffect(() => {
    if (reference && reference !== known.current) field.current?.focus();
    known.current = reference;
  }, [reference]);

  return (
    <View style={styles.composer}>
      {reference && <ReferenceStrip message={reference} />}
      {uploads.length > 0 && <UploadStrip />}
      {waitsForFiles && <AddingFiles />}
      <View style={[styles.row, !rights.sendFiles && styles.withoutAttach]}>
        {rights.sendFiles && <CustomAttachButton />}
        <SendField
          ref={field}
          accessibilityLabel="Message"
          placeholder={isNarrow ? 'Message' : 'Send a message'}
          placeholderTextColor={palette.hint}
          cursorColor={themeColors.primary_color}
          value={text}
          onChangeText={onChange}
          onKeyPress={(event) => {
            if (!isSendKey(event)) return;
            event.preventDefault();
            sendMessage();
          }}
          style={styles.field}
        />
        <SendSlot />
      </View>
    </View>
  );
}

const LINE = 22;
const PADDING = 11;

const styles = StyleSheet.create({
  composer: {
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: palette.inputBorder,
    backgroundColor: palette.pureWhite,
  },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 4, padding: 8, paddingLeft: 4 },
  withoutAttach: { paddingLeft: 8 },
  field: {
    ...bareField,
    flex: 1,
    minHeight: LINE + 2 * PADDING,
    maxHeight: 5 * LINE + 2 * PADDING,
    paddingHorizontal: 16,
    paddingTop: PADDING,
    paddingBottom: PADDING,
    borderRadius: 22,
    fontSize: 16,
    lineHeight: LINE,
    color: palette.black,
    backgroundColor: palette.blueBackground,
  },
});
