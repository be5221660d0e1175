type Change = () => unknown;

const recordings = new Set<Change[]>();

/** Applies a change to the store now, and again on top of any page that is in flight. It must be idempotent. */
export function applyLocalChange(change: Change) {
  change();
  for (const changes of recordings) changes.push(change);
}

/** Records changes while a page is in flight, since the backend may have built the page before them. */
export function recordLocalChanges() {
  const changes: Change[] = [];
  recordings.add(changes);
  return {
    replay: () => changes.forEach((change) => change()),
    stop: () => void recordings.delete(changes),
  };
}
