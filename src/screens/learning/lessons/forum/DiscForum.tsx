import Ionicons from '@expo/vector-icons/Ionicons';
import type { LegendListRef } from '@legendapp/list/react-native';
import { useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { IconButton } from '@/components/buttons/IconButton';
import { CustomDeleteModal } from '@/components/dialogs/CustomDeleteModal';
import { bareField } from '@/components/forms/bareField';
import { SendField } from '@/components/forms/SendField';
import { LongList } from '@/components/lists/LongList';
import { useRowInView } from '@/components/lists/scrolling';
import { Text } from '@/components/text/Text';
import { useWording } from '@/components/text/wording';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { fullName } from '@/lib/format/words';

import { CohortPicture } from '../../cohort/parts';
import type { Place } from '../lessonRules';
import type { Panel } from '../LessonTabs';
import { EmptyTab } from '../views/parts';
import type { Item } from './forumRules';
import { ForumContext, Thread } from './Thread';
import { type Forum, useForum } from './useForum';

function Composer({ forum: { comment, cancel, isBusy }, autoFocus }: { forum: Forum; autoFocus: boolean }) {
  const placeholder = useWording()('Write a comment');
  const { text, target } = comment.values;
  const isEdit = target?.action === 'edit';
  const hasText = !!text.trim();
  return (
    <View style={styles.composer}>
      {target && (
        <View style={styles.banner}>
          <Text numberOfLines={1} style={[textStyles.note, styles.fill]}>
            {isEdit ? 'Edit your comment' : `Replying to: ${fullName(target.post.user_details)}`}
          </Text>
          <IconButton
            icon="close"
            label={isEdit ? 'Cancel edit' : 'Cancel reply'}
            size={20}
            color={palette.grayLight}
            disabled={isBusy}
            onPress={cancel}
          />
        </View>
      )}
      <View style={styles.inputRow}>
        <View style={styles.box}>
          <SendField
            autoFocus={autoFocus}
            aria-label={placeholder}
            placeholder={placeholder}
            placeholderTextColor={palette.hint}
            value={text}
            onChangeText={(next) => comment.change({ text: next })}
            style={[bareField, styles.input]}
          />
        </View>
        <IconButton
          icon={
            isBusy ? (
              <ActivityIndicator color={themeColors.primary_color} />
            ) : (
              <CohortPicture name="send" size={24} color={hasText ? themeColors.primary_color : palette.hint} />
            )
          }
          label="Send"
          disabled={!hasText || isBusy}
          onPress={comment.save}
        />
      </View>
    </View>
  );
}

/** The discussion under one lesson. Its composer shows while the tabs are raised. */
export function DiscForum({ place, panel }: { place: Place; panel: Panel }) {
  const forum = useForum(place);
  const { posts } = forum;
  const list = useRef<LegendListRef>(null);
  const keepsAnswered = useRowInView(list, forum.comment.values.target?.post.activity_id);
  const [toDelete, setToDelete] = useState<Item>();
  // Counts the requests to write; each remounts the input, which focuses it.
  const [writeCount, setWriteCount] = useState(0);
  if (writeCount && !panel.isRaised) setWriteCount(0);

  function write() {
    panel.setIsRaised(true);
    setWriteCount(writeCount + 1);
  }

  const actions = {
    onReply(item: Item) {
      forum.write({ ...item, action: 'reply' });
      write();
    },
    onEdit(item: Item) {
      forum.write({ ...item, action: 'edit' });
      write();
    },
    onDelete: setToDelete,
  };
  const closeDialog = () => setToDelete(undefined);

  return (
    <View style={styles.fill}>
      <ForumContext value={{ forum, ...actions }}>
        <LongList
          // Starts at the top, where the member's new post is.
          key={forum.additions}
          ref={list}
          {...keepsAnswered}
          query={posts}
          keyExtractor={({ activity_id }) => activity_id}
          renderItem={({ item }) => <Thread post={item} />}
          estimatedItemSize={130}
          onEndReachedThreshold={0.1}
          keyboardShouldPersistTaps="handled"
          // As in a chat.
          keyboardDismissMode="interactive"
          contentContainerStyle={styles.list}
          ListEmptyComponent={
            posts.data && !posts.error ? (
              <EmptyTab picture="noComments" text="Be the first one to start the discussion" />
            ) : undefined
          }
        />
      </ForumContext>
      {panel.isRaised ? (
        <Composer key={writeCount} forum={forum} autoFocus={writeCount > 0} />
      ) : (
        <View style={styles.addPlace}>
          <IconButton
            icon={
              <View style={styles.add}>
                <Ionicons name="add" size={26} color={palette.pureWhite} />
              </View>
            }
            label="Add a comment"
            onPress={write}
          />
        </View>
      )}
      <CustomDeleteModal
        isVisible={!!toDelete}
        infoText="Delete comment"
        subText="Are you sure you want to delete your comment?"
        option1="No, don't delete"
        option2="Delete"
        closeModal={closeDialog}
        onContinue={closeDialog}
        onDone={() => {
          closeDialog();
          if (toDelete) forum.remove(toDelete);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: { paddingTop: 12, paddingBottom: 64 },
  composer: { borderTopWidth: 1, borderColor: palette.seperator },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 16,
    paddingRight: 8,
    backgroundColor: palette.itemSep,
  },
  inputRow: { flexDirection: 'row', alignItems: 'flex-end', gap: 4, padding: 8, paddingLeft: 16 },
  box: {
    flex: 1,
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 22,
    backgroundColor: palette.itemSep,
  },
  input: { maxHeight: 110, fontSize: 16, color: palette.textBlack },
  addPlace: { position: 'absolute', right: 12, bottom: 12 },
  add: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: themeColors.primary_color,
  },
});
