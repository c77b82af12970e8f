/*
 * Holds the client's copy of the adventure and sends the player's orders to the server. Most
 * replies are taken by the handlers that init registers, which write them into the chapter's
 * record, the panels by chapter and the extra values; callbacks given to requests are for the
 * caller's own use. Getters work out from that state what stands in a scene, which totems are in
 * effect and which story line comes next. Entering a chapter replaces its record and drops what
 * was kept for the one before, so nothing should hold on to the old record.
 */
import { askForEach, askServer } from '../../../core/orders';
import { ifStillHere } from '../../../core/whereabouts';
import { H5Console } from '../../../framework/h5Console';
import { Signal, Signal1 } from '../../../framework/signal';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { GetNumArray } from '../../../framework/utils/text';
import * as wire from '../../../protocol/godAdventure';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { ResZoneFightSelectorMsg } from '../../../protocol/troops';
import type { SglZoneAbilityBean, SglZoneGodElfInfo } from '../../../protocol/zoneRecords';
import { AdvProtoMgr, getSceneId } from '../../config/adventure/advProtoMgr';
import {
  type AdvEvent,
  isBox,
  isTroop,
  q_adventure,
  q_god_adventure,
  StoryKind,
} from '../../config/adventure/advTables';
import { CopyTypeName } from '../../config/copyTypeName';
import { q_advstory } from '../../config/guideTables';
import { changeGodPictorialInfo } from '../../gods/godRecordCopies';
import type { Health } from '../../troops/health';
import { END_PANELS, type EndPanelMsg } from '../../zoneFights/endPanels';
import { type AdvMonsterInfo, fillSlots } from './monsterSlots';
import { isCompleteId, isPresent } from './relations';
import { SoulNode } from './soulNode';
import { SoulFigures } from './souls';

/** What the server tells beside the lists of a chapter. The other kinds count items. */
export const ExInfo = { bombs: 1, sceneEntered: 3, doneRate: 4 } as const;
/** How the god comes into a scene. */
export const Arrival = { opening: 0, door: 1, key: 2 } as const;
export const FULL_RATE = 10000;

/** An event may be answered by several of them. */
const THING_REPLIES = [
  wire.ResGodAdventureProcessThingMsg,
  wire.ResGodAdventureAssistGodsMsg,
  wire.ResGodAdventureMonsterAbilityMsg,
  wire.ResGodAdventureChooseBuffPanelMsg,
] as const;
/**
 * Derived from the list above, so a reply class added there joins both this type and the
 * subscription in init.
 */
export type ThingReply = InstanceType<(typeof THING_REPLIES)[number]>;
type ChapterReply = wire.ResGodAdventureNowChapterMsg | wire.ResGodAdventureEnterChapterMsg;
type Callback<Reply> = ((reply: Reply) => void) | null;

const tables = AdvProtoMgr.Instance;

/** The adventure: how far each chapter is explored, and all that has happened in the one under way. */
export class AdventureNode extends SoulNode {
  /** An event is done, whose story needn't wait for the end of a fight. */
  readonly onCompleted = new Signal1<AdvEvent>();
  /**
   * Sent once for each message of collected events, after all its keys are in the list, whereas
   * onCompleted is sent for single events.
   */
  readonly onFinishListUpdate = new Signal();

  /** 0 for none. */
  nowAdvId = 0;
  /**
   * Starts as an empty message, so that the getters have a record to read before a chapter is
   * entered. Handlers and setNowScene change it in place.
   */
  chaterInfo = new wire.ResGodAdventureEnterChapterMsg();
  /** Beaten troops whose story is told when the fight is over. */
  talkEvents: AdvEvent[] = [];
  /** The gods of whom one may be chosen. */
  assistGods: readonly SglZoneGodElfInfo[] = [];

  /**
   * Holds the server's panel objects themselves; later messages change their rate and their list
   * of boxes in place.
   */
  private readonly m_advPanelDic = new Map<number, wire.GodAdventurePanel>();
  /**
   * Raw texts by kind. Entered scenes and the done rate are not kept here: _setExInfoDic sends
   * them to the chapter's record and to its panel.
   */
  private readonly m_exInfoDic = new Map<number, string>();
  private m_tempMonstersHp: readonly AdvMonsterInfo[] = [];
  /**
   * The buffs are passed as a function because the record and its list are both replaced later; a
   * list handed over here would go stale.
   */
  protected readonly souls = new SoulFigures(
    q_god_adventure.find,
    () => this.chaterInfo.buffIdList,
    () => CopyTypeName.copyAdventure,
  );
  /** Who waits for replies, by the key of the event: the god may come to the next before they are there. */
  private readonly thingWaits = new Map<number, (reply: ThingReply) => void>();

