import { askServer } from '../../core/orders';
import { D3Const } from '../../d3/core/d3Const';
import { Other3DResLoader } from '../../d3/res/other3DResLoader';
import { chapterOf } from '../../data/config/campaignTables';
import { CopyTypeName } from '../../data/config/copyTypeName';
import { q_god } from '../../data/config/godTables';
import { GodDataCtrl } from '../../data/gods/godDataCtrl';
import { TroopIndex } from '../../data/troops/troopIndex';
import { services } from '../../framework/services';
import { ReqSelectZoneFightGodsMsg, ResZoneFightGodsMsg } from '../../protocol/troops';
import { fightScreen } from '../ports';
import { onFightReset } from '../registry';
import { BOSS_TROOPS } from './hookFightHelper';

export const HOOK_TROOP = TroopIndex.hook;
/** Global values: the chapters with which the second and the third troop open. */
const FURTHER_TROOPS = [1001415, 1001416];
/** A global value: the stages, "stage,stage", whose boss the player begins with big skills by hand. */
const STAGES_BY_HAND = 1390010;

/** Who fights on the road. */
export class HookDataCtrl {
  private static instance: HookDataCtrl | null = null;
  static get Instance(): HookDataCtrl {
    return (HookDataCtrl.instance ??= new HookDataCtrl());
  }
  static reset() {
    HookDataCtrl.instance = null;
  }

  /** Loads the models with which a new role begins, while the player still chooses his name. */
  static preloadGodResWhenNoChar() {
    for (const god of D3Const.getNoCharHookGodModelIDList().flatMap(id => q_god.find(id) ?? [])) {
      Other3DResLoader.Instance.justLoad(D3Const.getClothNameGod(god));
    }
  }

  /** Ids by place, 0 for an empty one. */
  godArr: readonly bigint[] = [];

  /** A player who hasn't chosen anybody for the road sees those who fight his bosses. */
  get storedTroop(): readonly bigint[] {
    const { WarTeamData } = services.data;
    const chosen = WarTeamData.getWarTeam(HOOK_TROOP);
    return chosen.some(Boolean) ? chosen : WarTeamData.getWarTeam(BOSS_TROOPS[0]);
  }

  takeStoredTroop() {
    this.godArr = [...this.storedTroop];
  }

  /** A god whose details haven't come leaves his place empty; `onDetails` tells when they are there. */
  getFightGods(onDetails?: () => void): bigint[] {
    const gods = GodDataCtrl.Instance;
    return this.godArr.map(id => {
      if (gods.getGodInfoByGodId(id)) return id;
      if (onDetails && gods.getGodPicByGodId(id)) gods.getGodInfo(id, onDetails);
      return 0n;
    });
  }

  SendSelectGodFight2(answered: (reply: ResZoneFightGodsMsg) => void) {
    const request = new ReqSelectZoneFightGodsMsg({
      zoneModelId: CopyTypeName.copyExped,
      troopIndex: HOOK_TROOP,
    });
    askServer(this, request, ResZoneFightGodsMsg, answered);
  }

  /** After a change of the map: tells of the troop that opens with the new chapter. */
  openHookTeams() {
    const chapter = chapterOf(services.data.ExpeditonNode.HookStageId);
    const opensTroop = FURTHER_TROOPS.some(id => Number(services.globalValue(id)) === chapter);
    if (opensTroop) fightScreen.mainPage.announceTroop(chapter);
  }

  isChallengeBossStopAutoChapter(stageId: number): boolean {
    return String(services.globalValue(STAGES_BY_HAND)).split(',').includes(String(stageId));
  }
}

onFightReset(HookDataCtrl.reset);
