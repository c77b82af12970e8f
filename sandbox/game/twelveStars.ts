/*
 * Runs a tower that a player climbs anew each day, with guards to beat, boxes to open and helpers
 * to borrow. The handlers ask climbOf for the day's climb, since it replaces the stored one when
 * the world's day has changed. A fight goes through join, which checks the level and registers it;
 * winning calls passLevel, while the wounds of both sides reach the climb separately. The
 * automatic fight plays its match here, in serve, and registers the next one until something stops
 * it. The levels passed and the big boxes opened outlive the day and decide on sweeping and on the
 * way to hell.
 */
import { q_sgl_zone_drop } from '../../src/data/config/copies/dropOutManager';
import {
  LevelType,
  q_starzone,
  RECOVERY_ITEM,
  TwelveStarProtoManger,
} from '../../src/data/config/stars/twelveStarProtoManger';
import { AssistKey } from '../../src/data/nodes/gods/assisGodsDataNode';
import { RunState, TOLD_BY_VALUE } from '../../src/data/nodes/stars/starAutoFight';
import { SweepState } from '../../src/data/nodes/stars/twelveStarsNode';
import type { Health } from '../../src/data/troops/health';
import { TroopIndex } from '../../src/data/troops/troopIndex';
import { endPanelOfReport, toDynamicInfos } from '../../src/data/zoneFights/endPanels';
import { GlobalConst } from '../../src/framework/utils/globalConst';
import {
  ReqChooseAssisGodMsg,
  ResAssisGodsInfoMsg,
  ResChooseAssisGodMsg,
} from '../../src/protocol/assistGods';
import * as wire from '../../src/protocol/starCopy';
import {
  ResEndPanelItemsGodsMsg,
  ResSglGodElfsSglZoneFightInfoMsg,
  ResSglZoneCountDownMsg,
  ResSglZoneFightGodAbilityMsg,
  ResSglZoneGodsAbilityMsg,
} from '../../src/protocol/zoneFight';
import { SWEEP_NEEDS } from '../content/twelveStars';
import { zoneId } from '../content/zones';
import type { Side } from '../referee';
import { playerButton } from './buttons';
import { beganToday, countFights, endFight, expectFight, type Fight } from './fights';
import { on, type Turn } from './handlers';
import { camp, details, lendHeroes, MAIN_TROOP, newHero } from './heroes';
import { leftOver } from './leftovers';
import { elvesOf, recordMatch, selectorAgainst, sideOf } from './matches';
import { keep, type Player } from './player';
import { refuse } from './refuse';
import { forVeteran } from './veteran';
import { award, awardsOf, give, pay, stock } from './wallet';
import { beansOf, leftOf, onWoundsSaved, saveInto, type Wounds, withWounds } from './wounds';

const ZONE = zoneId('copyStar');
const TROOP = TroopIndex.twelveStars;
/**
 * Sent as the countdown when a joined fight begins; the automatic fight does not use it.
 */
const SECONDS = 90;
/** Heroes of guards and helpers have ids of their own, so that no wound is taken for another's. */
const FirstId = { guard: 81_000_000, helper: 82_000_000 } as const;
/**
 * Hero models. The place in this list is the last digit of a helper's id, so a new order would
 * change whom a stored choice means.
 */
const HELPERS = [1008, 1009, 1010];

const tables = TwelveStarProtoManger.Instance;
/**
 * The order matters: the handler of ReqGoToStarLvMsg takes the lists apart as normal, nightmare
 * and hell, and guardsOf counts the strength through them in a row.
 */
const towers = () => [
  tables.q_star_zone_keys_normal,
  tables.q_star_zone_keys_nightmare,
  tables.q_star_zone_keys_hell,
];
const towerOf = (level: number) => towers().find(levels => levels.includes(level)) ?? [];
/**
 * The last entry of a tower is no fight: join refuses it and the panel shows no guards there. For
 * an unknown level towerOf gives an empty list, so the answer is false.
 */
