import { StyleSheet, View } from 'react-native';

import type { Tag } from '@/api/records';
import { Sheet } from '@/components/overlays/Sheet';
import { SheetHeader, SheetRow, Tick } from '@/components/overlays/sheetParts';
import { Text } from '@/components/text/Text';
import { useWording } from '@/components/text/wording';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { VerifiedBadge } from '@/features/people/VerifiedBadge';
import { useAppSelector } from '@/state/store';

const ADMIN_POSTS: Tag = { label: 'Admin Posts', value: 'admin' };

type Props = {
  visible: boolean;
  /** The selected tag. */
  tags?: Partial<Tag>;
  /** Called with undefined when the selected tag is pressed again. */
  setTags: (tag: Tag | undefined) => void;
  /** Also called after a selection. */
  onDismiss: () => void;
  /** Set when the sheet is used as the feed's filter; `fromForum` likewise for the forum. */
  fromFeed?: boolean;
  fromForum?: boolean;
};

/** Single-select sheet of the community's categories. */
export default function AddTagsBtmSheet({ visible, tags: chosen, setTags, onDismiss, fromFeed, fromForum }: Props) {
  const categories = useAppSelector(({ community }) => community.tags) ?? [];
  const role = useAppSelector(({ communityMetadata }) => communityMetadata.userRole) ?? '';
  const wording = useWording();
  const seesPremium = fromFeed || role === 'ADMIN' || role.includes('MODERATOR');
  const offered = [
    ...(fromFeed || fromForum ? [ADMIN_POSTS] : []),
    ...categories.filter(({ value }) => seesPremium || value !== 'premium'),
  ];

  if (!offered.length) {
    return (
      <Sheet label="Categories" visible={visible} onClose={onDismiss}>
        <Text style={styles.none}>No categories were added yet for this community.</Text>
      </Sheet>
    );
  }
  return (
    <Sheet label="Categories" visible={visible} onClose={onDismiss} height={60}>
      <SheetHeader title={wording('Filter posts by category')} />
      {offered.map((tag, index) => {
        const isChosen = !!chosen?.value && tag.value === chosen.value;
        return (
          <SheetRow
            key={index}
            role="radio"
            label={wording(tag.label)}
            checked={isChosen}
            badge={
              <>
                {tag.value === ADMIN_POSTS.value && (
                  <VerifiedBadge size={16} color={themeColors.primaryGradient_color} />
                )}
                {isChosen && <Tick />}
              </>
            }
            onPress={() => {
              setTags(isChosen ? undefined : tag);
              onDismiss();
            }}
          />
        );
      })}
      <View style={styles.end} />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  none: { paddingHorizontal: 16, paddingVertical: 12, fontSize: 15, textAlign: 'center', color: palette.grayLight },
  end: { height: 30 },
});
