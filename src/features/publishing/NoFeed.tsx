import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';
import { navigate } from '@/navigation/rootNavigation';
import { useAppSelector } from '@/state/store';

import { NO_FEED } from './useFeedChoice';

/** Takes the place of a choice of feeds in a community that has none. */
export function NoFeed() {
  const isOwner = useAppSelector(({ communityMetadata }) => communityMetadata.isOwner);
  return (
    <View style={styles.row}>
      <Text style={[textStyles.note, styles.text]}>{NO_FEED}</Text>
      {isOwner && <Button quiet compact label="Add New Feed" onPress={() => navigate('AddFeed')} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flex: 1 },
});
