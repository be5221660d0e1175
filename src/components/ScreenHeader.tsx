import AntDesign from '@expo/vector-icons/AntDesign';
import { NavigationContext } from '@react-navigation/native';
import { Fragment, type ReactNode, useContext, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Appbar, Button } from 'react-native-paper';

import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

import type { IconName } from './icons';
import { Menu, type MenuOption } from './Menu';
import { useWording } from './wording';

export type HeaderIcon = {
  show: boolean;
  name: IconName;
  /** For voice output. */
  label: string;
  marginRight?: number;
  submit: () => void;
};

type Props = {
  title?: string;
  hideBack?: boolean;
  /** Instead of going back one screen. The phone's back key is the screen's own matter. */
  customGoBack?: () => void;
  showCheckButton?: boolean;
  /** For the check action and the custom icon. */
  onSubmit?: () => void;
  showLoader?: boolean;
  showCustomButton?: boolean;
  customButtonText?: string;
  onClickCustomButton?: () => void;
  disabledCustomButton?: boolean;
  showCustomIcon?: boolean;
  extraCustomIcons?: HeaderIcon[];
  filter?: boolean;
  openTagsSheet?: () => void;
  addItem?: boolean;
  goAddItem?: () => void;
  showQuestionIcon?: boolean;
  onPressShowQuestion?: () => void;
  showMenuButton?: boolean;
  menuOptions?: MenuOption[];
} & (
  | { customIconName?: undefined }
  | {
      customIconName: IconName;
      /** For voice output. */
      customIconLabel: string;
    }
);

type ActionProps = { icon: IconName | (() => ReactNode); label: string; onPress?: () => void };

const Action = ({ icon, label, onPress }: ActionProps) => (
  <Appbar.Action
    icon={icon}
    accessibilityLabel={label}
    color={palette.pureWhite}
    onPress={() => onPress?.()}
    style={styles.action}
  />
);

const addIcon = () => <AntDesign name="plus-circle" size={24} color={palette.pureWhite} />;
const helpIcon = () => <AntDesign name="question-circle" size={22} color={palette.pureWhite} />;

function OverflowMenu({ options }: { options: MenuOption[] }) {
  const [open, setOpen] = useState(false);
  const anchor = useRef<View>(null);
  return (
    <View ref={anchor} collapsable={false}>
      <Action icon="ellipsis-vertical-outline" label="More" onPress={() => setOpen(true)} />
      <Menu visible={open} onClose={() => setOpen(false)} anchor={anchor} options={options} />
    </View>
  );
}

export function ScreenHeader(props: Props) {
  const { title, hideBack = false, customGoBack, onSubmit, disabledCustomButton = false } = props;
  const { extraCustomIcons = [], menuOptions = [] } = props;
  const wording = useWording();
  const navigation = useContext(NavigationContext);

  return (
    <Appbar.Header mode="small" statusBarHeight={0} style={styles.header}>
      {!hideBack && <Action icon="arrow-back" label="Back" onPress={() => (customGoBack ?? navigation?.goBack)?.()} />}
      <Appbar.Content
        title={wording(title) ?? ''}
        titleStyle={styles.title}
        style={hideBack ? styles.contentAtEdge : styles.content}
      />
      {props.showCheckButton && <Action icon="checkmark-outline" label="Save" onPress={onSubmit} />}
      {props.showLoader && (
        <ActivityIndicator accessibilityLabel="Loading" size="small" color={palette.white} style={styles.loader} />
      )}
      {props.showCustomButton && (
        <Button
          disabled={disabledCustomButton}
          onPress={props.onClickCustomButton}
          textColor={palette.pureWhite}
          labelStyle={[fontStyles.CircularStdMedium, disabledCustomButton && styles.disabled]}
        >
          {props.customButtonText}
        </Button>
      )}
      {props.showCustomIcon && props.customIconName && (
        <Action icon={props.customIconName} label={props.customIconLabel} onPress={onSubmit} />
      )}
      {extraCustomIcons.map(
        ({ show, name, label, marginRight, submit }) =>
          show && (
            <Fragment key={name}>
              <Action icon={name} label={label} onPress={submit} />
              <View style={{ width: marginRight }} />
            </Fragment>
          ),
      )}
      {props.filter && <Action icon="filter" label="Filter" onPress={props.openTagsSheet} />}
      {props.addItem && <Action icon={addIcon} label="Add" onPress={props.goAddItem} />}
      {props.showQuestionIcon && <Action icon={helpIcon} label="Help" onPress={props.onPressShowQuestion} />}
      {props.showMenuButton && <OverflowMenu options={menuOptions} />}
    </Appbar.Header>
  );
}

const styles = StyleSheet.create({
  header: { backgroundColor: themeColors.header_color },
  content: { marginLeft: 4 },
  contentAtEdge: { marginLeft: 6 },
  title: { ...fontStyles.CircularStdMedium, fontSize: 20, color: palette.pureWhite },
  action: { marginHorizontal: 0 },
  loader: { margin: 15 },
  disabled: { color: 'gray' },
});
