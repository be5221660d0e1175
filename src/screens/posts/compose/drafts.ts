import type { QuestionDraft } from '@/api/community/posts';
import type { ActivityMedia } from '@/api/records';

export const NO_MEDIA: [ActivityMedia] = [{ text: '', url: '', media_type: '', thumbnail_url: '' }];

/** Returns null if there are none, which is what update requests send. */
export const hashtagsOf = (text: string): string[] | null => text.match(/#\w+/g);

export const questionDraft = (text: string, tags: QuestionDraft['tags']): QuestionDraft => ({
  activity_type: 'QUESTION',
  attachment_type: 'question',
  caption: text.trim(),
  hashtags: hashtagsOf(text) ?? [],
  tags,
  media: NO_MEDIA,
});
