import { isSame } from './sameValues';

/**
 * For a form that sends its whole record: the edits, laid over the record as it is `now`. Otherwise a save would undo what
 * was changed on another phone since the form had `opened`.
 */
export function editsOver<Values extends object>(now: Values, opened: Values, values: Values): Values {
  const names = Object.keys(values) as (keyof Values)[];
  const edited = names.filter((name) => !isSame(values[name], opened[name]));
  return { ...now, ...Object.fromEntries(edited.map((name) => [name, values[name]])) };
}
