/*
 * Carries a chosen maze event from the server's selector message through the forming of a troop
 * and the fight to its result. `onResZoneFightSelector` first puts the enemy into the maze's
 * shared `StarCopyInfo`, because the formation page and later the client's fight read it from
 * there. Once the troop has entered, the attributes of its gods are asked for, and `fight` then
 * lets the server decide or plays the fight on the client. A played fight ends in
 * `_onFightFinish`, which reports the outcome and leads back to the stage.
 */
import { closeAll } from '../../../core/dialogs';
import { fights } from '../../../core/fights';
import { placeOfNow } from '../../../core/whereabouts';
import type { ShowRecord } from '../../../fight/records';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { SglFightUnitAttInfo } from '../../../protocol/fightReport';
import { GodPictorialInfo } from '../../../protocol/godRecords';
import { ReqStarsMazeWinFBMsg, type StarsMazeEventBean } from '../../../protocol/starsMaze';
import type { ResZoneFightSelectorMsg } from '../../../protocol/troops';
import { ResOnEnterSglZoneMsg, ResSglZoneCountDownMsg } from '../../../protocol/zoneFight';
import { CopyAllProtoManager } from '../../config/copyAllProtoManager';
import { CopyTypeName } from '../../config/copyTypeName';
import {
  EventType,
  type MazeEvent,
  type MazeStage,
  monsterTextOf,
  q_stars_maze_event,
  q_stars_maze_stage,
} from '../../config/stars/starCopyMgr';
import { EnemyInfo } from '../../enemyInfo';
import { GodWarChooseData } from '../../gods/godWarChooseData';
import { SelectGodPageParam } from '../../troops/selectGodPageParam';
import { WarTeamMsg } from '../../troops/warTeamMsg';
import type { EndPanelMsg } from '../../zoneFights/endPanels';
import { showResultDialog, warResult } from '../../zoneFights/warResult';
import { type Entered, ZoneFight } from '../../zoneFights/zoneFight';
import { AbyssUtil } from '../copies/abyssUtil';
import type { BuffData, StarCopyInfo } from './starCopyInfo';
import type { StarCopyNode } from './starCopyNode';

/** What `onStarSmazeFight` takes. */
export interface MazeFightArguments {
  zone: ResOnEnterSglZoneMsg;
  countdown: ResSglZoneCountDownMsg;
  gods: readonly GodWarChooseData[];
  enemy: NonNullable<StarCopyInfo['enemyInfo']>;
  onFinish(isWon: boolean, records: ShowRecord[], zoneModelId: number): void;
  /** A row of `q_sglzone_mon_factor`. */
  factor: number;
  buffs: readonly BuffData[];
}

/**
 * A longer list of enemies is cut to its first five.
 */
const PLACES = 5;
const MONSTERS = 1;
/** For monsters whose text names none. */
const PLAIN_FACTOR = 1;

/** From a monster of the maze to the result, and back to the map. */
export class MazeFightRoad {
  private readonly road = new ZoneFight();

  constructor(private readonly maze: StarCopyNode) {}

  /**
   * Does nothing when the selector belongs to another zone model, or when the event or the current
   * stage has no row in the tables.
   */
  onResZoneFightSelector(event: StarsMazeEventBean, selector: ResZoneFightSelectorMsg): void {
    const info = this.maze.getData();
    const row = q_stars_maze_event.find(event.eventKey);
    const stage = q_stars_maze_stage.find(info.stageId);
    if (selector.zoneModelId !== CopyTypeName.starsMaze || !row || !stage) return;
    const factor = this.setEnemyInfo(event.eventId, row, stage);
    // The page for an unseen monster is built without the enemy, though `setEnemyInfo` has
    // prepared him and the fight still gets him.
    const isUnseen = row.q_type === EventType.unseenMonster;
    this.road.form(selector, {
      page: isUnseen ? SelectGodPageParam.buildDefault() : SelectGodPageParam.buildEnemyInfo(info.enemyInfo),
      onEntered: entered => {
        // Noted before the question goes out. The answer may come after the player has gone
        // elsewhere, and then no fight starts.
        const isHere = placeOfNow();
        // Empty slots are left out of the question, but `fight` walks the whole list, so that the
        // others keep their numbers.
        this.maze.ReqStarsMazeGodInfo(entered.fighters.gods.filter(Boolean), () => {
          if (isHere()) this.fight(entered, factor);
        });
      },
    });
  }

