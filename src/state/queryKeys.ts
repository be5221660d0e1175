/** Keys that another folder invalidates. A query appends its own parameters, so invalidating a key covers them all. */
export const queryKeys = {
  testimonials: ['testimonials'],
} as const;
