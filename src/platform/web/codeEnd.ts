/**
 * The last words of each file of the built code. One without them was cut off, or is another file. Programs that make code
 * smaller leave such a comment.
 */
export const codeEnd = '/*!end*/';
