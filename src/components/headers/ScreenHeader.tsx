import AntDesign from '@expo/vector-icons/AntDesign';
import { NavigationContext } from '@react-navigation/native';
import { Fragment, type ReactNode, useContext, useRef, useState } from 'react';
import { View, type ViewInstance } from 'react-native';
import { Appbar } from 'react-native-paper';

import { palette } from '@/config/palette';

import type { IconName } from '../icons';
import { Menu, type MenuOption } from '../overlays/Menu';
import { GROWTH } from '../sizes';
import { useWording } from '../text/wording';
import {
  HeaderAction,
  HeaderBar,
  type HeaderProps,
  HeaderSpinner,
  HeaderTextButton,
  headerTitle,
  titlePlace,
} from './headerParts';

export type HeaderIcon = {
  show: boolean;
  name: IconName;
  /** For screen readers. */
  label: string;
  marginRight?: number;
  submit: () => void;
};

type Props = HeaderProps & {
  /** A press calls `onSubmit`. */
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
  /** Rendered at the right end. */
  children?: ReactNode;
} & (
    | { customIconName?: undefined }
    | {
        customIconName: IconName;
        /** For screen readers. */
        customIconLabel: string;
      }
  );

const addIcon = <AntDesign name="plus-circle" size={24} color={palette.pureWhite} />;
const helpIcon = <AntDesign name="question-circle" size={22} color={palette.pureWhite} />;

export function OverflowMenu({ options, color }: { options: MenuOption[]; color?: string }) {
  const [open, setOpen] = useState(false);
  const anchor = useRef<ViewInstance>(null);
  return (
    <View ref={anchor} collapsable={false}>
      <HeaderAction icon="ellipsis-vertical-outline" label="More" color={color} onPress={() => setOpen(true)} />
      <Menu visible={open} onClose={() => setOpen(false)} anchor={anchor} options={options} />
    </View>
  );
}

export function ScreenHeader(props: Props) {
  const { title, hideBack = false, customGoBack, onSubmit } = props;
  const { extraCustomIcons = [], menuOptions = [] } = props;
  const wording = useWording();
  const navigation = useContext(NavigationContext);

  return (
    <HeaderBar>
      {!hideBack && (
        <HeaderAction icon="arrow-back" label="Back" onPress={() => (customGoBack ?? navigation?.goBack)?.()} />
      )}
      <Appbar.Content
        title={wording(title) ?? ''}
        titleStyle={headerTitle}
        titleMaxFontSizeMultiplier={GROWTH.title}
        style={titlePlace(props)}
      />
      {props.showCheckButton && <HeaderAction icon="checkmark-outline" label="Save" onPress={onSubmit} />}
      {props.showLoader && <HeaderSpinner />}
      {props.showCustomButton && <HeaderTextButton {...props} />}
      {props.showCustomIcon && props.customIconName && (
        <HeaderAction icon={props.customIconName} label={props.customIconLabel} onPress={onSubmit} />
      )}
      {extraCustomIcons.map(
        ({ show, name, label, marginRight, submit }) =>
          show && (
            <Fragment key={name}>
              <HeaderAction icon={name} label={label} onPress={submit} />
              <View style={{ width: marginRight }} />
            </Fragment>
          ),
      )}
      {props.filter && <HeaderAction icon="filter" label="Filter" onPress={props.openTagsSheet} />}
      {props.addItem && <HeaderAction icon={addIcon} label="Add" onPress={props.goAddItem} />}
      {props.showQuestionIcon && <HeaderAction icon={helpIcon} label="Help" onPress={props.onPressShowQuestion} />}
      {props.showMenuButton && <OverflowMenu options={menuOptions} />}
      {props.children}
    </HeaderBar>
  );
}