const isTop = (level: number) => towerOf(level).at(-1) === level;
const dropOf = (drop: number | undefined) => q_sgl_zone_drop.find(drop)?.q_show ?? '';

/** One day's way up. */
const newClimb = (day: number) => ({
  day,
  level: tables.q_star_zone_keys_normal[0],
  passed: 0,
  boxes: [] as number[],
  gods: {} as Wounds,
  guards: {} as Wounds,
  /** The chosen helper's id, by level. */
  helpers: {} as Record<number, bigint>,
});

/**
 * Both ways start with day -1, so that a new player's first climbOf begins a fresh one. That
 * placeholder stands on the first level with nothing below it, so no box is handed over for it.
 */
const record = keep('twelveStars', () => ({
  climb: newClimb(-1),
  /** The way as it was when he last joined a fight: after a restart, that may have to go on. */
  last: newClimb(-1),
  /** The levels that he has ever passed. */
  known: [] as number[],
  /** How often he has opened the big boxes, by their type. */
  bigBoxes: {} as Record<number, number>,
}));

/** The boxes that he has come to and not opened. Behind the door those of the first tower are still his. */
const openable = ({ level, boxes }: ReturnType<typeof newClimb>) =>
  [...new Set([...tables.q_star_zone_keys_normal, ...towerOf(level)])].filter(
    id =>
      (id < level || (id === level && isTop(id))) && q_starzone.find(id)?.q_box_reward && !boxes.includes(id),
  );

/** Marks the box as opened, and tells what is in it. The greatest opens the way to hell. */
function openBox(player: Player, id: number): string {
  // Reads the record and not climbOf, because climbOf calls this while the climb still has its old
  // day and would come back here without end.
  const { climb, bigBoxes } = record(player);
  climb.boxes.push(id);
  const { q_lv_type, q_box_reward } = q_starzone.get(id)!;
  // Only the box on a tower's last level counts as a big one. The count is kept beyond the day, so
  // hell stays open.
  if (isTop(id)) bigBoxes[q_lv_type] = (bigBoxes[q_lv_type] ?? 0) + 1;
  return dropOf(q_box_reward);
}

/**
 * Ask this before reading or changing the day's climb. On a new day it puts another object into
 * the record, so a climb held from before is no longer the stored one.
 */
function climbOf({ player, world }: Turn) {
  const own = record(player);
  if (own.climb.day !== world.day) {
    // This must come before the climb is replaced below. Opening the boxes also raises the count
    // of the big ones, so a nightmare box left unopened still opens hell.
    leftOver(
      player,
      'Star tower',
      openable(own.climb).map(id => openBox(player, id)),
    );
    // The copy keeps the two ways apart: levels and wounds are changed in place, and would
    // otherwise change the last way too.
    own.climb = own.last.day === world.day ? structuredClone(own.last) : newClimb(world.day);
  }
  return own.climb;
}

// guards and helpers

function guardsOf({ world }: Turn, level: number): Side {
  // The guards are made anew at each call, from the level alone as long as the neighbours stay the
  // same, so wounds saved earlier still find their owners. With 10 neighbours, level 23 takes the
  // one at place 3.
  const holder = world.neighbours[level % world.neighbours.length];
  // Grows by 2 with each level, through all three towers: the first level has 12, the fourth 12 +
  // 2 * 3 = 18.
  const strength = 12 + 2 * towers().flat().indexOf(level);
  // Each level has ten ids of its own, for the places 0 to 9. Level 12, place 3 gives 81000123.
  const gods = camp(holder).heroes.map(({ model }, place) =>
    details(newHero(BigInt(FirstId.guard + 10 * level + place), model, strength)),
  );
  return { name: holder.name, playerId: holder.id, gods };
}

/**
 * The helpers have the player's present level, but their ids depend on the tower's level only, so
 * a stored id finds its hero again after he has grown. For level 12 the ids are 82000120 to
 * 82000122.
 */
const helpersOf = (player: Player, level: number) =>
  HELPERS.map((model, i) => newHero(BigInt(FirstId.helper + 10 * level + i), model, player.level));

