/*
 * Runs a chapter of the adventure as a scene in which a god walks among objects and fights troops.
 * The host's advNode supplies the events; each present one becomes an AdvSceneObject, and touching
 * it hands the event back to the host. The host's side then calls methods such as onOpenBox, which
 * play an effect and report through `done`. A refresh compares the objects with the events and
 * remakes those that changed.
 */
import { AdvProtoMgr, wayOf } from '../../../data/config/adventure/advProtoMgr';
import { type AdvEvent, type AdvSceneRow, ThingType } from '../../../data/config/adventure/advTables';
import { q_god } from '../../../data/config/godTables';
import type { AdventureNode } from '../../../data/nodes/adventure/adventureNode';
import type { EndPanelMsg } from '../../../data/zoneFights/endPanels';
import { services } from '../../../framework/services';
import { GetNumArray } from '../../../framework/utils/text';
import { letDragonsEnter } from '../../entry/baseFightAdapter';
import { fightScreen } from '../../ports';
import { ExploreScene, type Wounds } from '../exploreScene';
import { type SkillLists, skillsOfSouls } from '../soulSkills';
import type { Done, SceneHost } from '../walkingScene';
import { AdvSceneObject } from './advSceneObject';
import { AdvSceneUtil } from './advSceneUtil';

/** The adventure's controller, as its scene knows it. */
export interface AdvHost extends SceneHost {
  readonly advNode: AdventureNode;
  getSceneCfg(): AdvSceneRow | undefined;
  getGodMid(): { q_id: number; q_get: number };
  getAdvZone(): { q_limit_time: number } | undefined;
  triggerAdvEvent(event: AdvEvent): void;
  /** The stories of a scene that is entered, and of a troop that is beaten. */
  advSceneTalk(): void;
  advWinTalk(): void;
}

/**
 * Things of these types are only looked at: _willTouch turns them down, so they trigger no event.
 */
const SCENERY: readonly number[] = [ThingType.effect, ThingType.smallTotem];
const tables = AdvProtoMgr.Instance;

/** A chapter of the adventure. All its scenes stand on one map: a door only changes the objects and moves the god. */
export class AdvScene extends ExploreScene<AdvSceneObject, AdvHost, AdvEvent> {
  protected readonly placeOffset = 1;
  /** The one that is drawn beside the troops. */
  private shownTotem: AdvEvent | undefined;

  // the scene's side of events

  onTPOut(event: AdvEvent, done: Done) {
    this.withObject(event, done, (door, end) => this.leaveAt(door.getX(), door.getZ(), end));
  }

  onKeyOut(done: Done) {
    const god = this.gods.getMainGod();
    // The exit opens where the god stands. Without a god, `done` is called at once, so that
    // whoever waits for it can go on.
    if (god) this.leaveAt(god.getX(), god.getZ(), this.holdUntil(done));
    else done();
  }

  onOpenBox(event: AdvEvent, done: Done) {
    this.withObject(event, done, (box, end) => {
      const isSmall = box.getThingCfg()?.q_type === ThingType.smallBox;
      const play = isSmall ? AdvSceneUtil.playBoxEffectSmall : AdvSceneUtil.playBoxEffectBig;
      // The box disappears first, and the effect then plays at the place it still knows.
      box.hide();
      play(this, box.getX(), box.getZ(), end);
    });
  }

  onUseBoom(event: AdvEvent, done: Done) {
    this.withObject(event, done, (rock, end) =>
      AdvSceneUtil.playBoomTimeEffect(this, rock.getX(), rock.getZ(), () => {
        // The rock vanishes between the two effects. If it was deleted while the first one played,
        // the second is left out and `end` is called directly, so that the event still finishes.
        rock.hide();
        if (rock.isDeleted) end();
        else AdvSceneUtil.playBoomEffect(this, rock.getX(), rock.getZ(), end);
      }),
    );
  }

  onUseBlessing(_event: AdvEvent) {
    const god = this.gods.getMainGod();
    if (god) AdvSceneUtil.playBlessing(this, god.getX(), god.getZ());
  }

  onUseAfterglow(_event: AdvEvent) {
    const god = this.gods.getMainGod();
    if (god) AdvSceneUtil.playAfterglow(this, god.getX(), god.getZ());
  }

  /** The god stands where the door leads, or without one where the scene begins. */
  onSceneRefresh(door?: AdvEvent) {
    // A refresh asked for during a fight is dropped, not put off.
    if (this.isFighting()) return;
    // A coordinate missing from the scene's list counts as 0.
    const [bornX = 0, bornZ = 0] = GetNumArray(this.host.getSceneCfg()?.q_born_pos);
    const { x, z } = door ? wayOf(door.q_things_param) : { x: bornX, z: bornZ };
    // Cleared first, because the refresh alone would keep objects that still look right.
    this._clearSceneObject();
    this._refreshSceneObject();
    this.onSetMainPos(x, z);
    // Set only for an arrival through a door, and after the god has been moved there.
    if (door) this.m_firstTouchNoEffect = true;
  }

