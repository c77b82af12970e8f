import { orders } from '../orders';

/**
 * What the player has chosen, by what it is for, until the server has answered. On a slow line he goes on before that:
 * an order that says how all is to stand must not undo what he chose a moment ago. But a tap that turns something over
 * goes by what the screen shows, or the second of two would undo the first.
 */
export class OwnChoices<Key, Value> {
  private readonly made = new Map<Key, { value: Value; line: number }>();

  get(key: Key): Value | undefined {
    const choice = this.made.get(key);
    // An order is lost with its connection, or told again. Whoever is back has heard how things stand.
    return choice?.line === orders.line ? choice.value : undefined;
  }

  /** Called right behind the order. */
  note(...chosen: readonly (readonly [Key, Value])[]): void {
    const { line } = orders;
    const choices = chosen.map(([key, value]) => [key, { value, line }] as const);
    for (const [key, choice] of choices) this.made.set(key, choice);
    const forget = () => {
      for (const [key, choice] of choices) if (this.made.get(key) === choice) this.made.delete(key);
    };
    orders.afterAnswers(forget);
  }
}
