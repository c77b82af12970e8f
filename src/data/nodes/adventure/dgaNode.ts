/*
 * Keeps the client's picture of the dungeon and sends the player's actions to the server. The
 * requests themselves leave that picture alone; the messages bound in init change it, and some of
 * their handlers then dispatch a signal or an event. Floor data in dgaInfo and the boss list come
 * in separate messages, so the handlers allow for either being absent. For a fight, setDagTempMons
 * joins the stage's troop table with the wounds saved on the boss, and _onServerResult decides
 * whether a fight left to the server ends in a dialog.
 */
import { askServer } from '../../../core/orders';
import { ifStillHere } from '../../../core/whereabouts';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { Signal } from '../../../framework/signal';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { GetNumArray, numberPairs } from '../../../framework/utils/text';
import { secondsOrOverdue } from '../../../framework/utils/times';
import * as wire from '../../../protocol/dungeon';
import { ResZoneFightSelectorMsg } from '../../../protocol/troops';
import {
  ReqSaveSglZoneGodsAbilityMsg,
  ReqSvrFightSglZoneMsg,
  ResEndPanelBaseMsg,
  ResEndPanelBecomeStrongMsg,
} from '../../../protocol/zoneFight';
import { SglZoneAbilityBean } from '../../../protocol/zoneRecords';
import type { WarResultVO } from '../../../ui/framework/warResults';
import {
  BIG_BOSS,
  DgaEventType,
  type DgaStage,
  type DgaTask,
  EVENT_DONE,
  q_dungeon_buff,
  q_dungeon_mora,
  q_dungeon_quiz,
  q_dungeon_stage,
} from '../../config/adventure/dgaProtoMgr';
import { CopyAllProtoManager } from '../../config/copyAllProtoManager';
import { CopyTypeName } from '../../config/copyTypeName';
import { ModeTextProtoManager } from '../../config/modeTextProtoManager';
import { getEnemyByShowRecord } from '../../enemyInfo';
import { VideoFightUtil } from '../../replays/videoFightUtil';
import { UNHURT } from '../../troops/health';
import { dynamicInfo, END_PANELS, type EndPanelMsg, isWon } from '../../zoneFights/endPanels';
import { showResultDialog, warResult } from '../../zoneFights/warResult';
import { DgaFingerModel, DgaQuizModel } from './dgaGames';
import { bossTroopOf, type DgaMonsterInfo } from './dgaTroops';
import { SoulNode } from './soulNode';
import { SoulFigures } from './souls';

export const DgaTaskState = { ready: 0, open: 1, taken: 2 } as const;

type Params = readonly string[];

/**
 * The dungeon crawl: its floor, the bosses with their wounds and what they have left behind, the shops and games.
 * Boss and event records are changed in place, since the map knows its objects by them.
 */
export class DgaNode extends SoulNode {
  static readonly DGA_FIGHT_FAIL = 'Dga_fightFail';

  /** What stands on the map has changed. */
  readonly onFinishListUpdate = new Signal();
  readonly m_quiz = new DgaQuizModel();
  readonly m_finger = new DgaFingerModel();

  /**
   * Undefined until the first ResDungeonInfoMsg. Kills, finished tasks, items and souls that are
   * told before then are dropped, as they have nowhere to go.
   */
  dgaInfo: wire.ResDungeonInfoMsg | undefined;
  /** The dungeon's shop, and the goods of the merchant who was met last. */
  m_shopInfo: wire.DungeonShopBuyInfo[] = [];
  m_shopEventInfo: wire.DungeonShopBuyInfo[] = [];

  /** When the dungeon begins anew, by the server's clock. */
  private endsAt = 0;
  private m_dgaBosses: wire.DungeonBossBean[] = [];
  /**
   * The chapterId that m_dgaBosses belongs to, 0 for none. Positions repeat from floor to floor,
   * so old records may be matched by position only while this is unchanged.
   */
  private floorOfBosses = 0;
  /**
   * Built by setDagTempMons as a snapshot: wounds told later reach the boss record but not this
   * list, until it is built again.
   */
  private m_tempMonstersHp: DgaMonsterInfo[] = [];
  /**
   * The held souls are read through a function on each call, because dgaInfo is still undefined
   * here and is replaced as a whole later.
   */
  protected readonly souls = new SoulFigures(
    q_dungeon_buff.find,
    () => this.dgaInfo?.buffIdList ?? [],
    () => CopyTypeName.copyDga,
  );

