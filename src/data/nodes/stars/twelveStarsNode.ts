/*
 * Keeps what the server tells of the tower and sends the player's requests: to move to a level,
 * open boxes, sweep, recover and fight. Panels fill the state level by level, and smaller messages
 * patch wounds, boxes and flags in between. A fight of the client runs from the join request
 * through `fight` to an event, whose callback reports the outcome and ends in the result dialog.
 * Automatic fights are handed to `StarAutoFight` and replays to `ReplayRoad`; the node keeps the
 * dialogs that show their results and statistics.
 */
import { closeAll, closeDialogByType } from '../../../core/dialogs';
import { askServer } from '../../../core/orders';
import { OwnChoices } from '../../../core/orders/ownChoices';
import { ifStillHere } from '../../../core/whereabouts';
import type { ShowRecord } from '../../../fight/records';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { GlobalConst } from '../../../framework/utils/globalConst';
import * as wire from '../../../protocol/starCopy';
import type { ResZoneFightGodsMsg } from '../../../protocol/troops';
import {
  type ResEnterSglZoneMsg,
  ResSglGodElfsSglZoneFightInfoMsg,
  ResSglZoneCountDownMsg,
  ResSglZoneFightGodAbilityMsg,
  ResSglZoneGodsAbilityMsg,
  ResSglZonePlayerAbilityMsg,
} from '../../../protocol/zoneFight';
import type { SglZoneAbilityBean } from '../../../protocol/zoneRecords';
import { CopyTypeName } from '../../config/copyTypeName';
import { q_god } from '../../config/godTables';
import { LevelType, q_starzone, TwelveStarProtoManger } from '../../config/stars/twelveStarProtoManger';
import { HurtData, type ModeData } from '../../replays/resultData';
import { VideoFightUtil } from '../../replays/videoFightUtil';
import type { EndPanelMsg } from '../../zoneFights/endPanels';
import { ReplayRoad, type Watched } from '../../zoneFights/replayRoad';
import { ofReport, showResultDialog, warResult } from '../../zoneFights/warResult';
import { type Entered, ZoneFight } from '../../zoneFights/zoneFight';
import { DataNode } from '../dataNode';
import { AssistKey } from '../gods/assisGodsDataNode';
import { isOfTower, MSG_UPDATE_FIGHT, NO_LEVEL, StarAutoFight } from './starAutoFight';
import { type Abilities, byGod, mStarEnemyBean, StarCopyInfo, type StarResult } from './starLevels';
import { getReward } from './starRewards';

/** What the event `Star_COPY_FIGHT` carries. */
export interface StarFightArguments {
  ResZoneFightGods: ResZoneFightGodsMsg;
  ResSglZoneGodsAbility: ResSglZoneFightGodAbilityMsg;
  /**
   * The holder from the level's last panel, with the wounds reported since; undefined when that
   * panel named nobody.
   */
  EnemyGodsStarBean: mStarEnemyBean | undefined;
  /** Without those who have fallen before. */
  EnemyGodElfs: ResSglGodElfsSglZoneFightInfoMsg;
  ResEnterSglZone: ResEnterSglZoneMsg;
  ResSglZoneCountDown: ResSglZoneCountDownMsg;
  CallBack(isWon: boolean, records: ShowRecord[]): void;
}

/**
 * `ready` can be opened, `taken` has been opened, and `ahead` belongs to a level not yet reached.
 */
export const BoxState = { ready: 0, taken: 1, ahead: 2 } as const;
export const SweepState = { offered: 0, locked: 1, none: 10 } as const;
/** The argument with which the window of the automatic fight begins a run. */
export const START_RUN = 1;

const RECOVERED = 102040;
/**
 * The types of level that count as a big box, one for each mode.
 */
const BOX_LEVELS: readonly number[] = [LevelType.normalBox, LevelType.nightmareBox, LevelType.hellBox];
const tables = TwelveStarProtoManger.Instance;

