import type { FollowMouseAndKeys } from './types';

const sides: Partial<Record<string, -1 | 1>> = { ArrowLeft: -1, ArrowRight: 1 };
const verticalSides: typeof sides = { ArrowUp: -1, ArrowDown: 1 };

export const followMouseAndKeys: FollowMouseAndKeys = ({ onWheel, onArrow, onVerticalArrow }) => {
  const following = new AbortController();
  const { signal } = following;
  const wheel = (event: WheelEvent) => {
    event.preventDefault();
    onWheel(event.deltaY, event.clientX, event.clientY);
  };
  const keydown = (event: KeyboardEvent) => {
    const [side, verticalSide] = [sides[event.key], verticalSides[event.key]];
    if (side) onArrow(side);
    if (!verticalSide || !onVerticalArrow) return;
    event.preventDefault();
    onVerticalArrow(verticalSide);
  };
  window.addEventListener('wheel', wheel, { signal, capture: true, passive: false });
  window.addEventListener('keydown', keydown, { signal, capture: true });
  return () => following.abort();
};