  init(): void {
    this.on(wire.ResGodAdventurePanelMsg, message => this._updateAdvMain(message));
    this.on(wire.ResGodAdventureNowChapterMsg, message => this._updateNowChaterId(message));
    this.on(wire.ResGodAdventureEnterChapterMsg, message => this._updateNowAdvInfo(message));
    this.on(wire.ResGodAdventureAbilitysChangeMsg, message => this._updateAbilitys(message));
    this.on(wire.ResGodAdventureCollectChangeMsg, message => this._updateCollects(message));
    this.on(wire.ResGodAdventureChooseGodMsg, message => this._updateGods(message));
    this.on(wire.ResGodAdventureAssistGodsMsg, message => this._updateTempGods(message));
    this.on(wire.ResGodAdventureChooseBuffMsg, message => this._updateBuffs(message));
    this.on(wire.ResGodAdventureSaveStoryGroupMsg, message => this._updateStoryGroupIds(message));
    this.on(wire.ResGodAdventureExInfoChangeMsg, message => this._updateExInfo(message));
    this.on(wire.ResGodAdventureIgnoreStoryGroupChangeMsg, message => this._updateIgnorStoryGr(message));
    this.onQuietly(...THING_REPLIES, reply => this.tellOfThing(reply));
  }

  // chapters

  /** Of 10000; nothing for a locked chapter. */
  getNowPercent(chapter: number): number | undefined {
    return this.getAdvPanelInfo(chapter)?.doneRate;
  }

  getAdvPanelInfo(chapter: number): wire.GodAdventurePanel | undefined {
    return this.m_advPanelDic.get(chapter);
  }

  reqAdventurePanel(callback?: Callback<wire.ResGodAdventurePanelMsg>): void {
    this.ask(new wire.ReqGodAdventurePanelMsg(), wire.ResGodAdventurePanelMsg, callback);
  }

  reqAdvChapter(chapterId: number, callback?: Callback<wire.ResGodAdventureChapterMsg>): void {
    // Details of several chapters may be asked for at once, so a reply counts only when it names
    // the chapter of this request.
    const isIt = (reply: wire.ResGodAdventureChapterMsg) => reply.chapterId === chapterId;
    this.ask(
      new wire.ReqGodAdventureChapterMsg({ chapterId }),
      wire.ResGodAdventureChapterMsg,
      callback,
      isIt,
    );
  }

  /** The callback runs for each of the two replies. */
  reqAdvEnterChapter(chapterId: number, callback: (reply: ChapterReply) => void): void {
    const request = new wire.ReqGodAdventureEnterChapterMsg({ chapterId });
    const replies = [wire.ResGodAdventureNowChapterMsg, wire.ResGodAdventureEnterChapterMsg] as const;
    askForEach(this, request, replies, callback);
  }

  reqAdvEndChapter(chapterId: number, callback?: Callback<wire.ResGodAdventureNowChapterMsg>): void {
    const request = new wire.ReqGodAdventureEndChapterMsg({ chapterId });
    this.ask(request, wire.ResGodAdventureNowChapterMsg, callback);
  }

  reqAdvLeaveChapter(): void {
    this.send(new wire.ReqGodAdventureLeaveChapterMsg());
  }

  // scenes

  get nowSceneId(): number {
    return getSceneId(this.nowAdvId, this.chaterInfo.nowScene);
  }

  /**
   * Changes the local record alone. The server hears of the move through reqAdvEnterScene.
   */
  setNowScene(scene: number): void {
    this.chaterInfo.nowScene = scene;
    this.saveEnteredScId(scene);
  }

  /**
   * Both lists take a scene once, however often the god comes back to it.
   */
  saveEnteredScId(scene: number): void {
    addOnce(this.chaterInfo.enterScenes, scene);
    addOnce(this.chaterInfo.intoScenes, scene);
  }

  /** `type` is an `Arrival`. */
  reqAdvEnterScene(sceneId: number, type: number): void {
    this.send(new wire.ReqGodAdventureEnterSceneMsg({ sceneId, type }));
  }

  // things

  /** The events that stand in the current scene. */
  get presentEvents(): AdvEvent[] {
    const { nowScene, collectList } = this.chaterInfo;
    return tables.getSceneThings(this.nowAdvId, nowScene).filter(event => isPresent(event, collectList));
  }

