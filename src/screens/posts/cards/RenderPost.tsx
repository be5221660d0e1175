import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Activity } from '@/api/records';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';

import { AudioPost } from './AudioPost';
import type { BodyProps, CardProps } from './card';
import { CardFrame } from './CardFrame';
import { type CardKind, cardKindOf } from './cardKind';
import { DocumentPost } from './DocumentPost';
import { LockedMessage } from './LockedMessage';
import { GalleryPost } from './pictures/GalleryPost';
import { RowKey, useCardPlace } from './place';
import { VideoPost } from './video/VideoPost';
import { MessagePollVoted } from './votes/MessagePollVoted';
import { MessageQuestion } from './votes/MessageQuestion';

/** Renders the nested card of a re-share. A plain text post has no body. */
function MessagePost({ item, fromComment }: BodyProps) {
  if (!item.is_reshare_activity) return null;
  const shared = item.reshare_activity;
  return (
    <View style={styles.shared}>
      {shared?.is_deleted ? (
        <Text style={styles.deleted}>This post is deleted</Text>
      ) : (
        shared && <RenderPost item={shared} isShare fromComment={fromComment} />
      )}
    </View>
  );
}

const caption = (post: Activity) => post.caption ?? '';
const question = (post: Activity) => post.media?.[0]?.question ?? '';

type Row = { Body: ComponentType<BodyProps>; textOf: (post: Activity) => string | undefined; isWide?: true };

const cards: Record<CardKind, Row> = {
  text: { Body: MessagePost, textOf: caption },
  image: { Body: GalleryPost, textOf: caption, isWide: true },
  video: { Body: VideoPost, textOf: (post) => post.caption || undefined, isWide: true },
  document: { Body: DocumentPost, textOf: caption },
  audio: { Body: AudioPost, textOf: caption },
  poll: { Body: MessagePollVoted, textOf: question },
  quiz: { Body: MessageQuestion, textOf: question },
  locked: { Body: LockedMessage, textOf: caption },
};

function Card({ inList, ...props }: CardProps & { inList?: boolean }) {
  const { item, isShare, fromComment } = props;
  const place = useCardPlace(item.activity_id);
  const kind = cardKindOf(item, inList);
  if (!kind) return null;
  const { Body, textOf, isWide } = cards[kind];
  return (
    <CardFrame {...props} place={place} text={textOf(item)} isWide={isWide}>
      <Body item={item} isShare={isShare} fromComment={fromComment} place={place} />
    </CardFrame>
  );
}

/** A standalone post. Footer and menu are hidden by default. */
export const RenderPost = ({ noFooter = true, no3Dot = true, ...card }: CardProps) => (
  <Card {...card} noFooter={noFooter} no3Dot={no3Dot} />
);

/** A post in a list. Its UI state is stored under `rowKey`. */
export const PostRow = ({ rowKey, ...card }: CardProps & { rowKey: string }) => (
  <RowKey value={rowKey}>
    <Card {...card} inList />
  </RowKey>
);

const styles = StyleSheet.create({
  shared: { marginBottom: 8, overflow: 'hidden', borderWidth: 1, borderRadius: 4, borderColor: palette.cardBorder },
  deleted: {
    ...fontStyles.CircularStdMedium,
    margin: 8,
    paddingVertical: 16,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 6,
    borderColor: palette.inputBorder,
    backgroundColor: palette.seperator,
    fontSize: 16,
    textAlign: 'center',
    color: palette.grayLight,
  },
});
