import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';

import { IconButton } from '@/components/buttons/IconButton';
import { PlayerButton } from '@/components/player/PlayerButton';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';

type Props = {
  title?: string;
  isFilling: boolean;
  onBack: () => void;
  /** Omit to hide the speed button. */
  onSpeed?: () => void;
  onRotate: () => void;
  onFill: () => void;
};

export function TopBar({ title, isFilling, onBack, onSpeed, onRotate, onFill }: Props) {
  // In portrait, a third of the width would fit neither the buttons nor the title.
  const { width, height } = useWindowDimensions();
  const isWide = width > height;
  return (
    <View pointerEvents="box-none" style={styles.bar}>
      <LinearGradient pointerEvents="none" colors={['#000000B3', '#00000000']} style={StyleSheet.absoluteFill} />
      <View pointerEvents="box-none" style={[styles.buttons, isWide && styles.third]}>
        <PlayerButton icon="arrow-back" label="Back" size={26} onPress={onBack} />
      </View>
      <View pointerEvents="none" style={styles.third}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
      </View>
      <View pointerEvents="box-none" style={[styles.buttons, styles.end, isWide && styles.third]}>
        {onSpeed && (
          <IconButton icon="settings-outline" label="Playback speed" color={palette.pureWhite} onPress={onSpeed} />
        )}
        <PlayerButton icon="screen-rotation" label="Rotate screen" size={22} onPress={onRotate} />
        <PlayerButton
          icon={isFilling ? 'fullscreen-exit' : 'fullscreen'}
          label={isFilling ? 'Fit to screen' : 'Fill screen'}
          size={28}
          onPress={onFill}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', padding: 8, paddingBottom: 24 },
  third: { flex: 1 },
  buttons: { flexDirection: 'row' },
  end: { justifyContent: 'flex-end' },
  title: { ...textStyles.label, color: palette.pureWhite, textAlign: 'center' },
});
