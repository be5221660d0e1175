import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { VirtualizedView } from '@/components/lists/VirtualizedView';
import { Text } from '@/components/text/Text';
import { useBackKey } from '@/components/useBackKey';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';

import { AvatarSamples } from './AvatarSamples';
import { ButtonSamples } from './ButtonSamples';
import { ContactSamples } from './ContactSamples';
import { DialogSamples } from './DialogSamples';
import { FormSamples } from './FormSamples';
import { HeaderSamples } from './HeaderSamples';
import { PickerSamples } from './PickerSamples';
import { ReadingSamples } from './ReadingSamples';
import { ScreenSamples } from './ScreenSamples';
import { TextSamples } from './TextSamples';
import { FullScreenSample, VideoSamples } from './VideoSamples';

const groups = {
  Texts: TextSamples,
  Headers: HeaderSamples,
  'Chips and buttons': ButtonSamples,
  'Avatars and loader': AvatarSamples,
  'Dialogs and messages': DialogSamples,
  Reading: ReadingSamples,
  Videos: VideoSamples,
  Forms: FormSamples,
  'Search and pickers': PickerSamples,
  'Screen layouts': ScreenSamples,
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
      <ScreenHeader title={group ?? 'Components'} customGoBack={goBack} />
      <View style={styles.page}>
        <VirtualizedView key={group}>
          <View style={Content && styles.samples}>
            {Content ? (
              <Content />
            ) : (
              Object.keys(groups).map((name) => (
                <Touchable key={name} label={name} highlight onPress={() => setGroup(name as Group)} style={styles.row}>
                  <Text style={textStyles.body}>{name}</Text>
                </Touchable>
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
});
