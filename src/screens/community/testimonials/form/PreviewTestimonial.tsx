import { NavigationContext } from '@react-navigation/native';
import { use } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { DialogFrame } from '@/components/dialogs/DialogFrame';
import { useWindowWidth } from '@/components/sizes';
import { openFullScreen } from '@/features/testimonials/fullScreen';
import { marginOf } from '@/features/testimonials/rules';
import { TestimonialCard } from '@/features/testimonials/TestimonialCard';

import type { Draft } from './draft';
import { CornerButton } from './MediaArea';

/** The width that a dialog can have. */
const WIDEST = 400;

export function PreviewTestimonial({ draft, onClose }: { draft: Draft; onClose: () => void }) {
  const navigation = use(NavigationContext);
  const width = useWindowWidth();
  const { text, rating, media, name, designation, profile_pic } = draft;
  const testimonial = { text, rating, media: media ? [media] : [], user_obj: { name, designation, profile_pic } };

  function showFullScreen() {
    onClose();
    if (media) openFullScreen(media);
  }

  return (
    <DialogFrame visible label="Preview" dim={0.88} hidesKeyboard onClose={onClose} style={styles.dialog}>
      <ScrollView style={styles.card}>
        {/* Dialogs render outside the navigator, and the player needs its screen's focus events. */}
        <NavigationContext value={navigation}>
          <TestimonialCard
            testimonial={testimonial}
            width={Math.min(WIDEST, width - marginOf(testimonial))}
            place="preview"
            onFullScreen={showFullScreen}
          />
        </NavigationContext>
      </ScrollView>
      <CornerButton icon="close" label="Close" onPress={onClose} style={styles.close} />
    </DialogFrame>
  );
}

const styles = StyleSheet.create({
  dialog: { alignSelf: 'center', paddingTop: 48 },
  card: { borderRadius: 12 },
  close: { top: 0, right: 0 },
});
