import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { Avatar } from '@/components/avatars/Avatar';
import { ActivityText } from '@/components/text/ActivityText';
import { Text } from '@/components/text/Text';
import { offeringGrounds, palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { useAppSelector } from '@/state/store';

import { useKept } from '../../cards/place';
import { openViaUrl } from '../destinations';
import { OfferingFrame, type OfferingProps, panel } from './OfferingFrame';
import { startsAt } from './texts';

const messengers = [
  { key: 'whatsapp', name: 'Whatsapp', icon: 'logo-whatsapp', color: palette.whatsApp },
  { key: 'telegram', name: 'Telegram', icon: 'paper-plane', color: palette.telegram },
] as const;

/** Card for a paid chat, either in this app or on an external messenger. */
export function GroupChannel({ item, rowKey }: OfferingProps) {
  const [isOpen, setIsOpen] = useKept(`description/${rowKey}`, false);
  const { name, community_pic } = useAppSelector(({ community }) => community);
  const messenger = item.type.includes('zove') ? undefined : messengers.find(({ key }) => item.type.includes(key));
  const isChannel = item.type.includes('channel');
  return (
    <OfferingFrame
      title={item.title}
      colors={offeringGrounds.chat}
      price={startsAt(item)}
      priceShare={6}
      buttonColor={themeColors.primary_color}
      onPress={() => openViaUrl(item)}
      band={
        item.description?.trim() ? (
          <View style={styles.band}>
            <ActivityText
              key={rowKey}
              caption={item.description}
              fromComment={isOpen}
              onOpen={() => setIsOpen(true)}
              moreLabel="Read More"
              numberOfLines={2}
              textStyle={styles.description}
              moreStyle={styles.more}
            />
          </View>
        ) : null
      }
    >
      <View aria-hidden style={styles.picture}>
        <Ionicons name={isChannel ? 'megaphone' : 'people'} size={150} color={palette.pureWhite} />
      </View>
      <View style={panel.row}>
        {messenger ? (
          <View style={[styles.logo, { backgroundColor: messenger.color }]}>
            <Ionicons name={messenger.icon} size={18} color={palette.pureWhite} />
          </View>
        ) : (
          <Avatar uri={community_pic} name={name} size={30} />
        )}
        <Text numberOfLines={1} style={panel.text}>
          {messenger?.name ?? name} {isChannel ? 'Channel' : 'Group'}
        </Text>
      </View>
      <Text numberOfLines={2} style={panel.title}>
        {item.title}
      </Text>
    </OfferingFrame>
  );
}

const styles = StyleSheet.create({
  picture: { position: 'absolute', right: -8, top: -4, opacity: 0.12 },
  logo: { width: 30, height: 30, borderRadius: 15, alignItems: 'center', justifyContent: 'center' },
  band: { paddingHorizontal: 16, backgroundColor: palette.lightPrimary },
  description: { fontSize: 14, lineHeight: 20 },
  more: { fontSize: 14, color: themeColors.primary_color },
});
