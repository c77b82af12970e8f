/*
 * Runs one attempt at an activity's boss and turns the damage dealt into a reward request. The
 * copy and the bands must be set before the fight begins. Each hit on the enemy team adds to the
 * sum inherited from the damage fight, which then either sets off buffs or, at the end of the last
 * band, wins the fight. However the attempt ends, the base class hands over the injury records;
 * the floored sum goes to the server, and its panel goes back to the activity through the copy's
 * callback.
 */
import { askServer } from '../../core/orders';
import type { ActRangeInfo } from '../../data/nodes/activities/activityRecords';
import { H5Console } from '../../framework/h5Console';
import { GetNumArray, split } from '../../framework/utils/text';
import { clock } from '../../platform/clock';
import { ReqActBossEndRewardMsg } from '../../protocol/activities';
import { ResEndPanelItemsGodsMsg } from '../../protocol/zoneFight';
import { TEAM_ENEMY } from '../constants';
import type { Player3D } from '../fighter/player3D';
import { fightScreen } from '../ports';
import type { ShowRecord } from '../records';
import { DamageFight } from './damageFight';

export interface ActivityBossResult {
  zoneModelId: number;
  injuries: ShowRecord[];
  panel: ResEndPanelItemsGodsMsg;
  bands: readonly ActRangeInfo[];
  damage: number;
}

/** What an activity says of its boss. */
export interface ActivityBossCopy {
  /** Seconds. */
  fightTime: number;
  /**
   * The base class reads round 1 of this text; without such a round no boss is made.
   */
  enemyInfo: string;
  /** See `InjureBuffCfg`. */
  buffs: string;
  /**
   * Looked up in the table of monster positions; without a row the boss stands at the default
   * enemy coordinates.
   */
  positionId: number;
  copyTitle: string;
  /**
   * Called with the server's panel, so not before the server has answered.
   */
  onFinish(result: ActivityBossResult): void;
}

/**
 * Milliseconds between two updates of the damage bar.
 */
const PROGRESS_PERIOD = 1000;

/** The buffs that the boss gets when he has taken so much. */
export class InjureBuffCfg {
  constructor(
    readonly injure: number,
    readonly buffIDs: readonly number[],
  ) {}

  /** "damage;buff,buff|damage;buff" */
  static parseArr(text: string): InjureBuffCfg[] {
    // "1000;11,12|5000;13" gives two entries: buffs 11 and 12 at 1000 damage, buff 13 at 5000.
    // Empty pieces are dropped, since Number('') is 0 and such an entry would be reached by the
    // first hit.
    return split(text, '|')
      .filter(Boolean)
      .map(entry => {
        const [injure, buffs] = entry.split(';');
        return new InjureBuffCfg(Number(injure), GetNumArray(buffs));
      });
  }
}

/** One attempt at the boss of an activity. The damage counts towards bands of rewards. */
export class ActivityBossFight extends DamageFight {
  /** The entries that haven't fired yet. */
  m_buffCfgList: InjureBuffCfg[] = [];
  /** The end of the last band ends the fight. */
  m_bossParam: readonly ActRangeInfo[] = [];
  /**
   * Unset until setCopyInfo; both beginFight and the final upload read it.
   */
  private copy!: ActivityBossCopy;

  setCopyInfo(copy: ActivityBossCopy) {
    this.copy = copy;
    this.m_buffCfgList = InjureBuffCfg.parseArr(copy.buffs);
  }

  setBossParam(bands: readonly ActRangeInfo[]) {
    this.m_bossParam = bands;
  }

  override beginFight() {
    const { page } = fightScreen;
    this._refreshRound();
    this.bars.updateGodInfo(false);
    this.bars.startUpdateUIHp();
    page.setInjureRankByName(null);
    // The page follows the sum once a second instead of with each hit.
    clock.loop(PROGRESS_PERIOD, this, this._updateUIBossInfo);
    page.setCopyName(this.copy.copyTitle, '');
    this.countdown.beginUILimitTime(this.copy.fightTime);
    page.handlerActivityBOSS();
    page.dragonSkill.showAll();
    super.beginFight();
  }

  _refreshRound() {
    this.bars.countHpMaxTeam1();
    this.makeBoss(this.copy.enemyInfo, this.copy.positionId);
  }

  override onPeopleBeInjure(fighter: Player3D, damage: number) {
    super.onPeopleBeInjure(fighter, damage);
    // The base class has seen the hit by now. What falls after the end no longer counts, for the
    // sum may already be on its way to the server.
    if (this.m_end || fighter.teamID !== TEAM_ENEMY) return;
    this.m_tempInjure += damage;
    H5Console.log(`The activity's boss has taken ${this.m_tempInjure}`);
    // With a last max of 5000, a sum of 4999 goes on and 5000 wins. Without bands the limit is
    // infinite, so damage can't end the fight. The hit that reaches the limit sets off no more
    // buffs.
    if (this.m_tempInjure < (this.m_bossParam.at(-1)?.max ?? Number.POSITIVE_INFINITY)) {
      this._handleInjureBuff(fighter);
      return;
    }
    H5Console.log("The activity's boss has taken all that counts");
    this.ending.decide('won');
  }

  _handleInjureBuff(boss: Player3D) {
    // One big hit can reach several entries: from 900 to 6000, those at 1000 and 5000 both fire,
    // in the order of the list.
    const reached = this.m_buffCfgList.filter(({ injure }) => injure <= this.m_tempInjure);
    // first, for a buff that hurts him leads here again
    this.m_buffCfgList = this.m_buffCfgList.filter(entry => !reached.includes(entry));
    for (const { buffIDs } of reached) {
      H5Console.log(`The activity's boss gets the buffs ${buffIDs}`);
      this._handleBuffToBoss(buffIDs, boss);
    }
  }

  _updateUIBossInfo() {
    fightScreen.page.setActivityBOSSProcess(this.m_bossParam, Math.floor(this.m_tempInjure));
  }

  protected tellDamage(injuries: ShowRecord[]) {
    this._uploadBossInjureOnEnd(injuries);
  }

  _uploadBossInjureOnEnd(injuries: ShowRecord[]) {
    const damage = Math.floor(this.m_tempInjure);
    H5Console.log(`The activity's boss has taken ${damage} in all`);
    // Taken now, so that the result doesn't depend on what the fight holds when the answer comes.
    const { zoneModelId, m_bossParam: bands } = this;
    // BigInt throws on a fraction, hence the floored damage.
    const request = new ReqActBossEndRewardMsg({ hurt: BigInt(damage) });
    this.telling.tell(() =>
      askServer(this, request, ResEndPanelItemsGodsMsg, panel =>
        this.copy.onFinish({ zoneModelId, injuries, panel, bands, damage }),
      ),
    );
  }
}
