import { discussions } from './discussions';

/** The sample community's posts, newest first. */
export const samplePosts = () => [...discussions()].sort((a, b) => b.created_at.localeCompare(a.created_at));
