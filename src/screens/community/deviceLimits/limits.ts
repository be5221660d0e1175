/** A limit that is switched off keeps its number. */
export type Limit = { isOn: boolean; count: number };

type Limits = { app: Limit; course: Limit };

type Stored = { device_limit?: number | null; course_device_limit?: number | null };

const limitOf = (stored?: number | null): Limit => ({ isOn: (stored ?? 0) > 0, count: stored || 1 });
const valueOf = ({ isOn, count }: Limit) => (isOn ? count : null);

export const limitsOf = (stored: Stored): Limits => ({
  app: limitOf(stored.device_limit),
  course: limitOf(stored.course_device_limit),
});

export const bodyOf = ({ app, course }: Limits) => ({
  device_limit: valueOf(app),
  course_device_limit: valueOf(course),
});

export const differs = (a: Limits, b: Limits) =>
  valueOf(a.app) !== valueOf(b.app) || valueOf(a.course) !== valueOf(b.course);

export const problemOf = ({ app, course }: Limits) =>
  app.isOn && course.isOn && app.count < course.count
    ? 'App limit shall not be less than the course limit.'
    : undefined;
