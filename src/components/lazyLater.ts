import { type ComponentType, lazy } from 'react';

import { afterFirstPost } from '@/platform/firstPost';

/** `lazy` for what stands from the start, yet isn't worth making the first post wait. */
export const lazyLater = <Props>(load: () => Promise<{ default: ComponentType<Props> }>) =>
  lazy(() => afterFirstPost().then(load));
