// The fields that locked messages and free products share.
import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';

import { FieldLabel } from '@/components/forms/FieldLabel';
import { FormField } from '@/components/forms/FormField';

import { AttachmentEditor } from '../attachments/AttachmentEditor';
import type { Editor } from '../attachments/useAttachments';

type FieldProps = ComponentProps<typeof FormField>;
type TextProps = Pick<FieldProps, 'value' | 'onChangeText' | 'innerRef'>;

export const LabelledField = ({ below, ...field }: FieldProps & { below?: ReactNode }) => (
  <View>
    <FieldLabel text={field.label} />
    <FormField {...field} />
    {below}
  </View>
);

export const TeaserField = (props: TextProps) => (
  <LabelledField
    label="Teaser text"
    placeholder="Enter teaser message which will be visible to everyone"
    multiline
    {...props}
  />
);

export const LockedContentField = ({ editor, ...props }: TextProps & { editor: Editor }) => (
  <LabelledField
    label="Add locked content"
    placeholder="Enter hidden message here. Add images, videos, files or audio message also from below."
    multiline
    below={<AttachmentEditor editor={editor} />}
    {...props}
  />
);
