import Ionicons from '@expo/vector-icons/Ionicons';
import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';

import { IconButton } from '@/components/buttons/IconButton';
import { HEADER_HEIGHT } from '@/components/sizes';
import { Announced } from '@/components/text/Announced';
import { useWording } from '@/components/text/wording';
import { useBackKey } from '@/components/useBackKey';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

import { ChatPicture } from '../look/ChatPicture';
import { NameWithBadge } from '../look/NameWithBadge';
import type { InListSearch } from '../search/useInListSearch';

type Props = {
  title?: string;
  subtitle?: string;
  image?: string;
  verified?: boolean;
  /** The white networking theme, the only one with a search. */
  isLight?: boolean;
  search?: InListSearch;
  /** Screen reader text for what pressing the picture or the title opens. */
  leadsTo: string;
  onBack: () => void;
  onPicture?: () => void;
  onTitle?: () => void;
  /** Rendered at the right end. */
  children?: ReactNode;
};

function SearchRow({ search }: { search: InListSearch }) {
  const wording = useWording();
  useBackKey(useIsFocused(), search.close);
  return (
    <View>
      <View style={styles.search}>
        <Ionicons name="search" size={20} color={palette.grayLight} />
        <TextInput
          accessibilityLabel="Search this chat"
          placeholder={wording('Search')}
          placeholderTextColor={palette.hint}
          onChangeText={search.setText}
          autoFocus
          returnKeyType="search"
          style={styles.field}
        />
        <IconButton icon="close" label="Close search" color={palette.grayLight} onPress={search.close} />
      </View>
      {search.note ? <Announced style={styles.note}>{search.note}</Announced> : null}
    </View>
  );
}

/** The header bar of every conversation. */
export function ChatBar(props: Props) {
  const { title, subtitle, image, verified, isLight = false, search, leadsTo, onBack, onPicture, onTitle } = props;
  const color = isLight ? palette.black : palette.pureWhite;
  return (
    <View style={isLight ? styles.light : styles.branded}>
      <View style={styles.bar}>
        <IconButton icon="arrow-back" label="Back" color={color} onPress={onBack} />
        {image || title ? (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={leadsTo}
            disabled={!onPicture}
            onPress={onPicture}
            style={styles.picture}
          >
            <ChatPicture uri={image} name={title} size={40} keepsCase />
          </Pressable>
        ) : null}
        <Pressable
          accessibilityRole={onTitle && title ? 'button' : undefined}
          accessibilityHint={leadsTo}
          disabled={!onTitle}
          onPress={onTitle}
          style={({ pressed }) => [styles.texts, pressed && styles.pressed]}
        >
          <NameWithBadge
            name={title}
            verified={verified}
            badgeColor={color}
            style={{ color, fontSize: isLight ? 18 : 17 }}
          />
          {subtitle ? (
            <Text numberOfLines={1} style={[styles.subtitle, { color }]}>
              {subtitle}
            </Text>
          ) : null}
        </Pressable>
        {isLight && search && <IconButton icon="search" label="Search" color={color} onPress={search.open} />}
        {props.children}
      </View>
      {isLight && search?.isOpen && <SearchRow search={search} />}
    </View>
  );
}

const styles = StyleSheet.create({
  branded: { backgroundColor: themeColors.header_color },
  light: { borderBottomWidth: 1, borderBottomColor: palette.seperator, backgroundColor: palette.pureWhite },
  bar: { flexDirection: 'row', alignItems: 'center', minHeight: HEADER_HEIGHT, paddingHorizontal: 4 },
  picture: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, justifyContent: 'center', minHeight: 44, paddingHorizontal: 8 },
  pressed: { opacity: 0.6 },
  subtitle: { ...fontStyles.CircularStdLight, fontSize: 13, lineHeight: 18 },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginHorizontal: 16,
    marginBottom: 8,
    paddingLeft: 12,
    borderRadius: 12,
    backgroundColor: palette.itemSep,
  },
  field: {
    flex: 1,
    minWidth: 0,
    minHeight: 44,
    fontSize: 16,
    color: palette.textBlack,
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  note: { marginHorizontal: 16, marginBottom: 8, fontSize: 14, lineHeight: 20, color: palette.grayLight },
});
