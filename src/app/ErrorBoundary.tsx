import { Component, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { reportError } from '@/platform/crashReports';
import { restartApp } from '@/platform/restart';

/** In place of an app that can't go on. It stands outside everything that could be broken. */
export class ErrorBoundary extends Component<{ children: ReactNode }, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError = () => ({ failed: true });

  override componentDidCatch(error: unknown) {
    reportError(error);
  }

  override render() {
    if (!this.state.failed) return this.props.children;
    return (
      <View style={styles.page}>
        <Text style={styles.title}>This is unexpected!</Text>
        <Text style={styles.text}>We will need to restart the app.</Text>
        <Text accessibilityRole="button" onPress={restartApp} style={styles.button}>
          Restart
        </Text>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', alignItems: 'center', gap: 16, padding: 24, backgroundColor: '#ffffff' },
  title: { ...fontStyles.CircularStdBold, fontSize: 24, color: palette.textBlack },
  text: { fontSize: 16, textAlign: 'center', color: palette.grayLight },
  button: { ...fontStyles.CircularStdMedium, padding: 16, fontSize: 17, color: palette.textBlack },
});
