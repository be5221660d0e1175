import { View } from 'react-native';

import { forSpaces } from '@/api';
import { Dropdown } from '@/components/forms/Dropdown';
import { FormScreen } from '@/components/forms/FormScreen';
import { Labelled } from '@/components/forms/Labelled';
import { useForm } from '@/components/forms/useForm';
import { applyEdit } from '@/features/items/applyEdit';
import { FeedsField } from '@/features/publishing/FeedsField';
import { useFeeds } from '@/features/publishing/useFeedChoice';
import type { ScreenProps } from '@/navigation/params';
import { queryKeys } from '@/state/queryKeys';

import { ImageField, TextField, urlKeyboard } from '../composer/fields';
import { useComposerPicture } from '../composer/useComposerPicture';
import { NEWS_EXPIRY_OPTIONS, type NewsForm, newsFormOf, newsProblem } from './newsForm';

export default function CreateNews({ route: { params } }: ScreenProps<'CreateNews'>) {
  const article = params?.article;
  const feeds = useFeeds();

  const bodyOf = ({ image_url = '', spaces, ...texts }: NewsForm) => ({
    ...feeds.targetOf(spaces),
    image_url,
    ...texts,
    category: 'Finance' as const,
  });

  function send(values: NewsForm): Promise<unknown> {
    const body = bodyOf(values);
    return article?._id
      ? forSpaces(feeds.hasSpaces, 'newsUpdate')({ _id: article._id, ...body })
      : forSpaces(feeds.hasSpaces, 'newsCreate')({ ...body, expiry_time: values.expiry_time || 1 });
  }

  const form = useForm({
    subject: 'Article',
    id: article?._id,
    load: () => newsFormOf(article),
    check: (values, isUploading) => newsProblem(values, isUploading, !!feeds.problemOf(values.spaces)),
    send,
    done(_reply, values) {
      if (article?._id) applyEdit(queryKeys.plugins, { _id: article._id, ...bodyOf(values) });
      return { dialog: `Successfully ${article ? 'updated' : 'added'} the news article!` };
    },
  });
  const { bind, pick } = form;
  const picture = useComposerPicture(pick('image_url'), () => form.focus('link_url'));

  return (
    <FormScreen title={article ? 'Edit News' : 'Add News'} form={form}>
      <ImageField ref={form.at('image_url')} picture={picture} />
      <TextField
        required
        label="Enter URL"
        placeholder="Enter the URL"
        {...urlKeyboard}
        {...bind('link_url', 'title')}
      />
      <TextField required label="Enter Title" placeholder="Enter title" {...bind('title', 'description')} />
      <TextField
        required
        multiline
        label="Enter Description"
        placeholder="Enter Description"
        {...bind('description')}
      />
      <TextField label="Enter Source" placeholder="Enter Source" {...bind('source')} />
      <Labelled required label="Select Expiry">
        <Dropdown
          label="Select Expiry"
          placeholder="Select Expiry time"
          icon="hourglass-outline"
          sheetHeight={74}
          options={NEWS_EXPIRY_OPTIONS.slice(article ? 0 : 1)}
          {...pick('expiry_time')}
        />
      </Labelled>
      <View ref={form.at('spaces')}>
        <FeedsField {...pick('spaces')} />
      </View>
    </FormScreen>
  );
}
