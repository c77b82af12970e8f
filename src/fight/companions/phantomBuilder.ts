import { WHOLE } from '../../data/config/shares';
import type { BaseFight } from '../base/baseFight';
import { TEAM_ENEMY, TEAM_MY } from '../constants';
import { MakeMonsterParam, MonsterFactory } from '../field/monsterFactory';
import { GodBuilder } from '../fighter/godBuilder';
import type { Player3D } from '../fighter/player3D';
import { BeginPosType, beginPoint } from './beginPoint';
import type { Setting } from './petBBBuilder';
import { Phantom } from './phantom';

/** What a phantom's model is tinted with, by its colour number: mist, shadow, gold, fire, wood. */
const TINTS = [
  [0.6, 0.8, 1],
  [0.45, 0.35, 0.7],
  [1, 0.85, 0.4],
  [1, 0.5, 0.4],
  [0.55, 1, 0.6],
] as const;
const OPACITY = 0.75;

/** Makes copies of a fighter that fight for another. Shares are of 10000, and of the copied fighter's values. */
export class PhantomBuilder {
  private copied: Player3D | null = null;
  private controller: Player3D | null = null;
  private color = 0;
  private attackShare = WHOLE;
  private hpShare = WHOLE;
  private beInjurePlus = 0;
  private aliveTime = 0;
  private beginPosType: number = BeginPosType.NearSource;
  private learnsGodSkill = false;
  private hasSp = false;
  private skillIDs: readonly number[] = [];

  /** A phantom of a replay. The record tells all that it does, so it needs no strength of its own. */
  static buildSFR(
    fight: BaseFight,
    controller: Player3D | null | undefined,
    copied: Player3D,
    teamID: number,
    x: number,
    z: number,
    aliveTime: number,
    id: number,
    color: number,
    hasSp: boolean | number,
  ): Phantom | null {
    const fighter = copyOf(fight, copied, teamID);
    if (!fighter) return null;
    markAsPhantom(fighter, controller ?? null, !!hasSp);
    enter(fighter, x, z, copied.getAngle(), color);
    return release(fighter, controller ?? null, aliveTime, id);
  }

  setCopyPlayer(fighter: Player3D | null) {
    this.copied = fighter;
  }

  setControlPlayer(fighter: Player3D | null) {
    this.controller = fighter;
  }

  setColor(color: Setting) {
    if (color) this.color = color;
  }

  setPhantomAttackPercent(share: Setting) {
    if (share) this.attackShare = share;
  }

  setHpPercent(share: Setting) {
    if (share) this.hpShare = share;
  }

  /** How much more it takes of every blow. */
  setPhantomBeInjurePlus(share: Setting) {
    if (share) this.beInjurePlus = share;
  }

  setPhantomAliveTime(ms: Setting) {
    if (ms) this.aliveTime = ms;
  }

  /** Counted from the controller. */
  setPhantomBeginPosType(type: Setting) {
    if (type) this.beginPosType = type;
  }

  /** Whether it has the copied fighter's passive skills. */
  setPhantomLearnGodSkill(learns: Setting | boolean) {
    this.learnsGodSkill = !!learns;
  }

  /** Whether it gathers anger, and so casts the big skill. */
  setPhantomHasSp(hasSp: Setting | boolean) {
    this.hasSp = !!hasSp;
  }

  setPhantomSkillList(skillIDs: readonly number[] | null | undefined) {
    this.skillIDs = skillIDs ?? [];
  }

  /** Nothing comes of a controller who has fallen: nobody would take his phantoms away. */
  build(count: number): Phantom[] {
    const { copied, controller } = this;
    if (!copied || copied.isDeleted || !controller || controller.isDeleted || controller.isDie()) return [];
    if (copied.teamID === TEAM_ENEMY && copied.getFight().rules.team2IgnoreBeCopyPhantom) return [];
    return Array.from({ length: count }, () => this.buildOne(copied, controller)).filter(
      phantom => phantom !== null,
    );
  }

