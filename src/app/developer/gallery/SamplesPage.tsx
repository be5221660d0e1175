import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { Text } from '@/components/text/Text';
import { useBackKey } from '@/components/useBackKey';
import { VirtualizedView } from '@/components/lists/VirtualizedView';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

import { AvatarSamples } from './AvatarSamples';
import { ContactSamples } from './ContactSamples';
import { DialogSamples } from './DialogSamples';
import { FormSamples } from './FormSamples';
import { HeaderSamples } from './HeaderSamples';
import { ReadingSamples } from './ReadingSamples';
import { TextSamples } from './TextSamples';
import { FullScreenSample, VideoSamples } from './VideoSamples';

const groups = {
  Texts: TextSamples,
  Headers: HeaderSamples,
  'Avatars and loader': AvatarSamples,
  'Dialogs and messages': DialogSamples,
  Reading: ReadingSamples,
  Videos: VideoSamples,
  Forms: FormSamples,
  Contacts: ContactSamples,
};

type Group = keyof typeof groups;

/** The gallery: every shared component in each of its states. */
export default function SamplesPage({ onLeave }: { onLeave: () => void }) {
  const [group, setGroup] = useState<Group>();
  const Content = group && groups[group];
  const goBack = () => (group ? setGroup(undefined) : onLeave());
  useBackKey(true, goBack);

  return (
    <View style={styles.screen}>
      <ScreenHeader title={group ?? 'Samples'} customGoBack={goBack} />
      <View style={styles.page}>
        <VirtualizedView key={group}>
          <View style={Content && styles.samples}>
            {Content ? (
              <Content />
            ) : (
              Object.keys(groups).map((name) => (
                <Pressable
                  key={name}
                  accessibilityRole="button"
                  onPress={() => setGroup(name as Group)}
                  style={({ pressed }) => [styles.row, pressed && styles.pressed]}
                >
                  <Text style={styles.name}>{name}</Text>
                </Pressable>
              ))
            )}
          </View>
        </VirtualizedView>
      </View>
      <FullScreenSample />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: themeColors.header_color },
  page: { flex: 1, backgroundColor: palette.pureWhite },
  samples: { padding: 16, paddingBottom: 40, gap: 24 },
  row: {
    minHeight: 56,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: palette.seperator,
  },
  pressed: { backgroundColor: palette.itemSep },
  name: { fontSize: 16 },
});