  init(): void {
    this.onClearData();
    this.on(wire.ResDungeonInfoMsg, message => this._updateDgaInfo(message));
    this.on(wire.ResDungeonSceneMsg, message => this._updateDgaScene(message));
    this.on(wire.ResDungeonShopMsg, message => this._updateDgaShop(message));
    this.on(wire.ResDungeonBuyMsg, message => this._updateDgaBuy(message));
    this.on(wire.ResDungeonEventDoMsg, message => this._updateDgaEventDo(message));
    this.on(wire.ResDungeonBossKillMsg, message => this._updateDgaBossKill(message));
    this.on(wire.ResDungeonKillTaskMsg, message => this._updateGetTask(message));
    this.on(wire.ResDungeonBossAbilitysChangeMsg, message => this._updateDgaChangeBossHp(message));
    this.on(wire.ResClearDungeonEventMsg, message => this._clearDgaInfoEvent(message));
    // These three replies each carry one item with its new totals, so a single handler serves
    // them.
    this.on(
      wire.ResDungeonUseHpItemMsg,
      wire.ResDungeonUseKillItemMsg,
      wire.ResDungeonBuyItemMsg,
      ({ item }) => this.keepItem(item),
    );
  }

  onClearData(): void {
    this.dgaInfo = undefined;
    this.endsAt = 0;
    this.m_shopInfo = [];
    this.m_shopEventInfo = [];
    this.m_dgaBosses = [];
    this.floorOfBosses = 0;
    this.m_tempMonstersHp = [];
    // The two games are reset in place, not replaced, so references to them stay valid.
    this.m_quiz.init();
    this.m_finger.init();
  }

  // the floor

  get stage(): DgaStage | undefined {
    return q_dungeon_stage.find(this.dgaInfo?.chapterId);
  }

  get dgaEvents(): readonly wire.DungeonBossBean[] {
    return this.m_dgaBosses;
  }

  /** Until the dungeon begins anew: 0 before the server has told, and less when that is overdue. */
  get secondsLeft(): number {
    return secondsOrOverdue(this.endsAt);
  }

  get isKillAllSmallBoss(): boolean {
    // Also true for an empty list, before any floor has been told.
    return this.m_dgaBosses.every(({ pos, kill }) => kill || pos === BIG_BOSS);
  }

  /** The living ones, by position. The big boss waits until the small ones are dead. */
  get standingBosses(): wire.DungeonBossBean[] {
    // The filter makes a new array, so sorting it leaves the order of m_dgaBosses alone.
    return this.m_dgaBosses
      .filter(({ pos, kill }) => !kill && (pos !== BIG_BOSS || this.isKillAllSmallBoss))
      .sort((a, b) => a.pos - b.pos);
  }

  bossAt(pos: number): wire.DungeonBossBean | undefined {
    return this.m_dgaBosses.find(boss => boss.pos === pos);
  }

  reqDgaInfo(): void {
    this.send(new wire.ReqDungeonInfoMsg());
  }

  reqDgaScene(chapterId: number, done?: () => void): void {
    // The wrapper keeps the reply from being passed to a callback that takes no arguments.
    this.ask(new wire.ReqDungeonSceneMsg({ chapterId }), wire.ResDungeonSceneMsg, done && (() => done()));
  }

  // events

