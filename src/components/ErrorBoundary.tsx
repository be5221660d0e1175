import { Component, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { handleCrash } from '@/platform/fatalErrors';
import { restartApp } from '@/platform/restart';
import { clearCache } from '@/state/cache';

/** Cached data may be what crashed, and would be rendered again after the restart. */
export const restartWithoutCache = () => void clearCache().then(restartApp, restartApp);

/** Rendered outside the providers, which may be what crashed. */
const Restart = () => (
  <View style={styles.page}>
    <Text style={styles.title}>This is unexpected!</Text>
    <Text style={styles.text}>We will need to restart the app.</Text>
    <Text accessibilityRole="button" onPress={restartWithoutCache} style={styles.button}>
      Restart
    </Text>
  </View>
);

type Props = {
  fallback?: ReactNode;
  /** The children are rendered again when this changes. */
  resetKey?: unknown;
  /** By default the error counts as a crash. */
  onError?: (error: unknown) => void;
  children: ReactNode;
};

type State = { failed: boolean; resetKey?: unknown };

/** Catches render errors. Without a fallback it shows the app-wide crash screen. */
export class ErrorBoundary extends Component<Props, State> {
  override state: State = { failed: false };

  static getDerivedStateFromProps = ({ resetKey }: Props, state: State) =>
    Object.is(resetKey, state.resetKey) ? null : { failed: false, resetKey };

  static getDerivedStateFromError = () => ({ failed: true });

  override componentDidCatch(error: unknown) {
    const { onError = handleCrash } = this.props;
    onError(error);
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
