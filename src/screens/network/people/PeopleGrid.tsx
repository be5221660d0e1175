import type { ReactElement } from 'react';
import { StyleSheet, Text as PlainText, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { LongList, type RowsQuery } from '@/components/lists/LongList';
import { QueryView } from '@/components/query/QueryView';
import { Pulse, RoundShape, Shape } from '@/components/query/Skeleton';
import { palette } from '@/config/palette';
import { Centred } from '@/features/chats/ChatList';
import { networkStyles } from '@/features/chats/networkStyles';
import { fullName } from '@/lib/format/words';
import { navigate } from '@/navigation/rootNavigation';
import { useAppSelector } from '@/state/store';

import { PersonPicture } from '../PersonPicture';
import { type Card, inPairs, withoutRepeats } from './cards';
import { MessageButton } from './MessageButton';

const CARD_HEIGHT = 200;
const GAP = 10;

type OnMessage = (userID: string) => void;

function PersonCard({ card, onMessage }: { card: Card; onMessage: OnMessage }) {
  const { user_id: userID, person, isDisabled } = card;
  const isOwn = useAppSelector(({ communityMetadata }) => communityMetadata.userId === userID);
  const name = fullName(person);
  const details = card.details.filter(Boolean);
  return (
    <View testID={`person:${userID}`} style={styles.card}>
      <Touchable
        label={[name || 'Someone', ...details].join(', ')}
        disabled={isDisabled}
        onPress={() => navigate('PeopleProfile', { userID })}
        style={styles.about}
      >
        <View style={styles.picture}>
          <PersonPicture person={person} size={60} fontSize={30} />
        </View>
        {!!name && (
          <PlainText numberOfLines={1} style={[networkStyles.name, styles.line]}>
            {name}
          </PlainText>
        )}
        {details.map((text, index) => (
          <PlainText key={index} numberOfLines={1} style={[networkStyles.grey, styles.line]}>
            {text}
          </PlainText>
        ))}
      </Touchable>
      {!isOwn && <MessageButton name={name} disabled={isDisabled} onPress={() => onMessage(userID)} />}
    </View>
  );
}

const Skeleton = () => (
  <View role="progressbar" aria-label="Loading">
    {[0, 1].map((row) => (
      <View key={row} style={styles.row}>
        {[0, 1].map((column) => (
          <View key={column} style={styles.card}>
            <Pulse style={styles.shapes}>
              <RoundShape size={60} />
              <Shape width="70%" height={14} />
              <Shape width="50%" />
              <Shape height={44} />
            </Pulse>
          </View>
        ))}
      </View>
    ))}
  </View>
);

type Props = { query: RowsQuery<Card>; onMessage: OnMessage; header?: ReactElement; empty?: ReactElement };

/** People in two columns, with loading and error states below the header. */
export const PeopleGrid = ({ query, onMessage, header, empty }: Props) => (
  <LongList
    query={{ ...query, data: query.data && inPairs(withoutRepeats(query.data)) }}
    keyExtractor={(pair) => pair[0]!.user_id}
    renderItem={({ item: pair }) => (
      <View style={styles.row}>
        {pair.map((card) => (
          <PersonCard key={card.user_id} card={card} onMessage={onMessage} />
        ))}
        {pair.length === 1 && <View style={[styles.card, styles.spacer]} />}
      </View>
    )}
    estimatedItemSize={CARD_HEIGHT + GAP}
    keyboardShouldPersistTaps="handled"
    keyboardDismissMode="on-drag"
    ListHeaderComponent={header}
    ListEmptyComponent={
      <QueryView query={query} loading={<Skeleton />}>
        {() => <Centred>{empty}</Centred>}
      </QueryView>
    }
  />
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: GAP, paddingHorizontal: 16, paddingBottom: GAP },
  card: { flex: 1, minHeight: CARD_HEIGHT, gap: 8, padding: 12, borderRadius: 12, backgroundColor: palette.pureWhite },
  spacer: { opacity: 0 },
  about: { flexGrow: 1, alignItems: 'center', opacity: 1 },
  picture: { marginTop: 4, marginBottom: 8 },
  line: { alignSelf: 'stretch', textAlign: 'center' },
  shapes: { flex: 1, alignItems: 'center', justifyContent: 'space-between' },
});
