import { Component } from '../../framework/gamelib/behaviorObject';
import { JQ_Map } from '../../framework/jqMap';
import type { BaseFight } from '../base/baseFight';
import type { Player3D } from '../fighter/player3D';
import { makeEnemy } from '../zone/enemyTeam';

/** Where the stock waits, off the map. */
const PARKING = -1000;

/** Monsters that are built ahead of their wave. They are in the scene, hidden, and in no team. */
export class Player3DPreparer extends Component {
  isDeleted = false;
  private readonly stock = new JQ_Map<number, Player3D[]>();

  constructor(readonly fight: BaseFight) {
    super('Player3DPreparer');
  }

  prepareMonsterIDList(ids: readonly number[], level: number, copyID: number, count: number) {
    for (const id of ids) this.prepareMonsterID(id, level, copyID, count);
  }

  /** Once for each kind until the stock is cleared, however many are left of it. */
  prepareMonsterID(id: number, level: number, copyID: number, count: number) {
    if (!id || this.stock.get(id)) return;
    const list = this.getList(id);
    for (let i = 0; i < count; i++) {
      const monster = makeEnemy(this.fight, id, level, copyID, { beginX: PARKING, beginZ: PARKING });
      if (!monster) return;
      monster.mind.initLogicFSM();
      monster.look.hideForSkill();
      monster.onSave();
      this.fight.field.getPlayerManager().addToScene(monster);
      monster.setPosition(PARKING, 0, 0);
      list.push(monster);
    }
  }

  /** The one that has waited longest. The taker brings it into the fight. */
  tryGet(id: number, level: number, copyID: number): Player3D | null {
    const list = this.getList(id);
    const index = list.findIndex(
      one => one.identity.getMonsterLevel() === level && one.identity.getMonsterCopyID() === copyID,
    );
    return index < 0 ? null : list.splice(index, 1)[0];
  }

  save(id: number, monster: Player3D) {
    this.getList(id).push(monster);
  }

  getList(id: number): Player3D[] {
    let list = this.stock.get(id);
    if (!list) this.stock.set(id, (list = []));
    return list;
  }

  clearPlayerAndRemoveFromScene() {
    for (const monster of this.stock.values().flat())
      this.fight.field.getPlayerManager().removeFromScene(monster);
    this.clearPlayer();
  }

  clearPlayer() {
    for (const monster of this.stock.values().flat()) monster.onDelete();
    this.stock.clear();
  }

  override onComponentDelete() {
    this.isDeleted = true;
    this.clearPlayer();
  }
}
