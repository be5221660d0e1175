import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/text/Text';
import { offeringGrounds, palette } from '@/config/palette';

import { open1V1 } from '../destinations';
import { OfferingFrame, type OfferingProps, panel } from './OfferingFrame';
import { onlyAt } from './texts';

export function One2OneFeed({ item }: OfferingProps) {
  const isVideo = item.service_type?.includes('video');
  return (
    <OfferingFrame
      title={item.title}
      colors={offeringGrounds.service}
      price={onlyAt(item)}
      buttonColor={palette.black}
      onPress={() => open1V1(item)}
    >
      <View style={styles.tag}>
        <Text numberOfLines={1} style={[panel.text, panel.dark]}>
          <Text>One to One</Text> With {item.creator_name}
        </Text>
      </View>
      <View style={[panel.barred, styles.bar]}>
        <Text numberOfLines={2} style={[panel.title, panel.dark]}>
          {item.title}
        </Text>
      </View>
      <View style={[styles.tag, panel.row, styles.call]}>
        <View style={styles.badge}>
          <Ionicons name={isVideo ? 'videocam' : 'call'} size={14} color={palette.pureWhite} />
        </View>
        <Text style={[panel.text, panel.dark]}>
          {item.duration} min {isVideo ? 'video call' : 'phone call'}
        </Text>
      </View>
    </OfferingFrame>
  );
}

const styles = StyleSheet.create({
  tag: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    paddingVertical: 4,
    paddingHorizontal: 12,
    borderRadius: 999,
    backgroundColor: palette.pureWhite,
  },
  bar: { borderColor: palette.black },
  call: { paddingLeft: 4 },
  badge: { padding: 6, borderRadius: 999, backgroundColor: palette.black },
});