  /** Such an event is no longer there: its window may have stayed open over a lost answer. */
  isDone(thingKey: number): boolean {
    return this.chaterInfo.collectList.includes(thingKey);
  }

  /** The big totems that are in effect in the chapter. */
  get totems(): AdvEvent[] {
    return tables.getTotemsByChaterId(this.nowAdvId).filter(totem => this.isComplete(totem));
  }

  /** The small ones of the scene. */
  get mapBuffs(): AdvEvent[] {
    // A buff without a relation is in effect from the start; the others wait until all the keys in
    // their relation are collected.
    return tables
      .getMapBuff(this.nowSceneId)
      .filter(buff => !buff.q_things_relation || this.isComplete(buff));
  }

  get bombCount(): number {
    return this.getExInfoOfNum(ExInfo.bombs);
  }

  /**
   * A kind that was never told, or a text that is no number, gives 0.
   */
  getExInfoOfNum(infoType: number): number {
    return Number(this.m_exInfoDic.get(infoType)) || 0;
  }

  /** The callback runs for each reply, also for those that don't name their event. */
  reqAdvProcessThing(thingKey: number, paramList: string[] = [], callback?: Callback<ThingReply>): void {
    // Each event has one waiter: a new callback replaces the old one, and a request without a
    // callback leaves it in place. It isn't removed after a reply, since more may follow; entering
    // a chapter clears them all.
    if (callback) this.thingWaits.set(thingKey, callback);
    this.send(new wire.ReqGodAdventureProcessThingMsg({ thingKey, paramList }));
  }

  reqUseTing(
    thingType: number,
    paramList: string[],
    callback?: Callback<wire.ResGodAdventureUseTingMsg>,
  ): void {
    const request = new wire.ReqGodAdventureUseTingMsg({ thingType, paramList });
    this.ask(request, wire.ResGodAdventureUseTingMsg, callback);
  }

  // stories

  isIgnoreStory(line: { readonly q_group: number } | undefined): boolean {
    return !!line && this.chaterInfo.ignoreStoryGroups.includes(line.q_group);
  }

  /** The first line of a story that the player hasn't seen, or 0. */
  getStartTalkId(storyId: number): number {
    // Only the group of the first line decides whether the whole story is skipped.
    if (this.isIgnoreStory(q_advstory.find(storyId))) return 0;
    const chain: number[] = [];
    // The walk ends at a line without a successor or at one already in the chain, so lines that
    // lead in a circle can't hang the game.
    for (let id = storyId; id > 0 && !chain.includes(id); ) {
      const next = q_advstory.find(id)?.q_nextId ?? 0;
      // This only reports the faulty table row; the loop's own condition stops the walk in the
      // next round.
      if (next === id) H5Console.error(`探险的对话，上一句和下一句id重复  id = ${id}`);
      chain.push(id);
      id = next;
    }
    // If 11 leads to 12 and 12 to 13, and 11 and 13 have been seen, the result is 12: the first
    // gap counts, not the line after the last one seen.
    return chain.find(id => !this.chaterInfo.doneStorys.some(seen => seen.id === id)) ?? 0;
  }

  /** The line counts as seen at once: the player may come to its event again before the server has answered. */
  reqAdvSaveStoryId(lineId: number): void {
    // Records are merged by line id, so one that the server sends later for this line replaces
    // this one along with its time.
    const seen = new wire.GodAdventureStory({ id: lineId, time: BigInt(GameUtils.ServerUnix) });
    this._updateStoryGroupIds({ doneStorys: [seen] });
    this.send(new wire.ReqGodAdventureSaveStoryGroupMsg({ storyIds: [lineId] }));
  }

  // gods

  /** Nothing for one who hasn't fought in this chapter. */
  getGodHp(godId: bigint): Health | undefined {
    return this.chaterInfo.abilitys.find(({ id }) => id === godId);
  }

  /** A god that the adventure lends to the player. */
  getTempGod(godId: bigint): SglZoneGodElfInfo | undefined {
    return this.chaterInfo.temporaryGods.find(god => god.godId === godId);
  }

  getTempGodPic(godId: bigint): GodPictorialInfo | undefined {
    const god = this.getTempGod(godId);
    return god && changeGodPictorialInfo(god);
  }

  get tempGodPics(): readonly GodPictorialInfo[] {
    return this.chaterInfo.temporaryGods.map(changeGodPictorialInfo);
  }

