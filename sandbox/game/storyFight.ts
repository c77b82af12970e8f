import { ReqSglStoryJoinMsg, ReqSglStoryWinMsg } from '../../src/protocol/story';
import { ResEditGodTroopMsg } from '../../src/protocol/troops';
import { GOLD } from '../content/items';
import { zoneId } from '../content/zones';
import { endFight, prepareFight } from './fights';
import { on, type Turn } from './handlers';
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
  const fight = { zone: zoneId('copyTryGod'), place: story, win, stop: end(false), namesHeroes: true };
  prepareFight(turn, fight, [STORY_TROOP]);
});
on(ReqSglStoryWinMsg, end(true));

/** Its heroes don't stay bound to a troop that nobody sees. */
function end(isWon: boolean) {
  return (turn: Turn) => {
    endFight(turn, isWon);
    emptyTroop(turn, STORY_TROOP);
  };
}
