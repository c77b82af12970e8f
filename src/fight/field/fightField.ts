/*
 * Builds the managers of one fight and hands them out through typed getters. The constructor adds
 * each as a component, and every getter looks its manager up by name at the time of the call, so
 * nothing is kept here that could outlive the components. Managers reach each other the same way,
 * through the field of their fight.
 */
import { BehaviorObject, type Component } from '../../framework/gamelib/behaviorObject';
import type { BaseFight } from '../base/baseFight';
import { DragCameraManager } from '../base/dragCameraManager';
import { DragonFightManager } from '../dragons/dragonFightManager';
import { HUDManager } from '../fighter/hud/hudManager';
import { DropItemManager } from './dropItemManager';
import { FightDieManager } from './fightDieManager';
import { FightLabelManager } from './fightLabelManager';
import { FightMapManager } from './fightMapManager';
import { FightPlayerManager } from './fightPlayerManager';
import { FightRecordManager } from './fightRecordManager';
import { FightSkillManager } from './fightSkillManager';
import { FlyItemManager } from './flyItemManager';
import { OperateManager } from './operateManager';
import { Player3DPreparer } from './player3DPreparer';

/**
 * The managers of all that is on the field. That of a deleted fight has none: whoever may come late tests
 * `isDeleted` of the fight first.
 */
export class FightField extends BehaviorObject {
  constructor(fight: BaseFight) {
    super();
    // The managers are added one after another, so a constructor that asked the field for a later
    // one would find nothing. FightLabelManager, for one, looks for the players and the HUD only
    // when a label comes.
    this.addComponent(new FightMapManager(fight));
    this.addComponent(new DropItemManager(fight));
    this.addComponent(new FightPlayerManager(fight));
    this.addComponent(new HUDManager());
    this.addComponent(new FightLabelManager(fight));
    this.addComponent(new FightRecordManager(fight));
    this.addComponent(new FightSkillManager());
    this.addComponent(new FightDieManager());
    this.addComponent(new DragCameraManager(fight));
    this.addComponent(new FlyItemManager());
    this.addComponent(new OperateManager(fight));
    this.addComponent(new Player3DPreparer(fight));
    // A new manager needs a line here and a getter below that uses the very name it passes to
    // super().
    this.addComponent(new DragonFightManager(fight));
  }

  getMapManager() {
    return this.manager<FightMapManager>('FightMapManager');
  }
  getDropItemManager() {
    return this.manager<DropItemManager>('DropItemManager');
  }
  getPlayerManager() {
    return this.manager<FightPlayerManager>('FightPlayerManager');
  }
  getHUDManager() {
    return this.manager<HUDManager>('HUDManager');
  }
  getFightLabelManager() {
    return this.manager<FightLabelManager>('FightLabelManager');
  }
  getFightRecordManager() {
    return this.manager<FightRecordManager>('FightRecordManager');
  }
  getFightSkillManager() {
    return this.manager<FightSkillManager>('FightSkillManager');
  }
  getFightDieManager() {
    return this.manager<FightDieManager>('FightDieManager');
  }
  getDragCameraManager() {
    return this.manager<DragCameraManager>('DragCameraManager');
  }
  getFlyItemManager() {
    return this.manager<FlyItemManager>('FlyItemManager');
  }
  getOperateManager() {
    return this.manager<OperateManager>('OperateManager');
  }
  getPlayer3DPreparer() {
    return this.manager<Player3DPreparer>('Player3DPreparer');
  }
  getDragonFightManager() {
    return this.manager<DragonFightManager>('DragonFightManager');
  }

  /**
   * The name and the type are not checked against each other: a wrong name compiles and gives no
   * manager at run time. The exclamation mark only hides this from the compiler, which is why late
   * callers have to test the result or the fight.
   */
  private manager<T extends Component>(name: string): T {
    return this.getComponentEx<T>(name)!;
  }
}
