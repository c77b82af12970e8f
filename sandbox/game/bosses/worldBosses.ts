import {
  q_world_boss_zone,
  WordBossProtoManager,
  type WorldBossRow,
} from '../../../src/data/config/copies/wordBossProtoManager';
import { q_vip } from '../../../src/data/config/vipProtoManager';
import { EndStatus } from '../../../src/data/zoneFights/endPanels';
import { HOUR } from '../../../src/framework/utils/durations';
import { GetNumArray } from '../../../src/framework/utils/text';
import { clamp } from '../../../src/platform/clamp';
import * as wire from '../../../src/protocol/worldBoss';
import { MonCombinMId, ResGenSglMonWithHpMsg, SglMonWithHpInfo } from '../../../src/protocol/zoneFight';
import { bossPrompts, Toughness } from '../../content/bosses';
import { DIAMONDS } from '../../content/items';
import { zoneId } from '../../content/zones';
import { button } from '../buttons';
import { prepareFight } from '../fights';
import { on, onSettle, type Turn } from '../handlers';
import { sendMail } from '../mail';
import { roleOf } from '../people';
import { keep, onDay, type Player, passedSince } from '../player';
import { refuse } from '../refuse';
import { pay } from '../wallet';
import type { World } from '../world';
import {
  bossOf,
  bossTroops,
  type Damages,
  goodsOf,
  othersDamage,
  payForEntries,
  ranked,
  showResult,
} from './damage';

// The bosses of the world. Their wounds last as long as the sandbox runs.

const ZONE = zoneId('copyWorldBoss');
const MOST_FREE = 10;
const RECOVERY = HOUR;
const AWAY = HOUR / 2;
const NEIGHBOURS_WHO_FOUGHT = 5;

class Boss {
  readonly monster: ReturnType<typeof bossOf>;
  hp = 0;
  damages: Damages = {};
  backAt = 0;

  constructor(
    readonly row: WorldBossRow,
    private readonly world: World,
  ) {
    const [group, level] = GetNumArray(row.q_boss);
    this.monster = bossOf(group, level, Toughness.world);
    this.damages = othersDamage(
      world.neighbours.slice(0, NEIGHBOURS_WHO_FOUGHT).map(({ id }) => id),
      this.monster.maxHp / 20,
    );
    this.hp = Object.values(this.damages).reduce((left, damage) => left - damage, this.monster.maxHp);
  }

  /** Each counts once, however often he fights. */
  get fighters(): number {
    return Object.keys(this.damages).length;
  }

  get reviveTime(): number {
    return this.hp ? 0 : Math.max(Math.ceil((this.backAt - this.world.now()) / 1000), 1);
  }

  hurt({ id }: Player, damage: number): number {
    const dealt = clamp(damage, 0, this.hp);
    if (!dealt) return 0;
    this.hp -= dealt;
    this.damages[String(id)] = (this.damages[String(id)] ?? 0) + dealt;
    this.tell();
    if (!this.hp) this.fall();
    return dealt;
  }

  revive(): void {
    Object.assign(this, { hp: this.monster.maxHp, damages: {} });
    this.tell();
    this.tellState();
  }

  private fall(): void {
    this.backAt = this.world.now() + AWAY;
    this.tellState();
    const [{ player }] = ranked(this.world, this.damages);
    if (!this.world.players.includes(player)) return;
    const prize = goodsOf(this.row.q_top_damage_reward);
    this.world.act(player, turn =>
      sendMail(turn, this.row.q_name, 'Nobody has hurt him more than you.', prize),
    );
  }

  private tell(): void {
    const state = new wire.WorldBossPanelUpdateBean({
      qid: this.row.q_id,
      hp: BigInt(this.hp),
      fightcnt: this.fighters,
    });
    this.world.tellAll(new wire.ResWorldBossInfoUpdateMsg({ listBossUpdate: [state] }));
  }

  private tellState(): void {
    const bossStateInfo = new wire.WorldBossState({ qid: this.row.q_id, reviveTime: this.reviveTime });
    this.world.tellAll(new wire.ResWorldBossDeadReliveStateMsg({ bossStateInfo }));
  }
}

/** By a world's neighbours, who are new when it starts afresh. */
const worlds = new WeakMap<object, Boss[]>();
const attempts = new WeakMap<Player, { boss: Boss; damage: number; ticket: 'free' | 'paid' }>();
const tickets = keep('worldBoss', () => ({ free: MOST_FREE, since: 0, paid: 0, bought: 0, day: 0 }));

function bossesOf(world: World): Boss[] {
  if (!worlds.has(world.neighbours))
    worlds.set(
      world.neighbours,
      q_world_boss_zone.values().map(row => new Boss(row, world)),
    );
  return worlds.get(world.neighbours)!;
}
const find = (world: World, qid: number) => bossesOf(world).find(({ row }) => row.q_id === qid);

function ticketsOf({ player, world }: Turn) {
  const own = tickets(player);
  onDay(world.day, own, { bought: 0 });
  const recovered = Math.floor(passedSince(own, 'since', world.now()) / RECOVERY);
  own.free = Math.min(own.free + recovered, MOST_FREE);
  own.since = own.free === MOST_FREE ? world.now() : own.since + recovered * RECOVERY;
  return own;
}

