import { H5Console } from '../../../framework/h5Console';
import { groupBy, type Id, num, type Row, table, txt } from '../table';

export const q_god_fetters = table('q_god_fetters', {
  q_id: num,
  q_fetters_group: num,
  /** The place of its group, and its own place in the group. */
  q_sort: num,
  q_sort2: num,
  /** "god,god", and how many of them it needs */
  q_need_gods: txt,
  q_need_num: num,
  q_attr: txt,
  /** "item,count;item,count" */
  q_activate_reward: txt,
  q_pic: txt,
});
export type Fate = Row<typeof q_god_fetters>;

/** A group stands where its first row in the table says. */
const fatesByGroup = q_god_fetters.derive(all => {
  const groups = [...groupBy(all, fate => fate.q_fetters_group)];
  return new Map(
    groups
      .sort(([, [a]], [, [b]]) => a.q_sort - b.q_sort)
      .map(([group, fates]) => [group, fates.toSorted((a, b) => a.q_sort2 - b.q_sort2)]),
  );
});

/** The fates that join gods. */
export class GodFateProtoMgr {
  static readonly Instance = new GodFateProtoMgr();

  get groupIds(): number[] {
    return [...fatesByGroup().keys()];
  }

  get fatesDic(): ReadonlyMap<number, readonly Fate[]> {
    return fatesByGroup();
  }

  getFetter(id: Id): Fate | undefined {
    const fate = q_god_fetters.find(id);
    if (!fate) H5Console.error(`天神宿命表不存在id：${id}`);
    return fate;
  }
}
