import type { GodInfo } from '../protocol/godRecords';
import type { BaseFight } from './base/baseFight';
import type { MakeMonsterParam } from './field/monsterFactory';
import type { Player3D } from './fighter/player3D';
import type { SkillHandle } from './missiles/skillHandle';
import type { MakeStatus } from './rules/statuses/makeStatus';

/**
 * Whatever makes fighters, statuses and emitters. Their classes use the rules and the rules make them, so callers
 * go through here. A maker is one line below, with `import type`, and one in `wiring.ts`.
 */
export interface FightMakers {
  god(fight: BaseFight, info: GodInfo, teamID: number): Player3D | null;
  monster(fight: BaseFight, order: Partial<MakeMonsterParam>): Player3D | null;
  skillHandle(): SkillHandle;
  makeStatus: MakeStatus;
}

export const makers = {} as FightMakers;

/** What the adapter of each mode takes. A mode adds its line with `declare module`, beside its adapter. */
// biome-ignore lint/suspicious/noEmptyInterface: grows by declaration merging
export interface FightArguments {}

export type FightMode = keyof FightArguments;

export type ArgumentsOf<M extends FightMode> = FightArguments[M];

/** Makes the fight of a mode and begins its entry. The fight is given at once, before its scene has come. */
export interface FightAdapter<Arguments> {
  makeFight(args: Arguments): BaseFight | null;
}

const adapters = new Map<FightMode, new () => FightAdapter<never>>();

export function registerAdapter<M extends FightMode>(
  mode: M,
  adapter: new () => FightAdapter<ArgumentsOf<M>>,
) {
  adapters.set(mode, adapter);
}

/** A new one for each fight; nothing for a mode that has none. */
export function makeAdapter<M extends FightMode>(mode: M): FightAdapter<ArgumentsOf<M>> | null {
  const Adapter = adapters.get(mode);
  return Adapter ? (new Adapter() as FightAdapter<ArgumentsOf<M>>) : null;
}

const resets = new Set<() => void>();

/** A module that keeps something from one fight to the next says here how to forget it. See `resetFights`. */
export function onFightReset(forget: () => void) {
  resets.add(forget);
}

export function runFightResets() {
  for (const forget of resets) forget();
}