function sendPanel(turn: Turn): void {
  const { free, since, paid, bought } = ticketsOf(turn);
  const resumeTime = free < MOST_FREE ? Math.ceil((since + RECOVERY - turn.world.now()) / 1000) : 0;
  turn.send(
    new wire.ResWorldBossPanelInfoMsg({ freeCnt: free, payCnt: paid, paycntDay: bought, resumeTime }),
  );
}

const rankOf = (world: World, boss: Boss, own: Player) =>
  ranked(world, boss.damages).findIndex(({ player }) => player === own) + 1;

on(wire.ReqWorldBossPanelInfoMsg, sendPanel);

on(wire.ReqBossInfoMsg, ({ world, send }) => {
  const bossInfos = bossesOf(world).map(
    ({ row, monster, hp, fighters, reviveTime }) =>
      new wire.WorldBossPanelInfoBean({
        qid: row.q_id,
        maxHp: BigInt(monster.maxHp),
        hp: BigInt(hp),
        fightcnt: fighters,
        reviveTime,
      }),
  );
  send(new wire.ResBossInfoMsg({ bossInfos }));
});

on(wire.ReqBuyEnterCntWorldBossMsg, (turn, { cnt }) => {
  const own = ticketsOf(turn);
  const limit = q_vip.find(turn.player.vip)?.q_buyWorldBoss ?? 0;
  if (cnt < 1 || own.bought + cnt > limit) return refuse(turn);
  if (!payForEntries(turn, ZONE, own.bought, cnt)) return;
  own.paid += cnt;
  own.bought += cnt;
  turn.send(new wire.ResBuyEnterCntWorldBossMsg({ paycntDay: own.bought }));
});

on(wire.ReqBossReviveWorldBossMsg, (turn, { qid }) => {
  const boss = find(turn.world, qid);
  if (boss && !boss.hp) {
    if (!pay(turn, `${DIAMONDS},${WordBossProtoManager.Instance.getPrice(boss.reviveTime)}`)) return;
    boss.revive();
  }
  sendPanel(turn);
});

on(wire.ReqJoinWorldBossMsg, (turn, { qid }) => {
  const { player, world } = turn;
  const boss = find(world, qid);
  const own = ticketsOf(turn);
  if (!boss?.hp || boss.row.q_limit_lv > player.level) return refuse(turn, bossPrompts.isGone);
  if (own.free + own.paid < 1) return refuse(turn, bossPrompts.noChallenges);
  const begin = () => {
    const ticket = own.free ? 'free' : 'paid';
    own[ticket]--;
    attempts.set(player, { boss, damage: 0, ticket });
    const { model, level, factor, maxHp } = boss.monster;
    const monCombinMId = new MonCombinMId({ monModelId: model, lvAttrId: level, zoneFactorId: factor });
    const monster = new SglMonWithHpInfo({
      monsterId: BigInt(qid),
      monCombinMId,
      maxHp: BigInt(maxHp),
      hp: BigInt(boss.hp),
    });
    return [new ResGenSglMonWithHpMsg({ sglmonWithHp: [monster] })];
  };
  prepareFight(
    turn,
    { zone: ZONE, place: qid, begin, win: () => '', stop: endAttempt },
    bossTroops(turn, 'boss'),
  );
});

on(wire.ReqDamageWorldBossMsg, (turn, { damage }) => {
  const attempt = attempts.get(turn.player);
  if (!attempt) return;
  attempt.damage += attempt.boss.hurt(turn.player, damage);
  if (!attempt.boss.hp) endAttempt(turn);
});

function endAttempt(turn: Turn): void {
  const attempt = attempts.get(turn.player);
  if (!attempt) return;
  attempts.delete(turn.player);
  const { boss, damage, ticket } = attempt;
  // Others were faster than his first blow.
  if (!boss.hp && !damage) tickets(turn.player)[ticket]++;
  const facts = { 2: damage, 9: rankOf(turn.world, boss, turn.player), 10: boss.monster.maxHp };
  const status = boss.hp ? EndStatus.lost : EndStatus.won;
  showResult(turn, ZONE, damage ? goodsOf(boss.row.q_fight_reward) : '', facts, status);
}

on(wire.ReqDamageRankingWorldBossMsg, ({ world, player, send }, { qid }) => {
  const boss = find(world, qid);
  const rankInfos = ranked(world, boss?.damages ?? {}).map(
    one => new wire.PlayerDamageBean({ damage: BigInt(one.damage), role: roleOf(one.player) }),
  );
  const myDmg = BigInt(boss?.damages[String(player.id)] ?? 0);
  send(
    new wire.ResDamageRankingWorldBossMsg({
      qid,
      rankInfos,
      myDmg,
      myRank: boss && rankOf(world, boss, player),
    }),
  );
});

function reviveAll(world: World, isDue: (boss: Boss) => boolean): void {
  const back = worlds.get(world.neighbours)?.filter(boss => !boss.hp && isDue(boss)) ?? [];
  for (const boss of back) boss.revive();
  if (back.length)
    world.tellAll(new wire.ResBossReviveWorldBossMsg({ qid: back.map(({ row }) => row.q_id) }));
}

onSettle(({ world }) => reviveAll(world, boss => boss.backAt <= world.now()));

button('World bosses', 'A neighbour kills the first world boss', world => {
  const [boss] = bossesOf(world);
  boss.hurt(world.neighbours[0], boss.hp);
});
button('World bosses', 'The world bosses come back', world => reviveAll(world, () => true));
