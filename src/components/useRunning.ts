import { useEffect, useId } from 'react';

const running = new Set<string>();

/** Whether a restart would cut something off. */
export const isAnythingRunning = () => running.size > 0;

/** For what the app must not cut off by itself, such as a video that plays or an open web page. */
export function useRunning(isRunning: boolean) {
  const id = useId();
  useEffect(() => {
    if (!isRunning) return;
    running.add(id);
    return () => void running.delete(id);
  }, [id, isRunning]);
}
