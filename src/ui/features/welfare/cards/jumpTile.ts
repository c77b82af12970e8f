/*
 * Finds the advert that is meant for the glory card and resolves the activity it leads to. The
 * details of the first JumpAdvert activity are taken from the node or requested, and the widgets
 * of the fitting mission become a tile. Its function, tab and index are turned into an activity id
 * only when targetOf is called.
 */
import { services } from '../../../../framework/services';
import type { ActivityDetailInfo } from '../../../../protocol/activities';

/** Advertises an activity in the glory card's panel. */
export interface JumpTile {
  background: string;
  icon: string;
  text: string;
  funcId: number;
  tab: string;
  /** Which of the function's activities, from 1. */
  index: number;
}

const JUMP_MISSION = 2076;
const GLORY_CARD = 1821;
/** The only function whose activities stand on tabs. */
const EVENTS = 129;
/**
 * The control index of each widget; the widget's first parameter holds the value.
 */
const Control = { shownIn: 1, background: 2, icon: 3, text: 4, funcId: 5, index: 6, tab: 7 } as const;

/** Calls back, at once or later, only if there is a tile. */
export function findJumpTile(found: (tile: JumpTile) => void): void {
  const { ActivityNode } = services.data;
  // Without such an activity the id becomes 0n, which the next line takes as none.
  const [id = 0n] = ActivityNode.getActIdsByType('JumpAdvert');
  if (id <= 0n) return;
  const read = (detail: ActivityDetailInfo) => {
    const tile = tileOf(detail);
    if (tile) found(tile);
  };
  const held = ActivityNode.GetActivityInfoByID(id);
  if (held) read(held);
  else ActivityNode.ReqActivityInfo(id, read);
}

function tileOf({ missions }: ActivityDetailInfo): JumpTile | undefined {
  for (const { modelType, widgets } of missions) {
    const value = (control: number) => widgets.find(widget => widget.ctrlIndex === control)?.params[0] ?? '';
    // The first mission that passes both tests makes the tile. If none does, the result is
    // undefined and no callback follows.
    if (modelType !== JUMP_MISSION || Number(value(Control.shownIn)) !== GLORY_CARD) continue;
    return {
      background: value(Control.background),
      icon: value(Control.icon),
      text: value(Control.text),
      funcId: Number(value(Control.funcId)),
      tab: value(Control.tab),
      index: Number(value(Control.index)),
    };
  }
}

export function targetOf({ funcId, tab, index }: JumpTile): bigint | undefined {
  const activities = services.data.ActivityNode.GetActivitiesByPanel(funcId) ?? [];
  // Tabs matter only for EVENTS. The index counts from 1 after that filter, so 2 picks the second
  // remaining activity, while 0 or a number past the end gives undefined.
  return activities.filter(one => funcId !== EVENTS || String(one.panelTab) === tab)[index - 1]?.activityId;
}
