const MARK = '<!--guessed-->';

/** Marks a drawing that only stands in, because nothing says what is wanted. The camera names such pictures. */
export const guess = (drawing: string): string => drawing + MARK;

export const holdsGuess = (drawing: string): boolean => drawing.includes(MARK);
