/** Without letters that look like digits, as somebody may have to type it. */
const LETTERS = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789';

/** A code as "K7M2-Q9XA-4HBC", which nobody can guess, not even from what the game has rolled. */
export const secretCode = (): string =>
  [...crypto.getRandomValues(new Uint8Array(12))]
    .map((byte, i) => (i && i % 4 === 0 ? '-' : '') + LETTERS[byte % LETTERS.length])
    .join('');