// The chosen heroes are not stored, only their ids; here they are made again from the level and
// picked by id. Object.entries gives the levels as text, hence the Number.
lendHeroes(TROOP, player =>
  Object.entries(record(player).climb.helpers).flatMap(([level, chosen]) =>
    helpersOf(player, Number(level)).filter(({ id }) => id === chosen),
  ),
);

/**
 * The level must lie below the present one: its helpers come when it is passed, not when it is
 * reached.
 */
const offersHelpers = (turn: Turn, level: number) =>
  !!q_starzone.find(level)?.q_support_robot && level < climbOf(turn).level;

/**
 * Tells of each level that has helpers, also of those not yet passed, whose list is empty. The flg
 * is 0 only while there is a choice to make.
 */
function helperNews(turn: Turn) {
  const seats = q_starzone.values().filter(({ q_support_robot }) => q_support_robot);
  return seats.map(({ q_id }) => {
    const chosen = climbOf(turn).helpers[q_id];
    const gods = offersHelpers(turn, q_id) ? helpersOf(turn.player, q_id).map(details) : [];
    return new ResAssisGodsInfoMsg({
      key: AssistKey.starZone,
      skey: [q_id],
      flg: Number(!!chosen || !gods.length),
      abilitys: elvesOf({ gods }),
      godIds: chosen ? [chosen] : [],
    });
  });
}

on(ReqChooseAssisGodMsg, (turn, { key, skey: [level], godId: [godId] }) => {
  const { helpers } = climbOf(turn);
  const isOffered =
    offersHelpers(turn, level) && helpersOf(turn.player, level).some(({ id }) => id === godId);
  // One choice for each level and climb: a level that already has its helper is refused, and so is
  // a hero who belongs to another level.
  if (key !== AssistKey.starZone || !isOffered || helpers[level]) return refuse(turn);
  helpers[level] = godId;
  turn.send(new ResChooseAssisGodMsg({ key, skey: [level], godId: [godId] }));
});

// the tower

function sweepState(turn: Turn): number {
  const { player } = turn;
  // Known levels outlive the day, so what was passed before can be swept today. The answer holds
  // for the present level only and must be asked for again after each passLevel.
  if (!record(player).known.includes(climbOf(turn).level)) return SweepState.none;
  return player.vip >= SWEEP_NEEDS.vip || player.level >= SWEEP_NEEDS.level
    ? SweepState.offered
    : SweepState.locked;
}

function enemyOf(turn: Turn, level: number) {
  const side = guardsOf(turn, level);
  // The wounds of all guards lie in one map, so each guard picks his own by id. One without saved
  // wounds gets an empty list.
  const saved = beansOf(climbOf(turn).guards);
  const gods = elvesOf(side).map(
    ({ modelId, godId, level: lv, starCnt, index, baseInfo }) =>
      new wire.StarEnemyGodsBean({
        godMId: modelId,
        godId,
        lv,
        star: starCnt,
        index,
        fightPower: baseInfo.abilityInfo.fightPower,
        enemyabilitys: saved.filter(({ id }) => id === godId),
      }),
  );
  return new wire.StarEnemyBean({ roleId: side.playerId, roleName: side.name, gods });
}

/** What no request asks for: the helpers who are offered, and the boxes that are open. */
function tellFinds(turn: Turn): void {
  const lvsBoxGotCnt = Object.entries(record(turn.player).bigBoxes).map(
    ([type, cnt]) => new wire.LvsBoxRewardCnt({ lvsBoxMId: Number(type), cnt }),
  );
  turn.send(
    ...helperNews(turn),
    new wire.ResStarGotBoxRewardsMsg({ starSubMIds: climbOf(turn).boxes, lvsBoxGotCnt }),
  );
}

