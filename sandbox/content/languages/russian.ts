/** By the English text of the content. */
export const russian: Readonly<Record<string, string>> = {
  Start: 'Начать',
};
