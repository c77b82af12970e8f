/*
 * Sets up a fight from a `Bout` and describes it for a replay. The constructor picks the map, and
 * `start` then numbers, builds, equips and releases both sides. It hands back the recorder along
 * with the replay's opening data. From there the caller steps the clock, lets the recorder look
 * after each step, and reads `winner` until it is no longer 0. `nextIds` read at the end can serve
 * as `firstIds` of a following round.
 */
import { D3Const } from '../../src/d3/core/d3Const';
import { q_expedition_stage } from '../../src/data/config/campaignTables';
import { q_expedition_mon_build, q_mapbase } from '../../src/data/config/monsterTables';
import { WHOLE } from '../../src/data/config/shares';
import { q_sglzone_cfg } from '../../src/data/config/zoneTables';
import type { OtherMsg, SavedState } from '../../src/data/replays/replayObject';
import { WarTeamMsg } from '../../src/data/troops/warTeamMsg';
import { BaseFight } from '../../src/fight/base/baseFight';
import { TEAM_ENEMY, TEAM_MY } from '../../src/fight/constants';
import { letAct, prepareGods } from '../../src/fight/entry/baseFightAdapter';
import type { Player3D } from '../../src/fight/fighter/player3D';
import { giveStartingAnger, giveStuckBonus, teachBosses } from '../../src/fight/hook/bossBonuses';
import { lineUp } from '../../src/fight/replay/lineUp';
import { FightRecorder, RECORD_VERSION } from '../../src/fight/replay/recorder';
import { setPlayerHpSp } from '../../src/fight/rules/util/attributeBonus';
import { services } from '../../src/framework/services';
import type { Bout, Ids, Monster, Side } from './bout';
import { stored } from './stored';

const USUAL_MAP = 3046;
const USUAL_SECONDS = 90;
const SIMULATOR_ZONE = -1;
/** Under this number the hallows' node keeps what both sides carry. */
const TROOP = 1;

/** Two sides that fight by themselves, and the record of it. Whoever makes it steps the clock. */
export class JudgedFight extends BaseFight {
  private isOutOfTime = false;

  constructor(private readonly bout: Bout) {
    super();
    this.rules.isPVEFight = !!bout.team2.monsters?.length;
    this.rules.playSound = false;
    this.scene.setMainCharBeginPos(D3Const.FIRST_PLAYER_OFFSET_X, D3Const.FIRST_PLAYER_OFFSET_Z);
    // With `||`, a map number of 0 falls back to the usual map, just as a zone without a row does.
    const map = q_sglzone_cfg.find(bout.zone)?.q_fightmap || USUAL_MAP;
    this.scene.initSceneWithMapData(q_mapbase.find(map));
  }

  /**
   * The order must match the assignment at the top of `start`, which puts the same three counters
   * back.
   */
  get nextIds(): Ids {
    return [
      this.field.getPlayerManager().nextID,
      this.missiles.m_flyItemLockTargetNextID,
      this.missiles.m_flyItemRandomPathNextID,
    ];
  }

  /** 0 while it goes on. */
  get winner(): number {
    // The attacker wins just when his team alone is left. Teams [1, 2] give 0 within the time and
    // 2 once it is over; [1] gives 1; an empty field gives 2, so a double knockout goes to the
    // defender.
    const teams = this.field.getPlayerManager().teamIDArray;
    if (teams.length > 1 && !this.isOutOfTime) return 0;
    return teams.includes(TEAM_ENEMY) || !teams.length ? TEAM_ENEMY : TEAM_MY;
  }

  /** Builds both sides and lets them loose. Gives the recorder, and what a replay must know beforehand. */
  start(): [FightRecorder, OtherMsg] {
    const { team1, team2, zone = SIMULATOR_ZONE, place = 0, seconds = USUAL_SECONDS } = this.bout;
    // The counters are set before anybody is built, so that a later round goes on numbering where
    // the last one stopped. Without `firstIds` they are assigned their own values and stay as they
    // are.
    [
      this.field.getPlayerManager().nextID,
      this.missiles.m_flyItemLockTargetNextID,
      this.missiles.m_flyItemRandomPathNextID,
    ] = this.bout.firstIds ?? this.nextIds;
    WarTeamMsg.fightTroops = [TROOP];
    // Both line-ups stand before either side is prepared, and `prepare` gets the very fighters
    // that were built here for its side.
    const fighters = [this.build(team1, TEAM_MY), this.build(team2, TEAM_ENEMY)];
    const recorder = new FightRecorder(this);
    const [first, second] = [
      this.prepare(team1, TEAM_MY, fighters[0]),
      this.prepare(team2, TEAM_ENEMY, fighters[1]),
    ];
    // This has to follow `prepare`: it refills the gods to their maximum, which replaces hit
    // points set there.
    this.addStageBonuses(fighters[0], fighters[1]);
    recorder.onHolyShow(hallowsOf(this.bout));

    letAct(fighters.flat());
    // The default above covers a missing value; this check also turns 0 or a negative number into
    // 90 seconds.
    this.countdown.beginUILimitTime(seconds > 0 ? seconds : USUAL_SECONDS);
    this.beginFight();
    // Records the opening state before the clock moves. The caller repeats the call after each
    // step.
    recorder.afterFrame();
    const otherMsg: OtherMsg = {
      version: RECORD_VERSION,
      zoneModelId: zone,
      subModelId: place,
      selfName: team1.name ?? '',
      enemyName: team2.name ?? '',
      godInfos1: first.gods,
      godInfos2: second.gods,
      team1Pos: first.places,
      team2Pos: second.places,
      monsters1: first.monsters,
      monsters2: second.monsters,
      saveData1: first.saved,
      saveData2: second.saved,
      affectAttInfo1: first.bonuses,
      affectAttInfo2: second.bonuses,
    };
    return [recorder, otherMsg];
  }

