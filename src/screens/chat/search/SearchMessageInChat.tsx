import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CustomPortal } from '@/components/dialogs/CustomPortal';
import { SearchField } from '@/components/forms/SearchField';
import type { ScreenProps } from '@/navigation/params';

import { readableChat } from '../findChat';
import { MessageCards } from './MessageCards';
import { NOTHING_FOUND, searchMessages } from './searchMessages';

export default function SearchMessageInChat({ route: { params } }: ScreenProps<'SearchMessageInChat'>) {
  const [text, setText] = useState('');
  // `count` makes submitting the same text again trigger a new search.
  const [submitted, setSubmitted] = useState({ text, count: 0 });
  const [dismissedCount, setDismissedCount] = useState(0);
  const query = useQuery({
    queryKey: ['messageSearch', params, submitted],
    enabled: submitted.count > 0,
    queryFn: async () => searchMessages((await readableChat(params)).id, submitted.text, 25),
    gcTime: 0,
  });

  return (
    <MessageCards title="Search Messages" chat={params} query={query} oldWithTime>
      <View style={styles.field}>
        <SearchField
          placeholder="Search message"
          value={text}
          onChangeText={setText}
          onSubmitEditing={() => setSubmitted({ text, count: submitted.count + 1 })}
          autoFocus
        />
      </View>
      <CustomPortal
        visible={query.data?.length === 0 && dismissedCount < submitted.count}
        mainText={NOTHING_FOUND}
        doneText="OK"
        hideDialog={() => setDismissedCount(submitted.count)}
      />
    </MessageCards>
  );
}

const styles = StyleSheet.create({ field: { paddingHorizontal: 16, paddingTop: 16 } });
