import Ionicons from '@expo/vector-icons/Ionicons';
import { LinearGradient } from 'expo-linear-gradient';
import { lazy, Suspense, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { Avatar } from '@/components/avatars/Avatar';
import { Touchable } from '@/components/buttons/Touchable';
import { Image } from '@/components/pictures/Image';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';

import { type CardContent, mediaOf, shortened } from './rules';

const ImageViewer = lazy(() => import('@/components/pictures/ImageViewer'));
const TestimonialVideo = lazy(() => import('./TestimonialVideo'));

const MEDIA_HEIGHT = 200;

function Picture({ url, opens }: { url: string; opens: boolean }) {
  const [isOpen, setIsOpen] = useState(false);
  const picture = <Image source={url} contentFit="contain" transition={150} style={styles.picture} />;
  if (!opens) return <View style={styles.square}>{picture}</View>;
  return (
    <>
      <Touchable label="Open picture" onPress={() => setIsOpen(true)}>
        {picture}
      </Touchable>
      <Suspense>{isOpen && <ImageViewer pictures={[url]} onClose={() => setIsOpen(false)} />}</Suspense>
    </>
  );
}

type AuthorProps = NonNullable<CardContent['user_obj']> & { isWhole: boolean };

const Author = ({ name, designation, profile_pic, isWhole }: AuthorProps) => (
  <View style={styles.author}>
    <Avatar uri={profile_pic} name={name} size={40} fontSize={18} />
    <View style={styles.names}>
      <Text style={styles.name}>{isWhole ? name : shortened(name)}</Text>
      {designation ? <Text style={styles.designation}>{isWhole ? designation : shortened(designation)}</Text> : null}
    </View>
  </View>
);

const Stars = ({ rating }: { rating: number }) => (
  <View accessible role="img" aria-label={`${rating} of 5 stars`} style={styles.stars}>
    {[0, 1, 2, 3, 4].map((star) => (
      <Ionicons key={star} name="star" size={20} color={star < rating ? '#FFE34F' : '#C4C4C4'} />
    ))}
  </View>
);

type Props = {
  testimonial: CardContent;
  width: number;
  place: 'strip' | 'list' | 'preview';
  /** Replaces the video's own way to full screen. */
  onFullScreen?: () => void;
};

export function TestimonialCard({ testimonial, width, place, onFullScreen }: Props) {
  const { text, rating, user_obj } = testimonial;
  const media = mediaOf(testimonial);
  const isPreview = place === 'preview';
  const hasWholeName = isPreview || (place === 'list' && !!media && !!text);
  const quote = text ? <Text style={styles.quote}>{`"${text}"`}</Text> : null;
  return (
    <LinearGradient
      colors={['#696969', '#333334']}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={[styles.card, { width }]}
    >
      {media ? (
        <View style={[styles.media, isPreview && !text && styles.alone]}>
          <Suspense>
            {media.isVideo ? (
              <TestimonialVideo media={media} onFullScreen={onFullScreen} />
            ) : (
              <Picture url={media.url} opens={!isPreview} />
            )}
          </Suspense>
        </View>
      ) : (
        quote && <View style={styles.box}>{quote}</View>
      )}
      {(media || quote) && user_obj && <Author {...user_obj} isWhole={hasWholeName} />}
      {media && quote}
      {rating ? <Stars rating={rating} /> : null}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, padding: 16, borderRadius: 12 },
  media: { height: MEDIA_HEIGHT, borderRadius: 8, overflow: 'hidden', backgroundColor: palette.black },
  alone: { marginBottom: 52 },
  picture: { height: MEDIA_HEIGHT },
  square: { width: MEDIA_HEIGHT, alignSelf: 'center' },
  box: { flexGrow: 1, width: 240, maxWidth: '100%', minHeight: 240, alignSelf: 'center', justifyContent: 'center' },
  quote: { fontSize: 16, lineHeight: 24, color: palette.pureWhite },
  author: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  names: { flex: 1 },
  name: { ...fontStyles.CircularStdBold, fontSize: 15, color: palette.pureWhite },
  designation: { marginTop: 2, fontSize: 13, color: palette.gainsboro },
  stars: { flexDirection: 'row', gap: 4 },
});
