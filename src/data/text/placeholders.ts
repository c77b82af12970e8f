import { CutName } from '../../core/playerName';
import { ResPath } from '../../core/resPath';
import { fullVerPath } from '../../framework/utils/fileAddress';
import { GlobalConst } from '../../framework/utils/globalConst';
import { defString, inForms, plain, warpWords } from '../../framework/utils/text';
import { timestampFormat } from '../../framework/utils/times';
import { ItemProtoManager } from '../config/itemProtoManager';

/** "[color=?]1001[/color]" names an item, by id or name: writes the item's name in the colour of its quality. */
export function matchColorString(text: string): string {
  return text.replace(/\[color=\?\](.*?)\[\/color\]/gi, (reference, named: string) => {
    const items = ItemProtoManager.Instance;
    const item = /^\s*-?\d+\s*$/.test(named) ? items.getProto(named) : items.getProtoByname(named);
    return item ? `[color=${GlobalConst.EquiptColor[item.q_quality]}]${item.q_name}[/color]` : reference;
  });
}

/**
 * Fills the placeholders of a template. In mode 0 the first one found takes the first value, whatever its number;
 * in any other mode the number counts. With `repeatLast` the last value goes wherever there is none.
 */
export function warpWords3(
  template: unknown,
  values: readonly unknown[],
  mode = 0,
  repeatLast = false,
): string {
  let found = 0;
  const filled = inForms(defString(template), values).replace(/\{(\d+)\}/g, (placeholder, number) => {
    const index = mode === 0 ? found++ : Number(number);
    if (index < values.length) return plain(values[index]);
    return repeatLast && values.length ? plain(values.at(-1)) : placeholder;
  });
  return matchColorString(filled);
}

/** Fills a system mail: a player's name, the icon of an office grade, a date, then other values as they are. */
export function warpGMEDesp(template: string, ...given: unknown[]): string {
  const [name, grade, time, ...rest] = Array.isArray(given[0]) ? given[0] : given;
  if (name === undefined) return template;
  const values: unknown[] = [CutName(defString(name))];
  if (grade !== undefined) values.push(fullVerPath(ResPath.getOfficer(`gzz${grade}_icon_gz`)));
  if (time !== undefined) values.push(timestampFormat(Number.parseInt(defString(time), 10)), ...rest);
  return warpWords(template, ...values);
}
