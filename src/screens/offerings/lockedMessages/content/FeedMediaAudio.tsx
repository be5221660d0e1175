import { useEffect, useId } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { LockedAudio } from '@/api/account/lockedMessages';
import { cleanRecorder, currentSound } from '@/components/audio/audioPlayer';
import { CustomAudioPlayer } from '@/components/audio/CustomAudioPlayer';
import { RemoveButton } from '@/components/buttons/RemoveButton';

import { keyOf } from '../attachments/attachmentRules';
import { CARD_PADDING, useCardWidth } from './cardParts';
import { PositionTag } from './tiles';

function Clip({ clip }: { clip: LockedAudio }) {
  const id = useId();
  // Without its tile nothing could stop the clip.
  useEffect(() => () => void (currentSound.get()?.id === id && cleanRecorder()), [id]);
  return <CustomAudioPlayer id={id} asset_url={clip.url} audio_length={(clip.duration ?? 0) / 1000} />;
}

type Props = { clips: LockedAudio[]; /** Makes the strip editable. */ onRemove?: (index: number) => void };

export function FeedMediaAudio({ clips, onRemove }: Props) {
  const width = useCardWidth();
  return (
    <ScrollView
      horizontal
      pagingEnabled={!onRemove}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={onRemove && styles.editable}
    >
      {clips.map((clip, index) => (
        <View key={keyOf(clip)} style={onRemove ? { width: width - 70 } : [styles.wide, { width }]}>
          <View>
            <Clip clip={clip} />
            <PositionTag word="Audio" index={index} count={clips.length} isLeft={!!onRemove} />
            {onRemove && <RemoveButton label={`Remove audio ${index + 1}`} onPress={() => onRemove(index)} />}
          </View>
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  editable: { gap: 8, padding: 8 },
  wide: { paddingHorizontal: CARD_PADDING },
});
