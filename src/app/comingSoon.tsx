import { DeadEnd } from '@/components/DeadEnd';

/** Placeholder for a route whose screen isn't built yet. Only these routes need no row in `e2e/visits`. */
export function comingSoon(title: string, leaveFirst?: () => unknown) {
  function ComingSoon() {
    const text = "This page isn't ready yet. It comes with a later version of the app.";
    return <DeadEnd title={title} text={text} leaveFirst={leaveFirst} />;
  }
  return Object.assign(ComingSoon, { isPlaceholder: true as const });
}
