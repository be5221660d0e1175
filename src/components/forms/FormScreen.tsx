import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { palette } from '@/config/palette';

import { CommunityScreenHeader } from '../headers/CommunityScreenHeader';
import type { HeaderProps } from '../headers/headerParts';
import { ScreenHeader } from '../headers/ScreenHeader';
import { BelowSnackbar } from '../messages/BelowSnackbar';
import { QueryView } from '../query/QueryView';
import { DisabledWhile } from './DisabledWhile';
import { FormScroll } from './FormScroll';
import type { AnyForm } from './useForm';

type Frame = {
  title: string;
  /** Uses `CommunityScreenHeader`, with the title left or centred, instead of `ScreenHeader`. */
  header?: 'community' | 'communityCentred';
  background?: string;
};

type Props = Frame & {
  /**
   * The header's check button saves it, unless `footer` or `headerRight` has a button for that. Undefined for a page that
   * only shows something.
   */
  form: AnyForm | undefined;
  /** Shows a text button instead of the check mark. */
  saveLabel?: string;
  /** Disables the fields while something else is under way, such as a deletion. */
  isBusy?: boolean;
  /** Replaces the check button with a spinner; the fields stay editable. */
  isUploading?: boolean;
  headerRight?: ReactNode;
  /** Stays below the scrolling fields and above the keyboard. It isn't disabled while saving. */
  footer?: ReactNode;
  children: ReactNode;
};

const Header = ({ header, ...props }: HeaderProps & Pick<Frame, 'header'> & { children?: ReactNode }) =>
  header ? <CommunityScreenHeader titleLeft={header === 'community'} {...props} /> : <ScreenHeader {...props} />;

/** A whole form screen: header, scrolling fields 16 points apart, and an optional footer. */
export function FormScreen(props: Props) {
  const { form, saveLabel, isUploading = false, footer, background = palette.pureWhite } = props;
  const save = footer || props.headerRight ? undefined : form?.save;
  const isDisabled = !!(form?.isBusy || props.isBusy);
  const isWaiting = isDisabled || isUploading;
  const canSave = !!save && !isWaiting;

  return (
    <View style={[styles.fill, { backgroundColor: background }]}>
      <Header
        header={props.header}
        title={props.title}
        showLoader={!!save && isWaiting}
        showCheckButton={canSave && !saveLabel}
        onSubmit={save}
        showCustomButton={canSave && !!saveLabel}
        customButtonText={saveLabel}
        onClickCustomButton={save}
      >
        {props.headerRight}
      </Header>
      <DisabledWhile when={isDisabled}>
        <FormScroll color={background}>{props.children}</FormScroll>
      </DisabledWhile>
      {footer ? <BelowSnackbar style={styles.footer}>{footer}</BelowSnackbar> : null}
    </View>
  );
}

/** Query options for the record that fills a form: fetched on every visit, and never again during it. */
export const oncePerVisit = { gcTime: 0, staleTime: Infinity } as const;

type LoaderProps<T> = Frame & Pick<ComponentProps<typeof QueryView<T>>, 'query' | 'children'>;

/** Renders a form only once its record has loaded. Until then: the header without a check button, spinner or error. */
export function FormLoader<T>({ title, header, background = palette.pureWhite, query, children }: LoaderProps<T>) {
  return (
    <View style={[styles.fill, { backgroundColor: background }]}>
      {query.data === undefined && <Header header={header} title={title} />}
      <QueryView query={query}>{children}</QueryView>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  footer: { gap: 8, paddingHorizontal: 16, paddingVertical: 12, borderTopWidth: 1, borderColor: palette.seperator },
});
