/*
 * Runs a wave fight that is paused right after it begins and handed to a callback, which resumes
 * it through afterTalk or noTalk. Both ways lead to onStandardInitFSM, at once or after a delay,
 * and there the gods marked as trial gods get their extra health and attack from the stage's data.
 * setCopyInfo has to come before beginFight, which reads the time, the monsters and the callback.
 */
import { D3Const } from '../../d3/core/d3Const';
import { q_monster_pos_cfg } from '../../data/config/monsterTables';
import { AssistKey } from '../../data/nodes/gods/assisGodsDataNode';
import { H5Console } from '../../framework/h5Console';
import { numberPairs } from '../../framework/utils/text';
import { clock } from '../../platform/clock';
import { TEAM_MY } from '../constants';
import { EVERYBODY } from '../field/whoCounts';
import type { Player3D } from '../fighter/player3D';
import { CopyUtil } from '../zone/copyUtil';
import { type OnWaveFinish, WaveFight } from './waveFight';

export interface TrialData {
  /** Seconds. */
  readonly copyTime: number;
  /** "attribute,factor;attribute,factor" */
  readonly attrRates: string;
}

export interface TrialStage {
  readonly monsters: string;
}

/** The fight stands still until one of the two is called. */
export type OnTrialBegin = (fight: GodTryFight, afterTalk: () => void, noTalk: () => void) => void;

const MONSTER_POSITION = 5401;
const Attribute = { maxHp: 2, attack: 10 } as const;

/** A stage of an activity that lends gods, and makes them stronger. */
export class GodTryFight extends WaveFight {
  m_data!: TrialData;
  m_stage!: TrialStage;
  private m_beginFightCB!: OnTrialBegin;

  setCopyInfo(data: TrialData, stage: TrialStage, onBegin: OnTrialBegin, onFinish: OnWaveFinish) {
    this.m_data = data;
    this.m_stage = stage;
    this.m_beginFightCB = onBegin;
    this.m_onFinish = onFinish;
  }

  protected get monsterInfo() {
    return this.m_stage.monsters;
  }

  getMonPosConfig() {
    return q_monster_pos_cfg.find(MONSTER_POSITION);
  }

  override beginFight() {
    CopyUtil.playBossComing();
    this.refreshRound();
    this.bars.updateGodInfo(false);
    this.bars.startUpdateUIHp();
    this.countdown.beginUILimitTime(this.m_data.copyTime);
    this.rules.m_cancelInitGodSkill = true;
    super.beginFight();
    this.pauses.setPauseFighting(true);
    this.onPauseForGuide();
    // The callback comes last because it may call afterTalk or noTalk at once. If the pause were
    // set after that, nothing here would lift it again.
    this.m_beginFightCB(
      this,
      () => this.afterTalk(),
      () => this.noTalk(),
    );
  }

  afterTalk() {
    if (this.resume()) this.onStandardInitFSM();
  }

  noTalk() {
    if (this.resume()) clock.once(D3Const.INIT_FSM_DELAY, this, this.onStandardInitFSM);
  }

  override onStandardInitFSM() {
    // The fight may have been decided during the delay that noTalk sets, so the state is looked at
    // again here and not just in resume.
    if (this.ending.isDecided) return;
    super.onStandardInitFSM();
    // The gains are added on top of what is there, so a second run would strengthen the gods
    // twice. The bar's maximum is counted after them, or it would miss the added health.
    this.handleAttrAdd();
    // the bar begins anew, with what the lent gods have gained
    this.bars.countHpMaxTeam1();
    this.bars.m_firstInitHpTeam1 = true;
  }

  handleAttrAdd() {
    for (const god of this.field.getPlayerManager().getAllTeamPlayer(TEAM_MY, EVERYBODY)) {
      // Gods of the player's own are in the same team and are passed over; only those with the
      // trial key gain.
      if (god.identity.getGodInfo()?.assKey !== AssistKey.trial) continue;
      for (const [id, rate] of numberPairs(this.m_data.attrRates)) strengthen(god, id, rate);
    }
  }

  /** A talk may outlast the fight. */
  private resume(): boolean {
    if (this.ending.isDecided) return false;
    this.pauses.setPauseFighting(false);
    this.onContinueFromGuide();
    return true;
  }
}

function strengthen(god: Player3D, attribute: number, rate = 1) {
  const data = god.getFightData();
  if (attribute === Attribute.maxHp) {
    // The factor is a whole multiple, not a bonus: 1.5 on 1000 health adds 500, and 1, which also
    // stands in for a missing factor, adds nothing.
    const extra = (rate - 1) * god.health.getHpMax();
    data.additions.addHpMax += extra;
    god.health.addHp(god.health.getHpMax());
    H5Console.log(`The trial god ${data.tsModelID} gains ${extra} health`);
  } else if (attribute === Attribute.attack) {
    // Without a fightDataGetter the base attack counts as 0, so the god gains nothing.
    const extra = (rate - 1) * (god.fightDataGetter?.getBaseAttack() ?? 0);
    data.additions.addAttack += extra;
    H5Console.log(`The trial god ${data.tsModelID} gains ${extra} attack`);
  }
}
