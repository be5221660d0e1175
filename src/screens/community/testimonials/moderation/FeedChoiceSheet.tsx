import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { StyleSheet, Text as PlainText, View } from 'react-native';

import type { Space } from '@/api/community/spaces';
import { Button } from '@/components/buttons/Button';
import { IconButton } from '@/components/buttons/IconButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Sheet } from '@/components/overlays/Sheet';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { toggled } from '@/lib/lists';

import { firstOf, hasAll, toggleAll } from './feedChoice';

type RowProps = { name: string; isTicked: boolean; disabled: boolean; onPress: () => void };

const Row = ({ name, isTicked, ...press }: RowProps) => (
  <Touchable role="checkbox" label={name} aria-checked={isTicked} highlight style={styles.row} {...press}>
    <Ionicons
      name={isTicked ? 'checkbox' : 'square-outline'}
      size={24}
      color={isTicked ? themeColors.primary_color : palette.hint}
    />
    <PlainText style={styles.name}>{name}</PlainText>
  </Touchable>
);

type Props = {
  spaces: Space[];
  initial: string[];
  isSharing: boolean;
  onShare: (spaceIds: string[]) => void;
  onClose: () => void;
};

/** Opens on mount. */
export function FeedChoiceSheet({ spaces, initial, isSharing, onShare, onClose }: Props) {
  const [chosen, setChosen] = useState(initial);
  const [showsAll, setShowsAll] = useState(false);
  const ids = spaces.map(({ space_id }) => space_id);
  const shown = showsAll ? spaces : firstOf(spaces);

  const header = (
    <View style={styles.header}>
      <Text role="heading" style={styles.title}>
        Select feed/s for Testimonial sharing
      </Text>
      <IconButton
        icon={<Ionicons name="close" size={20} color={palette.textBlack} style={styles.disc} />}
        label="Close"
        onPress={onClose}
      />
    </View>
  );
  const footer = (
    <View style={styles.footer}>
      <View style={styles.share}>
        <Button label="Share" disabled={!chosen.length} busy={isSharing} onPress={() => onShare(chosen)} />
      </View>
    </View>
  );

  return (
    <Sheet visible label="Feeds" height={60} frame={{ header, footer }} onClose={onClose}>
      <Text style={styles.note}>
        <Text style={[textStyles.caption, fontStyles.CircularStdBold]}>Note :</Text>{' '}
        <Text style={textStyles.caption}>
          The currently selected feed is the one the user created the testimonial form
        </Text>
      </Text>
      <Row
        name="All feeds"
        isTicked={hasAll(chosen, ids)}
        disabled={isSharing}
        onPress={() => setChosen(toggleAll(chosen, ids))}
      />
      {shown.map(({ space_id, name }) => (
        <Row
          key={space_id}
          name={name}
          isTicked={chosen.includes(space_id)}
          disabled={isSharing}
          onPress={() => setChosen(toggled(chosen, space_id))}
        />
      ))}
      {shown.length < spaces.length && (
        <Touchable label="Show more" onPress={() => setShowsAll(true)} style={styles.row}>
          <Text style={styles.more}>Show more</Text>
        </Touchable>
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingTop: 12, paddingLeft: 16, paddingRight: 8 },
  title: { ...textStyles.heading, flex: 1 },
  disc: { padding: 6, borderRadius: 16, overflow: 'hidden', backgroundColor: palette.grayVar3 },
  note: { ...textStyles.caption, marginHorizontal: 16, marginBottom: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  name: { ...textStyles.body, flex: 1 },
  more: { ...textStyles.body, color: themeColors.primary_color, textDecorationLine: 'underline' },
  footer: { paddingHorizontal: 16, paddingVertical: 12, borderTopWidth: 1, borderColor: palette.seperator },
  share: { minWidth: 120, alignSelf: 'flex-end' },
});
