import type { ReactNode } from 'react';

import { GradientButton } from '@/components/buttons/GradientButton';
import { FormScreen } from '@/components/forms/FormScreen';
import type { FormPart } from '@/components/forms/useForm';
import { palette } from '@/config/palette';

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
    footer={<GradientButton label={texts.button} disabled={!canSend} busy={form.isBusy} onPress={form.save} />}
  >
    {children}
  </FormScreen>
);
