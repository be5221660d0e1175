import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { Avatar } from '@/components/avatars/Avatar';
import { Button } from '@/components/buttons/Button';
import { IconButton } from '@/components/buttons/IconButton';
import { Sheet } from '@/components/overlays/Sheet';
import { SheetHeader, SheetRow } from '@/components/overlays/sheetParts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

import type { FeedChoice } from './useFeedChoice';

const Row = ({ name, selected, onPress }: { name: string; selected: boolean; onPress: () => void }) => (
  <SheetRow
    role="checkbox"
    label={name}
    checked={selected}
    before={<Avatar name={name} size={24} />}
    mark={
      <Ionicons
        name={selected ? 'checkbox' : 'square-outline'}
        size={24}
        color={selected ? themeColors.primary_color : palette.gray}
      />
    }
    onPress={onPress}
  />
);

type Props = { visible: boolean; choice: FeedChoice; onClose: () => void };

/** Selections apply immediately, however the sheet is closed. */
export const FeedModal = ({ visible, choice, onClose }: Props) => (
  <Sheet label="Feeds" visible={visible} onClose={onClose} height={75}>
    <SheetHeader title="Post in feed/s">
      <IconButton icon="close" label="Close" color={palette.textBlack} onPress={onClose} />
    </SheetHeader>
    <Row name="Select All" selected={choice.selectAll} onPress={choice.selectAllFeeds} />
    {choice.feeds.map(({ space_id, name, selected }) => (
      <Row key={space_id} name={name} selected={selected} onPress={() => choice.selectFeed(space_id)} />
    ))}
    <View style={styles.foot}>
      <Button label="Select" onPress={onClose} />
    </View>
  </Sheet>
);

const styles = StyleSheet.create({ foot: { paddingHorizontal: 16, paddingTop: 16 } });
