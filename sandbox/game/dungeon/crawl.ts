import {
  BIG_BOSS,
  DgaEventType,
  DgaItemId,
  EVENT_DONE,
  q_dungeon_quiz,
  q_dungeon_task,
} from '../../../src/data/config/adventure/dgaProtoMgr';
import * as wire from '../../../src/protocol/dungeon';
import { ResSglZoneGodsAbilityMsg } from '../../../src/protocol/zoneFight';
import { EventRow } from '../../content/adventure/dungeon';
import { SOULS } from '../../content/adventure/souls';
import { zoneId } from '../../content/zones';
import type { Turn } from '../handlers';
import { leftOver } from '../leftovers';
import { keep } from '../player';
import { forVeteran } from '../veteran';
import { beansOf, type Wounds } from '../wounds';

export const ZONE = zoneId('copyDga');
/** The dungeon begins anew after so many days. */
const ROUND = 2;

export interface FloorEvent {
  qid: bigint;
  eventType: number;
  eventId: number;
  step: number;
  subIds: number[];
}

export interface Boss {
  pos: number;
  kill: number;
  /** By slot. */
  wounds: Wounds;
  events: FloorEvent[];
}

export const newBosses = (): Boss[] =>
  Array.from({ length: BIG_BOSS }, (_, i) => ({ pos: i + 1, kill: 0, wounds: {}, events: [] }));

/** What is forgotten when the dungeon begins anew. */
const newCrawl = (round: number) => ({
  round,
  hasEntered: false,
  floor: 1,
  bosses: newBosses(),
  /** The position of the boss who is fought. */
  foe: 0,
  wounds: {} as Wounds,
  souls: [] as number[],
  items: [DgaItemId.hp, DgaItemId.kill].map(modelId => ({ modelId: modelId as number, num: 0, useCount: 0 })),
  kills: 0,
  claimed: [] as number[],
  /** `merchant` is the event that still holds them, or 0 for those of the shop. */
  goods: [] as { shopId: number; posId: number; buyCount: number; merchant: bigint }[],
  hasNewGoods: false,
});

export const dungeon = keep('dungeon', () => ({
  crawl: newCrawl(0),
  bestFloor: 1,
  /** The round in which it began. */
  lastFight: undefined as number | undefined,
}));

export function crawlOf({ player, world }: Turn) {
  const state = dungeon(player);
  const round = world.period(ROUND).number;
  if (state.crawl.round !== round) {
    leftOver(
      player,
      'Deep dungeon',
      dueTasks(state.crawl).map(task => task.q_reward),
    );
    state.crawl = newCrawl(round);
  }
  return state.crawl;
}

/** What the fallen bosses have earned, and isn't claimed. */
export const dueTasks = ({ kills, claimed }: Pick<ReturnType<typeof newCrawl>, 'kills' | 'claimed'>) =>
  q_dungeon_task.values().filter(task => kills >= task.q_need_kill && !claimed.includes(task.q_id));

export const bossAt = (turn: Turn, pos: number) => crawlOf(turn).bosses.find(boss => boss.pos === pos);

/** The boss, if he lives and may be fought. */
export function standingBoss(turn: Turn, pos: number): Boss | undefined {
  const { hasEntered, bosses } = crawlOf(turn);
  const boss = bossAt(turn, pos);
  const isGuarded = pos === BIG_BOSS && bosses.some(other => other !== boss && !other.kill);
  return hasEntered && !boss?.kill && !isGuarded ? boss : undefined;
}

export function tellInfo(turn: Turn): void {
  const crawl = crawlOf(turn);
  turn.send(
    new wire.ResDungeonInfoMsg({
      chapterId: crawl.floor,
      historyMaxId: dungeon(turn.player).bestFloor,
      items: crawl.items.map(item => new wire.DungeonItemBean(item)),
      buffIdList: crawl.souls,
      remainTime: BigInt(Math.ceil(turn.world.period(ROUND).end - turn.world.now())),
      killcount: crawl.kills,
      finishIds: crawl.claimed,
      shopRedPoint: Number(crawl.hasNewGoods),
      troopEdit: Number(crawl.hasEntered),
    }),
  );
}

/** Always of all heroes: the client forgets those who aren't named. */
export const tellWounds = (turn: Turn) =>
  turn.send(new ResSglZoneGodsAbilityMsg({ zoneModelId: ZONE, ability: beansOf(crawlOf(turn).wounds) }));

export const eventsOf = ({ events }: Boss) => events.map(event => new wire.DungeonTriggerEvent(event));
export const monstersOf = ({ wounds }: Boss) =>
  beansOf(wounds).map(ability => new wire.DungeonMonAbility({ pos: Number(ability.id), ability }));

const { soul, shop, box, bigBox, quiz, mora, item } = DgaEventType;
/** What each boss leaves, by his position. Every floor has all kinds. */
const LEFT_BEHIND = [[shop, quiz, box, mora], [soul, item], [box, item], [soul], [bigBox, box]];
const OFFERED_SOULS = 3;

/** A card that the player holds would choose itself, so others are offered as long as there are any. */
function offeredSouls({ souls, kills, bosses }: ReturnType<typeof crawlOf>): number[] {
  const waiting = bosses
    .flatMap(({ events }) => events)
    .filter(({ eventType, step }) => eventType === soul && step !== EVENT_DONE)
    .flatMap(({ subIds }) => subIds);
  const unheld = SOULS.filter(id => !souls.includes(id));
  const unseen = unheld.filter(id => !waiting.includes(id));
  const cards = [unseen, unheld, SOULS].find(some => some.length) ?? [];
  return Array.from(
    { length: Math.min(OFFERED_SOULS, cards.length) },
    (_, i) => cards[(kills + i) % cards.length],
  );
}

export function killBoss(turn: Turn, boss: Boss): void {
  const crawl = crawlOf(turn);
  const quizzes = q_dungeon_quiz.keys();
  const details: Record<number, Partial<FloorEvent>> = {
    [soul]: { eventId: EventRow.soul, subIds: offeredSouls(crawl) },
    [shop]: { eventId: EventRow.shop },
    [box]: { eventId: EventRow.box },
    [bigBox]: { eventId: EventRow.bigBox },
    [quiz]: { subIds: [quizzes[(crawl.floor - 1) % quizzes.length]] },
    [mora]: { eventId: EventRow.mora },
    [item]: { subIds: [boss.pos % 2 ? DgaItemId.kill : DgaItemId.hp] },
  };
  crawl.kills++;
  boss.kill = 1;
  boss.events = LEFT_BEHIND[boss.pos - 1].map((eventType, i) => ({
    qid: BigInt(10 * crawl.kills + i),
    eventType,
    eventId: 0,
    step: 0,
    subIds: [],
    ...details[eventType],
  }));
  turn.send(
    new wire.ResDungeonBossKillMsg({ pos: boss.pos, killcount: crawl.kills, events: eventsOf(boss) }),
  );
}

// He has been far enough down to skip fights.
forVeteran(({ player }) => {
  dungeon(player).bestFloor = 3;
});
