/*
 * Keeps the client's picture of the star maze: counts, the current stage, buffs, negative states,
 * and what is known of gods, monsters and the events of nodes. `updateFbInfo` replaces most of the
 * stage's data at once, while the smaller update methods change single parts. Negative states are
 * filed by stage, so `stageId` must be right before they are read or cleared. The event methods
 * turn table rows and states into what a node shows, with one sort order behind them all.
 * `clearStageInfo` forgets the stage, but keeps the counts and the gods' attributes.
 */
import { ResPath } from '../../../core/resPath';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { PlayerAbilityInfo } from '../../../protocol/roleRecords';
import * as wire from '../../../protocol/starsMaze';
import type { SglZoneAbilityBean } from '../../../protocol/zoneRecords';
import { ModeTextProtoManager } from '../../config/modeTextProtoManager';
import {
  EventType,
  q_stars_maze_buff,
  q_stars_maze_event,
  StarCopyMgr,
} from '../../config/stars/starCopyMgr';
import type { EnemyInfo } from '../../enemyInfo';

/**
 * Hides the DOM's global `Event` within this module.
 */
type Event = wire.StarsMazeEventBean;

/**
 * `addExploreNode` writes these numbers into the same beans that the server sends, so they can't
 * be renumbered on one side alone.
 */
export const ShowType = { hidden: -1, monster: 0, box: 1, stone: 2 } as const;
/**
 * A box monster shows as a box while fresh and blocks once changed. `updateNodeEvent` drops
 * finished events.
 */
export const EventState = { fresh: 0, changed: 1, finished: 2 } as const;
export const BuffType = { buff: 0, negative: 1 } as const;
/** Beside the two stuffs: tips that the map shows once. The second holds the stage. */
export const ExInfo = { blueTip: 3, stagePassed: 4 } as const;
/** Who gains it loses the negative states of his stage. */
export const CLEANSING_BUFF = 1;

const tables = StarCopyMgr.Instance;
const rowOf = (event: Event) => q_stars_maze_event.find(event.eventKey);

/** A buff, by its id, or a negative state, by the key of its event. */
export class BuffData {
  constructor(
    readonly key: number,
    readonly type: number,
  ) {}

  /**
   * A key alone is ambiguous, since the same number may stand in both tables; `type` decides where
   * to look.
   */
  get proto() {
    return this.type === BuffType.buff ? q_stars_maze_buff.find(this.key) : q_stars_maze_event.find(this.key);
  }

  get icon(): string | undefined {
    return this.proto?.q_icon ? ResPath.getBuff(this.proto.q_icon) : undefined;
  }

  get desc(): string {
    if (this.type !== BuffType.buff) return q_stars_maze_event.find(this.key)?.q_desc ?? '';
    const text = q_stars_maze_buff.find(this.key)?.q_textID;
    return text ? ModeTextProtoManager.Instance.get_starmaze_buff_desc(text) : '';
  }
}

/** Where the player stands in the star maze, and what he has met and gathered there. */
export class StarCopyInfo {
  /**
   * The position is the rank: stone 0, box 1, monster 2, hidden 3. The lowest comes first.
   */
  readonly sortIndex: readonly number[] = [ShowType.stone, ShowType.box, ShowType.monster, ShowType.hidden];
  maxLevel = 0;
  maxStarCnt = 0;
  reincarnateLv = 0;
  passDiffId = 0;
  challengCnt = 0;
  buyEnterCnt = 0;
  todayBuyCnt = 0;
  isDlgOpend = false;
  /**
   * 0 when the player is in no maze. Between two stages it can be set while `stageId` is 0.
   */
  fbId = 0;
  stageId = 0;
  /**
   * Raised by an announced gain in `updateExInfo`; within this class only `clearStageInfo` lowers
   * it.
   */
  hasNewStuff = false;
  /**
   * The object from the message itself, not a copy. Later updates write into it.
   */
  stageInfo?: wire.StarsMazeStageBean;
  enemyInfo?: EnemyInfo & { monability?: readonly wire.SglZoneMonShowAbilityBean[] };
  /** The newest first. */
  Buffs: BuffData[] = [];
  /** Not yet announced, the oldest first. */
  newBuffs: BuffData[] = [];
  /** By stage. */
  readonly deBuffDic = new Map<number, BuffData[]>();
  /** By event. */
  readonly monAbilitys = new Map<bigint, readonly wire.SglZoneMonShowAbilityBean[]>();
  /** By the gods' models. */
  readonly godAbilitys = new Map<number, SglZoneAbilityBean>();
  /**
   * By the type of the info. A missing entry counts as 0.
   */
  readonly exInfo = new Map<number, number>();
  /**
   * By node, then by event.
   */
  readonly nodeDict = new Map<number, Map<bigint, Event>>();
  /**
   * By the god's own id, unlike `godAbilitys`, so two gods of one model can differ here.
   */
  readonly godAttributes = new Map<bigint, PlayerAbilityInfo>();

