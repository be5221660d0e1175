import Ionicons from '@expo/vector-icons/Ionicons';
import { NavigationContext } from '@react-navigation/native';
import { type ReactNode, useContext } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { Appbar } from 'react-native-paper';

import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { isIoS } from '@/platform/os';

import { HeaderAction, HeaderBar, type HeaderProps, HeaderSpinner, headerTitle } from './headerParts';

type Props = HeaderProps & {
  titleStyle?: StyleProp<TextStyle>;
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
  const button = {
    accessibilityRole: 'button' as const,
    disabled: disabledCustomButton,
    onPress: onClickCustomButton,
    style: ({ pressed }: { pressed: boolean }) => [styles.button, pressed && styles.pressed],
  };

  return (
    <HeaderBar>
      {!props.hideBack && (
        <HeaderAction icon="arrow-back" label="Back" onPress={() => (customGoBack ?? navigation?.goBack)?.()} />
      )}
      <Appbar.Content
        title={title}
        titleStyle={[headerTitle, !titleLeft && styles.centred, props.titleStyle]}
        style={[styles.content, !titleLeft && styles.middle]}
      />
      {props.showCheckButton && <HeaderAction icon="checkmark-outline" label="Save" onPress={props.onSubmit} />}
      {props.showLoader && <HeaderSpinner />}
      {props.showCustomButton && (
        <Pressable {...button}>
          <Text style={[styles.text, disabledCustomButton && styles.disabledText]}>{props.customButtonText}</Text>
        </Pressable>
      )}
      {props.fromTestimonial && (
        <Pressable {...button}>
          <Ionicons name="eye-outline" size={22} color={disabledCustomButton ? '#aaa' : '#fff'} />
          <Text style={[styles.preview, disabledCustomButton && styles.disabledPreview]}>Preview</Text>
        </Pressable>
      )}
      {props.children}
    </HeaderBar>
  );
}

const styles = StyleSheet.create({
  content: { marginLeft: 4 },
  middle: { alignItems: 'center' },
  centred: { textAlign: 'center', marginLeft: isIoS ? 0 : -30 },
  button: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 12 },
  pressed: { opacity: 0.6 },
  text: { ...fontStyles.CircularStdMedium, color: palette.pureWhite },
  disabledText: { color: 'gray' },
  preview: { ...fontStyles.LatoRegular, fontWeight: '600', fontSize: 16, lineHeight: 24, color: '#fff' },
  disabledPreview: { color: '#aaa' },
});