function sendPanel(turn: Turn): void {
  // At a tower's last level the panel shows no enemy and no automatic fight. A count of 0 for the
  // nightmare box means the same as a missing one: hell is closed.
  const { level, passed, gods } = climbOf(turn);
  const { bigBoxes } = record(turn.player);
  tellFinds(turn);
  turn.send(
    new wire.ResStarSglPanelInfoMsg({
      curLvSubMId: level,
      passLvSubMId: passed,
      gods: isTop(level) ? [] : [enemyOf(turn, level)],
      abilitys: beansOf(gods),
      sweepFlg: sweepState(turn),
      autoFight: Number(!isTop(level)),
      hellOpen: Number(!!bigBoxes[LevelType.nightmareBox]),
    }),
  );
}

/** Gives the level's reward. */
function passLevel(turn: Turn, climb = climbOf(turn)): string {
  // The climb may be one that fightFor kept from another day. Then only the known levels and the
  // reward have a lasting effect.
  const own = record(turn.player);
  // The level just beaten becomes the passed one, and the climb moves to the next number: from 4
  // to passed 4 and level 5. So the ids within a tower have to follow one another without a gap.
  climb.passed = climb.level++;
  // The set keeps a level that is passed again on another day from being listed twice.
  own.known = [...new Set([...own.known, climb.passed])];
  return dropOf(q_starzone.find(climb.passed)?.q_reward);
}

on(wire.ReqStarSglPanelInfoMsg, sendPanel);

on(wire.ReqStarGotBoxRewardMsg, (turn, { starSubMId: id }) => {
  // climbOf has to run before openBox, which writes to whatever climb the record holds; after
  // midnight that would still be the old one.
  if (!openable(climbOf(turn)).includes(id)) return refuse(turn);
  award(turn, openBox(turn.player, id));
  turn.send(new wire.ResStarGotBoxRewardMsg({ starSubMId: id }));
  tellFinds(turn);
});

on(wire.ReqGoToStarLvMsg, (turn, { toLv }) => {
  const climb = climbOf(turn);
  const [normal, nightmare, hell] = towers();
  // Other towers are entered from the last level of the first one, after its box is opened. Once
  // the level has moved on, this is false, so a tower is chosen once for each climb.
  const isAtDoor = climb.level === normal.at(-1) && climb.boxes.includes(climb.level);
  // Nightmare is open to whoever stands at the door; hell also needs a nightmare box opened on
  // this or an earlier day. Only the first level of a tower can be the goal.
  const isOpen =
    toLv === nightmare[0] || (toLv === hell[0] && record(turn.player).bigBoxes[LevelType.nightmareBox]);
  if (isAtDoor && isOpen) climb.level = toLv;
  else refuse(turn);
  sendPanel(turn);
});

on(wire.ReqStarSweepMsg, turn => {
  const rewards: string[] = [];
  // Each turn moves the level up, and the loop ends at one that he has not passed before. With 1
  // to 6 known and the climb at 4, it takes 4, 5 and 6 and stops at 7.
  while (sweepState(turn) === SweepState.offered) rewards.push(passLevel(turn));
  if (!rewards.length) return refuse(turn);
  countFights(turn, ZONE, rewards.length);
  award(turn, rewards.join(';'));
  turn.send(new wire.ResStarSweepFlgMsg({ sweepFlg: sweepState(turn) }));
});

on(wire.ReqStarResetHpAngerMsg, turn => {
  if (!pay(turn, `${RECOVERY_ITEM},1`)) return;
  const climb = climbOf(turn);
  // Only hp is restored, for the fallen too; anger stays as it was, and the guards keep their
  // wounds.
  const healed = Object.entries(climb.gods).map(([id, { anger }]) => [id, { hp: GlobalConst.maxHp, anger }]);
  climb.gods = Object.fromEntries(healed);
  turn.send(new wire.ResStarResetHpAngerMsg({ abilitys: beansOf(climb.gods) }));
});

// fights

function fightFor(turn: Turn): Fight {
  // Another day's way may have begun when the player wins. Then he has the reward, and that way stays as it is.
  const begun = { ...climbOf(turn) };
  // The day is compared when the win comes, not when the fight is registered. A shallow copy is
  // enough for the old climb, as passLevel only replaces numbers in it.
  const win = () => passLevel(turn, beganToday(turn) ? climbOf(turn) : begun);
  return { zone: ZONE, place: begun.level, win, advises: true };
}