/** The twelve stars: a tower whose levels other players hold. Both sides take their wounds from fight to fight. */
export class TwelveStarsNode extends DataNode {
  static readonly MSG_UPDATE_FIGHT = MSG_UPDATE_FIGHT;

  /** The level that is fought next, or `NO_LEVEL`. */
  mLevel = 0;
  _passLvSubMId = 0;
  mSweepFlg = 0;
  mAutoFight = 0;
  hellOpen = 0;
  readonly getReward = getReward;

  /**
   * Changed only through `setAbilities`, which also hands a copy of the list to the gods' node.
   * Setting it directly would let the two drift apart.
   */
  private abilities: Abilities = new Map();
  private takenBoxes = new Set<number>();
  /** The levels whose box is being opened. */
  private readonly opened = new OwnChoices<number, true>();
  /**
   * Entries are overwritten one by one and never removed, unlike `takenBoxes`, which a full list
   * replaces.
   */
  private readonly bigBoxCounts = new Map<number, number>();
  /**
   * Filled by panels, so a level that no panel has described yet is missing. Readers have to cope
   * with undefined.
   */
  private readonly levels = new Map<number, StarCopyInfo>();
  private readonly run = new StarAutoFight(this);
  private readonly road = new ZoneFight();
  /**
   * The road runs the replay and calls back here for what is particular to the stars: which
   * handler plays it and which dialogs follow.
   */
  private readonly replays = new ReplayRoad<StarResult>({
    play: (handler, args) => handler.onPlayFightVideStar(args),
    flags: () => ({ showsLoading: true, canLeave: true }),
    showResult: watched => this.showReplayResult(watched),
    showStatistics: (watched, onHidden) =>
      this.showHurtDialog(watched.recordId, damageOf(watched), othersOf(watched), onHidden),
  });

  init(): void {
    this.on(wire.ResStarResetHpAngerMsg, ({ abilitys }) => {
      this.setAbilities(abilitys);
      closeDialogByType(DialogWindowType.RecoverHPWnd);
      services.showPrompt(RECOVERED);
    });
    // The gods' node receives the message for whatever zone it concerns; only after that does the
    // check keep other zones out of the tower's own state. In the merge the newer bean wins: a god
    // with 40 life before and 10 in the message ends with 10.
    this.on(ResSglZoneGodsAbilityMsg, message => {
      services.data.GodData.GodAbilitys = message;
      if (!isOfTower(message)) return;
      // It may name only those who have just fought.
      this.setAbilities([...this.abilities.values(), ...message.ability]);
    });
    this.on(wire.ResStarSglPanelInfoMsg, message => this.onPanel(message));
    this.on(wire.ResStarSweepFlgMsg, ({ sweepFlg }) => {
      this.mSweepFlg = sweepFlg;
    });
    this.on(wire.ResSvrAutoFightStateMsg, ({ state }) => this.run.setState(state));
    // Writes life and anger into the holder's gods in place, so the next fight for the level
    // starts from these wounds. Levels without a panel and gods not in the troop are passed over.
    this.on(wire.ResSaveEnemyAbilityStarSglMsg, ({ level, abilityList }) => {
      for (const { id, hp, anger } of abilityList) {
        for (const god of this.levels.get(level)?.enemy?.gods ?? [])
          if (god?.id === id) Object.assign(god, { hp, anger });
      }
    });
    this.on(wire.ResStarGotBoxRewardMsg, ({ starSubMId }) => this.takenBoxes.add(starSubMId));
    this.on(wire.ResStarGotBoxRewardsMsg, ({ starSubMIds, lvsBoxGotCnt }) => {
      this.takenBoxes = new Set(starSubMIds);
      for (const { lvsBoxMId, cnt } of lvsBoxGotCnt) this.bigBoxCounts.set(lvsBoxMId, cnt);
    });
    this.on(ResSglZonePlayerAbilityMsg, () => {});
  }

  // the tower

  get isNightMareMode(): boolean {
    // The mode isn't stored but follows from the current level, so it changes as soon as a panel
    // moves `mLevel`.
    return tables.q_star_zone_keys_nightmare.includes(this.mLevel);
  }

