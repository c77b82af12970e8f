/*
 * Stands for one event on the map and chooses which models to load for it. `setCfg` has to come
 * before `display`, since the thing's row is found through the event; without event or row,
 * nothing is loaded.
 */
import { AdvProtoMgr } from '../../../data/config/adventure/advProtoMgr';
import {
  type AdvEvent,
  type AdvThing,
  isBox,
  isTroop,
  ThingType,
} from '../../../data/config/adventure/advTables';
import { MapObject } from '../mapObject';

const tables = AdvProtoMgr.Instance;

/** An event of the adventure, as it stands on the map. */
export class AdvSceneObject extends MapObject {
  isRelationFinished = false;
  private cfg: AdvEvent | undefined;

  setCfg(event: AdvEvent) {
    this.cfg = event;
    this.setPos(event.q_pos);
  }

  setRelationFinished(isFinished: boolean) {
    this.isRelationFinished = isFinished;
  }

  /** Nothing once it is deleted. */
  getCfg(): AdvEvent | undefined {
    return this.cfg;
  }

  getThingCfg(): AdvThing | undefined {
    return tables.thingOf(this.cfg);
  }

  getTag() {
    return this.cfg;
  }

  display(smallTotems: readonly AdvEvent[]) {
    const thing = this.getThingCfg();
    if (!thing) return;
    // For example "a,b;c" gives "a,b" closed and "c" open, and then "a" first and "b" second.
    // Without a semicolon `open` is undefined.
    const [closed = '', open] = thing.q_res.split(';');
    const [first, second] = closed.split(',');
    const opens = isBox(thing) || thing.q_type === ThingType.door || thing.q_type === ThingType.gate;
    if (isTroop(thing)) {
      // The table holds percent: 150 becomes 1.5.
      const scale = thing.q_scale / 100;
      // Only the first small totem of the list lends its model. `tables` is passed along as the
      // `this` of `thingOf`.
      const totem = smallTotems.map(tables.thingOf, tables).find(one => one?.q_type === ThingType.smallTotem);
      this._loadRes(first, scale);
      this._loadRes(totem?.q_res, scale);
      this.loadFigure(second, scale, thing.q_resColor);
    } else if (opens && this.isRelationFinished) this._loadRes(open);
    else if (opens || thing.q_type === ThingType.effect) {
      this._loadRes(first);
      // With `||` an empty second part, as in "a,", falls back on the first.
      this._loadRes(second);
    } else this._loadRes(second || first);
  }

  override onDelete() {
    this.cfg = undefined;
    super.onDelete();
  }
}
