import type { ComponentProps } from 'react';

import { FormField } from '@/components/forms/FormField';

type Props = Omit<ComponentProps<typeof FormField>, 'label'> & { placeholder: string };

/** Takes what a member signs in with, letter for letter. */
export const Field = (props: Props) => (
  <FormField label={props.placeholder} autoCapitalize="none" autoCorrect={false} {...props} />
);
