// The sections that the forms of automation groups and webinars share.
import Ionicons from '@expo/vector-icons/Ionicons';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { FormGroup } from '@/components/forms/FormGroup';
import type { FormPart } from '@/components/forms/useForm';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { FaqFields } from '@/features/selling/FaqFields';
import { RewardField } from '@/features/selling/RewardField';
import { supportChat } from '@/state/chat/supportChat';

import type { RequestForm } from './automationRules';

/**
 * The step counts from 1 while the string is indexed from 0, so step 2 reads index 1 and gives
 * '②', followed by a space, a no-break space and the heading. Plain indexing works because each
 * circled digit is a single UTF-16 unit.
 */
export const numbered = (step: 1 | 2 | 3, heading: string) => `${'①②③'[step - 1]} \u00a0${heading}`;

function Explainer({ subject }: { subject: string }) {
  // Used both as the accessible label and as the visible text, so the two stay the same.
  const question = `🤔 What is a paid ${subject}?`;
  return (
    <Touchable
      label={question}
      accessibilityHint="Opens the support chat"
      onPress={() => void supportChat.openConversations()}
    >
      <LinearGradient
        colors={[palette.pinkGradient1, palette.pinkGradient2]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={styles.banner}
      >
        <Text style={styles.question}>{question}</Text>
        <Ionicons name="chevron-forward" size={20} color={palette.textBlack} />
      </LinearGradient>
    </Touchable>
  );
}

/** The first heading. With `explains`, a banner above it offers help with that kind of offering. */
export const Intro = ({ heading, explains }: { heading: string; explains?: string }) => (
  <>
    {explains && <Explainer subject={explains} />}
    <Text role="heading" style={textStyles.label}>
      {numbered(1, heading)}
    </Text>
  </>
);

/**
 * Typed on the shared fields alone, so that a larger form such as the webinar's can be passed in
 * whole.
 */
type Props = { form: FormPart<RequestForm> };

/**
 * The key given to `at` must be the one under which the checks report a problem, here 'reward'.
 * The cut key is fixed, so a webinar uses the same one as an automation group.
 */
export const RewardSection = ({ form: { values, change, at } }: Props) => (
  <FormGroup ref={at('reward')}>
    <RewardField
      cutKey="automationgroups"
      titleFontWeight="bold"
      reward={values.reward}
      onChange={(reward) => change({ reward })}
    />
  </FormGroup>
);

/**
 * The fields hand back an update function rather than a list. It is applied to the faqs that
 * `change` passes in, not to those captured by this render.
 */
export const FaqSection = ({ form: { values, change, at } }: Props) => (
  <FormGroup ref={at('faqs')}>
    <FaqFields faqs={values.faqs} onChange={(update) => change(({ faqs }) => ({ faqs: update(faqs) }))} />
  </FormGroup>
);

const styles = StyleSheet.create({
  banner: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 16, borderRadius: 12 },
  question: { ...textStyles.body, flex: 1 },
});
