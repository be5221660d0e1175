import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Divider, DrawerRow } from '@/app/home/DrawerRow';
import { Avatar } from '@/components/avatars/Avatar';
import { RoundImage } from '@/components/avatars/RoundImage';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { navigate } from '@/navigation/rootNavigation';
import { goToChatWithCreator } from '@/state/chat/goToChatWithCreator';
import { hasTestimonials, mayChatWithCreator, testimonialsRoute } from '@/state/community/rights';
import { switchFeed } from '@/state/community/switchFeed';
import { useAppSelector } from '@/state/store';

const FIRST_SPACES = 5;

const ChatView = () => (
  <>
    <Divider />
    <DrawerRow label="Chat Support" icon="headset-outline" onPress={() => void goToChatWithCreator()} />
  </>
);

type Spaces = { isExpanded: boolean; showFeeds: () => void; onSelect: () => void };

function Feeds({ isExpanded, showFeeds, onSelect }: Spaces) {
  const { spaces = [], activeSpace } = useAppSelector((state) => state.spaces);
  if (!spaces.length) return null;
  return (
    <>
      <Divider />
      {spaces.length > 1 && <Text style={styles.heading}>Switch your feed</Text>}
      {(isExpanded ? spaces : spaces.slice(0, FIRST_SPACES)).map((space) => (
        <DrawerRow
          key={space.space_id}
          label={space.name}
          icon={<Avatar name={space.name} size={32} fontSize={16} />}
          selected={space.space_id === activeSpace?.space_id}
          onPress={() => {
            onSelect();
            void switchFeed(space);
          }}
        />
      ))}
      {spaces.length > FIRST_SPACES && (
        <DrawerRow
          label={`See ${isExpanded ? 'less' : 'more'} feeds`}
          icon={isExpanded ? 'chevron-up' : 'chevron-down'}
          color={themeColors.primary_color}
          onPress={showFeeds}
        />
      )}
    </>
  );
}

/** The side drawer of a community with feed spaces. */
export default function CustomDrawer({ onSelectCloseDrawer }: { onSelectCloseDrawer: () => void }) {
  const [isExpanded, setIsExpanded] = useState(false);
  const { name, community_pic } = useAppSelector(({ community }) => community);
  const hidesFeed = useAppSelector(({ communityMetadata }) => !!communityMetadata.permissions?.hide_feed);
  const showsTestimonials = useAppSelector(hasTestimonials);
  const testimonials = useAppSelector(testimonialsRoute);
  const showsSupport = useAppSelector(mayChatWithCreator);

  return (
    <View style={styles.fill}>
      <ScrollView contentContainerStyle={styles.list}>
        <View style={styles.community}>
          {community_pic ? <RoundImage uri={community_pic} dia={50} /> : null}
          <Text numberOfLines={2} style={styles.name}>
            {name}
          </Text>
        </View>
        {!hidesFeed && (
          <>
            <Feeds
              isExpanded={isExpanded}
              showFeeds={() => setIsExpanded(!isExpanded)}
              onSelect={onSelectCloseDrawer}
            />
            <Divider />
            <DrawerRow label="Bookmarks" icon="bookmark-outline" onPress={() => navigate('BookmarkLists')} />
            {showsTestimonials && (
              <DrawerRow label="Testimonials" icon="chatbox-ellipses-outline" onPress={() => navigate(testimonials)} />
            )}
          </>
        )}
        {showsSupport && isExpanded && <ChatView />}
      </ScrollView>
      {showsSupport && !isExpanded && <ChatView />}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, paddingBottom: 8 },
  list: { paddingBottom: 8 },
  community: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  name: { ...fontStyles.CircularStdMedium, flex: 1, fontSize: 18, lineHeight: 24, color: palette.textBlack },
  heading: { ...fontStyles.CircularStdMedium, paddingHorizontal: 16, paddingVertical: 8, color: palette.grayLight },
});