  /** Several events may be under way; the callback hears only of its own. */
  reqDgaEventDo(
    pos: number,
    qid: bigint,
    eventType: number,
    params: string[] = [],
    callback?: (reply: wire.ResDungeonEventDoMsg) => void,
  ): void {
    // With a callback the reply is matched by qid; without one the request is just sent. Either
    // way the listener from init applies the reply to the dungeon's state.
    const request = new wire.ReqDungeonEventDoMsg({ pos, qid, eventType, params });
    if (callback) askServer(this, request, wire.ResDungeonEventDoMsg, callback, reply => reply.qid === qid);
    else this.send(request);
    // What a merchant leaves behind is new in the dungeon's shop.
    if (eventType === DgaEventType.shop) this.reqDgaInfo();
  }

  /** False, and nothing changes, where a row is missing. */
  setQuestion(quizId: number): boolean {
    // Both lookups come before the first write, so a failed call leaves the previous question
    // whole.
    const row = q_dungeon_quiz.find(quizId);
    const texts = ModeTextProtoManager.Instance.getQuizDesc(row?.q_question);
    if (!row || !texts) return false;
    const quiz = this.m_quiz;
    quiz.topicId = quizId;
    quiz.answerId = row.q_correct_answer;
    quiz.question = texts.q_question_desc;
    quiz.answers = [texts.q_answer1, texts.q_answer2, texts.q_answer3].map((content, i) => ({
      id: i + 1,
      content,
    }));
    // Without this, the choice and verdict of the previous question would make isAnswerCorrect
    // true for the new one.
    quiz.clearAnswerState();
    MsgDispatcher.Instance.sendEvent(DgaQuizModel.UPDATE_QUESTION, this);
    return true;
  }

  reqDgaAnswer(pos: number, qid: bigint, quizId: number, answerId: number): void {
    this.reqDgaEventDo(pos, qid, DgaEventType.quiz, [String(quizId), String(answerId)]);
  }

  /** Begins a new game. */
  initMoraBets(eventId: number): void {
    // Bets are numbered from 1 in table order, since 0 means that no stake is chosen: the second
    // pair gets betId 2. The init before it also wipes the hands and result of the last game.
    const stakes = numberPairs(q_dungeon_mora.find(eventId)?.q_bets);
    this.m_finger.init().betList = stakes.map(([itemId, num], i) => ({ betId: i + 1, itemId, num }));
  }

  setFingerBet(betId: number): void {
    this.m_finger.betId = betId;
    MsgDispatcher.Instance.sendEvent(DgaFingerModel.FINGER_BET);
  }

  setFingerOut(hand: number): void {
    // Must be set before the result arrives, because updateFinger2 works out the opponent's hand
    // from this one and does nothing while it is 0.
    this.m_finger.finger = hand;
    MsgDispatcher.Instance.sendEvent(DgaFingerModel.FINGER_OUT);
  }

  reqDgaMora(pos: number, qid: bigint, betId: number): void {
    // Only the stake goes to the server, not the player's hand. The reply brings just the result,
    // and the opponent's hand is then chosen to fit it.
    this.reqDgaEventDo(pos, qid, DgaEventType.mora, [String(betId)]);
  }

  // shops, items and tasks

  getItem(modelId: number): wire.DungeonItemBean | undefined {
    return this.dgaInfo?.items.find(item => item.modelId === modelId);
  }

  /** Gives a `DgaTaskState`. */
  getTaskState({ q_id, q_need_kill }: DgaTask): number {
    // Taken is tested first, because the kill count still meets the need after the reward is
    // fetched. With a need of 10, 9 kills give open and 12 give ready, until the id appears in
    // finishIds.
    if (this.dgaInfo?.finishIds.includes(q_id)) return DgaTaskState.taken;
    return (this.dgaInfo?.killcount ?? 0) >= q_need_kill ? DgaTaskState.ready : DgaTaskState.open;
  }

  reqDgaShop(): void {
    this.send(new wire.ReqDungeonShopMsg());
    this.reqDgaInfo();
  }

  reqDgaBuy(
    shopId: number,
    posId: number,
    count: number,
    done?: (reply: wire.ResDungeonBuyMsg) => void,
  ): void {
    this.ask(new wire.ReqDungeonBuyMsg({ shopId, posId, count }), wire.ResDungeonBuyMsg, done);
  }

