import type { ComponentProps } from 'react';

import { FormField } from '@/components/forms/FormField';
import { Unguarded } from '@/components/forms/LeaveGuard';

type Props = Omit<ComponentProps<typeof FormField>, 'label'> & { placeholder: string };

/** A sign-in field, without auto-capitalization, autocorrect or a question on leaving. */
export const Field = (props: Props) => (
  <Unguarded>
    <FormField label={props.placeholder} autoCapitalize="none" autoCorrect={false} {...props} />
  </Unguarded>
);