  get DeBuffs(): readonly BuffData[] {
    return this.deBuffDic.get(this.stageId) ?? [];
  }

  get boxReward(): number {
    return this.stageInfo?.bossReward ?? 0;
  }

  // what the server tells

  /** One buff removes the negative states that were there when it came. Those that are told have stayed. */
  updateFbInfo({ stageInfo, godAbilitys, exInfo }: wire.StarsMazeFbBean): void {
    this.stageInfo = stageInfo;
    // Must precede the buffs and negative states, which are cleared and filed under this stage.
    this.stageId = stageInfo.stageId;
    this.clearBuff();
    this.addBuffs(stageInfo.buffIds);
    this.clearDebuff(this.stageId);
    // Has to come after `addBuffs`, which empties the negative states when the cleansing buff is
    // among the ids. With buff 1 and state 7 in the message, 7 is kept.
    this.updateNegative(this.stageId, stageInfo.negativeStates, true);
    this.clearGodAbility();
    this.updateGodAbility(godAbilitys);
    this.clearMonAbility();
    this.updateMonsterAbility(stageInfo.monAbilitys);
    // Nothing is cleared before this, so entries that the message doesn't name keep their values.
    this.updateExInfo(exInfo);
    this.clearNodes();
    for (const { nodeId, events } of stageInfo.nodeInfos) this.updateNodeEvent(nodeId, events);
  }

  updateNodeId(nodeId: number): void {
    if (this.stageInfo) this.stageInfo.nowNode = nodeId;
  }

  /** Tells whether the node is new. */
  addExploreNode({ nodeId, events }: wire.StarsMazeNodeBean): boolean {
    // False means either that no stage is known or that the node was explored before.
    if (!this.stageInfo || this.hasExplored(nodeId)) return false;
    const showType = this.getTopEventShowType(events);
    this.stageInfo.exploreNodes.unshift(new wire.StarsMazeNodeShowBean({ nodeId, showType }));
    return true;
  }

  updateNodeEvent(nodeId: number, events: readonly Event[]): void {
    const kept = this.getEventDic(nodeId);
    for (const event of events) kept.set(event.eventId, event);
    // Needed for a node seen for the first time: `getEventDic` then gives an empty map that isn't
    // stored yet.
    this.nodeDict.set(nodeId, kept);
    // Finished events are removed by id, so an earlier, unfinished state of the same event goes
    // too.
    this.deletEvent(
      nodeId,
      events.filter(({ state }) => state === EventState.finished),
    );
  }

  deletEvent(nodeId: number, events: readonly Event[]): void {
    for (const { eventId } of events) this.nodeDict.get(nodeId)?.delete(eventId);
  }

  updateNegative(stageId: number, keys: readonly number[], isAdded: boolean, notice = false): void {
    const states = this.deBuffDic.get(stageId) ?? [];
    if (isAdded) this.gather(states, keys, BuffType.negative, notice);
    // Adding extends the stored list in place, removing stores a new one: [7, 9] without 7 becomes
    // [9].
    this.deBuffDic.set(stageId, isAdded ? states : states.filter(({ key }) => !keys.includes(key)));
  }

  addBuffs(ids: readonly number[], notice = false): void {
    this.gather(this.Buffs, ids, BuffType.buff, notice);
    // Clears even if the buff was already held and `gather` therefore skipped it.
    if (ids.includes(CLEANSING_BUFF)) this.clearDebuff(this.stageId);
  }

  removeBuffs(ids: readonly number[]): void {
    this.Buffs = this.Buffs.filter(({ key }) => !ids.includes(key));
  }

  updateCondition(condition: wire.StarsMazePassBean): void {
    if (this.stageInfo) this.stageInfo.passCondition = condition;
  }

  updateBossReward(value: number): void {
    if (this.stageInfo) this.stageInfo.bossReward = value;
  }

  updateGodAttribute(gods: readonly wire.StarsMazeGodBean[]): void {
    for (const { godId, abilityInfo } of gods) this.godAttributes.set(godId, abilityInfo);
  }

  updateGodAbility(abilities: readonly SglZoneAbilityBean[]): void {
    // The id is turned into a number because `getGodHP` and `getGodAnger` look it up by model id.
    for (const ability of abilities) this.godAbilitys.set(Number(ability.id), ability);
  }

  updateMonsterAbility(events: readonly wire.StarsMazeMonBean[]): void {
    for (const { eventId, monAbilitys } of events) this.monAbilitys.set(eventId, monAbilitys);
  }

