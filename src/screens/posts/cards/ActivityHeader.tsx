import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { AuthorAvatar } from '@/features/people/AuthorAvatar';
import { AuthorName } from '@/features/people/AuthorName';
import { useCurrentNames } from '@/state/community/author';
import { useAppSelector } from '@/state/store';

import { ThreeDots } from '../actions/ThreeDots';
import type { CardProps } from './card';
import { pillsOf, postTime, shownName } from './headerTexts';

const gradient = [themeColors.primaryGradient_color, themeColors.secondaryGradient_color] as const;

/** A post's author and time, below the pills for its type and tag. */
export function ActivityHeader({ item, no3Dot, isShare }: Pick<CardProps, 'item' | 'no3Dot' | 'isShare'>) {
  const inCompanyMode = useAppSelector(({ community }) => !!community.meta_data?.is_company_needed);
  const author = useCurrentNames(item.user_details);
  const name = shownName({ ...item, user_details: author }, inCompanyMode);
  const pills = pillsOf(item);
  const secondLine = inCompanyMode ? author.company : postTime(item);

  return (
    <View>
      {pills.length > 0 && (
        <View style={styles.pills}>
          {pills.map((text, index) => (
            <LinearGradient
              key={index}
              colors={gradient}
              start={{ x: 0, y: 0 }}
              end={{ x: 1, y: 0 }}
              style={styles.pill}
            >
              <Text numberOfLines={1} style={styles.pillText}>
                {text}
              </Text>
            </LinearGradient>
          ))}
        </View>
      )}
      <View style={styles.author}>
        <AuthorAvatar
          userId={author.user_id}
          uri={author.profile_pic_url}
          name={name}
          size={author.profile_pic_url ? 38 : isShare ? 28 : 36}
          fontSize={isShare ? 12 : 16}
          showBorder={author.is_paid_user}
        />
        <View style={styles.names}>
          <AuthorName
            name={name}
            isVerified={item.is_community_owner || item.is_created_by_moderator || author.is_verified}
            label={author.label}
            labelColor={author.label_color}
            style={[styles.name, isShare && styles.smallName]}
          />
          {!!secondLine && (
            <Text numberOfLines={1} style={[styles.secondLine, isShare && styles.smallSecondLine]}>
              {secondLine}
            </Text>
          )}
        </View>
        {!no3Dot && (
          <View style={styles.menu}>
            <ThreeDots item={item} />
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  pills: { flexDirection: 'row', gap: 12, marginBottom: 10 },
  pill: { flexShrink: 1, borderRadius: 4, paddingHorizontal: 8, paddingVertical: 4 },
  pillText: { ...fontStyles.CircularStdMedium, fontSize: 13, color: palette.pureWhite },
  author: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  names: { flex: 1, gap: 4 },
  // Aligns with the footer's last button.
  menu: { marginRight: -10, marginVertical: -4 },
  // Browsers cut off what leaves the line: Hindi has strokes high above its letters.
  name: { lineHeight: 24, marginVertical: -3 },
  smallName: { fontSize: 14, lineHeight: 22 },
  secondLine: { fontSize: 14, color: palette.activityTimeStamp },
  smallSecondLine: { fontSize: 12 },
});
