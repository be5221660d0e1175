import { StyleSheet, Text } from 'react-native';

export const WavingHand = () => (
  <Text aria-hidden style={styles.hand}>
    👋
  </Text>
);

const styles = StyleSheet.create({ hand: { fontSize: 18, lineHeight: 24 } });
