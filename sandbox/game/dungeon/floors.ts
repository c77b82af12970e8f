/*
 * Answers the client's requests in the dungeon: entering a floor, fighting its bosses, using and
 * buying items, and claiming rewards for tasks. The handlers share two records of the player: the
 * crawl with its floor, bosses, wounds and items, and the dungeon state with the best floor and
 * the round of the last fight. Joining a fight notes the foe and the round, and the messages that
 * report wounds or a victory are judged by these notes. A skipped fight is settled by the referee
 * instead and writes its wounds into the same crawl.
 */
import {
  DgaItemId,
  q_dungeon_buff,
  q_dungeon_item,
  q_dungeon_stage,
} from '../../../src/data/config/adventure/dgaProtoMgr';
import { bossTroopOf } from '../../../src/data/nodes/adventure/dgaTroops';
import { UNHURT } from '../../../src/data/troops/health';
import { TroopIndex } from '../../../src/data/troops/troopIndex';
import { EndStatus, toDynamicInfos } from '../../../src/data/zoneFights/endPanels';
import { skillsOfSouls, soulSkillRules } from '../../../src/fight/explore/soulSkills';
import * as wire from '../../../src/protocol/dungeon';
import { BaseEndPanelStatus, ResEndPanelBaseMsg } from '../../../src/protocol/zoneFight';
import { GOLD, HERO_EXPERIENCE } from '../../content/items';
import { referee } from '../../referee';
import { playerButton } from '../buttons';
import { endFight, prepareFight } from '../fights';
import { on, type Turn } from '../handlers';
import { abilityOf, type Hero, readyTroop, troopOf } from '../heroes';
import { sideOf } from '../matches';
import { refuse } from '../refuse';
import { giveInPassing, pay } from '../wallet';
import { healthOf, leftOf, onWoundsSaved, saveInto, withWounds } from '../wounds';
import {
  type Boss,
  bossAt,
  crawlOf,
  dueTasks,
  dungeon,
  eventsOf,
  killBoss,
  monstersOf,
  newBosses,
  standingBoss,
  tellInfo,
  tellWounds,
  ZONE,
} from './crawl';

/** Of 10000. */
const HEALING = 5000;

/** The strongest of his troop walks the floor, until the player chooses another. */
on(wire.ReqDungeonInfoMsg, turn => {
  // Empty places are dropped first. The filter also makes a new array, so the sort below does not
  // reorder the troop itself.
  const team = troopOf(turn.player, readyTroop(turn, TroopIndex.dungeonTeam)).filter(hero => !!hero);
  const powerOf = (hero: Hero) => abilityOf(hero).fightPower;
  const [strongest] = team.sort((a, b) => powerOf(b) - powerOf(a));
  if (strongest) readyTroop(turn, TroopIndex.dungeonGod, [strongest.id]);
  tellInfo(turn);
});

on(wire.ReqDungeonSceneMsg, (turn, { chapterId }) => {
  const crawl = crawlOf(turn);
  const state = dungeon(turn.player);
  // From floor 3 the way leads to 4 and no further, and only if the table has a floor 4 and every
  // boss of floor 3 has fallen. Floor 3 itself may be entered again at any time.
  const goesDown =
    chapterId === crawl.floor + 1 &&
    q_dungeon_stage.find(chapterId) &&
    crawl.bosses.every(({ kill }) => kill);
  const hasTroop = troopOf(turn.player, TroopIndex.dungeonTeam).some(Boolean);
  if (!hasTroop || (chapterId !== crawl.floor && !goesDown)) return refuse(turn);
  // Only the floor and its bosses are replaced. Wounds, items and souls go down with the player.
  if (goesDown) Object.assign(crawl, { floor: chapterId, bosses: newBosses() });
  crawl.hasEntered = true;
  state.bestFloor = Math.max(state.bestFloor, chapterId);
  const bosses = crawl.bosses.map(
    boss =>
      new wire.DungeonBossBean({
        pos: boss.pos,
        kill: boss.kill,
        monAbility: monstersOf(boss),
        events: eventsOf(boss),
      }),
  );
  tellWounds(turn);
  turn.send(new wire.ResDungeonSceneMsg({ chapterId, bosses }));
});

// fights

function reward(turn: Turn): string {
  const { floor } = crawlOf(turn);
  // On floor 3 this gives 4500 gold and 1200 hero experience, written as pairs of item and count.
  return `${GOLD},${1500 * floor};${HERO_EXPERIENCE},${400 * floor}`;
}

