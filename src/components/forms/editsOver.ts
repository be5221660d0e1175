import { editsOf } from './keptEntries';

/**
 * For a form that sends its whole record: the edits, laid over the record as it is `now`. Otherwise a save would undo what
 * was changed on another phone since the form had `opened`.
 */
export const editsOver = <Values extends object>(now: Values, opened: Values, values: Values): Values => ({
  ...now,
  ...editsOf({ values, loaded: opened }),
});
