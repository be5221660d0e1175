import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type { ComponentProps, ReactElement } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

import { palette } from '@/config/palette';

import { IconButton } from '../buttons/IconButton';

type Props = Omit<ComponentProps<typeof IconButton>, 'icon' | 'color'> & {
  /** A MaterialIcons name, or an element for any other icon. */
  icon: keyof typeof MaterialIcons.glyphMap | ReactElement;
  iconStyle?: StyleProp<TextStyle>;
};

export const PlayerButton = ({ icon, size, iconStyle, ...button }: Props) => (
  <IconButton
    icon={
      typeof icon === 'string' ? (
        <MaterialIcons name={icon} size={size} color={palette.pureWhite} style={iconStyle} />
      ) : (
        icon
      )
    }
    {...button}
  />
);
