/*
 * Draws the card shown in place of the services page while access is not accepted. The status
 * picks the content: NEW offers the way to the questions, PENDING and anything else share one
 * layout that differs in icon, colour and words. Behind the card lies a faded backdrop of
 * placeholder cards, whose widths double as React keys and so have to stay distinct.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { LinearGradient } from 'expo-linear-gradient';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import type { ProviderAccessStatus } from '@/api/account/services';
import { Touchable } from '@/components/buttons/Touchable';
import type { IconName } from '@/components/icons';
import { Shape } from '@/components/query/Skeleton';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { navigate } from '@/navigation/rootNavigation';
import { supportChat } from '@/state/chat/supportChat';

import { Band, look } from '../parts';
import { useAccessRequest } from './useLanding';

/**
 * `as const` keeps the icon as the literal 'hourglass', which `Badge` needs for its `IconName`
 * type; a plain string would not fit.
 */
const pending = {
  icon: 'hourglass',
  color: palette.pending,
  title: 'IN-PROCESS',
  text: 'Your One-to-One interaction request is being verified by Zove team.',
} as const;

/**
 * Also the fallback for a missing or unknown status, so its text can appear without an explicit
 * rejection.
 */
const rejected = {
  icon: 'close',
  color: palette.loss,
  title: 'REJECTED',
  text: 'Your One-to-One interaction request has been rejected by Zove team.',
} as const;

/**
 * Hidden from screen readers, as the title beside it carries the meaning. The default white tint
 * suits a coloured circle; a white circle has to bring its own tint.
 */
const Badge = ({ icon, color, tint = palette.pureWhite }: { icon: IconName; color: string; tint?: string }) => (
  <View aria-hidden style={[styles.badge, { backgroundColor: color }]}>
    <Ionicons name={icon} size={36} color={tint} />
  </View>
);

function NewState() {
  // The sending state comes from the hook that the question screen also uses to send the answers.
  // This button sends nothing itself: it opens that screen, and the spinner here reflects the
  // request made from there.
  const { isSending } = useAccessRequest();
  return (
    <>
      <Badge icon="lock-closed" color={palette.pureWhite} tint={palette.accessViolet} />
      <Text style={styles.title}>One-to-One interaction is an invite only feature.</Text>
      <Touchable
        label="Request Access"
        aria-busy={isSending}
        onPress={() => navigate('AskQuestion')}
        style={[styles.button, styles.filled]}
      >
        {isSending ? (
          <ActivityIndicator accessibilityLabel="Loading" color={palette.pureWhite} />
        ) : (
          <Text style={styles.buttonText}>Request Access</Text>
        )}
      </Touchable>
    </>
  );
}

/**
 * Takes either of the two constants above, spread as props. The colour is used for the badge and
 * again for the title, where it has to come after `styles.title` to override the white.
 */
const RequestedState = ({ icon, color, title, text }: typeof pending | typeof rejected) => (
  <>
    <Badge icon={icon} color={color} />
    <Text style={[styles.title, { color }]}>{title}</Text>
    <Text style={styles.text}>{text}</Text>
    <Text style={styles.doubts}>Have any doubts?</Text>
    <Touchable
      label="Contact Zove Team"
      onPress={() => void supportChat.openConversations()}
      style={[styles.button, styles.outlined]}
    >
      <Text style={styles.buttonText}>Contact Zove Team</Text>
    </Touchable>
  </>
);

/** A faded outline of the page that access unlocks. */
const Backdrop = () => (
  <View aria-hidden style={styles.backdrop}>
    {['70%', '45%', '60%', '50%', '65%', '40%', '55%', '35%'].map((width) => (
      <View key={width} style={look.card}>
        <Shape width={width as `${number}%`} height={16} />
        <Shape />
      </View>
    ))}
  </View>
);

/** What a creator sees until access is accepted. An unknown status counts as rejected. */
export const AccessCard = ({ status }: { status: ProviderAccessStatus | undefined }) => (
  <>
    <Band />
    <View style={styles.centre}>
      <Backdrop />
      <LinearGradient colors={[palette.accessCard, palette.blackVar]} style={styles.card}>
        {status === 'NEW' ? <NewState /> : <RequestedState {...(status === 'PENDING' ? pending : rejected)} />}
      </LinearGradient>
    </View>
  </>
);

/**
 * Spread last in the text styles below, so its colour and alignment win over those of the shared
 * styles.
 */
const white = { color: palette.pureWhite, textAlign: 'center' } as const;

/**
 * The backdrop is taken out of the layout and fills `centre`, clipped at its edges; it is rendered
 * before the card, so the card covers it. The radius of 36 is half the badge's 72, which makes a
 * circle. The card's gap is 16, and `doubts` shifts it with margins: 16 + 8 = 24 above the line
 * and 16 - 8 = 8 below, which ties the line to the button under it.
 */
const styles = StyleSheet.create({
  centre: { flexGrow: 1, justifyContent: 'center', padding: 32 },
  backdrop: { position: 'absolute', inset: 0, gap: 16, padding: 16, opacity: 0.6, overflow: 'hidden' },
  card: { alignItems: 'center', gap: 16, padding: 24, borderRadius: 12 },
  badge: { width: 72, height: 72, alignItems: 'center', justifyContent: 'center', borderRadius: 36 },
  title: { ...textStyles.heading, ...fontStyles.CircularStdBold, ...white },
  text: { ...textStyles.body, ...white },
  doubts: { ...textStyles.note, ...white, marginTop: 8, marginBottom: -8 },
  button: { alignSelf: 'stretch', minHeight: 52, alignItems: 'center', justifyContent: 'center', borderRadius: 12 },
  filled: { marginTop: 8, backgroundColor: palette.accessViolet },
  outlined: { borderWidth: 1, borderColor: palette.pureWhite },
  buttonText: { ...textStyles.label, ...fontStyles.CircularStdBold, ...white },
});
