import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import type { IconName } from '@/components/icons';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';

type Kind = { before?: string; icon?: IconName; after?: string; color?: string };

const whatsApp = { icon: 'logo-whatsapp', after: 'WhatsApp', color: palette.whatsApp } as const;
const telegram = { icon: 'paper-plane', after: 'Telegram', color: palette.telegram } as const;

const KINDS: Partial<Record<string, Kind>> = {
  'automationgroups whatsapp_group': { before: 'Group on', ...whatsApp },
  'automationgroups telegram_group': { before: 'Group on', ...telegram },
  'automationgroups telegram_channel': { before: 'Channel on', ...telegram },
  lockedMessage: { icon: 'lock-closed', after: 'Locked Message' },
  groups: { before: 'Group on', after: 'Zove', color: palette.chipBorder },
  channels: { before: 'Channel on', after: 'Zove', color: palette.chipBorder },
  webinars: { before: 'Webinar on zoom', icon: 'videocam', color: palette.zoomBlue },
  courses: { before: 'Course', icon: 'school', color: palette.offeringAccent },
};

/** The kind of an offering. Renders nothing for an unknown one. */
export function OffeingType({ type, c_type }: { type: string; c_type?: string }) {
  const kind = KINDS[type === 'automationgroups' ? `${type} ${c_type}` : type];
  if (!kind) return null;
  const { before, icon, after, color = palette.pureWhite } = kind;
  return (
    <View style={styles.chip}>
      {before && <Text style={styles.text}>{before}</Text>}
      {icon && <Ionicons aria-hidden name={icon} size={13} color={color} />}
      {after && <Text style={[styles.text, fontStyles.CircularStdMedium, { color }]}>{after}</Text>}
    </View>
  );
}

const STATES: Partial<Record<string, { text: string; color: string }>> = {
  selling: { text: 'Selling', color: palette.gain },
  notSelling: { text: 'Not Selling', color: palette.loss },
};

export function SellingState({ status = '' }: { status?: string }) {
  const state = STATES[status];
  return state && <Text style={[styles.state, { color: state.color }]}>{state.text}</Text>;
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 8,
    backgroundColor: palette.blackVar,
  },
  text: { ...textStyles.caption, color: palette.pureWhite },
  state: { ...textStyles.note, ...fontStyles.CircularStdMedium },
});
