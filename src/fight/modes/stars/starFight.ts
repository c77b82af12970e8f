import { CutName } from '../../../core/playerName';
import type { StarFightArguments } from '../../../data/nodes/stars/twelveStarsNode';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { PageUIType } from '../../../framework/pageUIType';
import { ReqSaveEnemyAbilityStarSglMsg } from '../../../protocol/starCopy';
import { ReqSaveSglZoneGodsAbilityMsg } from '../../../protocol/zoneFight';
import type { SglZoneAbilityBean } from '../../../protocol/zoneRecords';
import { TEAM_ENEMY, TEAM_MY } from '../../constants';
import { fightScreen } from '../../ports';
import type { ShowRecord } from '../../records';
import { abilityOf, lastingFighters, setPlayersHp } from '../../zone/savedHealth';
import { WoundsFight } from '../../zone/woundsFight';

interface StarInfo {
  abilities: readonly SglZoneAbilityBean[];
  enemyAbilities: readonly SglZoneAbilityBean[];
  seconds: number;
  enemyName: string;
  onFinish: StarFightArguments['CallBack'];
}

/** The fight for a level of the twelve stars, against the gods of another player. */
export class StarFight extends WoundsFight {
  protected readonly homePage = PageUIType.twelveStars;
  private info!: StarInfo;

  setCopyInfo(info: StarInfo) {
    this.info = info;
  }

  /** Lets both sides cast their big skills. */
  beginBossFSM() {
    this.openings.handleGodSkillAfterBeginFight();
  }

  /** As soon as both sides stand, so that nobody strikes a god who isn't wounded yet. */
  restoreWounds() {
    setPlayersHp(this.fightersOf(TEAM_MY), this.info.abilities);
    setPlayersHp(this.fightersOf(TEAM_ENEMY), this.info.enemyAbilities);
  }

  protected get seconds() {
    return this.info.seconds;
  }

  protected prepareTeams() {
    fightScreen.page.setEnemyName(CutName(this.info.enemyName));
  }

  protected saveWounds() {
    const abilitiesOf = (team: number) =>
      lastingFighters(this, team).map(god => abilityOf(god, god.getFightData().tsLongID));
    const { zoneModelId } = this;
    const level = this.getZoneInfo()?.subModelId;
    // Guards who fell before this fight are named again: what is saved of a level may take the place of what was.
    const fallenBefore = this.info.enemyAbilities.filter(({ hp }) => hp === 0);
    const abilityList = [...fallenBefore, ...abilitiesOf(TEAM_ENEMY)];
    // Nobody can fight for a level without guards. If both sides fall at once, one of them still stands.
    const last = abilityList.at(-1);
    if (last && !this._isWin && abilityList.every(({ hp }) => hp === 0)) last.hp = 1;
    const hub = MsgDispatcher.Instance;
    hub.sendNetData(new ReqSaveSglZoneGodsAbilityMsg({ zoneModelId, ability: abilitiesOf(TEAM_MY) }));
    hub.sendNetData(new ReqSaveEnemyAbilityStarSglMsg({ level, abilityList }));
  }

  protected tellMode(isWon: boolean, records: ShowRecord[]) {
    this.info.onFinish(isWon, records);
  }
}
