import { forSpaces } from '@/api';
import { Dropdown } from '@/components/forms/Dropdown';
import { Labelled } from '@/components/forms/Labelled';
import { applyEdit } from '@/features/items/applyEdit';
import type { ScreenProps } from '@/navigation/params';
import { queryKeys } from '@/state/queryKeys';

import { Composer } from '../composer/Composer';
import { ImageField, TextField, urlKeyboard, useComposerPicture } from '../composer/fields';
import { useFeeds } from '../composer/useFeeds';
import { useForm } from '../composer/useForm';
import { NEWS_EXPIRY_OPTIONS, newsFormOf, newsProblem } from './newsForm';

export default function CreateNews({ route: { params } }: ScreenProps<'CreateNews'>) {
  const article = params?.article;
  const { form, update, bind, focus } = useForm(() => newsFormOf(article));
  const picture = useComposerPicture(article?.image_url);
  const feeds = useFeeds(article?.spaces);

  function send() {
    const body = { ...feeds.target, image_url: picture.url!, ...form, category: 'Finance' as const };
    if (!article?._id) {
      return forSpaces(feeds.hasSpaces, 'newsCreate')({ ...body, expiry_time: form.expiry_time || 1 });
    }
    const edit = { _id: article._id, ...body };
    return forSpaces(feeds.hasSpaces, 'newsUpdate')(edit).then(() => applyEdit(queryKeys.plugins, edit));
  }

  return (
    <Composer
      title={article ? 'Edit News' : 'Add News'}
      check={() => newsProblem(form, picture, feeds.isMissing)}
      send={send}
      savedText={`Successfully ${article ? 'updated' : 'added'} the news article!`}
    >
      <ImageField picture={picture} onUploadStart={() => focus('link_url')} />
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
        {...bind('description', 'source')}
      />
      <TextField label="Enter Source" placeholder="Enter Source" {...bind('source')} />
      <Labelled required label="Select Expiry">
        <Dropdown
          label="Select Expiry"
          placeholder="Select Expiry time"
          icon="hourglass-outline"
          sheetHeight={74}
          options={NEWS_EXPIRY_OPTIONS.slice(article ? 0 : 1)}
          value={form.expiry_time}
          onChange={(expiry_time) => update({ expiry_time })}
        />
      </Labelled>
      {feeds.selector}
    </Composer>
  );
}
