import Ionicons from '@expo/vector-icons/Ionicons';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text as PlainText, View } from 'react-native';

import type { AutomationGroupRecord } from '@/api/account/automationGroups';
import { Avatar } from '@/components/avatars/Avatar';
import { letterColors } from '@/components/avatars/letterColors';
import { RoundView } from '@/components/avatars/RoundView';
import { openLinkOrWarn } from '@/components/messages/openLinkOrWarn';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { FoldedDescription } from '@/features/selling/FoldedDescription';
import { copyOfferingLink, pageOf, shareOfferingLink, withOnlyLink } from '@/features/selling/links';
import { Section } from '@/features/selling/Section';
import { statusBadge } from '@/features/selling/status';
import { Status } from '@/features/selling/StatusBadge';

import { LinkBox, LinkRow } from '../LinkBox';
import { RequestNotice } from '../Notice';
import { type Group, shareWords } from './groupRules';
import { kindBadge } from './kinds';

type Props = { record: AutomationGroupRecord };

function Picture({ record: { c_pic, c_n = '' } }: Props) {
  const [char = ''] = c_n;
  if (!c_pic && !char) return null;
  const color = letterColors[char.toLowerCase()] ?? palette.darkOrchid;
  return (
    <View style={styles.ring}>
      {c_pic ? (
        <Avatar uri={c_pic} name={c_n} size={80} />
      ) : (
        <RoundView char={char} size={80} fontSize={36} backgroundColor={color} keepsCase />
      )}
    </View>
  );
}

function Band({ record, role }: Group) {
  const kind = kindBadge(record);
  return (
    <LinearGradient
      colors={[themeColors.primaryGradient_color, themeColors.secondaryGradient_color]}
      style={styles.band}
    >
      {role === 'owner' && <RequestNotice record={record} noun="group" />}
      <Picture record={record} />
      <PlainText style={styles.name}>{record.c_n}</PlainText>
      <View style={styles.kind}>
        <Ionicons aria-hidden name={kind.icon} size={16} color={kind.color} />
        <Text style={styles.kindName}>{kind.name}</Text>
      </View>
    </LinearGradient>
  );
}

/** Each box opens the checkout page, but shares its own public link. */
function PaymentLinks({ record }: Props) {
  const { c_url_prefix = '', c_url_identifier = '', urlToShare, c_whitelabel_url } = record;
  const box = (shown: string, shared: string | undefined) => (
    <LinkBox>
      <LinkRow
        link={shown}
        onOpen={() => c_url_prefix && c_url_identifier && void openLinkOrWarn(pageOf(record))}
        onShare={() => void shareOfferingLink(withOnlyLink(record, shared), shareWords(record))}
        onCopy={() => void copyOfferingLink(withOnlyLink(record, shared))}
      />
    </LinkBox>
  );
  return (
    <Section icon="link" title="Payment Link">
      {box(c_url_prefix + c_url_identifier, urlToShare)}
      {c_whitelabel_url ? box(c_whitelabel_url, c_whitelabel_url) : null}
    </Section>
  );
}

/** The top of the page, for every viewer. */
export function GroupDetails({ group }: { group: Group }) {
  const { record } = group;
  return (
    <>
      <Band {...group} />
      <Status badge={statusBadge(record, 'groupPage')} />
      {record.c_published_flag && record.isOwner && <PaymentLinks record={record} />}
      {record.c_des ? (
        <Section icon="information-circle" title="About Group">
          <FoldedDescription text={record.c_des} />
        </Section>
      ) : null}
      {record.category ? (
        <Section icon="albums" title="Category">
          <PlainText style={textStyles.body}>{record.category}</PlainText>
        </Section>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  band: { alignItems: 'center', gap: 12, padding: 16, paddingBottom: 24 },
  ring: { padding: 3, borderRadius: 48, backgroundColor: palette.pureWhite },
  name: { ...textStyles.title, alignSelf: 'stretch', textAlign: 'center', color: palette.pureWhite },
  kind: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 16,
    backgroundColor: palette.pureWhite,
  },
  kindName: { ...textStyles.label, fontSize: 14 },
});