  updateExInfo(entries: readonly wire.StarsMazeExBean[], notice = false): void {
    for (const { infoType, strParam } of entries) {
      // Text that doesn't begin with a number counts as 0.
      const value = Number.parseInt(strParam, 10) || 0;
      // The server tells totals, not gains: 3 held and 5 told announce 2. A smaller total is
      // stored without a tip.
      const gain = value - (this.exInfo.get(infoType) ?? 0);
      const stuff = tables.exType2eventType(infoType) && tables.get_stars_maze_event_by_ex_type(infoType);
      if (notice && gain > 0 && stuff) {
        services.floatTip(`${lang('131')} [color=#D83DD9]${stuff.q_name}[/color] x${gain}`);
        this.hasNewStuff = true;
      }
      this.exInfo.set(infoType, value);
    }
  }

  // the events of a node

  getEventDic(nodeId: number): Map<bigint, Event> {
    return this.nodeDict.get(nodeId) ?? new Map();
  }

  getEvents(nodeId: number): Event[] {
    return [...this.getEventDic(nodeId).values()].sort(this.sortEvent);
  }

  hasExplored(nodeId: number): boolean {
    return !!this.stageInfo?.exploreNodes.some(node => node.nodeId === nodeId);
  }

  getEventShowType(event: Event): number {
    const type = rowOf(event)?.q_type ?? 0;
    // Asked before `isMon`, so that a fresh box monster is a box whatever `isMon` says of its
    // type.
    if (tables.isBox(type) || (type === EventType.boxMonster && event.state === EventState.fresh))
      return ShowType.box;
    if (tables.isMon(type)) return ShowType.monster;
    return tables.isStone(type) ? ShowType.stone : ShowType.hidden;
  }

  isBlockModel(event: Event): boolean {
    const type = rowOf(event)?.q_type;
    return (
      type === EventType.blocker || (type === EventType.boxMonster && event.state === EventState.changed)
    );
  }

  /**
   * Blockers first, then the rank of the show type, then the greater `q_sort`. If only `a` blocks,
   * 0 - 1 puts it in front. An arrow function, so that it can be handed to `sort` without binding.
   */
  readonly sortEvent = (a: Event, b: Event): number => {
    const rank = (event: Event) => this.sortIndex.indexOf(this.getEventShowType(event));
    return (
      Number(this.isBlockModel(b)) - Number(this.isBlockModel(a)) ||
      rank(a) - rank(b) ||
      (rowOf(b)?.q_sort ?? 0) - (rowOf(a)?.q_sort ?? 0)
    );
  };

  /** Sorts the list itself. */
  getTopEventShowType(events: Event[]): number {
    const types = events.sort(this.sortEvent).map(event => this.getEventShowType(event));
    // The foremost event may be hidden, so the first visible one gives the type. An empty list
    // gives `hidden`.
    return types.find(type => type !== ShowType.hidden) ?? ShowType.hidden;
  }

  getEventByshowType(nodeId: number, showType: number): Event | undefined {
    return this.getEvents(nodeId).find(event => this.getEventShowType(event) === showType);
  }

  // forgetting

  clearStageInfo(): void {
    // Must run before `stageId` becomes 0, or the states of the stage being left would stay filed.
    this.clearDebuff(this.stageId);
    this.fbId = this.stageId = 0;
    this.hasNewStuff = false;
    this.stageInfo = this.enemyInfo = undefined;
    this.clearBuff();
    this.clearMonAbility();
    this.clearGodAbility();
    this.clearExInfo();
    this.clearNodes();
  }

  clearDebuff(stageId: number): void {
    this.deBuffDic.delete(stageId);
  }
  clearBuff(): void {
    // New lists instead of emptied ones: whoever still holds an old list keeps its contents.
    this.Buffs = [];
    this.newBuffs = [];
  }
  readonly clearMonAbility = () => this.monAbilitys.clear();
  readonly clearGodAbility = () => this.godAbilitys.clear();
  readonly clearGodAttributes = () => this.godAttributes.clear();
  readonly clearExInfo = () => this.exInfo.clear();
  readonly clearNodes = () => this.nodeDict.clear();

  /**
   * Skips keys already held. Held [5] with keys [5, 8, 9] becomes [9, 8, 5], while `newBuffs` gets
   * 8 and then 9.
   */
  private gather(held: BuffData[], keys: readonly number[], type: number, notice: boolean): void {
    for (const key of keys) {
      if (held.some(buff => buff.key === key)) continue;
      held.unshift(new BuffData(key, type));
      if (notice) this.newBuffs.push(held[0]);
    }
  }
}
