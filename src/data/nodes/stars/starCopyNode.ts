/*
 * Runs the star maze for the player: it sends his requests, applies the server's messages to one
 * `StarCopyInfo` and opens or closes the maze's windows. Messages taken through `follow` change
 * the info first and then raise `MSG_UPDATE_STARCOPY_INFO`, so listeners find the new state.
 * `enter` remembers where the player asked, and the answer opens a window only if he is still
 * there. Monster events go on to `MazeFightRoad`, which reads the same info. The getters for gods
 * combine the player's own list with the powers and health that the maze has told.
 */
import { closeDialogByType } from '../../../core/dialogs';
import { askServer, orders } from '../../../core/orders';
import { OwnChoices } from '../../../core/orders/ownChoices';
import { ifStillHere, placeOfNow } from '../../../core/whereabouts';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { type MessageClass, MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { GetNumArray } from '../../../framework/utils/text';
import { inOpenTimeZone } from '../../../framework/utils/times';
import { GodInfo, GodPictorialInfo } from '../../../protocol/godRecords';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { PlayerAbilityInfo } from '../../../protocol/roleRecords';
import * as wire from '../../../protocol/starsMaze';
import { ResZoneFightSelectorMsg } from '../../../protocol/troops';
import type { WireMessage } from '../../../protocol/wire';
import type { SglZoneAbilityBean } from '../../../protocol/zoneRecords';
import type { Offer } from '../../../ui/framework/offers';
import { getGodSkills } from '../../config/gods/godSkills';
import { q_god } from '../../config/godTables';
import { PromptProtoMgr } from '../../config/promptProtoMgr';
import {
  type MazeEvent,
  q_stars_maze_main,
  q_stars_maze_rule,
  q_stars_maze_stage,
  StarCopyMgr,
} from '../../config/stars/starCopyMgr';
import { groupBy } from '../../config/table';
import { getEleText, getGodJob } from '../../gods/godTexts';
import { forToday } from '../../text/forToday';
import { type Health, UNHURT } from '../../troops/health';
import { TROOP_SIZE } from '../../troops/troopIndex';
import { DataNode } from '../dataNode';
import { ticketOffer } from '../ticketOffer';
import { mazeChanges } from './mazeChanges';
import { MazeFightRoad } from './mazeFightRoad';
import { type BuffData, StarCopyInfo } from './starCopyInfo';

export const NextStage = { open: 0, none: 1, conditionUnmet: 2 } as const;
export const CONDITION_MET = 1;
/**
 * Gods of exactly this quality are admitted too.
 */
export const LOWEST_QUALITY = 5;

const Prompt = { element: 236001, job: 236002 } as const;
const tables = StarCopyMgr.Instance;

/** The star maze: its entries, the walk through a stage, and the gods as the maze has them. */
export class StarCopyNode extends DataNode {
  /** Carries the message that changed the maze, and 1 when that led to a node for the first time. */
  static readonly MSG_UPDATE_STARCOPY_INFO = 'MSG_UPDATE_STARCOPY_INFO';

  /**
   * `getData` hands out this very object, so changes made by the fight road are seen here at once.
   */
  private readonly _info = new StarCopyInfo();
  private readonly road = new MazeFightRoad(this);
  /**
   * Where the map was last displayed among the windows; the change to the next stage is placed one
   * above it.
   */
  private mapOrder = 0;
  private readonly goal = new OwnChoices<'node', number>();
  /** Opens the window to which an answer leads, if the player still is where he asked. */
  private lead = (open: () => void): unknown => open();
  /** Who waits for the attributes of gods. Several may ask at once, as when heroes are tapped one after the other. */
  private godQuestions: { godIds: readonly bigint[]; then: () => void }[] = [];

  init(): void {
    const info = this._info;
    const counts = ({
      challengCnt,
      buyEnterCnt,
      todayBuyCnt,
    }: wire.ResStarsMazeTicketMsg | wire.ResStarsMazePanelMsg) =>
      Object.assign(info, { challengCnt, buyEnterCnt, todayBuyCnt });

    this.follow(wire.ResStarsMazePanelMsg, panel => {
      // A server may name only a maze that is being walked: whoever chooses a difficulty, or has just walked, stays in his.
      const { StarCopyDiffDlg, StarCopyMapView } = DialogWindowType;
      const isInside = [StarCopyDiffDlg, StarCopyMapView].some(type =>
        services.uiSystem.hasDialogOpening(type),
      );
      // Without a named maze, an open window keeps the player in his: told 0 while in maze 3 gives
      // 3, but 0 when both windows are closed. Must be read before `standIn`, which may clear
      // `info.fbId`.
      const current = panel.fbId || (isInside ? info.fbId : 0);
      const maze = panel.mazes.find(({ fbId }) => fbId === current);
      counts(panel);
      this.standIn(current, maze?.nowStageId ?? 0);
      info.passDiffId = maze?.passDiffId ?? 0;
      // The word that the run has begun, or has ended, may have been lost with the connection.
      closeDialogByType(info.stageId ? DialogWindowType.StarCopyDiffDlg : DialogWindowType.StarCopyMapView);
    });
    this.follow(wire.ResStarsMazeTicketMsg, counts);
    this.follow(wire.ResStarsMazeNowStageIdChangeMsg, ({ fbId, nowStageId }) =>
      this.standIn(fbId, nowStageId),
    );
    // Only the first stage of the list is used. An empty list means that no stage is under way, so
    // the player gets to choose a difficulty.
    this.follow(wire.ResStarsMazeEnterFbMsg, ({ fbId, passDiffId, fbInfo: [stage] }) => {
      this.standIn(fbId, 0);
      info.passDiffId = passDiffId;
      if (stage) this.showStage(stage);
      else this.lead(services.windows.openStarCopyDiffDlg);
    });
    this.follow(wire.ResStarsMazeEnterDiffMsg, ({ fbId, fbInfo }) => {
      // Stage 0 clears what is left of the previous stage; `showStage` then sets the new stage's
      // id.
      this.standIn(fbId, 0);
      closeDialogByType(DialogWindowType.StarCopyDiffDlg);
      this.showStage(fbInfo);
    });
    this.follow(wire.ResStarsMazeEnterStageMsg, ({ fbInfo }) => this.showStage(fbInfo));
    this.follow(wire.ResStarsMazeEndStageMsg, () => {
      // Must come before the map closes: its hide handler offers the next run only when the stage
      // is 0 and the maze is still known.
      this.standIn(info.fbId, 0);
      closeDialogByType(DialogWindowType.StarCopyMapView);
    });
    // Not taken through `follow`, because the event must also carry whether the node is new.
    this.on(wire.ResStarsMazeChooseNodeMsg, message => {
      const { nodeId } = message;
      info.updateNodeId(nodeId);
      const isNew = info.addExploreNode(
        new wire.StarsMazeNodeBean({ nodeId, events: info.getEvents(nodeId) }),
      );
      this.tell(message, Number(isNew));
    });
    for (const [type, apply] of mazeChanges) this.follow(type, message => apply(info, message as never));
    this.onQuietly(wire.ResStarsMazeGodInfoMsg, ({ godAbilityInfos }) => this.goOnWith(godAbilityInfos));
    // Waiting callbacks are dropped here without being called.
    this.onQuietly(ResMyPlayerInfoMsg, () => {
      this.godQuestions = [];
    });
  }

  override getData(): StarCopyInfo {
    return this._info;
  }

  tell(cause: object, isNewNode = 0): void {
    MsgDispatcher.Instance.sendEvent(StarCopyNode.MSG_UPDATE_STARCOPY_INFO, cause, isNewNode);
  }

  // entries

  get leftCnt(): number {
    // With 2 free entries, 1 bought and 3 used nothing is left; a greater use can't make it
    // negative.
    return Math.max(tables.freeCnt + this._info.buyEnterCnt - this._info.challengCnt, 0);
  }

  get leftBuyCnt(): number {
    return Math.max(
      tables.ticketsForSale(services.data.CharactorInfo?.vipLv ?? 0) - this._info.todayBuyCnt,
      0,
    );
  }

  hasOpen(maze: number): boolean {
    // A maze without a row is closed; one without opening times is open at any time.
    const row = q_stars_maze_main.find(maze);
    return !!row && (!row.q_open_time || inOpenTimeZone(row.q_open_time));
  }

  get tickets(): Offer {
    return ticketOffer({
      told: wire.ResStarsMazePanelMsg,
      bought: this._info.todayBuyCnt,
      left: this.leftBuyCnt,
      priceAfter: bought => tables.ticketPrice(bought),
      buy: count => this.ReqStarsMazeBuyTicket(count),
      msg: forToday(lang('102152', this.leftBuyCnt)),
    });
  }

  buyTicket(): void {
    services.windows.takeUp(() => this.tickets);
  }

  ReqStarsMazeBuyTicket(count: number): void {
    this.send(new wire.ReqStarsMazeTicketMsg({ count }));
  }

  ReqStarsMazePanel(): void {
    this.send(new wire.ReqStarsMazePanelMsg());
  }

  ReqStarsMazeEnterFb(fbId: number): void {
    this.enter(new wire.ReqStarsMazeEnterFbMsg({ fbId }));
  }

  ReqStarsMazeEnterDiff(diffId: number): void {
    this.enter(new wire.ReqStarsMazeEnterDiffMsg({ fbId: this._info.fbId, diffId }));
    // Asks for the panel as well, whose answer brings the counts and the current stage up to date.
    this.ReqStarsMazePanel();
  }

  ReqStarsMazeSweep(diffId: number): void {
    this.send(new wire.ReqStarsMazeSweepMsg({ fbId: this._info.fbId, diffId }));
    this.ReqStarsMazePanel();
  }

  // the stage

  get nowNodeId(): number {
    return this._info.stageInfo?.nowNode ?? 0;
  }

  /** Where the player will stand when the server has answered. */
  get goalNodeId(): number {
    // The noted choice goes first, so the goal can be ahead of `nowNodeId` while an answer is
    // awaited.
    return this.goal.get('node') ?? this.nowNodeId;
  }

  get exploreNodes(): number[] {
    return this._info.stageInfo?.exploreNodes.map(({ nodeId }) => nodeId) ?? [];
  }

  get filterBuffs(): BuffData[] {
    // A new list, buffs before negative states, so a caller may change it without touching the
    // info.
    return [...this._info.Buffs, ...this._info.DeBuffs];
  }

  get allBuffs(): BuffData[] {
    return this.filterBuffs;
  }

  /**
   * A condition without `passId` asks for nothing and leaves the way open. With one, the state
   * must be `CONDITION_MET`. Without a condition object or a next stage the answer is `none`.
   */
  get nextStageCode(): number {
    const condition = this._info.stageInfo?.passCondition;
    if (!condition || !this.stage?.q_next_stage) return NextStage.none;
    return !condition.passId || condition.passState === CONDITION_MET
      ? NextStage.open
      : NextStage.conditionUnmet;
  }

  getCount(stuff: number): number {
    return this._info.exInfo.get(stuff) ?? 0;
  }

  getNodeShowType(nodeId: number): number {
    // `getEvents` gives a new array, so the sorting in place changes nothing that is stored.
    return this._info.getTopEventShowType(this._info.getEvents(nodeId));
  }

  getMonsterLevel({ q_type }: MazeEvent): number {
    return tables.getMonsterLv(this._info.stageId, q_type);
  }

  /** Of the monster in a slot of the enemy's team, counted from 0. */
  getMonsterHealth(slot: number): Health | undefined {
    // The server counts places from 1: slot 0 looks for `pos` 1.
    return this._info.enemyInfo?.monability?.find(({ pos }) => pos === slot + 1)?.ability;
  }

  /** Stage 0 is the one in which the player stands. */
  ReqStarsMazeEnterStage(stageId: number, isBackFromFight = false): void {
    this.enter(new wire.ReqStarsMazeEnterStageMsg({ stageId, back: Number(isBackFromFight) }));
  }

  ReqStarsMazeEnterNextStage(): void {
    const next = this.stage?.q_next_stage;
    // With the map open at order 7, the change of scene gets 8. Without the map no order is given.
    const order = services.uiSystem.hasDialogOpening(DialogWindowType.StarCopyMapView)
      ? this.mapOrder + 1
      : undefined;
    if (next) services.windows.changeScene(() => this.ReqStarsMazeEnterStage(next), order);
  }

  ReqStarsMazeGiveUp(): void {
    this.send(new wire.ReqStarsMazeEndStageMsg({ stageId: this._info.stageId }));
    this.ReqStarsMazePanel();
  }

  get isGivingUp(): boolean {
    // Builds the same request that `ReqStarsMazeGiveUp` sends, so the answer holds for the current
    // stage only.
    return orders.isHandling(new wire.ReqStarsMazeEndStageMsg({ stageId: this._info.stageId }));
  }

  ReqStarsMazeChooseNode(nodeId: number): void {
    this.send(new wire.ReqStarsMazeChooseNodeMsg({ nodeId }));
    this.goal.note(['node', nodeId]);
  }

  ReqStarsMazeProcessEvent(nodeId: number, event: wire.StarsMazeEventBean, paramList: string[]): void {
    const request = new wire.ReqStarsMazeProcessEventMsg({ nodeId, eventId: event.eventId, paramList });
    // Either kind of reply answers the request, but only a selector leads to a fight. If the
    // player has left the place meanwhile, the reply starts nothing.
    const form = ifStillHere((reply: ResZoneFightSelectorMsg | wire.ResStarsMazeProcessEventMsg) => {
      if (reply instanceof ResZoneFightSelectorMsg) this.road.onResZoneFightSelector(event, reply);
    });
    askServer(this, request, [ResZoneFightSelectorMsg, wire.ResStarsMazeProcessEventMsg], form);
  }

  ReqStarsMazeUseProps(eventType: number, paramList: string[]): void {
    this.send(new wire.ReqStarsMazeUsePropsMsg({ eventType, paramList }));
  }

  ReqStarsMazeGetBossReward(): void {
    this.send(new wire.ReqStarsMazeGetBossRewardMsg());
    this.ReqStarsMazePanel();
  }

  ReqStarsMazeSaveAbility(
    zoneModelId: number,
    godAbilitys: SglZoneAbilityBean[],
    monAbilitys: wire.SglZoneMonShowAbilityBean[],
  ): void {
    this.send(new wire.ReqStarsMazeSaveAbilityMsg({ zoneModelId, godAbilitys, monAbilitys }));
  }

  // the gods

  get troopLimit(): number[] {
    // These elements are shut out: `isForbidden` refuses a god whose `q_troopId` is in the list.
    return GetNumArray(q_stars_maze_rule.find(this.stage?.q_rule)?.q_troops);
  }

  get jobLimit(): number[] {
    // Jobs that are shut out, from the same rule of the current stage.
    return GetNumArray(q_stars_maze_rule.find(this.stage?.q_rule)?.q_jobs);
  }

  /** The player's gods as they are in the maze, with all of one model. */
  get allGodPics(): GodPictorialInfo[] {
    return this.admitted.map(god => this.mazeGod(god));
  }

  /** The strongest of each model: the maze knows gods by that. */
  get pictorialInfos(): GodPictorialInfo[] {
    const byModel = groupBy(this.admitted, god => god.modelId).values();
    // Compares the listed powers, before the maze's own are put in. Of 10, 30 and 20 the second
    // wins; on a tie the earlier god stays.
    const strongest = (gods: readonly GodPictorialInfo[]) =>
      gods.reduce((best, god) => (god.fightPower > best.fightPower ? god : best));
    return Array.from(byModel, gods => this.mazeGod(strongest(gods)));
  }

  private get admitted(): GodPictorialInfo[] {
    return services.data.GodData.getPicData()
      .values()
      .filter(({ modelId }) => {
        // A god whose model has no row is left out, like fairies and those below the lowest
        // quality.
        const row = q_god.find(modelId);
        return row && row.q_isFairy !== 1 && row.q_initQuality >= LOWEST_QUALITY;
      });
  }

  /** The best troop that may enter. */
  get strongestGods(): GodPictorialInfo[] {
    // Sorting in place is harmless, since the getter builds a new array at each call.
    return this.pictorialInfos.sort((a, b) => b.fightPower - a.fightPower).slice(0, TROOP_SIZE);
  }

  get aliveGods(): GodPictorialInfo[] {
    return this.pictorialInfos.filter(({ modelId }) => this.getGodHP(modelId) > 0);
  }

  /** A god with the power that the maze gives him, where that is known. */
  mazeGod(god: GodPictorialInfo): GodPictorialInfo {
    // Falls back to the listed power until the maze has told one. A told power of 0 counts as
    // known.
    const fightPower = this.getGodAttribute(god.godId)?.fightPower ?? god.fightPower;
    // A copy, so the god in the player's own list keeps his powers.
    return new GodPictorialInfo({ ...god, fightPower, fightPowerPve: fightPower });
  }

  /** Replaces the gods of a troop, in place, by those of the maze. Of two like ones the stronger fights. */
  changeWarTeamPics(team: (GodPictorialInfo | null | undefined)[]): void {
    // Read once for the whole loop, as each of these getters builds all its gods anew.
    const { allGodPics, pictorialInfos } = this;
    for (const [slot, god] of team.entries()) {
      const own = allGodPics.find(({ godId }) => godId === god?.godId);
      const strongest = pictorialInfos.find(({ modelId }) => modelId === own?.modelId);
      // Looks at the troop as it is by now, including slots already replaced. Two weak gods of one
      // model thus can't both become the strongest: the first does, and the second stays himself.
      const isThere = team.some(one => one?.godId === strongest?.godId);
      // An empty slot, or a god who isn't admitted, has neither replacement and stays as it is.
      team[slot] = (isThere ? own : strongest) ?? god;
    }
  }

  isForbidden(god: GodPictorialInfo | null | undefined, prompt = true): boolean {
    const row = q_god.find(god?.modelId);
    // An unknown god or an empty slot counts as allowed.
    if (!row) return false;
    const byElement = this.troopLimit.includes(row.q_troopId);
    if (!byElement && !this.jobLimit.includes(row.q_job)) return false;
    // If both element and job are shut out, the player is told of the element alone.
    if (prompt && byElement) PromptProtoMgr.ShowText(Prompt.element, [getEleText(row.q_troopId)]);
    else if (prompt) PromptProtoMgr.ShowText(Prompt.job, [getGodJob(row.q_job)]);
    return true;
  }

  getGodHP(modelId: number): number {
    // A model of which the server has told nothing counts as unhurt.
    return (this._info.godAbilitys.get(modelId) ?? UNHURT).hp;
  }

  getGodAnger(modelId: number): number {
    return (this._info.godAbilitys.get(modelId) ?? UNHURT).anger;
  }

  getGodAttribute(godId: bigint): PlayerAbilityInfo | undefined {
    return this._info.godAttributes.get(godId);
  }

  getGodInfo(god: GodPictorialInfo): GodInfo {
    // The power has to come last, to win over the one among the attributes. Unknown attributes add
    // nothing to the spread.
    const abilityInfo = new PlayerAbilityInfo({
      ...this.getGodAttribute(god.godId),
      fightPower: god.fightPower,
    });
    const skills = getGodSkills(god.modelId, god.breakcnt, god.starCnt);
    return new GodInfo({
      ...god,
      savvy: 0,
      aptitude: 0,
      runes: [],
      abilityInfo,
      abilityInfoPve: abilityInfo,
      skills,
    });
  }

  ReqStarsMazeGodInfo(godIds: bigint[], then: () => void): void {
    // Noted before sending, so that the answer finds its question. `then` isn't called if the
    // answer fails to come.
    this.godQuestions.push({ godIds, then });
    this.send(new wire.ReqStarsMazeGodInfoMsg({ godIds }));
  }

  /** Answers come in the order of their questions. One that was refused has none, and an answer may name no god. */
  private goOnWith(gods: readonly wire.StarsMazeGodBean[]): void {
    // Fits the first question that includes all the gods named. With 1, 2 and 3 asked singly, an
    // answer about 3 fits the third question; an answer that names nobody fits the first.
    const answered = this.godQuestions.findIndex(({ godIds }) =>
      gods.every(({ godId }) => godIds.includes(godId)),
    );
    const question = this.godQuestions[answered];
    // The skipped questions go too, as their answers can't come any more. Without a match the
    // index is -1 and nothing is removed. Done before the callback, which may ask anew.
    this.godQuestions.splice(0, answered + 1);
    question?.then();
  }

  openGodDetailDialog(godId: bigint): void {
    const god = services.data.GodData.getGodPicInfo(godId);
    if (!god) return;
    // The god is put together when this runs, so he has the attributes known by then and not those
    // at the time of the tap.
    const show = () => services.windows.openGodDetailDlg(this.getGodInfo(this.mazeGod(god)));
    this.ReqStarsMazeGodInfo([godId], ifStillHere(show));
  }

  private get stage() {
    return q_stars_maze_stage.find(this._info.stageId);
  }

  private follow<C extends MessageClass>(type: C, take: (message: InstanceType<C>) => unknown): void {
    this.on<[MessageClass]>(type, message => {
      // Applied before `tell`, or listeners would read the old state.
      take(message as InstanceType<C>);
      this.tell(message);
    });
  }

  private standIn(fbId: number, stageId: number): void {
    // Clearing also sets both ids to 0, so it must precede the assignment. A stage other than 0
    // leaves the stored data alone.
    if (!stageId) this._info.clearStageInfo();
    Object.assign(this._info, { fbId, stageId });
  }

  private enter(request: WireMessage): void {
    // Taken when the request is sent. A later request replaces `lead`, and with it the place that
    // counts.
    const isHere = placeOfNow();
    this.lead = open => isHere() && open();
    this.send(request);
  }

  private showStage(stage: wire.StarsMazeFbBean): void {
    this._info.updateFbInfo(stage);
    // With the map already open only the data changes, and no second map is opened.
    if (!this._info.isDlgOpend) this.lead(() => this.openMap());
  }

  /** After a run the player chooses the next one. Nothing may cover the boss's chest, which calls this when it is empty. */
  chooseNextRun(): void {
    const { stageId, fbId } = this._info;
    const hasChest = services.uiSystem.hasDialogOpening(DialogWindowType.StarCopyBossRewardDlg);
    // Stage 0 together with a known maze means that a run is over. During a stage, or outside any
    // maze, hiding the map opens nothing.
    if (!stageId && fbId > 0 && !hasChest)
      services.openDialog(DialogWindowType.StarCopyDiffDlg, { isModal: true, leadsBack: true });
  }

  private openMap(): void {
    services.openDialog(DialogWindowType.StarCopyMapView, {
      isModal: true,
      displayCall: (order: number) => {
        // Known only once the map is displayed, and needed later by `ReqStarsMazeEnterNextStage`.
        this.mapOrder = order;
      },
      hideHandler: () => this.chooseNextRun(),
    });
  }
}
