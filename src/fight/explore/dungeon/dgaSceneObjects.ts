/*
 * Defines what can stand on a dungeon floor: bosses, the events they leave behind, and the door.
 * `setStruct` only stores data and sets the spot, while `display` loads the models, so the scene
 * can create objects just to compare their tags. Bosses and events use their server beans as tags,
 * so the same bean means the same thing.
 */
import { D3Const } from '../../../d3/core/d3Const';
import { BIG_BOSS, DgaEventType } from '../../../data/config/adventure/dgaProtoMgr';
import { q_monster_model } from '../../../data/config/monsterTables';
import type { DungeonBossBean, DungeonTriggerEvent } from '../../../protocol/dungeon';
import { MapObject } from '../mapObject';
import { DgaSceneUtil } from './dgaSceneUtil';

/** Spots are "x,z". */
export interface BossStruct {
  info: DungeonBossBean;
  pos: string;
  monsterIDList: readonly number[];
}

export interface EventStruct {
  bean: DungeonBossBean;
  event: DungeonTriggerEvent;
  basePos: string;
  /** Its place among the events of its boss. */
  index: number;
}

/**
 * One fixed tag is enough, since a floor has at most one door.
 */
export const DOOR_TAG = 'door';
/**
 * Offsets in x and z from the boss's spot, picked by the index of the event. Index 1 with the boss
 * at "10,20" gives 15 and 15.
 */
const CORNERS = [
  [-5, -5],
  [5, -5],
  [-5, 5],
  [5, 5],
] as const;
const BOXES: readonly number[] = [DgaEventType.box, DgaEventType.bigBox];

/** What stands on a floor of the dungeon. */
export abstract class DgaSceneObject extends MapObject {
  abstract display(): void;

  protected loadPair(effect: string | undefined, figure: string | undefined) {
    this._loadRes(effect);
    this.loadFigure(figure);
  }
}

export class DgaSceneBoss extends DgaSceneObject {
  /**
   * Set by `setStruct`, which must run before any other method of the object; the bean, the tag
   * and the look are all read from it.
   */
  private struct!: BossStruct;

  setStruct(struct: BossStruct): this {
    this.struct = struct;
    this.setPos(struct.pos);
    return this;
  }

  getBossBean(): DungeonBossBean {
    return this.struct.info;
  }

  getTag() {
    return this.getBossBean();
  }

  getLight(): string {
    return this.getBossBean().pos === BIG_BOSS ? 'Expl_monster5' : 'Expl_monster6';
  }

  display() {
    // The first monster stands for the whole troop. If it has no row, only the light is loaded
    // with an effect name, and the figure is passed on as undefined.
    const monster = q_monster_model.find(this.struct.monsterIDList[0]);
    this.loadPair(this.getLight(), monster && D3Const.getClothNameMonster(monster));
  }
}

export class DgaSceneEvent extends DgaSceneObject {
  private struct!: EventStruct;

  setStruct(struct: EventStruct): this {
    const [dx, dz] = this.getOffset(struct.index);
    this.struct = struct;
    // The boss's spot has to be set first, because the next line reads it back and adds the offset
    // to it.
    this.setPos(struct.basePos);
    this.setXZ(this.getX() + dx, this.getZ() + dz);
    return this;
  }

  getBossBean(): DungeonBossBean {
    return this.struct.bean;
  }

  getTriggerEvent(): DungeonTriggerEvent {
    return this.struct.event;
  }

  getTag() {
    return this.getTriggerEvent();
  }

  /** A fifth event would stand where the boss stood. */
  getOffset(index: number): readonly [x: number, z: number] {
    return CORNERS[index] ?? [0, 0];
  }

  display() {
    const event = this.getTriggerEvent();
    const look = DgaSceneUtil.getEventProto(event)?.q_mod_id ?? '';
    // Boxes separate their models by semicolon, and of "a;b" only "a" is loaded here. Other events
    // use a comma: "a,b" is effect "a" and figure "b". Without a table row the look is empty.
    const [effect, figure] = look.split(',');
    if (BOXES.includes(event.eventType)) this._loadRes(look.split(';')[0]);
    else this.loadPair(effect, figure);
  }
}

export class DgaSceneDoor extends DgaSceneObject {
  getTag() {
    return DOOR_TAG;
  }

  display() {
    this._loadRes('Expl_portal1');
  }
}
