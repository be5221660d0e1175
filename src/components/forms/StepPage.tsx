import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { IconButton } from '@/components/buttons/IconButton';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import type { IconName } from '@/components/icons';
import { BelowSnackbar } from '@/components/messages/BelowSnackbar';
import { Loader } from '@/components/query/Loader';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

import { FieldScroll } from './FieldScroll';

type Props = {
  title: string;
  hideBack?: boolean;
  /** Shows a loader instead of everything below the header. */
  isLoading?: boolean;
  onNext?: () => void;
  /** Shows the next button's loading state. */
  isSending?: boolean;
  children: ReactNode;
};

/** One step of signing in or of verifying a phone number. The button has its own row, so it never overlaps the content. */
export function StepPage({ title, hideBack, isLoading = false, onNext, isSending = false, children }: Props) {
  return (
    <View style={styles.fill}>
      <ScreenHeader title={title} hideBack={hideBack} />
      {isLoading ? (
        <Loader />
      ) : (
        <>
          <FieldScroll contentStyle={styles.content}>{children}</FieldScroll>
          {onNext && (
            <BelowSnackbar style={styles.foot}>
              <IconButton
                icon={isSending ? <ActivityIndicator color={palette.pureWhite} /> : 'arrow-forward'}
                label="Continue"
                color={palette.pureWhite}
                onPress={onNext}
                style={styles.next}
              />
            </BelowSnackbar>
          )}
        </>
      )}
    </View>
  );
}

type IntroProps = {
  icon: IconName;
  title?: string;
  children: ReactNode;
};

export const Intro = ({ icon, title, children }: IntroProps) => (
  <View style={styles.intro}>
    <View style={styles.disc}>
      <Ionicons name={icon} size={28} color={themeColors.primary_color} />
    </View>
    {title && (
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
    )}
    <Text style={styles.text}>{children}</Text>
  </View>
);

const NEXT = 56;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { padding: 16, paddingTop: 24, gap: 24 },
  foot: { alignItems: 'flex-end', paddingHorizontal: 16, paddingTop: 8, paddingBottom: 16 },
  next: {
    width: NEXT,
    height: NEXT,
    borderRadius: NEXT / 2,
    backgroundColor: themeColors.primary_color,
  },
  intro: { alignItems: 'center', gap: 8 },
  disc: {
    width: 56,
    height: 56,
    marginBottom: 4,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: `${themeColors.primary_color}1A`,
  },
  title: { ...fontStyles.CircularStdBold, fontSize: 18, letterSpacing: 0.5, textAlign: 'center' },
  text: { maxWidth: 300, fontSize: 15, lineHeight: 22, textAlign: 'center', color: palette.grayLight },
});
