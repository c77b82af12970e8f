/**
 * What two files of the sandbox both define: a row, a text, the answer to a request. The first one counts and the
 * sandbox runs on, so that one feature's slip stops no other; it says so at its start, and no test that plays passes.
 */
export const clashes: string[] = [];
