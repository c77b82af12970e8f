import type { ReplayObject } from '../../src/data/replays/replayObject';
import type { GodInfo } from '../../src/protocol/godRecords';
import type { SglZoneDragonBean, SglZoneHolyInfo } from '../../src/protocol/zoneRecords';

// What goes into the ring and what comes out of it. Only data crosses: the ring has classes of its own.

export interface Monster {
  model: number;
  level: number;
  /** A row of `q_sglzone_mon_factor`; 1 unless given. */
  factor?: number;
  /** What a boss has left from earlier fights. */
  hp?: number;
  /** The same in parts of 10000 of its hit points. */
  share?: number;
}

/** What a player has that makes his troop stronger in fights: the level of his office, his title, his statue. */
export interface Honours {
  guanzhiLv?: number;
  titleId?: number;
  titleModelId?: number;
}

export interface Side {
  name?: string;
  playerId?: bigint;
  /** By place, as `details` gives them; nothing for an empty place. */
  gods?: readonly (GodInfo | undefined)[];
  /** They take the places from the first on. */
  monsters?: readonly Monster[];
  /** As `zoneHallow` and `zoneDragons` give them. */
  hallow?: SglZoneHolyInfo;
  dragons?: readonly SglZoneDragonBean[];
  honours?: Honours;
  /** Passive skills that the place or the mode teaches all of them. */
  skills?: readonly number[];
  /** The `survivors` of an earlier fight: only those gods enter, and as they were left. */
  carriedOver?: readonly Pick<Survivor, 'godId' | 'hp' | 'sp'>[];
}

/** The attacker at a boss of the campaign, as far as it earns him bonuses. */
export interface Challenger {
  level: number;
  vipLv: number;
  /** Since his first try. */
  stuckMinutes: number;
}

export interface Bout {
  /** The attacker. He loses when the time runs out. */
  team1: Side;
  team2: Side;
  /** One seed, one fight. */
  seed: number;
  /** It names the map, and the replay's title. */
  zone?: number;
  /** The stage, floor or opponent inside the zone. */
  place?: number;
  /** Makes it the boss fight of the stage `place`, with what the stage adds. A replay knows nothing of that. */
  challenger?: Challenger;
  /** 90 unless given. */
  seconds?: number;
  /** The `nextIds` of the round before, where several rounds go into one record. */
  firstIds?: Ids;
}

/** The numbers that a fight hands out next. */
export type Ids = readonly [fighter: number, bullet: number, orb: number];

/** A god or monster who stands at the end. */
export interface Survivor {
  pID: number;
  teamID: number;
  /** 0 for a monster. */
  godId: bigint;
  hp: number;
  hpMax: number;
  sp: number;
}

export interface Ending {
  /** 1 or 2; of a replay that broke off, 0. */
  winner: number;
  survivors: Survivor[];
  /** The errors that the fight has logged. */
  faults: string[];
}

export interface Judgement extends Ending {
  /** Milliseconds that it lasted. */
  duration: number;
  nextIds: Ids;
  /** Ready for `JSON.stringify`. */
  replay: ReplayObject;
}
