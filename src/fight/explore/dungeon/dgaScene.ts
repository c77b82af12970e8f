/*
 * Shows the bosses, events and door of a dungeon floor and supplies what the shared exploring
 * fight leaves open. The state of the floor lives in the data node: a refresh reads it, lists what
 * is due and matches that by tag with what already stands. A touched thing is reported to the
 * host, which decides what follows. Once a fight is entered, the base class calls back here for
 * the souls' skills, the time limit, the saving of wounds and the report of a win.
 */
import {
  BIG_BOSS,
  DgaEventType,
  DgaProtoMgr,
  DgaSetting,
  EVENT_DONE,
  getBossPos,
  q_dungeon_stage,
} from '../../../data/config/adventure/dgaProtoMgr';
import { q_monster_model } from '../../../data/config/monsterTables';
import { bossTroopOf } from '../../../data/nodes/adventure/dgaTroops';
import type { EndPanelMsg } from '../../../data/zoneFights/endPanels';
import { services } from '../../../framework/services';
import type { DungeonBossBean, DungeonTriggerEvent } from '../../../protocol/dungeon';
import { fightScreen } from '../../ports';
import { ExploreScene, type Wounds } from '../exploreScene';
import { type SkillLists, skillsOfSouls } from '../soulSkills';
import { START } from '../walkingGod';
import type { Done, SceneHost } from '../walkingScene';
import {
  type BossStruct,
  DgaSceneBoss,
  DgaSceneDoor,
  DgaSceneEvent,
  type DgaSceneObject,
  DOOR_TAG,
  type EventStruct,
} from './dgaSceneObjects';
import { DgaSceneUtil, fightGod } from './dgaSceneUtil';

/** The dungeon's controller, as its scene knows it. */
export interface DgaHost extends SceneHost {
  /** Who walks while there is no fight god. */
  getGodMid(): { q_id: number; q_get: number };
  triBossEvent(boss: DungeonBossBean): void;
  triggerDgaEvent(boss: DungeonBossBean, event: DungeonTriggerEvent): void;
  triDoorEvent(): void;
}

const tables = DgaProtoMgr.Instance;
/**
 * Looked up at each use, so that no old node is held on to.
 */
const node = () => services.data.DgaData;

/** The floors of the dungeon that stand on one map. */
export class DgaScene extends ExploreScene<DgaSceneObject, DgaHost, DungeonBossBean> {
  /**
   * The `pos` of the dungeon's monsters serves as their place in the team unchanged.
   */
  protected readonly placeOffset = 0;

  constructor(
    host: DgaHost,
    private readonly mapId: number | undefined,
  ) {
    super(host);
  }

  getMapID(): number | undefined {
    return this.mapId;
  }

  isKillAllSmallBoss(): boolean {
    return node().isKillAllSmallBoss;
  }

  isBigBossDie(): boolean {
    // A big boss missing from the data counts as alive, so no door appears.
    return node().bossAt(BIG_BOSS)?.kill === 1;
  }

  hasNextStage(): boolean {
    const { stage } = node();
    // The next floor is the row whose id is one higher: from 3 it is 4. If there is no such row,
    // this is the last floor.
    return !!stage && !!q_dungeon_stage.find(stage.q_id + 1);
  }

  // the scene's side of events

  onTPOut(done: Done) {
    this.withObject(DOOR_TAG, done, (door, end) => this.leaveAt(door.getX(), door.getZ(), end));
  }

  onOpenBox(_boss: DungeonBossBean, event: DungeonTriggerEvent, done: Done) {
    this.withObject(event, done, (box, end) => {
      const isSmall = event.eventType === DgaEventType.box;
      const play = isSmall ? DgaSceneUtil.playBoxEffectSmall : DgaSceneUtil.playBoxEffectBig;
      box.hide();
      play(this, box.getX(), box.getZ(), end);
    });
  }

  onUseBlessing() {
    const god = this.gods.getMainGod();
    if (god) DgaSceneUtil.playBlessing(this, god.getX(), god.getZ());
  }

  onUseAfterglow() {
    const god = this.gods.getMainGod();
    if (god) DgaSceneUtil.playAfterglow(this, god.getX(), god.getZ());
  }

  /** On a new floor the god stands at its entrance. */
  onSceneRefresh(isNewFloor: boolean) {
    // A fight has cleared the map's things. The way back from it calls `_refreshSceneObject`
    // itself, so nothing is lost by stopping here.
    if (this.isFighting()) return;
    this._clearSceneObject();
    this._refreshSceneObject();
    if (!isNewFloor) return;
    this.onSetMainPos(START.x, START.z);
    DgaSceneUtil.playTPInEffect(this, START.x, START.z);
  }

