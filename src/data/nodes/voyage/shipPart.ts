/*
 * Tracks each ship part's level, config row, upgrade cost and red point, and turns a row into the
 * model's numbers. A new level loads the row and its cost, then compares the cost with the bag;
 * when the answer flips, the bound widget is updated and the owner's callback runs. The sail adds
 * its defence troops as a second reason for the red point. `applyPartEffect` is separate:
 * `updateLevel` does not call it, so the caller must pass the row on.
 */
import { GetNumArray, numberPairs } from '../../../framework/utils/text';
import { ItemProtoManager } from '../../config/itemProtoManager';
import { EShipPartType, SailRobProtoMgr, type ShipRow } from '../../config/voyage/sailRobProtoMgr';
import type { SailRobModel } from './sailRobModel';
import { SailRobUtils } from './sailRobUtils';

/** One of the six parts of the player's ship. */
export class ShipPart {
  /** -1 until the server has told. */
  level = -1;
  info: ShipRow | null = null;
  id = 0;
  /** What the next level costs, by item. */
  readonly costParams = new Map<number, number>();
  /**
   * Holds the result of the last `checkLvUp`. A change in the bag does not reach it by itself, so
   * the check must be run again.
   */
  canLvUp = false;
  /** The player has looked at it since his login. */
  checked = false;
  RedObj?: { visible: boolean };

  constructor(
    readonly type: number,
    private readonly onRedPointChange: () => void,
  ) {}

  get isFullLv(): boolean {
    // A part is full when the config has no row for the next level.
    return !SailRobProtoMgr.Instance.get_q_voyage_ship(this.type, this.level + 1);
  }

  /** Asking also brings the bound red point up to date. */
  get hasRedPoint(): boolean {
    return this.showRedPoint();
  }

  updateLevel(level: number): void {
    const isNew = level !== this.level;
    this.level = level;
    this.info = SailRobProtoMgr.Instance.get_q_voyage_ship(this.type, level);
    this.id = this.info?.q_id ?? 0;
    // Without this the former level's cost would be added to the new one, since the loop sums: an
    // item listed twice with 30 and 20 costs 50.
    this.costParams.clear();
    for (const [item, count = 0] of numberPairs(this.info?.q_upgrade))
      this.costParams.set(item, (this.costParams.get(item) ?? 0) + count);
    // Comes last because the check reads the cost and the level set above. The same level told
    // again reloads the row but checks nothing.
    if (isNew) this.checkLvUp();
  }

  /** Tells whether `canLvUp` has changed. */
  checkLvUp(): boolean {
    const isAffordable = [...this.costParams].every(
      ([item, count]) => ItemProtoManager.Instance.getBagNumByMid(item) >= count,
    );
    // `every` is true for an empty cost, so the size is tested too; a part without a cost never
    // counts as ready.
    const canLvUp = this.costParams.size > 0 && !this.isFullLv && isAffordable;
    if (canLvUp === this.canLvUp) return false;
    // Stored before telling, so a listener that checks again finds no change and the calls end
    // there.
    this.canLvUp = canLvUp;
    this.tellChange();
    return true;
  }

  setCheckValue(checked: boolean): void {
    if (checked === this.checked) return;
    this.checked = checked;
    this.tellChange();
  }

  setRedObj(widget: { visible: boolean }): void {
    this.RedObj = widget;
    // Shows the present state at once, as the widget may be bound long after the last change.
    this.showRedPoint();
  }

  protected get wantsCare(): boolean {
    return this.canLvUp;
  }

  protected tellChange(): void {
    this.showRedPoint();
    this.onRedPointChange();
  }

  private showRedPoint(): boolean {
    if (this.RedObj) this.RedObj.visible = this.wantsCare;
    return this.wantsCare;
  }
}

/** The sail also carries the defence troops. */
export class SailPart extends ShipPart {
  /**
   * Starts as true, so an unchecked defence raises no red point and the first check that finds a
   * gap is told as a change.
   */
  isDefTeamFull = true;

  override checkLvUp(): boolean {
    // The result speaks of `canLvUp` alone; a change in the defence is told only through the
    // callback.
    const hasChanged = super.checkLvUp();
    this.checkTeam();
    return hasChanged;
  }

  checkTeam(): void {
    // The limits come from the sail's row, which `updateLevel` has already replaced when it gets
    // here. Changed defence troops need a call of their own.
    const isFull = SailRobUtils.defTeamFull;
    if (isFull === this.isDefTeamFull) return;
    this.isDefTeamFull = isFull;
    this.tellChange();
  }

  protected override get wantsCare(): boolean {
    return this.canLvUp || !this.isDefTeamFull;
  }
}

/** Writes into the model what a part does at its level. */
export function applyPartEffect(model: SailRobModel, { q_type, q_param1 }: ShipRow): void {
  // A row without parameters leaves the model's former values in place.
  if (!q_param1) return;
  const texts = q_param1.split(';');
  const [first = 0, second = 0, third = 0, fourth = 0] = texts.map(text => Number(text) || 0);
  switch (q_type) {
    case EShipPartType.HEAD:
      // The first field is itself a list, so it is parsed from the text and not taken from
      // `first`.
      model.openEventTypes = texts[0] ? GetNumArray(texts[0]) : [];
      model.maxEventNum = second;
      break;
    case EShipPartType.PADDLE:
      [model.woodProduce.unitOutput, model.pearlProduce.unitOutput] = [first, second];
      break;
    case EShipPartType.DEPOT:
      [model.maxStoreWoods, model.maxStorePearls] = [first, second];
      break;
    case EShipPartType.SAIL:
      // Taken as they stand, whereas `SailRobUtils.teamLimit` caps the troops.
      [model.maxFightGods, model.maxFightTeams] = [first, second];
      break;
    case EShipPartType.CANNON:
      // '500;100;50;10' allows 100 to 500 woods and 10 to 50 pearls: the maximum comes before the
      // minimum.
      [model.maxRobWoods, model.minRobWoods] = [first, second];
      [model.maxRobPearls, model.minRobPearls] = [third, fourth];
      break;
    case EShipPartType.BODY:
      [model.maxProtectWoods, model.maxProtectPearls] = [first, second];
  }
}
