import { type ComponentType, lazy } from 'react';

import { afterFirstPost } from '@/platform/firstPost';

const nothing = { default: () => null };

/** `lazy` for what stands from the start, yet isn't worth making the first post wait, nor the screen fail. */
export const lazyLater = <Props>(load: () => Promise<{ default: ComponentType<Props> }>) =>
  lazy<ComponentType<Props>>(() =>
    afterFirstPost()
      .then(load)
      .catch(() => nothing),
  );