  get isHellMode(): boolean {
    return tables.q_star_zone_keys_hell.includes(this.mLevel);
  }

  /** The levels of the current mode, the highest first. */
  get q_star_zone_keys(): number[] {
    if (this.isHellMode) return tables.q_star_zone_keys_hell.reverse();
    return (
      this.isNightMareMode ? tables.q_star_zone_keys_nightmare : tables.q_star_zone_keys_normal
    ).reverse();
  }

  getStarInfo(level: number): StarCopyInfo | undefined {
    return this.levels.get(level);
  }

  /** A small box stands behind its level; a big one is a level itself. */
  getBoxState(level: number): number {
    // With `mLevel` at 5, the box of 4 is ready and that of 6 is ahead. The box of 5 is ready only
    // if 5 is itself a big box, as a small one needs its level beaten first. At `NO_LEVEL` nothing
    // is left to fight, so each box not yet taken is ready.
    if (this.takenBoxes.has(level)) return BoxState.taken;
    const { mLevel } = this;
    const isReached = mLevel === NO_LEVEL || level < mLevel || (level === mLevel && this.isBigBox(level));
    return isReached ? BoxState.ready : BoxState.ahead;
  }

  isBigBox(level: number): boolean {
    // A level without a row counts as normal, hence as no big box.
    return BOX_LEVELS.includes(q_starzone.find(level)?.q_lv_type ?? LevelType.normal);
  }

  getBigBoxGetCnt(kind: number): number {
    return this.bigBoxCounts.get(kind) ?? 0;
  }

  hasBoxReady(level: number): boolean {
    // Levels whose row names no box reward are never ready, whatever `getBoxState` says of them.
    return !!q_starzone.find(level)?.q_box_reward && this.getBoxState(level) === BoxState.ready;
  }

  /** Also when the last one is being opened: what the player does next reaches the server after that. */
  get boxHasAllGet(): boolean {
    return !this.q_star_zone_keys.some(level => this.hasBoxReady(level) && !this.opened.get(level));
  }

  ReqOpenStarPanel(): void {
    this.send(new wire.ReqStarSglPanelInfoMsg());
  }

  /** With `notice` the first level of a harder mode greets the player. */
  ReqGoToStarLv(toLv: number, notice = false): void {
    // Looks at the level in the server's answer, not at the one asked for, so the greeting appears
    // only if the player has really arrived at an entrance.
    const greet = ifStillHere(({ curLvSubMId }: wire.ResStarSglPanelInfoMsg) => {
      const entrances = [tables.q_star_zone_keys_nightmare[0], tables.q_star_zone_keys_hell[0]];
      if (notice && entrances.includes(curLvSubMId))
        services.openDialog(DialogWindowType.NightMareTipCmd, { args: curLvSubMId, isModal: true });
    });
    askServer(this, new wire.ReqGoToStarLvMsg({ toLv }), wire.ResStarSglPanelInfoMsg, greet);
  }

  ReqStarGetRewardBox(level: number): void {
    this.send(new wire.ReqStarGotBoxRewardMsg({ starSubMId: level }));
    // Remembers the request until the server confirms it. `takenBoxes` changes only with the
    // server's messages, so `getBoxState` still says ready in the meantime, while `boxHasAllGet`
    // already counts the box as opened.
    this.opened.note([level, true]);
  }

  ReqSweepStarSglzone(): void {
    this.send(new wire.ReqStarSweepMsg());
    // The fresh panel brings the level and the sweep flag as they are after the sweep, so it must
    // be asked for second.
    this.ReqOpenStarPanel();
  }

  /** Whether a fight has left anybody with less life than he can have, or less anger than he began with. */
  get canRecover(): boolean {
    // Anger above the starting value doesn't count: with a start of 50, a god at 30 can recover
    // and one at 80 can't, if his life is full. A god whose model isn't found is judged by his
    // life alone. Without any abilities the answer is false.
    return [...this.abilities.values()].some(({ id, hp, anger }) => {
      const model = q_god.find(services.data.GodData.getGodPicInfo(id)?.modelId);
      return hp < GlobalConst.maxHp || anger < (model?.q_startAnger ?? 0);
    });
  }

