import type { Player3D } from '../../fighter/player3D';
import type { BuffRow } from '../rows';
import { type CalculateValues, FightBuff } from './fightBuff';

/** The buff that fights make: set its time, hand it to the target's manager, then `run` it. Replays never run it. */
export class BuffCommon extends FightBuff {
  /** Without a target the user carries it. */
  constructor(
    user: Player3D | null,
    target: Player3D | null,
    attackTarget: Player3D | null,
    row: BuffRow,
    values: CalculateValues | null = null,
  ) {
    super(user, (target ?? user)!, attackTarget);
    this.setBuffs(row);
    this.addCalculateValueParamRange(values);
    this.autoLoadBuffEffect();
  }

  /** Also for a buff that the manager has refused. */
  run() {
    this.parseAdditionalScript();
    this.autoBuffEffect();
    this.m_user?.getCPU()?.onBuffStarted(this);
  }

  override onTrigger() {
    if (this.m_target.isDie()) return this.onTimeOver();
    for (const row of this.m_triggerBuffList) this.handleOneBuff(row);
  }
}
