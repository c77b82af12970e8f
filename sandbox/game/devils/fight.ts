/*
 * Takes a player from joining a devil to its reward. Joining registers a fight, and `start` takes
 * the ticket and notes the devil in `attempts`, whether the fight is played or skipped. Damage
 * comes from the client's reports or from the referee, and goes through `hurt` in both cases.
 * `end` closes the attempt and shows the result. The reward is a request of its own, which needs a
 * dead devil and removes it.
 */
import { DEVIL_COIN, DevilParam } from '../../../src/data/config/devil/devilTables';
import { WHOLE } from '../../../src/data/config/shares';
import { TroopIndex } from '../../../src/data/troops/troopIndex';
import { EndStatus } from '../../../src/data/zoneFights/endPanels';
import { MINUTE } from '../../../src/framework/utils/durations';
import * as wire from '../../../src/protocol/devilBefall';
import * as zone from '../../../src/protocol/zoneFight';
import { Box } from '../../content/boxes';
import { devilPrompts, FAVOURED } from '../../content/devils';
import { zoneId } from '../../content/zones';
import { referee } from '../../referee';
import { expectFight, joinedLate } from '../fights';
import { on, type Turn } from '../handlers';
import { troopOf } from '../heroes';
import { exactSide, strengthened } from '../matches';
import type { Player } from '../player';
import { refuse } from '../refuse';
import { give } from '../wallet';
import {
  type Devil,
  dismiss,
  findDevil,
  hpOf,
  hunt,
  hurt,
  isKiller,
  membersOf,
  monsterOf,
  rowOf,
  tables,
  today,
} from './devils';
import { awardsOf } from './event';

/** So long a devil stays at least for whoever goes to fight it. */
const PURSUIT = 5 * MINUTE;
const POINTS_OF_A_FIGHT = 10;
const PIECES = 5;
const Coins = { base: 40, killer: 120, eachFight: 10 } as const;
const CHEST = `${Box.lucky},1`;
/** The attribute that raises all damage. */
const DAMAGE_RATE = 114;

/**
 * The devil each player is fighting, from `start` to `end`. Reports of damage count only while
 * there is one.
 */
const attempts = new WeakMap<Player, Devil>();

joinedLate.add(zoneId('copyLowBefall')).add(zoneId('copyHighBefall'));

on(wire.ReqJoinBefallMsg, (turn, { befallId }) => {
  const { player, send } = turn;
  const devil = findDevil(turn, befallId);
  // A killed devil stays on the list until its reward is taken, so its life is checked too.
  if (!devil || hpOf(devil) <= 0) return refuse(turn, devilPrompts.isGone);
  // Only checked here. The ticket is taken in `start`, so it isn't spent until the fight begins.
  if (hunt(player).tickets < 1) return refuse(turn, devilPrompts.noTicket);
  const zoneModelId = rowOf(devil).q_zoneid;
  const { model, level, factor, maxHp } = monsterOf(devil);
  // Lengthens a stay but never shortens it: 5 seconds left become 5 minutes, an hour stays an
  // hour.
  devil.until = Math.max(devil.until, turn.world.now() + PURSUIT);

  const start = () => {
    hunt(player).tickets--;
    if (isKiller(devil)) today(turn).points += POINTS_OF_A_FIGHT;
    attempts.set(player, devil);
    // Stays true once set, so a later fight without the hero doesn't lose the extra coins.
    devil.isFavoured ||= hasFavoured(player);
    return new wire.ResEntryInfoJoinCntChangeMsg({ befallId, joinCnt: ++devil.joins });
  };
  const begin = () => {
    const monCombinMId = new zone.MonCombinMId({ monModelId: model, lvAttrId: level, zoneFactorId: factor });
    // The devil enters with what earlier fights have left of its life, not with all of it.
    const life = { maxHp: BigInt(maxHp), hp: BigInt(hpOf(devil)) };
    const sglmonWithHp = [new zone.SglMonWithHpInfo({ monsterId: befallId, monCombinMId, ...life })];
    return [start(), new zone.ResGenSglMonWithHpMsg({ sglmonWithHp })];
  };
  const serve = (later: Turn) => {
    // Has to come first, because `end` does nothing without the attempt that `start` notes.
    later.send(start());
    hurt(later, devil, player, damageTo(devil, later));
    end(later);
  };
  // `end` serves both for stopping and for running out of time, as it reads the outcome from the
  // devil's life.
  const fight = { zone: zoneModelId, place: 0, begin, serve, stop: end, timeOver: end, win: () => '' };
  expectFight(turn, fight, [TroopIndex.devil]);
  send(new zone.ResEnterSglZoneMsg({ zoneModelId }));
});

