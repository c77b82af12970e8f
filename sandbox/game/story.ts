import {
  ReqStoryGetNowTalkMsg,
  ReqStoryGetTalkGroupMsg,
  ReqStorySaveTalkGroupMsg,
  ResStoryGetTalkGroupMsg,
  ResStoryNowTalkMsg,
} from '../../src/protocol/story';
import { on } from './handlers';
import { keep } from './player';

/** The client shows no tutorial to whoever has got so far. */
const NO_GUIDE = 1;

const story = keep('story', () => ({ talk: NO_GUIDE, groups: [] as number[] }));

on(ReqStoryGetNowTalkMsg, ({ player, send }) => send(new ResStoryNowTalkMsg({ talkId: story(player).talk })));

on(ReqStoryGetTalkGroupMsg, ({ player, send }) =>
  send(new ResStoryGetTalkGroupMsg({ talkGroupList: story(player).groups })),
);

on(ReqStorySaveTalkGroupMsg, ({ player }, { talkGroup }) => {
  const { groups } = story(player);
  if (!groups.includes(talkGroup)) groups.push(talkGroup);
});