  reqDgaBuyItems(modelId: number, count: number): void {
    this.send(new wire.ReqDungeonBuyItemMsg({ modelId, count }));
  }

  reqDgaGetTask(taskId: number): void {
    this.send(new wire.ReqDungeonKillTaskMsg({ taskId }));
  }

  reqDgaUseHpItem(godId: bigint): void {
    this.send(new wire.ReqDungeonUseHpItemMsg({ godId }));
  }

  reqDgaUseKillItem(pos: number): void {
    this.send(new wire.ReqDungeonUseKillItemMsg({ pos }));
  }

  // fights

  /** The enemy of the next fight. */
  get dgaTempMonsters(): readonly DgaMonsterInfo[] {
    return this.m_tempMonstersHp;
  }

  /** False when the player has turned to another boss, as he can while the server fights. */
  isTurnedTo(bossPos: number): boolean {
    // An empty troop passes for any position, as every holds for an empty list.
    return this.m_tempMonstersHp.every(monster => monster.bossPos === bossPos);
  }

  /** Positions count from 1. */
  getTempMonByPos(position: number): DgaMonsterInfo | undefined {
    return this.m_tempMonstersHp.find(({ pos }) => pos === position);
  }

  /** No monster of a living boss begins a fight dead. */
  getMonsterHpByPos(bossPos: number, slot: number): wire.DungeonMonAbility {
    const boss = this.bossAt(bossPos);
    const saved = boss?.monAbility.find(({ pos }) => pos === slot);
    // This writes to the saved record itself, so later readers see 1 as well. Monsters of a dead
    // boss keep their 0.
    if (saved && !boss?.kill && saved.ability.hp <= 0) saved.ability.hp = 1;
    // A slot without a record counts as unhurt. The new entry is only returned, not added to the
    // boss.
    return saved ?? new wire.DungeonMonAbility({ pos: slot, ability: new SglZoneAbilityBean(UNHURT) });
  }

  setDagTempMons({ pos: bossPos }: wire.DungeonBossBean): void {
    const { monsterIds, level, factor } = bossTroopOf(this.stage, bossPos);
    // Slots count from 1, as in the saved wounds: the third monster has i = 2 and takes the wounds
    // stored under pos 3. Health and anger are copied as numbers.
    this.m_tempMonstersHp = monsterIds.map((monsterId, i) => {
      const { hp, anger } = this.getMonsterHpByPos(bossPos, i + 1).ability;
      const power = CopyAllProtoManager.getMonsterPower(monsterId, level, factor);
      return { factor, level, pos: i + 1, bossPos, monsterId, power, anger, hp };
    });
  }

  reqDgaJoinFB(
    zoneModelId: number,
    pos: number,
    callback: (selector: ResZoneFightSelectorMsg, request: object) => void,
  ): void {
    const request = new wire.ReqDungeonJoinFBMsg({ zoneModelId, pos });
    const form = (selector: ResZoneFightSelectorMsg) => callback(selector, request);
    this.ask(request, ResZoneFightSelectorMsg, ifStillHere(form));
    // The dungeon may have begun anew.
    this.reqDgaInfo();
  }

  /** Lets the server fight the boss who was joined. */
  reqDgaJumpFight(bossPos: number): void {
    // The position is bound now, since the player may have turned to another boss when the panel
    // arrives.
    askServer(this, new ReqSvrFightSglZoneMsg(), END_PANELS, panel => this._onServerResult(panel, bossPos));
  }

  reqSaveSglZoneGodsAbility(zoneModelId: number, ability: SglZoneAbilityBean[]): void {
    this.send(new ReqSaveSglZoneGodsAbilityMsg({ zoneModelId, ability }));
  }

  reqDgaSaveAbility(pos: number, monAbility: wire.DungeonMonAbility[]): void {
    this.send(new wire.ReqDungeonSaveAbilityMsg({ pos, monAbility }));
  }

  reqDgaWinFB(zoneModelId: number, callback: (panel: EndPanelMsg) => void): void {
    askServer(this, new wire.ReqDungeonWinFBMsg({ zoneModelId }), END_PANELS, callback);
  }