  /**
   * The god joins the borrowed ones through _updateGods, whether or not a callback is given.
   */
  reqAdvChooseGod(
    thingKey: number,
    godId: bigint,
    callback?: Callback<wire.ResGodAdventureChooseGodMsg>,
  ): void {
    const request = new wire.ReqGodAdventureChooseGodMsg({ thingKey, godId });
    this.ask(request, wire.ResGodAdventureChooseGodMsg, callback);
  }

  reqAdvChooseBuff(
    thingKey: number,
    buffId: number,
    callback?: Callback<wire.ResGodAdventureChooseBuffMsg>,
  ): void {
    const request = new wire.ReqGodAdventureChooseBuffMsg({ thingKey, buffId });
    this.ask(request, wire.ResGodAdventureChooseBuffMsg, callback);
  }

  // fights

  /** The enemy of the next fight. */
  get advMonsters(): readonly AdvMonsterInfo[] {
    return this.m_tempMonstersHp;
  }

  /** Positions count from 0. */
  getMonsterHpByPos(position: number): AdvMonsterInfo | undefined {
    // An empty slot has monster 0 and is treated like a position that doesn't exist.
    return this.advMonsters.find(({ pos, monsterId }) => pos === position && monsterId);
  }

  /**
   * Turns the server's answer about a troop into the enemy of the next fight. The slots come from
   * the event's own troop text, and the saved abilities supply the wounds. The result stays until
   * the next call, so this has to run before advMonsters is read for another event.
   */
  setMonsterHp(eventKey: number, { monsterAbility }: wire.ResGodAdventureMonsterAbilityMsg): void {
    const troop = tables.thingOf(q_adventure.find(eventKey))?.q_param ?? '';
    this.m_tempMonstersHp = fillSlots(troop, monsterAbility);
  }

  reqAdvJoinFB(
    thingKey: number,
    zoneModelId: number,
    callback: (selector: ResZoneFightSelectorMsg, request: object) => void,
  ): void {
    const request = new wire.ReqGodAdventureJoinFBMsg({ thingKey, zoneModelId });
    // The request is handed on with the selector, so the caller has the order that the selector
    // answers.
    const form = (selector: ResZoneFightSelectorMsg) => callback(selector, request);
    this.ask(request, ResZoneFightSelectorMsg, ifStillHere(form));
  }

  reqSaveAbility(
    zoneModelId: number,
    ability: SglZoneAbilityBean[],
    monsterAbility: wire.GodAdventureMonAbility[],
  ): void {
    this.send(new wire.ReqGodAdventureSaveAbilityMsg({ zoneModelId, ability, monsterAbility }));
  }

  /**
   * The fight may end with any of the panel messages in END_PANELS, and the callback gets
   * whichever comes.
   */
  reqAdvWinFB(zoneModelId: number, callback?: Callback<EndPanelMsg>): void {
    askServer(this, new wire.ReqGodAdventureWinFBMsg({ zoneModelId }), END_PANELS, panel =>
      callback?.(panel),
    );
  }

  // what the server tells

  private _updateAdvMain({ nowChapterId, panelList }: wire.ResGodAdventurePanelMsg) {
    this.nowAdvId = nowChapterId;
    // The message carries the full list, so a chapter that is missing from it must lose its old
    // panel.
    this.m_advPanelDic.clear();
    for (const panel of panelList) this.m_advPanelDic.set(panel.chapterId, panel);
  }

  private _updateNowChaterId({ nowChapterId }: wire.ResGodAdventureNowChapterMsg) {
    this.nowAdvId = nowChapterId;
  }

  private _updateNowAdvInfo(chapter: wire.ResGodAdventureEnterChapterMsg) {
    // The record has to be replaced before the extra values are read, because entered scenes are
    // added to its list.
    this.chaterInfo = chapter;
    this.talkEvents = [];
    this.thingWaits.clear();
    // Values of the last chapter must go first, or a kind that the new one doesn't mention, such
    // as the bombs, would keep its old count.
    this.m_exInfoDic.clear();
    // A done rate in here goes to the panel of nowAdvId, which this message doesn't set; the
    // chapter's number must have come before.
    this._setExInfoDic(chapter.exInfo);
  }

  private tellOfThing(reply: ThingReply) {
    // A reply without a key goes to every waiter. The loop runs over a copy because a callback may
    // ask about another event, and a waiter added to the map meanwhile would be given this reply
    // too.
    for (const [key, tell] of [...this.thingWaits])
      if (!('thingKey' in reply) || reply.thingKey === key) tell(reply);
  }