  /**
   * Nothing ends here; the flag makes `winner` stop returning 0, and the caller's loop sees that
   * at its next check.
   */
  override onUILimitTimeOver() {
    this.isOutOfTime = true;
  }

  private build(side: Side, teamID: number): Player3D[] {
    // In a carried-over fight a god who is not listed, or is listed with 0 hit points, stays out.
    // The others keep their places: of gods in places 2 and 3, with the first one dead, the second
    // still enters at 3.
    const entering = godsOf(side).filter(({ god }) => !side.carriedOver || !!stateOf(side, god.godId)?.hp);
    return lineUp(this, teamID, {
      gods: entering.map(({ god }) => god),
      places: entering.map(({ pos }) => pos),
      monsters: (side.monsters ?? []).map(keyOf),
    });
  }

  private addStageBonuses(gods: readonly Player3D[], bosses: readonly Player3D[]) {
    const { challenger, place = 0 } = this.bout;
    if (!challenger) return;
    const build = q_expedition_mon_build.find(place);
    const stage = q_expedition_stage.find(place);
    if (build) giveStuckBonus(gods, build, challenger.stuckMinutes, challenger);
    // The stuck bonus can raise the maximum, so the hit points are filled up after it, not before.
    for (const god of gods) god.health.setHp(god.health.getHpMax());
    if (stage) giveStartingAnger(gods, stage);
    teachBosses(bosses, build);
  }

  /** Gives a side its bonuses, skills, wounds and dragons, and tells it as a replay stores it. */
  private prepare(side: Side, teamID: number, fighters: readonly Player3D[]) {
    const hallows = services.data.HallowsNode;
    const gods = fighters.filter(fighter => !fighter.isMonster);
    const monsters = fighters.filter(fighter => fighter.isMonster);
    // Both sides use the same node and troop number, told apart by the flag for the attacker's
    // team. The hallow must be set before its attributes are read in the next line.
    hallows.setTroopHallow(TROOP, side.hallow, teamID === TEAM_MY);
    const hallowAttr = hallows.GetTroopAttrs(TROOP, teamID === TEAM_MY);
    prepareGods(gods, { ...side.honours, hallowAttr });
    for (const god of gods) {
      const state = stateOf(side, god.getFightData().tsLongID);
      // Gods without a carried state keep what `prepareGods` has given them.
      if (state) setPlayerHpSp(god, state.hp, state.sp);
    }
    // The index leads back into `side.monsters`, so `lineUp` must return monsters in the order in
    // which it got them. The maximum is read after the passive skills are applied. A given `hp`
    // goes before `share`, even when it is 0; a share of 2500 with a maximum of 8000 leaves 2000.
    for (const [index, monster] of monsters.entries()) {
      monster.appleCPUPassiveSkill();
      const { hp, share = WHOLE } = side.monsters![index];
      monster.health.setHp(hp ?? monster.health.getHpMax() * (share / WHOLE));
    }
    for (const fighter of fighters)
      for (const skill of side.skills ?? []) fighter.getCPU()?.learnPassiveSkill(skill, true);
    this.field.getDragonFightManager().enterZoneDragons(teamID, side.dragons ?? []);

    const ownerId = stored(side.playerId ?? 0n);
    // The gods listed here include those who did not enter; `saved` tells how the carried ones
    // began, and is undefined in a fresh fight. A monster's hit points are rounded up because
    // `BigInt` throws on a fraction, and so 0.4 is stored as 1 and not as dead.
    return {
      gods: godsOf(side).map(({ god, pos }) => ({ ...stored(god), pos, ownerId })),
      places: godsOf(side).map(({ pos }) => pos),
      monsters: monsters.map((monster, index) =>
        stored({
          monsterId: BigInt(monster.pID),
          monCombinMId: keyOf(side.monsters![index]),
          maxHp: BigInt(monster.health.getHpMax()),
          hp: BigInt(Math.ceil(monster.health.getHp())),
        }),
      ),
      saved: side.carriedOver?.map(({ godId, hp, sp }): SavedState => [stored(godId), hp, sp]),
      bonuses: { dragons: stored([...(side.dragons ?? [])]) },
    };
  }
}

/**
 * Places count from 1 and empty ones are skipped without moving the rest: [undefined, god] gives
 * one entry with `pos` 2.
 */
const godsOf = ({ gods = [] }: Side) => gods.flatMap((god, index) => (god ? { god, pos: index + 1 } : []));
/**
 * Undefined both for a fresh side and for a god who is not on the list.
 */
const stateOf = ({ carriedOver }: Side, id: bigint) => carriedOver?.find(({ godId }) => godId === id);
/**
 * Building and recording both use this key, so the replay names the monster that fought.
 */
const keyOf = ({ model, level, factor = 1 }: Monster) => ({
  monModelId: model,
  lvAttrId: level,
  zoneFactorId: factor,
});

/**
 * A side without a hallow is told as zeros throughout.
 */
const hallowsOf = ({ team1: { hallow: mine }, team2: { hallow: theirs } }: Bout) => ({
  team1HolyID: mine?.modelId ?? 0,
  team2HolyID: theirs?.modelId ?? 0,
  lv1: mine?.level ?? 0,
  lv2: theirs?.level ?? 0,
  stage1: mine?.stage ?? 0,
  stage2: theirs?.stage ?? 0,
  count1: mine?.count ?? 0,
  count2: theirs?.count ?? 0,
  spirit1: mine?.spiritLvl ?? 0,
  spirit2: theirs?.spiritLvl ?? 0,
});
