import { NothingToEdit } from '../formParts';
import { useEditedPost } from '../useComposer';
import { EDITING } from './modes';
import { PostComposer } from './PostComposer';

export default function EditPost() {
  const post = useEditedPost('POST', 'LOCKED_MESSAGE');
  return post ? <PostComposer edited={post} /> : <NothingToEdit title={EDITING.title} />;
}
