import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/text/Text';
import { offeringGrounds, palette } from '@/config/palette';

import { openPage } from '../destinations';
import { OfferingFrame, type OfferingProps, panel } from './OfferingFrame';
import { courseTitle, onlyAt, watchText } from './texts';

export function CourseFeed({ item }: OfferingProps) {
  const [first, second] = courseTitle(item.title);
  return (
    <OfferingFrame
      title={item.title}
      colors={offeringGrounds.course}
      price={onlyAt(item)}
      buttonColor={palette.black}
      onPress={() => openPage(item)}
    >
      <View style={panel.barred}>
        <Text numberOfLines={2} style={panel.title}>
          {first && `${first} `}
          <Text style={panel.accent}>{second}</Text>
        </Text>
        <Text numberOfLines={1} style={panel.text}>
          by {item.creator_name}
        </Text>
      </View>
      <View style={styles.box}>
        <Text style={[panel.text, panel.dark]}>Course - {item.no_of_lessons} Lessons</Text>
        <Text style={[panel.text, panel.dark]}>[{item.language}]</Text>
      </View>
      <View style={panel.row}>
        <Text style={panel.text}>{watchText(item)}</Text>
        {item.available_on_desktop && <Ionicons name="desktop-outline" size={18} color={palette.pureWhite} />}
        {item.available_on_mobile && <Ionicons name="phone-portrait-outline" size={18} color={palette.pureWhite} />}
      </View>
    </OfferingFrame>
  );
}

const styles = StyleSheet.create({
  box: {
    width: 190,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: palette.offeringAccent,
  },
});