const tellMonsters = ({ send }: Turn, boss: Boss) =>
  send(new wire.ResDungeonBossAbilitysChangeMsg({ pos: boss.pos, abilitys: monstersOf(boss) }));

on(wire.ReqDungeonJoinFBMsg, (turn, { pos }) => {
  const boss = standingBoss(turn, pos);
  if (!boss) return refuse(turn);
  const crawl = crawlOf(turn);
  // The handler of the victory reads no place from its message, so the foe has to be remembered
  // here.
  crawl.foe = pos;
  dungeon(turn.player).lastFight = crawl.round;
  const fight = {
    zone: ZONE,
    place: pos,
    // A function, so the reward is reckoned from the floor at the time of the call.
    win: () => reward(turn),
    serve: (later: Turn) => fightAlone(later, boss),
  };
  prepareFight(turn, fight, [TroopIndex.dungeonGod]);
});

/** The dungeon may begin anew during a fight. What is won then still counts, and no wound goes over. */
function isFromLastRound(turn: Turn): boolean {
  const { round } = crawlOf(turn);
  // If the last fight was joined in round 4 and the crawl is now in round 5, it is an old one.
  // Without any fight on record the current round stands in, and the answer is no.
  return (dungeon(turn.player).lastFight ?? round) < round;
}

onWoundsSaved(ZONE, (turn, ability) => {
  // The wounds are told even if nothing was saved, so the client hears the ones that count.
  if (!isFromLastRound(turn)) saveInto(crawlOf(turn).wounds, ability);
  tellWounds(turn);
});

on(wire.ReqDungeonSaveAbilityMsg, (turn, { pos, monAbility }) => {
  const boss = bossAt(turn, pos);
  // A late report is dropped without a refusal, since its monsters belong to bosses of an earlier
  // round.
  if (!boss || isFromLastRound(turn)) return;
  // Only the slots in the message are overwritten; the others keep the wounds they had.
  for (const {
    pos: slot,
    ability: { hp, anger },
  } of monAbility)
    boss.wounds[slot] = { hp, anger };
  tellMonsters(turn, boss);
});

on(wire.ReqDungeonWinFBMsg, turn => {
  const boss = standingBoss(turn, crawlOf(turn).foe);
  if (boss) killBoss(turn, boss);
  // A fight from an earlier round counts as well, though its boss may no longer be found in the
  // new crawl.
  endFight(turn, !!boss || isFromLastRound(turn));
});

/** A fight that the player skips. It ends with the plain panel, which the client shows only if the fight is lost. */
function fightAlone(turn: Turn, boss: Boss): void {
  const crawl = crawlOf(turn);
  const [skills] = skillsOfSouls(soulSkillRules(q_dungeon_buff.find), crawl.souls);
  const own = { ...withWounds(sideOf(turn.player, TroopIndex.dungeonGod), crawl.wounds), skills };
  // The boss was chosen when the fight was prepared. Comparing the object, not just the place,
  // also catches a new boss that has since taken the same place.
  if (standingBoss(turn, boss.pos) !== boss || !own.gods?.some(Boolean)) {
    refuse(turn);
    return;
  }
  const { monsterIds, level, factor } = bossTroopOf(q_dungeon_stage.find(crawl.floor), boss.pos);
  // Wounds are kept by place, counted from 1, while the index starts at 0. A monster without a
  // record is unhurt, and one recorded with 0 still enters with a share of 1.
  const monsters = monsterIds.map((model, i) => ({
    model,
    level,
    factor,
    share: Math.max((boss.wounds[i + 1] ?? UNHURT).hp, 1),
  }));
  const { winner, survivors, replay } = referee({
    team1: own,
    team2: { monsters },
    zone: ZONE,
    seed: turn.world.roll(1e9),
  });
  const { monsters2 = [], injureRecord } = replay.otherMsg;
  const isWon = winner === 1;
  // Wounds are written back after a defeat too, so the next attempt meets the boss as this one
  // left it.
  Object.assign(crawl.wounds, leftOf(own, survivors));
  // The replay lists the monsters in the order of their places. Each is looked up among the
  // survivors by the low part of its id; a fallen one is not found, and healthOf gets undefined.
  for (const [i, { monsterId }] of monsters2.entries())
    boss.wounds[i + 1] = healthOf(survivors.find(({ pID }) => pID === monsterId?.low));
  tellWounds(turn);
  tellMonsters(turn, boss);
  if (isWon) {
    killBoss(turn, boss);
    giveInPassing(turn, reward(turn));
  }
  const panelInfo = new BaseEndPanelStatus({
    status: isWon ? EndStatus.won : EndStatus.lost,
    zoneModelId: ZONE,
    subModelId: boss.pos,
  });
  turn.send(
    new ResEndPanelBaseMsg({
      panelInfo,
      dynamicInfos: toDynamicInfos({ otherMsg: JSON.stringify({ injureRecord }) }),
    }),
  );
}

