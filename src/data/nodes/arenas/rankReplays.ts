import type { ExtraVideo, FightSide, LadderVideo } from '../../replays/resultData';
import { ReplayRoad } from '../../zoneFights/replayRoad';

/** The replays of the ladder and of the extra rank, which are single fights. */
export const rankReplays = <Video extends LadderVideo | ExtraVideo>(showResult: (video: Video) => void) =>
  new ReplayRoad<Video>({
    play: (handler, args) => handler.onPlayFightVideoArena(args),
    flags: ({ report }) => ({ showsLoading: !!report, canLeave: !!report }),
    showResult: ({ context }) => showResult(context),
  });

/** From this type on, a report tells of an attack on the player. */
export const FIRST_DEFENCE = 10;

/** The sides of a reported fight, as its record has them: the attacker comes first. */
export function sidesOf({ type, roleInfo }: { type: number; roleInfo: FightSide }, own: FightSide) {
  const [playerInfo, enemy] = type < FIRST_DEFENCE ? [own, roleInfo] : [roleInfo, own];
  return { playerInfo, enemy };
}

/** A server may say "" or "0" of a fight without a record. */
export const hasRecord = (recordId: string) => !!recordId && recordId !== '0';
