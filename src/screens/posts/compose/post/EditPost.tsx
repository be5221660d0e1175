import { EditedPost } from '../EditedPost';
import { EDITING } from './modes';
import { PostComposer } from './PostComposer';

export default function EditPost() {
  return (
    <EditedPost types={['POST', 'LOCKED_MESSAGE']} title={EDITING.title}>
      {(post) => <PostComposer edited={post} />}
    </EditedPost>
  );
}