  /** Gives the monsters' factor. */
  setEnemyInfo(eventId: bigint, event: MazeEvent, stage: MazeStage): number {
    const info = this.maze.getData();
    // The default stands in for a missing factor only; a factor of 0 would stay 0.
    const [models, level, factor = PLAIN_FACTOR] = AbyssUtil.enemyList(monsterTextOf(event, stage));
    // A model id of 0 leaves a gap instead of moving the rest up: [11, 0, 12] becomes a monster,
    // undefined, a monster. `getMonsterHealth` relies on these positions.
    const monsters = models.slice(0, PLACES).map(modelId => {
      const fightPower = CopyAllProtoManager.getMonsterPower(modelId, level, factor);
      return modelId ? new GodPictorialInfo({ modelId, level, fightPower }) : undefined;
    });
    // The monster with the greatest power stands for the whole team. Those without power are
    // passed over: 300, 0 and 500 give the one with 500. If none has power, `player` is undefined.
    const [player] = monsters
      .flatMap(one => (one?.fightPower ? one : []))
      .sort((a, b) => b.fightPower - a.fightPower);
    const monability = info.monAbilitys.get(eventId);
    // A new object each time, so nothing of the previous enemy is left. `monability` is undefined
    // when the server has told no abilities for this event.
    info.enemyInfo = Object.assign(new EnemyInfo(), {
      type: MONSTERS,
      name: event.q_name,
      monsters,
      player,
      monability,
    });
    return factor;
  }

  private fight({ entry, fighters }: Entered, factor: number): void {
    const { maze, road } = this;
    // Slots count from 1, and a god who isn't found leaves his number unused: if the second of
    // three is missing, the others get 1 and 3.
    const gods = fighters.gods.flatMap((godId, slot) => {
      const god = services.data.GodData.getGodPicInfo(godId);
      return god ? new GodWarChooseData(maze.getGodInfo(maze.mazeGod(god)), slot + 1) : [];
    });
    // Told before the ways part, so a skipped fight passes its gods on as well.
    fights.verifyLogic?.handleStarMazeFightGodsMsg(
      entry.zoneModelId,
      gods.map(
        ({ godInfo }) => new SglFightUnitAttInfo({ fightUId: godInfo.godId, ability: godInfo.abilityInfo }),
      ),
    );
    if (road.isSkipped) {
      this.letServerFight(entry.zoneModelId);
      return;
    }
    const { enemyInfo: enemy = new EnemyInfo() } = maze.getData();
    road.clientFight([ResOnEnterSglZoneMsg, ResSglZoneCountDownMsg], (zone, countdown) => {
      closeAll();
      const onFinish = this._onFightFinish.bind(this);
      fights.handler?.onStarSmazeFight({
        zone,
        countdown,
        gods,
        enemy,
        onFinish,
        factor,
        buffs: maze.allBuffs,
      });
    });
  }

  private letServerFight(zone: number): void {
    const info = this.maze.getData();
    // Read before the fight, for comparison in the dialog's callback: from 2 to 3 the reward
    // window opens, while an unchanged 2 opens nothing.
    const before = info.boxReward;
    this.road.serverFight(panel => {
      WarTeamMsg.Instance.closeFormation();
      // No records are passed, as the fight wasn't played here.
      showResultDialog(warResult(zone, panel, null), () => {
        if (info.boxReward === before + 1) services.windows.openStarCopyBossRewardDlg();
      });
      this.maze.tell(panel);
    }, 'noSearch');
  }

  private _onFightFinish(isWon: boolean, records: ShowRecord[], zoneModelId: number): void {
    const show = (panel: EndPanelMsg) =>
      showResultDialog(warResult(zoneModelId, panel, records), () => {
        services.sendUIMsg(UIMsgType.openPage, PageUIType.starMaze);
        // Stage 0 asks for the current stage again, marked as a return from a fight.
        this.maze.ReqStarsMazeEnterStage(0, true);
      });
    if (isWon) this.road.report(new ReqStarsMazeWinFBMsg({ zoneModelId }), show);
    else this.road.reportLoss(show);
  }
}
