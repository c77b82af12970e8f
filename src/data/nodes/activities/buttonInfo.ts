/** A button's title and state; with a price also the numbers of its item tag. */
export type ButtonParts = [title: string, state: number, ...price: number[]];

const NOT_YET = 1;

/** Reads a button widget: its first parameter tells which of the others, "state_title", holds now. */
export function getButtonInfo(params: readonly string[]): ButtonParts {
  const entry = params.length > 1 ? params[Number(params[0])] : undefined;
  if (entry === undefined) return ['', NOT_YET];
  const [state, title = '', ...more] = entry.split('_');
  const tagged = /\[item\](.*?)\[\/item\](.*)/s.exec(title);
  if (!tagged) return [more.length ? '' : title, Number(state)];
  const [first, second, third] = tagged[1].split(',');
  return [tagged[2], Number(state), Number(first), Number(second), Number(third)];
}