// items

const itemOf = (turn: Turn, id: number) => crawlOf(turn).items.find(({ modelId }) => modelId === id);
/**
 * With a limit of 3 and one use so far, 2 are left. An item without a row in the table has a limit
 * of 0.
 */
const usesLeft = (turn: Turn, id: number) =>
  (q_dungeon_item.find(id)?.q_limit_num ?? 0) - (itemOf(turn, id)?.useCount ?? 0);

/** Nothing if the player has none, or may use no more. */
function spend(turn: Turn, id: number): wire.DungeonItemBean | undefined {
  const item = itemOf(turn, id);
  // Both checks come before any change, so a refused use costs nothing.
  if (!item?.num || usesLeft(turn, id) < 1) return undefined;
  item.num--;
  item.useCount++;
  // Built after the counts have changed, so the client gets the new ones.
  return new wire.DungeonItemBean(item);
}

on(wire.ReqDungeonUseHpItemMsg, (turn, { godId }) => {
  const { wounds } = crawlOf(turn);
  const { hp, anger } = wounds[String(godId)] ?? UNHURT;
  // The item is spent last: a fallen or an unhurt hero does not cost one.
  const item = hp > 0 && hp < UNHURT.hp && spend(turn, DgaItemId.hp);
  if (!item) return refuse(turn);
  // A hero at 3000 rises to 8000, while one at 7000 stops at full health. Anger stays as it was.
  wounds[String(godId)] = { hp: Math.min(hp + HEALING, UNHURT.hp), anger };
  tellWounds(turn);
  turn.send(new wire.ResDungeonUseHpItemMsg({ godId, item }));
});

on(wire.ReqDungeonUseKillItemMsg, (turn, { pos }) => {
  const boss = standingBoss(turn, pos);
  // The boss is checked first, so no item is lost on one that has already fallen.
  const item = boss && spend(turn, DgaItemId.kill);
  if (!item) return refuse(turn);
  turn.send(new wire.ResDungeonUseKillItemMsg({ pos, item }));
  killBoss(turn, boss);
});

on(wire.ReqDungeonBuyItemMsg, (turn, { modelId, count }) => {
  const item = itemOf(turn, modelId);
  const cost = q_dungeon_item.find(modelId)?.q_cost;
  // Items in hand already take up part of the uses. With 5 uses left and 2 items held, at most 3
  // can be bought.
  if (!item || !cost || count < 1 || count > usesLeft(turn, modelId) - item.num) return refuse(turn);
  if (!pay(turn, cost, count)) return;
  item.num += count;
  turn.send(new wire.ResDungeonBuyItemMsg({ item: new wire.DungeonItemBean(item) }));
});

on(wire.ReqDungeonKillTaskMsg, (turn, { taskId }) => {
  const crawl = crawlOf(turn);
  const { claimed } = crawl;
  const task = dueTasks(crawl).find(({ q_id }) => q_id === taskId);
  if (!task) return refuse(turn);
  // This is the crawl's own list, so the push is what records the claim, and the answer below
  // already includes it.
  claimed.push(taskId);
  giveInPassing(turn, task.q_reward);
  turn.send(new wire.ResDungeonKillTaskMsg({ taskId, finishIds: claimed }));
});

playerButton('Dungeon', "The dungeon's next boss falls", turn => {
  const boss = crawlOf(turn).bosses.find(({ pos }) => standingBoss(turn, pos));
  if (boss) killBoss(turn, boss);
});

playerButton('Dungeon', "The dungeon's fighting hero falls", turn => {
  const [hero] = troopOf(turn.player, TroopIndex.dungeonGod);
  // With 0 health the hero counts as fallen, and the healing item is refused for him.
  if (hero) crawlOf(turn).wounds[String(hero.id)] = { hp: 0, anger: 0 };
  tellWounds(turn);
});
