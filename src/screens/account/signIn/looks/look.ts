import type MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';

import type { IconName } from '@/components/icons';

export type Glyph = { size: number; color: string } & (
  | { family: 'Ionicons'; name: IconName }
  | { family: 'MaterialCommunityIcons'; name: keyof typeof MaterialCommunityIcons.glyphMap }
);

export type Ground = {
  /** Also shows until the picture has loaded. */
  color: string;
  picture?: number;
  gradient?: readonly [string, string];
  /** The colour of a band behind the logo and the title. */
  band?: string;
  /** Puts the form on a white card, for colours that depend on the brand. */
  hasCard?: boolean;
  /** The colour of the texts on it. */
  ink: string;
};

export type Logo = {
  size: number;
  /** Above or beside the title, or in the top right corner. */
  place: 'above' | 'beside' | 'corner';
  /** By default the app dump's. */
  radius?: number;
};

export type Bar = {
  placeholder: string;
  /** A "box" has the country in a row of its own, and labels. */
  frame: 'underline' | 'outline' | 'white' | 'box';
  glyph?: Glyph;
};

type ButtonColors = { fill: string; ink: string };

type CodeScreenLook = {
  ground: Ground;
  logo?: Logo;
  back: 'arrow' | 'square';
  notice?: string;
  lines: string[];
  align: 'left' | 'center';
  boxes: { fill: string; border: string };
  /** The words of each control. A control without words isn't shown. */
  clear?: string;
  resendQuestion?: string;
  resend: string;
  verify?: string;
};

type Common = {
  ground: Ground;
  logo?: Logo;
  title: {
    /** The build's or the app dump's `app_name`, or words of its own. */
    words: 'buildName' | 'dumpName' | { light?: string; bold: string };
    size: number;
    /** By default the ground's ink. */
    color?: string;
    lines?: string[];
  };
  country: 'IN' | 'device';
  number: Bar & {
    hasDivider?: boolean;
    /** Shows a check mark once the number is complete. */
    hasCheckMark?: boolean;
  };
};

export type OneScreenLook = Common & {
  form: 'one';
  code: Bar & {
    /** Shows the field, still locked, before a code is sent. */
    isAlwaysShown?: boolean;
  };
  buttons: ButtonColors & {
    send: string;
    logIn: string;
    resend: string;
    order: 'logInFirst' | 'resendFirst' | 'sideBySide';
    /** An arrow takes the place of the words for send and log in. */
    isArrow?: boolean;
  };
} & ({ resend: 'always' } | { resend: 'countdown'; secondsWord: string });

export type TwoScreenLook = Common & {
  form: 'two';
  buttons: ButtonColors & { send: string; isAtFoot?: boolean };
  resend: 'always';
  codeScreen: CodeScreenLook;
};

/** A brand's sign-in design: data only. */
export type Look = OneScreenLook | TwoScreenLook;
