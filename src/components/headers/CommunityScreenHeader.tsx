import Ionicons from '@expo/vector-icons/Ionicons';
import { NavigationContext } from '@react-navigation/native';
import { type ReactNode, useContext } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Appbar } from 'react-native-paper';

import { fontStyles } from '@/config/fonts';
import { isIoS } from '@/platform/os';

import { Touchable } from '../buttons/Touchable';
import { GROWTH, useIsNarrow } from '../sizes';
import {
  HeaderAction,
  HeaderBar,
  type HeaderProps,
  HeaderSpinner,
  HeaderTextButton,
  headerTitle,
  titlePlace,
} from './headerParts';

type Props = HeaderProps & {
  /** Left-aligns the title; it is centred by default. */
  titleLeft?: boolean;
  /** Shows "Preview", which calls `onClickCustomButton`. */
  fromTestimonial?: boolean;
  /** Rendered at the right end. */
  children?: ReactNode;
};

/** Header for community lists, forms and settings. The title skips the wording lookup, since it can be a name. */
export function CommunityScreenHeader(props: Props) {
  const { title = '', titleLeft = false, customGoBack, onClickCustomButton, disabledCustomButton = false } = props;
  const navigation = useContext(NavigationContext);
  const isNarrow = useIsNarrow();
  const { showCheckButton, showLoader, showCustomButton, fromTestimonial, children } = props;
  const isBackAlone =
    !props.hideBack && !(showCheckButton || showLoader || showCustomButton || fromTestimonial || children);

  return (
    <HeaderBar>
      {!props.hideBack && (
        <HeaderAction icon="arrow-back" label="Back" onPress={() => (customGoBack ?? navigation?.goBack)?.()} />
      )}
      <Appbar.Content
        title={title}
        titleStyle={[headerTitle, isNarrow && styles.smaller, !titleLeft && styles.centred]}
        titleMaxFontSizeMultiplier={GROWTH.title}
        style={[titlePlace(props), !titleLeft && styles.middle, !titleLeft && isBackAlone && styles.balanced]}
      />
      {props.showCheckButton && <HeaderAction icon="checkmark-outline" label="Save" onPress={props.onSubmit} />}
      {props.showLoader && <HeaderSpinner />}
      {props.showCustomButton && <HeaderTextButton {...props} />}
      {props.fromTestimonial && (
        <Touchable label="Preview" disabled={disabledCustomButton} onPress={onClickCustomButton} style={styles.button}>
          <Ionicons name="eye-outline" size={22} color={disabledCustomButton ? '#aaa' : '#fff'} />
          <Text
            maxFontSizeMultiplier={GROWTH.title}
            style={[styles.preview, disabledCustomButton && styles.disabledPreview]}
          >
            Preview
          </Text>
        </Touchable>
      )}
      {props.children}
    </HeaderBar>
  );
}

const styles = StyleSheet.create({
  smaller: { fontSize: 18 },
  middle: { alignItems: 'center' },
  // As much as the back arrow and its distance take on the left.
  balanced: { marginRight: isIoS ? 48 : 0 },
  centred: { textAlign: 'center', marginLeft: isIoS ? 0 : -30 },
  button: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 12, opacity: 1 },
  preview: { ...fontStyles.LatoRegular, fontWeight: '600', fontSize: 16, lineHeight: 24, color: '#fff' },
  disabledPreview: { color: '#aaa' },
});
