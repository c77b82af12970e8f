import { JQ_Map } from '../../framework/jqMap';
import type { PetBB } from '../companions/petBB';
import type { Phantom } from '../companions/phantom';
import type { SummonTotem } from '../companions/summonTotem';
import type { SkillEffect } from '../missiles/skillEffect';
import type { NextSkillParam } from '../rules/control/cpuBaseTS';
import type { Player3D } from './player3D';
import type { SkillInfoD3 } from './skillInfoD3';

// The lists in which a fighter keeps what belongs to it.

export function removeFrom<T>(list: T[], entry: T) {
  const index = list.indexOf(entry);
  if (index >= 0) list.splice(index, 1);
}

/** What a fighter has summoned, and what goes when it goes. */
class Summoned<T extends { onDelete(): void }> {
  protected m_list: T[] = [];

  count(): number {
    return this.m_list.length;
  }

  add(member: T) {
    this.m_list.push(member);
  }

  remove(member: T) {
    removeFrom(this.m_list, member);
  }

  /** Walks a copy: each member takes itself out. */
  clear() {
    for (const member of [...this.m_list]) member.onDelete();
  }

  onDelete() {
    this.clear();
    this.m_list = [];
  }
}

export class PlayerBBManager extends Summoned<PetBB> {
  getAllBBPlayer(): Player3D[] {
    return this.m_list.flatMap(pet => pet.getPlayer() ?? []);
  }
}

export class PlayerPhantomManager extends Summoned<Phantom> {
  private m_nextID = 1;

  getNextID(): number {
    return this.m_nextID++;
  }

  getPhantom(id: number): Phantom | undefined {
    return this.m_list.find(phantom => phantom.id === id);
  }

  /** The list itself. */
  getAll(): Phantom[] {
    return this.m_list;
  }
}

export class PlayerTotemManager extends Summoned<SummonTotem> {
  isDeleted = false;

  getTotemListByIndex(index: number): SummonTotem[] {
    return this.m_list.filter(totem => Number(totem.getTotemCfg().q_index) === index);
  }

  countByTotemIndex(index: number): number {
    return this.getTotemListByIndex(index).length;
  }

  override add(totem: SummonTotem) {
    if (!this.isDeleted) super.add(totem);
  }

  override remove(totem: SummonTotem) {
    if (!this.isDeleted) super.remove(totem);
  }

  override onDelete() {
    this.isDeleted = true;
    super.onDelete();
  }
}

/** The skill effects that play on a fighter. They enter and leave by themselves. */
export class PlayerSkillManager {
  private m_skillEffectList: SkillEffect[] = [];

  addSkillEffect(effect: SkillEffect) {
    this.m_skillEffectList.push(effect);
  }

  removeSkillEffect(effect: SkillEffect) {
    removeFrom(this.m_skillEffectList, effect);
  }

  hideSkill() {
    for (const effect of this.m_skillEffectList) effect.setVisible(false);
  }

  showSkill() {
    for (const effect of this.m_skillEffectList) effect.setVisible(true);
  }

  onDelete() {
    this.m_skillEffectList = [];
  }
}

/** A fighter's skills by name, and the one that its controller chose last. */
export class PlayerSkillSelector {
  private readonly m_skillDic = new JQ_Map<string, SkillInfoD3>();
  private m_nextSkill: SkillInfoD3 | null = null;

  constructor(private m_player: Player3D | null) {}

  /** Asks the controller anew each time. */
  peek(param: NextSkillParam | null = null): SkillInfoD3 | null {
    this.makeNextSkill(param);
    return this.m_nextSkill;
  }

  makeNextSkill(param: NextSkillParam | null) {
    this.m_nextSkill = this.m_player?.getCPU()?.nextSkill(param) ?? null;
  }

  setSkillInfo(name: string, info: SkillInfoD3) {
    this.m_skillDic.set(name, info);
  }

  getSkillInfo(name: string): SkillInfoD3 | undefined {
    return this.m_skillDic.get(name);
  }

  onDelete() {
    this.m_player = null;
  }
}

/** A fighter's hit points at a moment of the fight. */
export interface PlayerHpRecord {
  nowTime: number;
  hp: number;
}

/** The history of a fighter's hit points, oldest first. */
export class PlayerHpRecordManager {
  private m_list: PlayerHpRecord[] = [];

  count(): number {
    return this.m_list.length;
  }

  /** What held at that time; nothing before the first entry. */
  getTime(time: number): PlayerHpRecord | undefined {
    return this.m_list.findLast(record => record.nowTime <= time);
  }

  add(record: PlayerHpRecord) {
    this.m_list.push(record);
  }

  remove(record: PlayerHpRecord) {
    removeFrom(this.m_list, record);
  }

  clear() {
    this.m_list = [];
  }

  onDelete() {
    this.clear();
  }
}