  // what the server tells

  /** A skipped fight that is won needs no window: the boss just falls. */
  private _onServerResult(panel: EndPanelMsg, bossPos: number) {
    // Only these two panel classes can end silently. Any other goes on to the event and the
    // dialog, whether won or not.
    const isPlain = panel instanceof ResEndPanelBaseMsg || panel instanceof ResEndPanelBecomeStrongMsg;
    if (isPlain && isWon(panel)) return;
    const otherMsg = VideoFightUtil.parseOtherMsg(dynamicInfo(panel, 'otherMsg') ?? '{}');
    const rows = VideoFightUtil.getInjureRecordsFromVideoOtherMsg(otherMsg);
    // For the plain panels the enemy is rebuilt from the damage rows of the fight; other panels
    // are passed on without it.
    const others = isPlain ? { enemy: getEnemyByShowRecord(rows) } : null;
    MsgDispatcher.Instance.sendEvent(DgaNode.DGA_FIGHT_FAIL, bossPos);
    this._openRaward(warResult(CopyTypeName.copyDga, panel, null, others));
  }

  private _openRaward(result: WarResultVO) {
    showResultDialog(result);
  }

  private _updateDgaInfo(info: wire.ResDungeonInfoMsg) {
    // The whole object is replaced, so an item taken from getItem earlier is no longer the one
    // that keepItem updates.
    this.dgaInfo = info;
    // The end is stored as a moment, not a duration, so secondsLeft can be worked out at any time
    // without a running timer.
    this.endsAt = GameUtils.ServerTime + Number(info.remainTime);
  }

  /** A floor is told again after a lost connection. What was left on another one can't be had any more. */
  private _updateDgaScene({ chapterId, bosses }: wire.ResDungeonSceneMsg) {
    // Collects the event objects themselves, not their ids, because the loop below strikes them
    // out by identity.
    const left = new Set(this.m_dgaBosses.flatMap(({ events }) => events));
    const known = chapterId === this.floorOfBosses ? this.m_dgaBosses : [];
    this.floorOfBosses = chapterId;
    this.m_dgaBosses = bosses.map(news => {
      const boss = known.find(({ pos }) => pos === news.pos);
      // Must run before the boss is renewed, which overwrites its old events. Were events 7 and 8
      // held and only 7 told again, 7 is updated in place and 8 stays in the set, to be marked
      // done.
      const events = news.events.map(event =>
        renewed(
          boss?.events.find(({ qid }) => qid === event.qid),
          event,
        ),
      );
      // The assignment in renewed has put the message's own event objects on the boss; this puts
      // the kept ones back.
      return Object.assign(renewed(boss, news), { events });
    });
    for (const { events } of this.m_dgaBosses) for (const event of events) left.delete(event);
    for (const event of left) event.step = EVENT_DONE;
    if (!this.dgaInfo) return;
    this.dgaInfo.chapterId = chapterId;
    // Going back to a lower floor must not reduce the record: entering 3 with a record of 5 leaves
    // 5.
    this.dgaInfo.historyMaxId = Math.max(this.dgaInfo.historyMaxId, chapterId);
  }

  private _updateDgaShop({ shopInfos }: wire.ResDungeonShopMsg) {
    this.m_shopInfo = shopInfos;
  }

  private _updateDgaBuy({ buyInfo }: wire.ResDungeonBuyMsg) {
    // The same goods may stand in both lists, so each match is updated. The count is the server's
    // total, not an amount to add.
    for (const goods of [...this.m_shopInfo, ...this.m_shopEventInfo])
      if (goods.shopId === buyInfo.shopId && goods.posId === buyInfo.posId) goods.buyCount = buyInfo.buyCount;
  }

  private _updateDgaBossKill({ pos, killcount, events }: wire.ResDungeonBossKillMsg) {
    const boss = this.bossAt(pos);
    if (boss) Object.assign(boss, { kill: 1, events });
    if (this.dgaInfo) this.dgaInfo.killcount = killcount;
  }

