import { JQ_Map } from '../../framework/jqMap';

const known = new Map<string, JQ_Map<number, number>>();

/** Which animation event belongs to which action of a model, from "action,event;action,event". */
export function shaftToMap(text: string): JQ_Map<number, number> {
  let map = known.get(text);
  if (map) return map;
  map = new JQ_Map<number, number>();
  if (text.includes(',')) {
    for (const item of text.split(';')) {
      const [action, event] = item.split(',').map(Number);
      if (!Number.isNaN(event)) map.set(action, event);
    }
  }
  known.set(text, map);
  return map;
}
