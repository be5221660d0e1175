import type { FollowMouseAndKeys } from './types';

const sides: Partial<Record<string, -1 | 1>> = { ArrowLeft: -1, ArrowRight: 1 };

export const followMouseAndKeys: FollowMouseAndKeys = ({ onWheel, onArrow }) => {
  const following = new AbortController();
  const { signal } = following;
  const wheel = (event: WheelEvent) => {
    event.preventDefault();
    onWheel(event.deltaY, event.clientX, event.clientY);
  };
  window.addEventListener('wheel', wheel, { signal, capture: true, passive: false });
  window.addEventListener('keydown', ({ key }) => sides[key] && onArrow(sides[key]), { signal, capture: true });
  return () => following.abort();
};