  private _updateGetTask({ finishIds }: wire.ResDungeonKillTaskMsg) {
    if (this.dgaInfo) this.dgaInfo.finishIds = finishIds;
  }

  private _updateDgaChangeBossHp({ pos, abilitys }: wire.ResDungeonBossAbilitysChangeMsg) {
    // For an unknown boss the changes go into a throwaway array and are lost.
    const held = this.bossAt(pos)?.monAbility ?? [];
    for (const changed of abilitys) {
      const entry = held.find(one => one.pos === changed.pos);
      if (entry) entry.ability = changed.ability;
      else held.push(changed);
    }
  }

  private _clearDgaInfoEvent({ pos, qid }: wire.ResClearDungeonEventMsg) {
    this.setStep(pos, qid, EVENT_DONE);
    this.onFinishListUpdate.dispatch();
  }

  /** The first of the parameters names the goods that an event has given; the others differ by its type. */
  private _updateDgaEventDo({ pos, qid, eventType, step, params }: wire.ResDungeonEventDoMsg) {
    // Drops the name of the goods, so the handlers below see their own values from index 0.
    const told = params.slice(1);
    this.setStep(pos, qid, step);
    if (eventType === DgaEventType.soul || eventType === DgaEventType.bigBox) this._updateDgaChooseBuff(told);
    else if (eventType === DgaEventType.shop) this._updateDgaPickShop(told);
    else if (eventType === DgaEventType.quiz) this._updateDgaAnswer(told);
    else if (eventType === DgaEventType.mora) this._updateDgaMora(told);
    else if (eventType === DgaEventType.item) this._updateDgaItems(told);
    // A merchant's reply that leaves the event unfinished only brings his goods, so the map need
    // not be told. The step is already set by now, and listeners see the new state.
    if (eventType !== DgaEventType.shop || step === EVENT_DONE) this.onFinishListUpdate.dispatch();
  }

  private _updateDgaChooseBuff(soulIds: Params) {
    this.dgaInfo?.buffIdList.push(...soulIds.map(Number));
  }

  private _updateDgaPickShop(goods: Params) {
    // The merchant's former goods are replaced. An entry "12,3,1" becomes shop 12, position 3,
    // bought once.
    this.m_shopEventInfo = goods
      .map(GetNumArray)
      .map(([shopId, posId, buyCount]) => new wire.DungeonShopBuyInfo({ shopId, posId, buyCount }));
  }

  private _updateDgaAnswer([verdict]: Params) {
    this.m_quiz.isCorrect = verdict === '1';
    MsgDispatcher.Instance.sendEvent(DgaQuizModel.UPDATE_ANSWER);
  }

  private _updateDgaMora([result]: Params) {
    // A missing or unreadable result becomes 0, for which updateFinger2 leaves the opponent's hand
    // as it was. With hand 3 and result 1 (won), it gives (3 - 1 + 1) % 3 + 1 = 1.
    this.m_finger.result = Number(result) || 0;
    this.m_finger.updateFinger2();
    MsgDispatcher.Instance.sendEvent(DgaFingerModel.RESULT);
  }

  private _updateDgaItems(items: Params) {
    for (const [modelId, num, useCount] of items.map(GetNumArray))
      this.keepItem(new wire.DungeonItemBean({ modelId, num, useCount }));
  }

  private setStep(pos: number, qid: bigint, step: number) {
    for (const event of this.bossAt(pos)?.events ?? []) if (event.qid === qid) event.step = step;
  }

  private keepItem(item: wire.DungeonItemBean) {
    const held = this.getItem(item.modelId);
    // Only the two counts are copied, and they replace the old ones. The held object stays the
    // same for whoever refers to it.
    if (held) Object.assign(held, { num: item.num, useCount: item.useCount });
    else this.dgaInfo?.items.push(item);
  }
}

/**
 * Returns the held object, filled with the news, so that references from the map stay valid; the
 * message's object is used only when nothing was held.
 */
const renewed = <Told extends object>(held: Told | undefined, news: Told): Told =>
  held ? Object.assign(held, news) : news;