  private buildOne(copied: Player3D, controller: Player3D): Phantom | null {
    const fighter = copyOf(controller.getFight(), copied, controller.teamID);
    if (!fighter) return null;
    markAsPhantom(fighter, controller, this.hasSp);
    // learning the god's skills forgets all additions, so it comes first
    if (this.learnsGodSkill) fighter.appleCPUPassiveSkill();
    this.giveStrength(fighter, copied);
    for (const id of this.skillIDs) fighter.getCPU()?.learnPassiveSkill(id, true);

    const { x, z } = beginPoint(this.beginPosType, controller);
    enter(fighter, x, z, controller.getAngle(), this.color);
    const phantom = release(
      fighter,
      controller,
      this.aliveTime,
      controller.getPhantomManager()?.getNextID() ?? 0,
    );
    const { aliveTime, color } = this;
    fighter.getFight().recorder?.onPhantom(controller, copied, fighter, { id: phantom.id, aliveTime, color });
    controller.getCPU()?.onControlPhantom(fighter);
    return phantom;
  }

  private giveStrength(fighter: Player3D, copied: Player3D) {
    const data = fighter.getFightData();
    const baseAttack = (of: Player3D) => of.fightDataGetter?.getBaseAttack() ?? 0;
    data.additions.addAttack += (baseAttack(copied) * this.attackShare) / WHOLE - baseAttack(fighter);
    data.additions.addBeInjurePlus += this.beInjurePlus;
    fighter.health.setHpData(Math.max(1, (copied.health.getBaseHpMax() * this.hpShare) / WHOLE));
    fighter.health.setHp(fighter.health.getHpMax());
  }
}

/** The same god or monster once more, without passive skills and not yet in the fight. */
function copyOf(fight: BaseFight, copied: Player3D, teamID: number): Player3D | null {
  const monster = copied.isMonster ? copied.identity.getMonsterCfg() : null;
  if (!monster) {
    const godInfo = copied.identity.getGodInfo();
    return godInfo ? GodBuilder.buildGodWithInfo(fight, godInfo, teamID) : null;
  }
  const copy = MonsterFactory.makeSingleMonster(
    new MakeMonsterParam(fight, {
      monsterID: monster.q_id,
      monsterLevel: copied.identity.getMonsterLevel(),
      monsterCopyID: copied.identity.getMonsterCopyID(),
      teamID,
      applyPassiveSkill: false,
    }),
  );
  // the end of a boss ends fights, that of its shadow must not
  if (copy) copy.isBoss = false;
  return copy;
}

function markAsPhantom(fighter: Player3D, controller: Player3D | null, hasSp: boolean) {
  const data = fighter.getFightData();
  data.isPhantom = true;
  data.hasSp = hasSp;
  if (!hasSp) data.sp = 0;
  if (controller) data.controlSourcePID = controller.pID;
}

function enter(fighter: Player3D, x: number, z: number, angle: number, color: number) {
  const [r, g, b] = TINTS[color] ?? TINTS[0];
  fighter.look.getAvatarRenderer()?.setClothBaseColor(r, g, b);
  fighter.look.getAvatarRenderer()?.setInitAlpha(OPACITY);
  fighter.getFight().addPlayer(fighter);
  fighter.setPosition(x, 0, z);
  fighter.setAngle(angle);
  if (fighter.teamID === TEAM_MY) fighter.look.getFootLight().showTeam1Light();
  fighter.look.dressTryOnCloth();
}

function release(fighter: Player3D, controller: Player3D | null, aliveTime: number, id: number): Phantom {
  const phantom = new Phantom();
  phantom.id = id;
  phantom.setAliveTime(aliveTime);
  phantom.setControlPlayer(controller);
  phantom.setPlayer(fighter);
  controller?.getPhantomManager()?.add(phantom);
  phantom.begin();
  return phantom;
}
