/** The name of a value, or of one in a list: `links.2`. */
export type FieldName<Values> = (keyof Values & string) | `${keyof Values & string}.${string}`;

/** What is wrong with a form: a message, and the field that it is about. */
export type Problem<Values> = { field: FieldName<Values>; message: string };

/** The name of a field that fails, and the message for it. */
type Check<Values> = [field: FieldName<Values> | false | undefined, message: string];

export function firstProblem<Values>(...checks: Check<Values>[]): Problem<Values> | undefined {
  for (const [field, message] of checks) if (field) return { field, message };
  return undefined;
}

/** For a check that only returns a message. */
export const problemAt = <Name extends string>(field: Name, message: string | undefined) =>
  message ? { field, message } : undefined;

/** The first of these fields that is empty. */
export const firstBlank = <Name extends string>(values: { [Key in Name]?: string }, ...names: Name[]) =>
  names.find((name) => !values[name]?.trim());
