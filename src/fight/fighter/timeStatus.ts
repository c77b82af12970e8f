import { D3ActionName } from '../constants';
import { handlePeopleAfterInjure, NO_SKILL } from '../rules/damage/death';
import { FightMessageHandler } from '../rules/damage/fightMessageHandler';
import { ValueStructAddHp } from '../rules/damage/hitRecords';
import { Status706 } from '../rules/statuses/status706';
import { StateMachineHelper } from './animation/stateMachineHelper';
import type { Player3D } from './player3D';

/** The least share of its hit points with which anger revives a fighter. */
const LEAST_REVIVAL = 0.1;

/** What a skill has a fighter do once, after some milliseconds of battle time. */
export abstract class TimeStatus {
  private m_self: Player3D | null = null;
  private m_triggerTime = 0;
  private m_nowTime = 0;
  private m_begined = false;
  private m_ended = false;

  init(self: Player3D, triggerTime: number) {
    this.m_self = self;
    this.m_triggerTime = triggerTime;
    this.m_nowTime = 0;
  }

  /** No time counts before. */
  begin() {
    this.m_begined = true;
  }

  /** Whoever keeps the list takes out what has ended. */
  onUpdate(delta: number) {
    if (!this.m_begined) return;
    this.m_nowTime += delta;
    if (this.m_nowTime < this.m_triggerTime) return;
    if (this.m_self && !this.m_self.isDeleted) this.onTrigger(this.m_self);
    this.m_ended = true;
  }

  isEnded(): boolean {
    return this.m_ended;
  }

  onDelete() {
    this.m_self = null;
  }

  protected abstract onTrigger(self: Player3D): void;
}

/** Ends a feigned death with a share of the maximum. */
export class TimeStatusCancelThanatosis extends TimeStatus {
  private m_hpPer = 0;

  setHpPer(rate: number) {
    this.m_hpPer = rate;
  }

  protected onTrigger(self: Player3D) {
    healByForce(self, (self.health.getHpMax() * this.m_hpPer) / 10000);
    standUp(self);
  }
}

export class TimeStatusCutSelfAnger extends TimeStatus {
  private m_sp = 0;

  setValue(points: number) {
    this.m_sp = points;
  }

  protected onTrigger(self: Player3D) {
    self.anger.setSp(self.anger.getSp() - this.m_sp);
  }
}

export class TimeStatusForceEnterSp2 extends TimeStatus {
  protected onTrigger(self: Player3D) {
    StateMachineHelper.forceEnterAction(self.motion.getStateMachine(), D3ActionName.SP2);
    self.mind.clearCurAction();
  }
}

/** Ends a feigned death, and turns the anger into hit points. */
export class TimeStatusReliveA extends TimeStatus {
  protected onTrigger(self: Player3D) {
    const ratio = self.anger.getSpMax() > 0 ? self.anger.getSp() / self.anger.getSpMax() : 0;
    healByForce(self, self.health.getHpMax() * Math.max(ratio, LEAST_REVIVAL));
    self.anger.setSp(0);
    standUp(self);
  }
}

export class TimeStatusUseBuffToSelf extends TimeStatus {
  private m_buffID = 0;

  setBuffID(id: number) {
    this.m_buffID = id;
  }

  protected onTrigger(self: Player3D) {
    Status706.handleSingleBuffToTarget(this.m_buffID, self, self, self);
  }
}

function healByForce(self: Player3D, amount: number) {
  const heal = new ValueStructAddHp(amount, null);
  heal.forceAdd = true;
  FightMessageHandler.Instance.handleAddHpStructSingle(heal, self, self);
}

/** Whom the heal gave nothing has fallen for good. */
function standUp(self: Player3D) {
  self.getFightData().thanatosis = false;
  StateMachineHelper.enterIdle(self.motion.getStateMachine());
  handlePeopleAfterInjure(self, self, false, NO_SKILL, true);
}
