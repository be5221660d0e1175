import Ionicons from '@expo/vector-icons/Ionicons';
import { LinearGradient } from 'expo-linear-gradient';
import { lazy, Suspense, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import type { Testimonial } from '@/api/community/testimonials';
import { Image } from '@/components/pictures/Image';
import { Avatar } from '@/components/avatars/Avatar';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';

import { mediaOf, shortened } from './rules';

const ImageViewer = lazy(() => import('@/components/pictures/ImageViewer'));
const TestimonialVideo = lazy(() => import('./TestimonialVideo'));

const MEDIA_HEIGHT = 200;

function Picture({ url }: { url: string }) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Pressable accessibilityRole="button" accessibilityLabel="Open picture" onPress={() => setIsOpen(true)}>
        <Image source={url} contentFit="contain" transition={150} style={styles.picture} />
      </Pressable>
      <Suspense>{isOpen && <ImageViewer pictures={[url]} onClose={() => setIsOpen(false)} />}</Suspense>
    </>
  );
}

const Author = ({ name, designation, profile_pic }: NonNullable<Testimonial['user_obj']>) => (
  <View style={styles.author}>
    <Avatar uri={profile_pic} name={name} size={40} fontSize={18} />
    <View>
      <Text style={styles.name}>{shortened(name)}</Text>
      {designation ? <Text style={styles.designation}>{shortened(designation)}</Text> : null}
    </View>
  </View>
);

const Stars = ({ rating }: { rating: number }) => (
  <View accessible role="img" aria-label={`${rating} of 5 stars`} style={styles.stars}>
    {[0, 1, 2, 3, 4].map((star) => (
      <Ionicons key={star} name="star" size={20} color={star < rating ? palette.gold : palette.darkgray} />
    ))}
  </View>
);

export function TestimonialCard({ testimonial, width }: { testimonial: Testimonial; width: number }) {
  const { text, rating, user_obj } = testimonial;
  const media = mediaOf(testimonial);
  const quote = text ? <Text style={styles.quote}>{`"${text}"`}</Text> : null;
  return (
    <LinearGradient colors={[palette.blackVarient, palette.blackBase3]} style={[styles.card, { width }]}>
      {media ? (
        <View style={styles.media}>
          <Suspense>{media.isVideo ? <TestimonialVideo {...media} /> : <Picture url={media.url} />}</Suspense>
        </View>
      ) : (
        quote && <View style={styles.box}>{quote}</View>
      )}
      {(media || quote) && user_obj && <Author {...user_obj} />}
      {media && quote}
      {rating ? <Stars rating={rating} /> : null}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, padding: 16, borderRadius: 12 },
  media: { height: MEDIA_HEIGHT, borderRadius: 8, overflow: 'hidden', backgroundColor: palette.black },
  picture: { height: MEDIA_HEIGHT },
  box: { width: 240, maxWidth: '100%', minHeight: 240, alignSelf: 'center', justifyContent: 'center' },
  quote: { fontSize: 16, lineHeight: 24, color: palette.pureWhite },
  author: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { ...fontStyles.CircularStdMedium, fontSize: 15, color: palette.pureWhite },
  designation: { marginTop: 2, fontSize: 13, color: palette.grayBase1 },
  stars: { flexDirection: 'row', gap: 4 },
});