/** Tells whether the level can be fought for. */
function join(turn: Turn, level: number, more: Partial<Fight>): boolean {
  const climb = climbOf(turn);
  if (level !== climb.level || isTop(level)) {
    refuse(turn);
    return false;
  }
  const selector = selectorAgainst(ZONE, [TROOP], [guardsOf(turn, level)]);
  // The guards come fresh from guardsOf, so the wounds of earlier tries are put on them here, by
  // id.
  for (const shown of selector.groups[0].showInfo)
    shown.zoneAttr = beansOf(climb.guards).filter(({ id }) => id === shown.elfInfo.godId);
  // What the caller adds comes last and so wins over the common fight: begin for a fight played by
  // the client, serve for the automatic one.
  expectFight(turn, { ...fightFor(turn), ...more }, [TROOP]);
  record(turn.player).last = structuredClone(climb);
  turn.send(selector);
  return true;
}

on(wire.ReqJoinStarSglMsg, (turn, { qId }) => {
  const { gods, guards } = climbOf(turn);
  const godElfs = elvesOf(guardsOf(turn, qId));
  // The climb may still hold wounds of guards from lower levels, as saveGuards adds and does not
  // clear. Only those of this level are sent.
  const fightAbilitys = beansOf(guards).filter(({ id }) => godElfs.some(({ godId }) => godId === id));
  // The last message puts the wounds of both sides into one map, which works because the guards'
  // ids are in a range of their own.
  const begin = () => [
    new ResSglZoneCountDownMsg({ countDown: SECONDS }),
    new ResSglGodElfsSglZoneFightInfoMsg({ zoneModelId: ZONE, subModelId: qId, godElfs, fightAbilitys }),
    new ResSglZoneFightGodAbilityMsg({ zoneModelId: ZONE, ability: beansOf({ ...gods, ...guards }) }),
  ];
  join(turn, qId, { begin });
});

onWoundsSaved(ZONE, (turn, ability) => {
  // Wounds from a fight of another day are dropped, or the new climb would start with them.
  if (!beganToday(turn)) return;
  saveInto(climbOf(turn).gods, ability);
  turn.send(new ResSglZoneGodsAbilityMsg({ zoneModelId: ZONE, ability }));
});

/**
 * Adds wounds by id and leaves the others as they are. Whoever wants the old ones gone has to
 * clear them first.
 */
function saveGuards(turn: Turn, level: number, wounds: Wounds): void {
  Object.assign(climbOf(turn).guards, wounds);
  turn.send(new wire.ResSaveEnemyAbilityStarSglMsg({ level, abilityList: beansOf(wounds) }));
}

on(wire.ReqSaveEnemyAbilityStarSglMsg, (turn, { level, abilityList }) => {
  if (!towers().flat().includes(level)) return refuse(turn);
  if (!beganToday(turn)) return;
  // The client's list stands for all the guards, so wounds that are missing from it are forgotten.
  climbOf(turn).guards = {};
  saveGuards(turn, level, saveInto({}, abilityList));
});

on(wire.ReqWinStarSglMsg, turn => {
  endFight(turn, true);
  // A level just passed may bring a box or a helper within reach, so both are told again after the
  // fight is settled.
  tellFinds(turn);
});

// the automatic fight

const tellRun = ({ send }: Turn, state: number) => send(new wire.ResSvrAutoFightStateMsg({ state }));

on(wire.ReqAutoFightJoinMsg, (turn, { qId }) => {
  if (join(turn, qId, { serve })) tellRun(turn, RunState.running);
});

on(wire.ReqAutoFightLeaveMsg, turn => tellRun(turn, RunState.idle));

