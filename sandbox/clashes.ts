/**
 * What two files of the sandbox both define: a row, a text, the answer to a request. The first one counts and the
 * sandbox runs on, so that one feature's slip stops no other; `clashes.test.ts` wants this list empty.
 */
export const clashes: string[] = [];
