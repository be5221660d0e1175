import { I18nManager, StyleSheet, View as PlainView, type ViewProps } from 'react-native';

/** Follows the reading direction of the phone's language. */
export const View = ({ style, ...rest }: ViewProps) => <PlainView style={[styles.view, style]} {...rest} />;

export const HView = ({ style, ...rest }: ViewProps) => <View style={[style, styles.row]} {...rest} />;

const styles = StyleSheet.create({
  view: { ...(I18nManager.isRTL && { direction: 'rtl' }), backgroundColor: 'transparent' },
  row: { flexDirection: 'row', alignItems: 'center' },
});
