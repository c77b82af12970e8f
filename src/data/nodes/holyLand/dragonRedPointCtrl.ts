/*
 * Works out red points from the held dragons, the tables and the bag. `getDragonRp` joins the tabs
 * for level, skills and training, and each tab narrows down to single steps: whether the part is
 * open, then whether something can be done there with what the player has. A dragon that he lacks
 * can get a point only for being unlocked.
 */
import { services } from '../../../framework/services';
import type { DragonBean } from '../../../protocol/dragons';
import type { SimpleItem } from '../../../protocol/itemRecords';
import { DragonProtoMgr, getTrainId } from '../../config/holyLand/dragonProtoMgr';
import { inBag } from '../../config/itemProtoManager';
import { getSimpleItems } from '../../text/simpleItems';

const tables = DragonProtoMgr.Instance;
const owned = () => services.data.DragonNode.getData();
/**
 * True for an empty list, so a caller for which no costs means no step has to check the length
 * itself.
 */
const areInBag = (costs: readonly SimpleItem[]) =>
  costs.every(({ itemModelId, num }) => inBag(itemModelId) >= num);

/** Where the screens of dragons show red points. Nothing is kept: each answer is worked out anew. */
export class DragonRedPointCtrl {
  static readonly Instance = new DragonRedPointCtrl();

  getDragonRp(id: number): boolean {
    return this.getUpLevelTagRp(id) || this.getSkillTagRp(id) || this.getTrainTagRp(id);
  }

  getUpLevelTagRp(id: number): boolean {
    const dragon = owned().getDragonInfo(id);
    if (!dragon) return this.getActiveRp(id);
    if (tables.isMaxStar(dragon.stars)) return false;
    // Once a star is due only its costs count, and food in the bag gives no point until the star
    // is gained.
    return tables.isUpStar(dragon.level, dragon.stars) ? this.getUpstarRp(dragon) : this.getUpLevelRp();
  }

  getActiveRp(id: number): boolean {
    const row = tables.getDragonMain(id);
    return !!row && areInBag(getSimpleItems(row.q_compose));
  }

  getUpLevelRp(): boolean {
    // One piece of any food is enough: the point tells that feeding is possible, not that it
    // reaches the next level.
    return tables.feedCosts.some(food => inBag(food.q_goods_id) > 0);
  }

  getUpstarRp({ dragonId, stars }: DragonBean): boolean {
    return areInBag(tables.getUpStarCosts(dragonId, stars));
  }

  getSkillTagRp(id: number): boolean {
    const dragon = owned().getDragonInfo(id);
    if (!dragon || !tables.isOpenSkillCom(dragon.stars)) return false;
    return tables.getDragonSkillIds(id).some(skillId => this.getSkillRp(id, skillId));
  }

  getSkillRp(id: number, skillId: number): boolean {
    const level = owned().getSkillLv(id, skillId);
    // Level 0 means that the dragon doesn't have the skill, so there is nothing to raise.
    if (!level || tables.isMaxSkillLevel(skillId, level)) return false;
    return areInBag(tables.getDragonUpSkillCosts(id, skillId, level));
  }

  getTrainTagRp(id: number): boolean {
    const dragon = owned().getDragonInfo(id);
    if (!dragon || !tables.isOpenTrainCom(dragon.stars)) return false;
    return tables.getTrains(id).some(slot => this.getTrainRp(id, slot.q_pos));
  }

  /** Whether the slot is empty while some god could train there, or can be unlocked. */
  getTrainRp(id: number, pos: number): boolean {
    if (!owned().isOpenTrain(id, pos)) return this.getUnlockTrainRp(id, pos);
    return !owned().isGodTrain(id, pos) && owned().trainersFor(id, pos).length > 0;
  }

  getUnlockTrainRp(id: number, pos: number): boolean {
    // Slots are unlocked in order, and the first never gets a point here. Position 3 gets one if 2
    // is open, 3 isn't and its costs are in the bag.
    if (pos < 2 || owned().isOpenTrain(id, pos) || !owned().isOpenTrain(id, pos - 1)) return false;
    const costs = getSimpleItems(tables.getDragonTrain(getTrainId(id, pos))?.q_cost);
    return costs.length > 0 && areInBag(costs);
  }

  /** Whether a place in fights is empty while some dragon could take it. */
  getFightDragonRp(): boolean {
    const { fightDragons, dragons } = owned();
    // A line-up that is still empty counts as room, as does a 0 among its ids.
    const hasRoom = !fightDragons.length || fightDragons.includes(0);
    return (
      hasRoom &&
      dragons.some(({ dragonId, stars }) => tables.isOpenSkillCom(stars) && !fightDragons.includes(dragonId))
    );
  }
}
