import { DeadEnd } from './DeadEnd';

/** Stands on a route until its screen exists. */
export const comingSoon = (title: string, leaveFirst?: () => unknown) =>
  function ComingSoon() {
    const text = "This page isn't ready yet. It comes with a later version of the app.";
    return <DeadEnd title={title} text={text} leaveFirst={leaveFirst} />;
  };
