import {
  ReqStoryGetNowTalkMsg,
  ReqStoryGetTalkGroupMsg,
  ReqStorySaveTalkGroupMsg,
  ResStoryGetTalkGroupMsg,
  ResStoryNowTalkMsg,
  ResStoryTriggerByServerMsg,
} from '../../src/protocol/story';
import { FIRST_DEFEAT, presents } from '../content/tutorial';
import { on } from './handlers';
import { keep } from './player';
import { isVeteran } from './veteran';
import { stock } from './wallet';

/** The client shows no tutorial to whoever has got so far. */
const NO_GUIDE = 1;

const story = keep('story', () => ({ groups: [] as number[] }));

on(ReqStoryGetNowTalkMsg, ({ player, send, world }) =>
  send(new ResStoryNowTalkMsg({ talkId: world.switches.tutorial && !isVeteran(player) ? 0 : NO_GUIDE })),
);

on(ReqStoryGetTalkGroupMsg, ({ player, send }) =>
  send(
    new ResStoryTriggerByServerMsg({ triggerType: [FIRST_DEFEAT] }),
    new ResStoryGetTalkGroupMsg({ talkGroupList: story(player).groups }),
  ),
);

on(ReqStorySaveTalkGroupMsg, (turn, { talkGroup }) => {
  const { groups } = story(turn.player);
  if (groups.includes(talkGroup)) return;
  groups.push(talkGroup);
  // The next words of the lesson tell of it, and a window would cover them.
  stock(turn, presents[talkGroup] ?? '');
});
