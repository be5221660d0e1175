import { useState } from 'react';
import { FlatList, Pressable, StyleSheet, View } from 'react-native';

import type { LoggedRequest } from '@/api/requestLog';
import { NoContent } from '@/components/query/NoContent';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { useSignal } from '@/lib/signal';

import { requests } from './requests';

const Detail = ({ name, text }: { name: string; text?: string }) =>
  text ? (
    <View style={styles.detail}>
      <Text style={styles.note}>{name}</Text>
      <Text selectable style={styles.code}>
        {text}
      </Text>
    </View>
  ) : null;

function RequestRow({ request }: { request: LoggedRequest }) {
  const { method, address, sentAt, headers, body, status, duration, reply } = request;
  const [isOpen, setIsOpen] = useState(false);
  const result = status === undefined ? 'Under way' : `${status || 'No answer'} · ${duration} ms`;
  const hasFailed = status !== undefined && (status < 200 || status > 299);
  return (
    <View style={styles.request}>
      <Pressable
        accessibilityRole="button"
        aria-expanded={isOpen}
        onPress={() => setIsOpen(!isOpen)}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        <Text style={styles.address}>{`${method} ${address}`}</Text>
        <Text style={[styles.note, hasFailed && styles.failed]}>
          {`${new Date(sentAt).toLocaleTimeString()} · ${result}`}
        </Text>
      </Pressable>
      {isOpen && (
        <>
          <Detail name="Headers" text={headers} />
          <Detail name="Sent" text={body} />
          <Detail name="Reply" text={reply} />
        </>
      )}
    </View>
  );
}

/** The request log, newest first, with secrets redacted. */
export const RequestList = () => (
  <FlatList
    data={useSignal(requests)}
    keyExtractor={({ id }) => String(id)}
    renderItem={({ item }) => <RequestRow request={item} />}
    ListEmptyComponent={<NoContent subText="No requests yet" />}
    contentContainerStyle={styles.list}
  />
);

const styles = StyleSheet.create({
  list: { paddingBottom: 24 },
  request: { borderBottomWidth: 1, borderColor: palette.seperator },
  row: { minHeight: 56, justifyContent: 'center', gap: 4, paddingHorizontal: 16, paddingVertical: 8 },
  pressed: { backgroundColor: palette.itemSep },
  address: { ...fontStyles.CircularStdMedium, fontSize: 15, lineHeight: 20, color: palette.textBlack },
  note: { fontSize: 13, color: palette.grayLight },
  failed: { color: palette.danger },
  detail: { gap: 4, paddingHorizontal: 16, paddingBottom: 12 },
  code: {
    fontFamily: 'monospace',
    fontSize: 12,
    lineHeight: 16,
    padding: 8,
    borderRadius: 8,
    backgroundColor: palette.itemSep,
  },
});
