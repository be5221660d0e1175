import type { ComponentProps } from 'react';

import { FormField } from '@/components/forms/FormField';

type Props = Omit<ComponentProps<typeof FormField>, 'label'> & { placeholder: string };

/** A sign-in field, without auto-capitalization or autocorrect. */
export const Field = (props: Props) => (
  <FormField label={props.placeholder} autoCapitalize="none" autoCorrect={false} {...props} />
);
