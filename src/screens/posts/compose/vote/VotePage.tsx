import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { BelowSnackbar } from '@/components/messages/BelowSnackbar';
import { CommunityScreenHeader } from '@/components/headers/CommunityScreenHeader';
import { FormScroll } from '@/components/forms/FormScroll';
import { GradientButton } from '@/components/buttons/GradientButton';
import { DisabledWhile } from '@/components/forms/DisabledWhile';
import { isMultiCommunity } from '@/config/build';
import { palette } from '@/config/palette';
import { carriesWhite } from '@/config/readable';
import { themeColors } from '@/config/theme';

const LABEL = isMultiCommunity || carriesWhite(themeColors.primaryGradient_color) ? palette.pureWhite : palette.black;

type Props = {
  texts: { title: string; button: string };
  inHeader?: ReactNode;
  canSend: boolean;
  isBusy: boolean;
  onSend: () => void;
  children: ReactNode;
};

/** Scrolling fields above a fixed submit button. */
export const VotePage = ({ texts, inHeader, canSend, isBusy, onSend, children }: Props) => (
  <View style={styles.page}>
    <CommunityScreenHeader title={texts.title} titleLeft>
      {inHeader}
    </CommunityScreenHeader>
    <DisabledWhile when={isBusy}>
      <FormScroll color={palette.white}>{children}</FormScroll>
    </DisabledWhile>
    <BelowSnackbar style={styles.foot}>
      <GradientButton label={texts.button} color={LABEL} disabled={!canSend} busy={isBusy} onPress={onSend} />
    </BelowSnackbar>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: palette.white },
  foot: { paddingHorizontal: '5%', paddingVertical: 12, borderTopWidth: 1, borderColor: palette.seperator },
});