  private _updateAbilitys({ abilitys }: wire.ResGodAdventureAbilitysChangeMsg) {
    // Gods that the message doesn't name keep the health they had.
    this.chaterInfo.abilitys = merged(this.chaterInfo.abilitys, abilitys, ({ id }) => id);
  }

  private _updateCollects({ collectList }: wire.ResGodAdventureCollectChangeMsg) {
    for (const key of collectList) {
      const event = q_adventure.find(key);
      const thing = tables.thingOf(event);
      // The story of a beaten troop is put aside in talkEvents. Other events are announced at
      // once, before their key is in the list, so isDone still says no to a listener at that
      // moment.
      if (event && isTroop(thing)) this.keepTalk(event);
      else if (event) this.onCompleted.dispatch(event);
      // Repeats are kept on purpose: a relation that lists a key twice needs it collected twice.
      // Keys without a table row are added as well.
      this.chaterInfo.collectList.push(key);
      // Boxes are counted once in the chapter's panel. Without a panel the key goes into a list
      // that is thrown away.
      if (isBox(thing)) addOnce(this.getAdvPanelInfo(this.nowAdvId)?.boxList ?? [], key);
    }
    this.onFinishListUpdate.dispatch();
  }

  private keepTalk(event: AdvEvent) {
    // The first number tells when the story is told and the second is its first line. Only stories
    // for after the fight are kept, unless their group is ignored.
    const [kind, story] = GetNumArray(event.q_story);
    if (kind === StoryKind.after && !this.isIgnoreStory(q_advstory.find(story))) this.talkEvents.push(event);
  }

  private _updateGods({ god }: wire.ResGodAdventureChooseGodMsg) {
    // An id of 0 means that the reply brings no god; merging it would add an empty one to the
    // borrowed gods.
    if (!god.godId) return;
    this.chaterInfo.temporaryGods = merged(this.chaterInfo.temporaryGods, [god], ({ godId }) => godId);
  }

  private _updateTempGods({ assistGodsInfos }: wire.ResGodAdventureAssistGodsMsg) {
    this.assistGods = assistGodsInfos;
  }

  private _updateBuffs({ buffIdList }: wire.ResGodAdventureChooseBuffMsg) {
    this.chaterInfo.buffIdList = buffIdList;
  }

  /**
   * Asks for the list alone, so that reqAdvSaveStoryId can pass its own record without building a
   * whole message.
   */
  private _updateStoryGroupIds({ doneStorys }: Pick<wire.ResGodAdventureSaveStoryGroupMsg, 'doneStorys'>) {
    this.chaterInfo.doneStorys = merged(this.chaterInfo.doneStorys, doneStorys, ({ id }) => id);
  }

  private _updateExInfo({ exInfo }: wire.ResGodAdventureExInfoChangeMsg) {
    this._setExInfoDic(exInfo);
  }

  private _updateIgnorStoryGr({ ignoreStoryGroups }: wire.ResGodAdventureIgnoreStoryGroupChangeMsg) {
    this.chaterInfo.ignoreStoryGroups = ignoreStoryGroups;
  }

  /**
   * Sorts values by kind: 3 with '7' adds scene 7 to the entered ones, 4 with '2500' sets the
   * panel's rate to a quarter, and others are stored as text. A rate without a panel is dropped.
   */
  private _setExInfoDic(infos: readonly wire.GodAdventureExInfo[]) {
    const panel = this.getAdvPanelInfo(this.nowAdvId);
    for (const { infoType, strParam } of infos) {
      if (infoType === ExInfo.sceneEntered) addOnce(this.chaterInfo.enterScenes, Number(strParam));
      else if (infoType !== ExInfo.doneRate) this.m_exInfoDic.set(infoType, strParam);
      else if (panel) panel.doneRate = Number(strParam);
    }
  }

  private isComplete({ q_things_relation }: AdvEvent): boolean {
    return isCompleteId(this.chaterInfo.collectList, q_things_relation);
  }
}

/**
 * Changes the list it is given, so callers must pass the one that is held, not a copy.
 */
function addOnce(list: number[], value: number) {
  if (!list.includes(value)) list.push(value);
}

/** New records take the place of the old ones with their key. */
const merged = <T>(held: readonly T[], news: readonly T[], keyOf: (record: T) => unknown): T[] => [
  ...new Map([...held, ...news].map(record => [keyOf(record), record])).values(),
];
