import type { ExtraVideo, LadderVideo } from '../../replays/resultData';
import { ReplayRoad } from '../../zoneFights/replayRoad';

/** The replays of the ladder and of the extra rank, which are single fights. */
export const rankReplays = <Video extends LadderVideo | ExtraVideo>(showResult: (video: Video) => void) =>
  new ReplayRoad<Video>({
    play: (handler, args) => handler.onPlayFightVideoArena(args),
    flags: ({ report }) => ({ showsLoading: !!report, canLeave: !!report }),
    showResult: ({ context }) => showResult(context),
  });

/** A server may say "" or "0" of a fight without a record. */
export const hasRecord = (recordId: string) => !!recordId && recordId !== '0';
