import { useState } from 'react';

import { communityApi, REQUEST_FAILED } from '@/api';
import type { Testimonial } from '@/api/community/testimonials';
import { showErrorToast, showToast } from '@/components/messages/toast';
import { settle } from '@/state/community/requests';

export type Tab = 'live' | 'submissions';

/** Approves and deletes optimistically: the card leaves its tab at once, and returns only if the request fails. */
export function useModeration() {
  const [gone, setGone] = useState<string[]>([]);

  function takeOut(tab: Tab, id: string, request: Promise<unknown>, onDone?: () => void) {
    const key = `${tab}/${id}`;
    setGone((keys) => [...keys, key]);
    void settle(request, {
      done: onDone,
      undo: () => setGone((keys) => keys.filter((other) => other !== key)),
      otherwise: REQUEST_FAILED,
      showError: showErrorToast,
    });
  }

  return {
    isGone: (tab: Tab, { id }: Testimonial) => gone.includes(`${tab}/${id}`),

    remove: (tab: Tab, { community_id, space_id, id, foreign_id }: Testimonial) =>
      takeOut(tab, id, communityApi.removeTestimonials({ community_id, space_id, testimonial_id: id, foreign_id })),

    approve: ({ id, space_id }: Testimonial, spaces: string[], onDone?: () => void) =>
      takeOut('submissions', id, communityApi.approveTestimonials({ testimonial_id: id, space_id, spaces }), () => {
        showToast('Testimonial is live', '', 'success');
        onDone?.();
      }),
  };
}