  ReqStarResetHpAnger(): void {
    this.send(new wire.ReqStarResetHpAngerMsg());
  }

  // a fight of the client

  ReqJoinStarSgl(): void {
    // Asks for the level that is current at the moment of the call; the fight itself begins in
    // `fight` once the server has let the player in.
    this.road.join(new wire.ReqJoinStarSglMsg({ qId: this.mLevel }), () => ({
      onEntered: entered => this.fight(entered),
    }));
  }

  /**
   * Takes the level from its caller instead of reading `mLevel`, which a panel may have moved on
   * by the time the result is shown.
   */
  showRaward(serverMsg: EndPanelMsg, records: ShowRecord[], level: number): void {
    const data: StarResult = { ...this.sidesOf(level), serverMsg, ability: this.abilities };
    const others = { data, EUIWnd: DialogWindowType.WarResultHurtRcdWind };
    showResultDialog(warResult(CopyTypeName.copyStar, serverMsg, records, others), () =>
      this.onWarResultClose(),
    );
  }

  onWarResultClose(): void {
    services.sendUIMsg(UIMsgType.openPage, PageUIType.twelveStars);
  }

  sidesOf(level: number): StarResult {
    // For a level without a panel both sides are undefined. The enemy is built anew on each call
    // from the troop's strongest god.
    const info = this.levels.get(level);
    return { roleInfo: info?.roleInfo, enemy: info?.enemy?.enemyInfo };
  }

  // the automatic fight

  showAutoFightWind(): void {
    services.openDialog(DialogWindowType.AutoFightWnd, { args: START_RUN, isModal: true });
  }

  beginRun(): void {
    this.run.begin();
  }

  /** Begins a run, or leaves the one that goes on. */
  ReqAutoFightJoin(): void {
    this.run.toggle();
  }

  GetFightResult(level: number): StarResult | undefined {
    return this.run.results.get(level);
  }

  /**
   * This getter and those below read straight from the run. The node keeps no copy, so there is
   * nothing here to keep in step.
   */
  get mAutoFightState(): number {
    return this.run.state;
  }
  get isRunBeginning(): boolean {
    return this.run.isBeginning;
  }
  get mAutoFightLvs(): number[] {
    // A new array on each call, so changing it doesn't touch the run's results.
    return [...this.run.results.keys()];
  }
  get mAutoFightReward(): { itemModelId: number; num: number }[] {
    return [...this.run.rewards].map(([itemModelId, num]) => ({ itemModelId, num }));
  }
  get autoFightCD(): number {
    return this.run.secondsToNext;
  }
  get fightingLv(): number {
    return this.run.fightingLv;
  }
  get stopFightLv(): number {
    return this.run.stopFightLv;
  }
  get tween(): Map<number, 1> {
    return this.run.tween;
  }

  // replays

  PlayVideoRecord(recordId: string, result: StarResult): void {
    this.replays.PlayVideoRecord(recordId, result);
  }

  showHurtDialog(
    recordId: string | undefined,
    records: readonly ShowRecord[],
    others: ModeData,
    hideHandler: (() => void) | null = null,
  ): void {
    // Expects `data` to be a `StarResult`, as `showRaward` and `othersOf` provide; the cast
    // doesn't check it. Without data the dialog opens with both sides undefined.
    const { roleInfo, enemy, serverMsg } = (others.data ?? {}) as StarResult;
    const args = new HurtData(roleInfo, enemy, records, recordId, serverMsg, others);
    services.openDialog(DialogWindowType.WarResultHurtRcdWind, {
      args,
      others: CopyTypeName.copyStar,
      hideHandler,
    });
  }

