import type { DiskUpload } from './types';

export const diskUpload: DiskUpload = () => undefined;
