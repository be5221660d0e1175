import { PostComposer } from './PostComposer';

export default function SharePost() {
  return <PostComposer />;
}
