import type { ReactElement } from 'react';
import { StyleSheet, Text as PlainText, View } from 'react-native';

import type { NetworkPerson } from '@/api/community/network';
import { Touchable } from '@/components/buttons/Touchable';
import { Text } from '@/components/text/Text';
import { useWording } from '@/components/text/wording';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { networkStyles } from '@/features/chats/networkStyles';
import { NothingFound } from '@/features/chats/SearchPage';
import { fullName } from '@/lib/format/words';
import { navigate } from '@/navigation/rootNavigation';

import { PeopleGrid } from '../people/PeopleGrid';
import { useDirectChat } from '../people/useDirectChat';
import { WavingHand } from '../people/WavingHand';
import { PersonPicture } from '../PersonPicture';
import { SectionBar } from '../SectionBar';
import { DiscoverBar } from './bars';
import { sizeOf } from './filters';
import { Strip } from './Strip';
import type { usePeople } from './usePeople';
import type { WaveState } from './useWaves';

type CardProps = { person: NetworkPerson & { wave: WaveState }; onWave: () => void };

function LandedCard({ person: { user_id: userID, profile_obj, wave }, onWave }: CardProps) {
  const wording = useWording();
  const name = fullName(profile_obj);
  const location = profile_obj.address?.location;
  const isWaved = wave === 'waved';
  const label = isWaved ? 'Waved' : 'Wave';
  return (
    <View testID={`landed:${userID}`} style={styles.card}>
      <Touchable
        label={[name, location].filter(Boolean).join(', ')}
        onPress={() => navigate('PeopleProfile', { userID })}
        style={styles.about}
      >
        <PersonPicture person={profile_obj} size={81} fontSize={35} />
        <PlainText numberOfLines={1} style={[networkStyles.name, styles.line, styles.name]}>
          {name}
        </PlainText>
        <PlainText numberOfLines={1} style={[networkStyles.grey, styles.line]}>
          {location}
        </PlainText>
      </Touchable>
      <Touchable
        label={`${wording(label)} to ${name}`}
        disabled={wave !== 'open'}
        onPress={onWave}
        style={[styles.wave, isWaved && styles.waved]}
      >
        <WavingHand />
        <Text style={[styles.waveLabel, isWaved && styles.wavedLabel]}>{label}</Text>
      </Touchable>
    </View>
  );
}

type Props = { people: ReturnType<typeof usePeople>; top: ReactElement; onFilter: () => void };

export function PeopleTab({ people, top, onFilter }: Props) {
  const { message, wave, dialog } = useDirectChat();
  const header = (
    <View style={!people.isLoaded && styles.aboveSkeleton}>
      {top}
      {people.hasLanded && (
        <>
          <SectionBar title="People just landed:" />
          <Strip
            items={people.landed}
            paging={people.landedPaging}
            keyOf={({ user_id }) => user_id}
            renderItem={(person) => (
              <LandedCard person={person} onWave={() => wave(person.user_id, () => people.markWaved(person.user_id))} />
            )}
          />
        </>
      )}
      {people.isLoaded && (
        <DiscoverBar
          title="Discover New People:"
          filterSize={sizeOf(people.filter)}
          onSearch={() => navigate('PeopleSearch')}
          onFilter={onFilter}
        />
      )}
    </View>
  );
  return (
    <>
      <PeopleGrid
        query={people.grid}
        onMessage={message}
        header={header}
        empty={<NothingFound text="No New People" />}
      />
      {dialog}
    </>
  );
}

const styles = StyleSheet.create({
  aboveSkeleton: { paddingBottom: 16 },
  card: { width: 144, gap: 8, marginRight: 8, padding: 12, borderRadius: 12, backgroundColor: palette.pureWhite },
  about: { alignItems: 'center' },
  line: { alignSelf: 'stretch', minHeight: 20, textAlign: 'center' },
  name: { marginTop: 8 },
  wave: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderRadius: 8,
    backgroundColor: palette.bgGold,
  },
  waved: { opacity: 1, backgroundColor: palette.blackBase3 },
  waveLabel: { ...textStyles.label, fontSize: 15, color: palette.blackBase3 },
  wavedLabel: { color: palette.bgGold },
});