const hasFavoured = (player: Player) =>
  !hunt(player).isEventOver && troopOf(player, TroopIndex.devil).some(hero => hero?.model === FAVOURED.god);

/** What the player's troop does to it in a fight that he skips. */
function damageTo(devil: Devil, { player, world }: Turn): number {
  const hp = hpOf(devil);
  const troop = exactSide(player, TroopIndex.devil);
  const { survivors } = referee({
    team1: hasFavoured(player) ? strengthened(troop, `${DAMAGE_RATE},${FAVOURED.damage}`) : troop,
    team2: { monsters: [{ ...monsterOf(devil), hp }] },
    zone: rowOf(devil).q_zoneid,
    seconds: tables.number(DevilParam.fightSeconds),
    seed: world.roll(1e9),
  });
  // What the devil had minus what it has left: with 900 before and 250.5 after, 649 count. If it
  // doesn't survive, all its remaining life does.
  return Math.floor(hp - (survivors.find(({ teamID }) => teamID === 2)?.hp ?? 0));
}

on(zone.ReqSglHurtMonsterMsg, (turn, { dmgCnt }) => {
  const devil = attempts.get(turn.player);
  if (!devil) return;
  hurt(turn, devil, turn.player, Number(dmgCnt));
  if (hpOf(devil) <= 0) end(turn);
});

function end({ player, send }: Turn): void {
  const devil = attempts.get(player);
  // A second call finds no attempt, so the panel is shown once for each.
  if (!devil) return;
  attempts.delete(player);
  const status = hpOf(devil) > 0 ? EndStatus.lost : EndStatus.won;
  const panelInfo = new zone.BaseEndPanelStatus({ status, zoneModelId: rowOf(devil).q_zoneid });
  send(new zone.ResEndPanelBaseMsg({ panelInfo }));
}

on(wire.ReqReadyFightPanelMsg, (turn, { befallId }) => {
  const devil = findDevil(turn, befallId);
  turn.send(devil ? membersOf(turn, devil) : new wire.ResReadyFightPanelMsg({ befallId }));
});

on(wire.ReqGetBefallAwardMsg, (turn, { befallId }) => {
  const devil = findDevil(turn, befallId);
  if (!devil || hpOf(devil) > 0) return refuse(turn, devilPrompts.isGone);
  const isFinder = devil.owner === turn.player.id;
  const [row, pool] = [tables.getNormalBoss(devil.model), tables.getBossByPool(devil.pool)];
  const own = isFinder ? row?.q_participation_award : row?.q_participation_award_other;
  // Leaves out what doesn't apply: a missing award, or the pieces when no pool was wished for.
  const goods = [own, pool && `${pool.q_god_debris},${PIECES}`].filter(Boolean).join(';');
  // The client names only the first of its two kinds of coins.
  const usual = (isKiller(devil) ? Coins.killer * devil.level : Coins.base) + Coins.eachFight * devil.joins;
  // A killer of tier 2 after 3 fights gives 120 * 2 + 10 * 3 = 270 coins. If the favoured hero
  // took part and his share were a half, it would be 405.
  const baseCoin = Math.floor(usual * (devil.isFavoured ? 1 + FAVOURED.coins / WHOLE : 1));
  const coins = `${DEVIL_COIN},${baseCoin}`;
  const chest = isFinder ? CHEST : '';
  const rank = membersOf(turn, devil).members.find(({ roleId }) => roleId === turn.player.id)?.rank;
  // Done before anything is given, so asking again finds no devil and is refused.
  dismiss(turn, devil);
  for (const part of [goods, coins, chest])
    if (part) give(turn, part, { shownBy: wire.NotifyAwardReciverPanelMsg });
  turn.send(
    new wire.NotifyAwardReciverPanelMsg({
      rank,
      baseCoin,
      reciverItems: awardsOf(goods || coins),
      chestType: Number(isFinder),
      chestItems: chest ? awardsOf(chest) : [],
    }),
  );
});