  // walking

  protected walkerLook() {
    const { q_id, q_get } = this.host.getGodMid();
    // The chosen fight god comes first. Otherwise the host's god walks: `q_get` is the model,
    // while the skin is looked up by `q_id`.
    return fightGod() ?? { modelId: q_get, skinModelId: services.data.CharactorNode.getCartoonSkinId(q_id) };
  }

  protected onArrival() {
    this.onSceneRefresh(true);
  }

  /** What stands there already stays, so that nothing flickers when one thing is taken. */
  protected _refreshSceneObject() {
    const before = this.m_adcSceneObjectList;
    const due: DgaSceneObject[] = [
      ...this.collectNeedShowBoss().map(boss => new DgaSceneBoss(this).setStruct(boss)),
      ...this.collectCanShow(this.collectNeedShow()).map(event => new DgaSceneEvent(this).setStruct(event)),
      ...this.collectDoor(),
    ];
    // Tags are compared by identity, so a bean that the node has replaced counts as a new thing.
    // Where an old object is kept, the new one is dropped without ever being displayed. If A and B
    // stand and only B is still due, B's object stays and A's is deleted below.
    this.m_adcSceneObjectList = due.map(object => {
      // A hidden thing is not kept even if it is still due; a new object is displayed in its
      // place.
      const kept = before.find(one => one.getTag() === object.getTag() && !one.isHidden);
      if (!kept) object.display();
      return kept ?? object;
    });
    for (const old of before) if (!this.m_adcSceneObjectList.includes(old)) old.onDelete();
  }

  protected onTouch(object: DgaSceneObject) {
    if (object instanceof DgaSceneBoss) this.host.triBossEvent(object.getBossBean());
    else if (object instanceof DgaSceneEvent)
      this.host.triggerDgaEvent(object.getBossBean(), object.getTriggerEvent());
    else this.host.triDoorEvent();
  }

  private collectNeedShowBoss(): BossStruct[] {
    const { standingBosses, stage } = node();
    this.bars.setFightMaxHpCount(1);
    // The troop is looked up here because the boss is later drawn as its first monster. Bosses for
    // which the stage has no spot drop out at the end.
    return standingBosses
      .map(info => ({
        info,
        pos: getBossPos(stage, info.pos),
        monsterIDList: bossTroopOf(stage, info.pos).monsterIds,
      }))
      .filter(({ pos }) => pos);
  }

  private collectNeedShow(): EventStruct[] {
    // Only a killed boss leaves events. The index is taken before finished events are filtered
    // out, so an event keeps its corner when another is done: of events 0, 1 and 2 with 0
    // finished, the others still stand at corners 1 and 2.
    const { dgaEvents, stage } = node();
    return dgaEvents
      .filter(({ kill }) => kill === 1)
      .flatMap(bean =>
        bean.events.map((event, index) => ({ bean, event, basePos: getBossPos(stage, bean.pos), index })),
      );
  }

  private collectCanShow(events: readonly EventStruct[]): EventStruct[] {
    // An event needs three things to be shown: it is not done, its boss has a spot, and a table
    // row gives its look.
    return events.filter(
      ({ event, basePos }) => event.step !== EVENT_DONE && basePos && DgaSceneUtil.getEventProto(event),
    );
  }

  private collectDoor(): DgaSceneDoor[] {
    if (!this.isBigBossDie() || !this.hasNextStage()) return [];
    const door = new DgaSceneDoor(this);
    // `hasNextStage` has just made sure that there is a stage.
    door.setPos(node().stage!.q_pos_gate);
    return [door];
  }

  // fighting

  protected _prepareBuffSkill(): SkillLists {
    return skillsOfSouls(DgaSceneUtil, node().dgaInfo?.buffIdList ?? []);
  }

  protected override onTroopEntered() {
    // `battle` holds only monsters that were alive at the start, so the first survivor gives the
    // name. With none left the name is not touched.
    const [first] = this.battle.monsters;
    const row = first && q_monster_model.find(first.monsterId);
    if (row) fightScreen.page.setEnemyName(row.q_name);
  }

  protected timeLimit(): number {
    return tables.setting(DgaSetting.timeLimit);
  }

  protected saveWounds(wounds: Wounds) {
    // The foe of the battle is the boss's bean; its `pos` tells the server whose troop the wounds
    // belong to.
    DgaSceneUtil.uploadAllHpInfo(this.battle.foe.pos, this.zoneModelId, wounds);
  }

  protected reportWin(onResult: (panel: EndPanelMsg) => void) {
    node().reqDgaWinFB(this.zoneModelId, onResult);
  }
}