  private showReplayResult(watched: Watched<StarResult>): void {
    const { serverMsg, isOfRun } = watched.context;
    const result = warResult(CopyTypeName.copyStar, serverMsg, damageOf(watched), othersOf(watched));
    showResultDialog(ofReport(true, result), () => {
      // The page is opened first and the run's window after it. No `START_RUN` is passed, since
      // that argument would begin a new run.
      this.onWarResultClose();
      // The run has gone on meanwhile, and only its window tells what it has brought.
      if (isOfRun) services.openDialog(DialogWindowType.AutoFightWnd, { isModal: true });
    });
  }

  private onPanel(panel: wire.ResStarSglPanelInfoMsg): void {
    // An existing entry is updated instead of replaced, so whoever holds it sees the new panel.
    // Its enemy is built anew, which discards wounds written into the old one.
    const info = this.levels.get(panel.curLvSubMId) ?? new StarCopyInfo();
    // An empty list means that nobody holds the level, and `enemy` becomes undefined.
    const enemy = panel.gods.at(0);
    info.enemy = enemy && new mStarEnemyBean(enemy);
    info.mGods = byGod(panel.abilitys);
    this.levels.set(panel.curLvSubMId, info);
    this.setAbilities(panel.abilitys);
    this.mLevel = panel.curLvSubMId;
    this._passLvSubMId = panel.passLvSubMId;
    this.mSweepFlg = panel.sweepFlg;
    this.mAutoFight = panel.autoFight;
    this.hellOpen = panel.hellOpen;
  }

  /** The formation and the recovery read them from the gods' node. */
  private setAbilities(beans: readonly SglZoneAbilityBean[]): void {
    // Of several beans for one god the last one stays, which is what lets callers append newer
    // beans to older ones.
    this.abilities = byGod(beans);
    services.data.GodData.GodAbilitys = new ResSglZoneGodsAbilityMsg({
      zoneModelId: CopyTypeName.copyStar,
      ability: [...this.abilities.values()],
    });
  }

  private fight({ entry, fighters }: Entered): void {
    const { road } = this;
    // Both outcomes end in the same dialog, which opens only with the panel that the server
    // returns. The level comes from `entry`, so it remains the one that was entered.
    const CallBack = (isWon: boolean, records: ShowRecord[]) => {
      const show = (panel: EndPanelMsg) => this.showRaward(panel, records, entry.subModelId);
      if (isWon) road.report(new wire.ReqWinStarSglMsg(), show);
      else road.reportLoss(show);
    };
    road.check(AssistKey.starZone);
    // The callback receives the three messages in the order in which their types are listed here.
    road.clientFight(
      [ResSglZoneCountDownMsg, ResSglGodElfsSglZoneFightInfoMsg, ResSglZoneFightGodAbilityMsg],
      (countdown, enemies, saved) => {
        closeAll();
        const abilities = byGod(saved.ability);
        // Drops those whose saved life is 0. One without a saved entry hasn't been hurt yet and
        // counts as alive, hence the 1. This changes the message itself, so it must happen before
        // the event carries it on.
        enemies.godElfs = enemies.godElfs.filter(({ godId }) => (abilities.get(String(godId))?.hp ?? 1) > 0);
        MsgDispatcher.Instance.sendEvent(Message.Star_COPY_FIGHT, {
          ResZoneFightGods: fighters,
          ResSglZoneGodsAbility: saved,
          EnemyGodsStarBean: this.levels.get(this.mLevel)?.enemy,
          EnemyGodElfs: enemies,
          ResEnterSglZone: entry,
          ResSglZoneCountDown: countdown,
          CallBack,
        } satisfies StarFightArguments);
      },
    );
  }
}

/**
 * Without a record the list is empty, and the result and statistics can still be shown, just with
 * no damage in them.
 */
const damageOf = ({ record }: Watched<StarResult>) =>
  record ? VideoFightUtil.getInjureRecordsFromVideo(record) : [];

/**
 * Hands the context through as `data`, where `showHurtDialog` finds the sides and the server's
 * panel again.
 */
const othersOf = ({ recordId, context }: Watched<StarResult>): ModeData => ({
  data: context,
  recordId,
  EUIWnd: DialogWindowType.WarResultHurtRcdWind,
});
