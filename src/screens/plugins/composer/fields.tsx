import type { ComponentProps, Ref } from 'react';
import type { ViewInstance } from 'react-native';

import { FormField } from '@/components/forms/FormField';
import { Labelled } from '@/components/forms/Labelled';
import { CoverField } from '@/components/pictures/CoverField';
import type { CommunityPicture } from '@/components/pictures/usePicture';
import { useWindowWidth } from '@/components/sizes';
import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';

export const TextField = ({ required, ...field }: { required?: boolean } & ComponentProps<typeof FormField>) => (
  <Labelled label={field.label} required={required}>
    <FormField {...field} />
  </Labelled>
);

export const urlKeyboard = { keyboardType: 'url', autoCapitalize: 'none', autoCorrect: false } as const;

const IMAGE_HINT = 'Recommended resolution: 16:9 & Size limit: 10 MB';

type ImageProps = { ref: Ref<ViewInstance>; picture: CommunityPicture; hint?: string };

export function ImageField({ ref, picture, hint = IMAGE_HINT }: ImageProps) {
  const width = useWindowWidth();
  return (
    <Labelled ref={ref} label="Add Image" required>
      <CoverField picture={picture} name="image" aspectRatio={(width - 32) / 180} />
      <Text style={textStyles.caption}>{hint}</Text>
    </Labelled>
  );
}
