import { firstProblem } from '@/components/forms/problems';

/** Null without a limit. */
export type Limit = number | null;

type Limits = { device_limit: Limit; course_device_limit: Limit };

const limitOf = (stored?: Limit): Limit => ((stored ?? 0) > 0 ? stored! : null);

export const limitsOf = (stored: Partial<Limits>): Limits => ({
  device_limit: limitOf(stored.device_limit),
  course_device_limit: limitOf(stored.course_device_limit),
});

export const problemOf = ({ device_limit: app, course_device_limit: course }: Limits) =>
  firstProblem<Limits>([
    app !== null && course !== null && app < course && 'device_limit',
    'App limit shall not be less than the course limit.',
  ]);