/** One fight of a run. The run ends with a loss, with a fallen hero, at the top, and with the day's way. */
function serve(turn: Turn): void {
  if (!beganToday(turn)) {
    tellRun(turn, RunState.idle);
    sendPanel(turn);
    return;
  }
  const climb = climbOf(turn);
  // Taken out before passLevel raises climb.level, as the messages below must name the level that
  // was fought.
  const { level } = climb;
  // Both sides start with what earlier fights left of them, so even a lost try wears the guards
  // down.
  const own = withWounds(sideOf(turn.player, TROOP), climb.gods);
  const guards = withWounds(guardsOf(turn, level), climb.guards);
  const match = { zone: ZONE, place: level, attacker: [own], defender: [guards] };
  const { isWon, recordId, rounds } = recordMatch(turn.world, match);
  const left = leftOf(own, rounds[0].survivors);
  const reward = isWon ? passLevel(turn) : '';
  // Merged and not replaced, so that heroes who sat out this match keep their wounds.
  Object.assign(climb.gods, left);
  const leftOfGuards = leftOf(guards, rounds[0].survivors);
  // Where both sides have fallen together, the level still needs somebody to beat.
  if (!isWon && !Object.values<Health>(leftOfGuards).some(({ hp }) => hp))
    leftOfGuards[Object.keys(leftOfGuards)[0]] = { hp: 1, anger: 0 };
  saveGuards(turn, level, leftOfGuards);
  give(turn, reward, { shownBy: ResEndPanelItemsGodsMsg });
  sendPanel(turn);
  turn.send(
    new ResSglZoneGodsAbilityMsg({ zoneModelId: ZONE, ability: beansOf(left) }),
    endPanelOfReport(
      { status: TOLD_BY_VALUE, zoneModelId: ZONE, subModelId: level },
      toDynamicInfos({ win: Number(isWon), recordId }),
      awardsOf(reward),
    ),
  );
  // After a win climb.level is already the next one, so this stops before a tower's last level.
  // Handing serve on is what makes the run: each fight registers its successor.
  if (isWon && !isTop(climb.level) && Object.values<Health>(left).every(({ hp }) => hp > 0))
    expectFight(turn, { ...fightFor(turn), serve }, [TROOP]);
  else tellRun(turn, RunState.idle);
}

// for those who try things

function standAtDoor(turn: Turn, isHellOpen: boolean): void {
  const levels = tables.q_star_zone_keys_normal;
  tellRun(turn, RunState.idle);
  // With all boxes marked as opened he meets the condition of the door. The list is copied because
  // openBox adds to it, and would otherwise add to the table of levels.
  Object.assign(climbOf(turn), { level: levels.at(-1), boxes: [...levels] });
  record(turn.player).bigBoxes = { [LevelType.normalBox]: 1, [LevelType.nightmareBox]: Number(isHellOpen) };
  sendPanel(turn);
}

playerButton('Stars', 'Twelve stars: nothing to sweep', turn => {
  // Without known levels sweepState answers none, whatever his level or VIP rank.
  record(turn.player).known = [];
  sendPanel(turn);
});
playerButton('Stars', 'Twelve stars: at the door', turn => standAtDoor(turn, false));
playerButton('Stars', 'Twelve stars: at the door, hell is open', turn => standAtDoor(turn, true));

/** He stands before the fourth palace, which he has tried once today, and has been up to the seventh before. */
forVeteran(turn => {
  const { player } = turn;
  const levels = tables.q_star_zone_keys_normal;
  const heroes = camp(player).troops[MAIN_TROOP];
  // Has to follow the formula of guardsOf, here for place 0, or the wounds below would belong to
  // nobody.
  const guard = FirstId.guard + 10 * levels[3];
  camp(player).troops[TROOP] = [...heroes];
  // The first six levels: a sweep from the fourth takes three and stops before the seventh.
  record(player).known = levels.slice(0, 6);
  Object.assign(climbOf(turn), {
    level: levels[3],
    passed: levels[2],
    boxes: [levels[2]],
    gods: { [String(heroes[0])]: { hp: 7000, anger: 4000 } },
    guards: { [guard]: { hp: 0, anger: 0 }, [guard + 1]: { hp: 4500, anger: 6000 } },
  });
  // Enough for two healings, at one item each.
  stock(turn, `${RECOVERY_ITEM},2`);
});
