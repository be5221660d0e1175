import { digitsOf } from './phoneNumber';

export const CODE_LENGTH = 6;

/** The digits of a typed or pasted code. */
export const codeOf = (typed: string) => digitsOf(typed).slice(0, CODE_LENGTH);
