import { Component } from '../../framework/gamelib/behaviorObject';
import type { DragonBean } from '../../protocol/dragons';
import type { BaseFight } from '../base/baseFight';
import { CameraCtrl } from '../base/cameraCtrl';
import type { Player3D } from '../fighter/player3D';
import type { BaseStatus } from '../rules/statuses/baseStatus';

/** A place on the ground that keeps giving buffs to a dragon's team. Times are milliseconds. */
export interface HolyArea {
  x: number;
  z: number;
  range: number;
  intervalTime: number;
  triggerTime: number;
  lifeTime: number;
  dragon: Player3D | null;
  m_status: BaseStatus;
  buffIDList: number[];
  effectName: string;
}

/** What happens in a fight, for the dragons' passive skills. */
export class DragonFightEventHandler {
  onPeopleNormalAttack(_attacker: Player3D, _target: Player3D) {}
  onPeopleBeCure(_fighter: Player3D) {}
  onPeopleDie(_fighter: Player3D) {}
  onPeopleBeCritAddSp(_fighter: Player3D, _gain: { addSp: number }) {}
  onPeopleUseBigSkill(_fighter: Player3D) {}
  onSeePeopleBeInjure(_fighter: Player3D, _attacker: Player3D | null) {}
}

/** The dragons of both teams. None flies yet: this is what the fight asks of them. */
export class DragonFightManager extends Component {
  private readonly events = new DragonFightEventHandler();

  constructor(readonly fight: BaseFight) {
    super('DragonFightManager');
  }

  getEventHandler() {
    return this.events;
  }

  /** The line along which dragons fly: the middle of the fighters. */
  getDragonBeginX(): number {
    return CameraCtrl.Instance.m_cameraData[0] ?? 0;
  }

  team1DragonEnter(_dragons: readonly (DragonBean | null)[]) {}
  addHolyArea(_area: HolyArea) {}
  onRestartFight() {}
  onBeginFight() {}
  onAddDragonTime(_ms: number) {}
  onClearDragon() {}
}
