import Ionicons from '@expo/vector-icons/Ionicons';
import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text as PlainText, View } from 'react-native';

import { communityApi, requireRecord } from '@/api';
import type { CommunityPreview } from '@/api/community/communities';
import { RoundView } from '@/components/avatars/RoundView';
import { Chip, ChipRow } from '@/components/buttons/Chip';
import { IconButton } from '@/components/buttons/IconButton';
import { Image } from '@/components/pictures/Image';
import { QueryView } from '@/components/query/QueryView';
import { ActivityText } from '@/components/text/ActivityText';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { SocialLinks } from '@/features/people/SocialLinks';
import { formatCount } from '@/lib/format/numbers';
import { fullName } from '@/lib/format/words';
import type { ScreenProps } from '@/navigation/params';
import { goBack } from '@/navigation/rootNavigation';
import { useAppSelector } from '@/state/store';

import { MediaStrip } from './MediaStrip';

const Count = ({ count, icon, label }: { count?: number; icon: ReactNode; label: string }) => (
  <View style={styles.count}>
    <PlainText style={styles.number}>{formatCount(count)}</PlainText>
    <View style={styles.countLabel}>
      {icon}
      <Text style={textStyles.note}>{label}</Text>
    </View>
  </View>
);

function Page({ record }: { record: CommunityPreview }) {
  const { name = '', community_pic, category = [], description, media_object = [], social_links = [] } = record;
  const isOwner = useAppSelector(({ communityMetadata }) => !!communityMetadata.isOwner);
  const creator = fullName(record.creator_profile);
  const links = social_links.filter((link) => link?.url);
  const membersIcon = <Ionicons aria-hidden name="people" size={16} color={palette.grayLight} />;
  return (
    <>
      <Image source={record.community_banner_pic || null} contentFit="cover" style={styles.banner} />
      <View style={styles.head}>
        {community_pic ? (
          <Image source={community_pic} contentFit="cover" style={[styles.picture, styles.placeholder]} />
        ) : (
          <RoundView char={[...name][0] ?? ' '} fontSize={40} style={styles.picture} />
        )}
        <PlainText role="heading" numberOfLines={2} style={styles.name}>
          {name}
        </PlainText>
        {!!creator && <Text style={styles.centred}>{`by ${creator}`}</Text>}
      </View>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.counts}>
          <Count count={record.total_users} icon={membersIcon} label="Members" />
          <Count count={record.online_count} icon={<View style={styles.online} />} label="Online" />
        </View>
        <View style={styles.rule} />
        {category.length > 0 && (
          <ChipRow style={styles.categories}>
            {category.map((text, index) => (
              <Chip key={index} label={text} color={palette.mainBlue} style={styles.category} />
            ))}
          </ChipRow>
        )}
        {!!description?.trim() && (
          <ActivityText
            caption={description}
            numberOfLines={3}
            moreLabel="Read More"
            bodyStyle={styles.description}
            moreStyle={styles.more}
          />
        )}
        {!!(category.length || description?.trim()) && <View style={styles.rule} />}
        {media_object.length > 0 && <MediaStrip items={media_object} isPreview={isOwner} />}
        {links.length > 0 && (
          <View style={styles.follow}>
            <Text style={styles.centred}>{['Follow', creator, 'also on'].filter(Boolean).join(' ')}</Text>
            <SocialLinks links={links} size={25} gap={12} isPreview={isOwner} />
          </View>
        )}
      </ScrollView>
    </>
  );
}

/** The community's public page. */
export default function UserLandingPage({ route: { params } }: ScreenProps<'UserLandingPage'>) {
  const community_url_identifier = useAppSelector(({ community }) => community.community_url_identifier ?? '');
  const preview = params?.profileData;
  const query = useQuery({
    queryKey: ['communityPage', community_url_identifier],
    queryFn: async () =>
      requireRecord((await communityApi.getCommunityDetails({ community_url_identifier })).data, 'name'),
    enabled: !preview,
    gcTime: 0,
  });
  return (
    <View style={styles.page}>
      <IconButton icon="arrow-back" label="Back" color={palette.black} onPress={goBack} style={styles.back} />
      {preview ? (
        <Page record={preview} />
      ) : (
        <QueryView query={query}>{(record) => <Page record={record} />}</QueryView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: palette.pureWhite },
  back: { position: 'absolute', zIndex: 1, top: 12, left: 12, borderRadius: 22, backgroundColor: palette.pureWhite },
  banner: { height: 200, backgroundColor: palette.grayVar3 },
  head: { alignItems: 'center', gap: 4, paddingHorizontal: 16, paddingBottom: 8 },
  picture: { width: 92, height: 92, marginTop: -45, borderWidth: 3, borderRadius: 20, borderColor: palette.pureWhite },
  placeholder: { backgroundColor: palette.grayVar3 },
  name: { ...textStyles.title, textAlign: 'center' },
  centred: { ...textStyles.note, textAlign: 'center' },
  content: { gap: 16, paddingTop: 8, paddingBottom: 24 },
  counts: { flexDirection: 'row', justifyContent: 'center', gap: 40 },
  count: { alignItems: 'center' },
  number: { ...textStyles.heading, minHeight: 24 },
  countLabel: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  online: { width: 12, height: 12, borderWidth: 3, borderRadius: 6, borderColor: '#4DB429' },
  rule: { height: 1, marginHorizontal: 16, backgroundColor: palette.seperator },
  categories: { justifyContent: 'space-evenly', marginHorizontal: 16, marginVertical: -6 },
  category: { borderColor: '#EFF3FF', backgroundColor: '#EFF3FF' },
  description: { marginHorizontal: 16, marginVertical: 0 },
  more: { color: themeColors.primary_color },
  follow: { alignItems: 'center', marginTop: 8, paddingHorizontal: 16 },
});
