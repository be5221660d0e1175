import { type ComponentProps, useEffect, useEffectEvent } from 'react';

import { FormField } from '@/components/forms/FormField';
import { Labelled } from '@/components/forms/Labelled';
import { CoverField } from '@/components/pictures/CoverField';
import { type CommunityPicture, useCommunityPicture } from '@/components/pictures/useCommunityPicture';
import { useWindowWidth } from '@/components/sizes';
import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';

export const TextField = ({ required, ...field }: { required?: boolean } & ComponentProps<typeof FormField>) => (
  <Labelled label={field.label} required={required}>
    <FormField {...field} />
  </Labelled>
);

export const urlKeyboard = { keyboardType: 'url', autoCapitalize: 'none', autoCorrect: false } as const;

export const useComposerPicture = (initial: string | undefined) =>
  useCommunityPicture({
    initial: initial || undefined,
    failure: 'Error occurred while uploading image, please try again',
  });

type ImageProps = { picture: CommunityPicture; hint?: string; onUploadStart: () => void };

export function ImageField(props: ImageProps) {
  const { picture, hint = 'Recommended resolution: 16:9 & Size limit: 10 MB' } = props;
  const width = useWindowWidth();
  const onUploadStart = useEffectEvent(props.onUploadStart);
  useEffect(() => {
    if (picture.isUploading) onUploadStart();
  }, [picture.isUploading]);
  return (
    <Labelled label="Add Image" required>
      <CoverField picture={picture} name="image" aspectRatio={(width - 32) / 180} />
      <Text style={textStyles.caption}>{hint}</Text>
    </Labelled>
  );
}