  eventPlayerEnterArea() {
    this.host.advSceneTalk();
  }

  // walking

  override onIsDyMapCollider(x: number, z: number, radius: number): boolean {
    // Hidden obstacles let the god pass. The distance must be less than the radius: with a radius
    // of 2, an obstacle at 1.9 blocks and one at exactly 2 doesn't.
    return this.m_adcSceneObjectList.some(
      one =>
        !one.isHidden && one.getThingCfg()?.q_type === ThingType.obstacle && one.distanceTo(x, z) < radius,
    );
  }

  protected walkerLook() {
    const { q_id, q_get } = this.host.getGodMid();
    return { modelId: q_get, skinModelId: services.data.CharactorNode.getCartoonSkinId(q_id) };
  }

  /**
   * Without a door the god is put at the scene's starting place; the story follows once objects
   * and god are there.
   */
  protected onArrival() {
    this.onSceneRefresh();
    this.eventPlayerEnterArea();
  }

  /** What looks as it should stays, so that nothing flickers when one thing is taken. */
  protected _refreshSceneObject() {
    const { presentEvents, chaterInfo } = this.host.advNode;
    const totems = this.collectSmallTotem();
    // Every object is displayed with the small totems, so when the first of them changes, the
    // objects can't be kept.
    if (totems[0] !== this.shownTotem) this._clearSceneObject();
    [this.shownTotem] = totems;
    const before = this.m_adcSceneObjectList;
    this.m_adcSceneObjectList = presentEvents.map(event => {
      const isFinished = AdvSceneUtil.isRelationFinished(event, chaterInfo.collectList);
      const kept = before.find(one => one.getCfg() === event);
      // An object is kept only for the very same event, while visible and with the same finished
      // state. One whose relation has been finished since is made anew.
      if (kept && !kept.isHidden && kept.isRelationFinished === isFinished) return kept;
      const made = new AdvSceneObject(this);
      made.setCfg(event);
      made.setRelationFinished(isFinished);
      made.display(totems);
      return made;
    });
    // Deletes what was replaced or whose event is gone. The new list must already be in place,
    // since it tells which old objects stay.
    for (const old of before) if (!this.m_adcSceneObjectList.includes(old)) old.onDelete();
  }

  protected override _willTouch(object: AdvSceneObject): boolean {
    const thing = object.getThingCfg();
    return !!thing && !SCENERY.includes(thing.q_type);
  }

  protected onTouch(object: AdvSceneObject) {
    // Relies on setCfg having been called, as _refreshSceneObject does for each object it makes.
    this.host.triggerAdvEvent(object.getCfg()!);
  }

  // fighting

  protected _prepareBuffSkill(): SkillLists {
    // The lists begin with the skills of the collected buffs; parseSkillImpl then adds those of
    // the large and small totems to the same lists. A totem without a table row is passed over.
    const lists = skillsOfSouls(AdvSceneUtil, this.host.advNode.chaterInfo.buffIdList);
    for (const totem of [...this.collectTotem(), ...this.collectSmallTotem()]) {
      const thing = tables.thingOf(totem);
      if (thing) AdvSceneUtil.parseSkillImpl(thing.q_param2, thing.q_param, lists);
    }
    return lists;
  }

  protected override onTroopEntered() {
    letDragonsEnter(this);
    fightScreen.page.dragonSkill.showAll();
  }

  protected override onMonstersStand() {
    // For a troop, q_param2 is the id of the god whose name is shown, whereas for totems the same
    // column goes into the skills. If no god is found, the name on the page isn't touched.
    const leader = q_god.find(tables.thingOf(this.battle.foe)?.q_param2);
    if (leader) fightScreen.page.setEnemyName(leader.q_name);
  }

  protected timeLimit(): number {
    return this.host.getAdvZone()?.q_limit_time ?? 0;
  }

  protected saveWounds(wounds: Wounds) {
    AdvSceneUtil.uploadGodHpInfo(this.zoneModelId, wounds);
  }

  protected reportWin(onResult: (panel: EndPanelMsg) => void) {
    this.host.advNode.reqAdvWinFB(this.zoneModelId, onResult);
  }

  protected override onBackFromFight() {
    this.host.advWinTalk();
  }

  private collectTotem(): AdvEvent[] {
    return this.host.advNode.totems;
  }

  private collectSmallTotem(): AdvEvent[] {
    return this.host.advNode.mapBuffs;
  }
}
