import type { ReactNode } from 'react';

import { GradientButton } from '@/components/buttons/GradientButton';
import { FormScreen } from '@/components/forms/FormScreen';
import type { FormPart } from '@/components/forms/useForm';
import { isMultiCommunity } from '@/config/build';
import { palette } from '@/config/palette';
import { carriesWhite } from '@/config/readable';
import { themeColors } from '@/config/theme';

const LABEL = isMultiCommunity || carriesWhite(themeColors.primaryGradient_color) ? palette.pureWhite : palette.black;

type Props = {
  texts: { title: string; button: string };
  inHeader?: ReactNode;
  canSend: boolean;
  form: FormPart<object>;
  children: ReactNode;
};

/** Scrolling fields above a fixed submit button. */
export const VotePage = ({ texts, inHeader, canSend, form, children }: Props) => (
  <FormScreen
    title={texts.title}
    header="community"
    headerRight={inHeader}
    background={palette.white}
    form={form}
    footer={
      <GradientButton label={texts.button} color={LABEL} disabled={!canSend} busy={form.isBusy} onPress={form.save} />
    }
  >
    {children}
  </FormScreen>
);
