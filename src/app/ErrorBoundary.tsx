import { Component, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { reportError } from '@/platform/crashReports';
import { restartApp } from '@/platform/restart';

/** Rendered outside the providers, which may be what crashed. */
const Restart = () => (
  <View style={styles.page}>
    <Text style={styles.title}>This is unexpected!</Text>
    <Text style={styles.text}>We will need to restart the app.</Text>
    <Text accessibilityRole="button" onPress={restartApp} style={styles.button}>
      Restart
    </Text>
  </View>
);

type Props = { fallback?: ReactNode; children: ReactNode };

/** Catches render errors. Without a fallback it shows the app-wide crash screen. */
export class ErrorBoundary extends Component<Props, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError = () => ({ failed: true });

  override componentDidCatch(error: unknown) {
    reportError(error);
  }

  override render() {
    const { fallback = <Restart />, children } = this.props;
    return this.state.failed ? fallback : children;
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', alignItems: 'center', gap: 16, padding: 24, backgroundColor: '#ffffff' },
  title: { ...fontStyles.CircularStdBold, fontSize: 24, color: palette.textBlack },
  text: { fontSize: 16, textAlign: 'center', color: palette.grayLight },
  button: { ...fontStyles.CircularStdMedium, padding: 16, fontSize: 17, color: palette.textBlack },
});
