import { ReqSglStoryJoinMsg, ReqSglStoryWinMsg } from '../../src/protocol/story';
import { ResEditGodTroopMsg } from '../../src/protocol/troops';
import { GOLD } from '../content/items';
import { zoneId } from '../content/zones';
import { endFight, prepareFight } from './fights';
import { on } from './handlers';
import { copyMainTroop, emptyTroop } from './heroes';
import { keep } from './player';

const STORY_TROOP = 152;

/** Each story pays once. */
const stories = keep('storyFights', () => ({ won: [] as number[] }));

/** The troop of the campaign plays the story. */
on(ReqSglStoryJoinMsg, (turn, { zoneId: story }) => {
  const { won } = stories(turn.player);
  turn.send(new ResEditGodTroopMsg({ ...copyMainTroop(turn.player, STORY_TROOP) }));
  const win = () => {
    if (won.includes(story)) return '';
    won.push(story);
    return `${GOLD},1000`;
  };
  prepareFight(turn, { zone: zoneId('copyTryGod'), place: story, win, namesHeroes: true }, [STORY_TROOP]);
});

on(ReqSglStoryWinMsg, turn => {
  endFight(turn, true);
  // Else its heroes would stay bound to a troop that nobody sees.
  emptyTroop(turn, STORY_TROOP);
});
