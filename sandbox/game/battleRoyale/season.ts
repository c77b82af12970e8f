import {
  bigStageEnd,
  getMineByLv,
  type Monster,
  mineIdAt,
  mineLevelAt,
  Stage,
  sameTile,
  type Tile,
} from '../../../src/data/config/battleRoyale/rules';
import { q_battleroyale_stage } from '../../../src/data/config/battleRoyale/tables';
import {
  BRMineViewBean,
  type BRRecordBean,
  type BRRogueViewBean,
  type BRTypeBuffsBean,
  PointBean,
  type TroopInMapBean,
} from '../../../src/protocol/battleRoyale';
import type { GuildSimpleBean } from '../../../src/protocol/roleRecords';
import type { WireMessage } from '../../../src/protocol/wire';
import type { Player } from '../player';
import type { World } from '../world';

const MAP_SIZE = 52;
const FIRST_CRYSTAL = 200;
/** So long before the first stage of play everybody is told of it. */
export const OPENING_TIME = 10_000;

/** A troop that has a task. */
export interface Troop {
  owner: Castle;
  index: number;
  /** One of `TaskKind`. */
  task: number;
  /** What it marches to, or stays at. */
  targetId: bigint;
  march?: TroopInMapBean;
  mining?: { begin: number; end: number };
}

/** Whoever has founded a castle in this season. Its id is that of its lord. */
export class Castle {
  resource = FIRST_CRYSTAL;
  mined = 0;
  plundered = 0;
  kills = 0;
  eliminations = 0;
  movedAt = 0;
  /** When it fell, 0 while it stands. */
  fellAt = 0;
  buffs: BRTypeBuffsBean[] = [];
  readonly claimedTasks: number[] = [];
  /** The newest first. */
  readonly records: BRRecordBean[] = [];

  constructor(
    readonly lord: Player,
    public point: Tile,
    readonly guild: GuildSimpleBean | undefined,
    readonly foundedAt: number,
    readonly isRobot = false,
  ) {}

  get id(): bigint {
    return this.lord.id;
  }

  get guildId(): bigint {
    return this.guild?.guildId ?? 0n;
  }

  get score(): number {
    return this.mined + this.plundered + 50 * this.kills + 200 * this.eliminations;
  }
}

/** One season of the battle royale. It isn't written down: a restart of the sandbox ends it. */
export class Season {
  stage: number = Stage.opening;
  /** How far it has been played. */
  now: number;
  readonly castles = new Map<bigint, Castle>();
  readonly rogues = new Map<bigint, BRRogueViewBean>();
  readonly mines = layMines();
  readonly troops = new Set<Troop>();
  private lastId = 2_471_000_000_000n;

  constructor(
    readonly world: World,
    readonly startTime: number,
  ) {
    this.now = startTime - OPENING_TIME;
  }

  get endTime(): number {
    return this.startTime + 1000 * bigStageEnd(Infinity);
  }

  get isPlaying(): boolean {
    return this.stage > Stage.opening;
  }

  get standing(): Castle[] {
    return [...this.castles.values()].filter(castle => !castle.fellAt);
  }

  /** Who stood longest comes first, and of those the one with the higher score. */
  get ranking(): Castle[] {
    const lasted = (castle: Castle) => castle.fellAt || Number.MAX_SAFE_INTEGER;
    return [...this.castles.values()].sort((a, b) => lasted(b) - lasted(a) || b.score - a.score);
  }

  /** When the stage that runs is over. */
  get stageEnd(): number {
    return this.startTime + 1000 * bigStageEnd(q_battleroyale_stage.get(this.stage)?.q_main_stage ?? 0);
  }

  nextId(): bigint {
    return ++this.lastId;
  }

  standingCastle(id: bigint): Castle | undefined {
    const castle = this.castles.get(id);
    return castle?.fellAt ? undefined : castle;
  }

  troopsOf(castle: Castle): Troop[] {
    return [...this.troops].filter(troop => troop.owner === castle);
  }

  /** Those that have arrived there and stay. */
  troopsAt(id: bigint): Troop[] {
    return [...this.troops].filter(troop => troop.targetId === id && !troop.march);
  }

  placeOf(id: bigint): Tile | undefined {
    return (this.standingCastle(id) ?? this.rogues.get(id) ?? this.mines.get(id))?.point;
  }

  isFree(tile: Tile): boolean {
    const others = [...this.standing, ...this.rogues.values()];
    return !this.mines.has(mineIdAt(tile)) && !others.some(other => sameTile(other.point, tile));
  }

  tell(castle: Castle, ...messages: WireMessage[]): void {
    if (!castle.isRobot) this.world.tell(castle.lord, ...messages);
  }
}

/** By the list of a world's players, so that a world that starts afresh has none. */
const seasons = new WeakMap<object, Season>();

/** The one that runs, or that has ended last. */
export const seasonOf = (world: World): Season | undefined => seasons.get(world.players);

export function newSeason(world: World, startTime: number): Season {
  const season = new Season(world, startTime);
  seasons.set(world.players, season);
  return season;
}

export const pointOf = ({ x, y }: Tile) => new PointBean({ x, y });
export const powerOfMonsters = (monsters: readonly Monster[]) =>
  monsters.reduce((sum, one) => sum + one.fightPower, 0);

export const allTiles: readonly Tile[] = Array.from({ length: MAP_SIZE ** 2 }, (_, i) => ({
  x: i % MAP_SIZE,
  y: Math.floor(i / MAP_SIZE),
}));

function layMines(): Map<bigint, BRMineViewBean> {
  const mines = allTiles.flatMap(tile => {
    const mine = getMineByLv(mineLevelAt(tile));
    return mine ? new BRMineViewBean({ mineId: mineIdAt(tile), mId: mine.q_id, point: pointOf(tile) }) : [];
  });
  return new Map(mines.map(mine => [mine.mineId, mine]));
}
