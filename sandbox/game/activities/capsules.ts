/*
 * Registers a capsule machine whose draws are earned by level and counted by day. The widgets show
 * the turns left and the last draw, and a press draws one prize. Both work on the same tallies,
 * which a press brings up to date before it gives the goods.
 */
import { ResWidgetParamsChangeMsg } from '../../../src/protocol/activities';
import { DIAMONDS, GOLD } from '../../content/items';
import type { Turn } from '../handlers';
import { give } from '../wallet';
import { BEAD, RARE_BEAD, STONE } from './missions';
import { activity, tally } from './running';
import { endsIn, scene, text } from './widgets';

/** Item and count; all are equally likely. */
const prizes = [`${GOLD},5000`, `${STONE},20`, `${DIAMONDS},50`, `${BEAD},1`, `${RARE_BEAD},1`];
const capsules = prizes.map((_, i) => `res/comui/egg_0${i + 1}.png`);
/** Each of these levels earns a turn a day. */
const levels = [10, 30, 150];

/**
 * The day is part of the name, so a new day starts its own count and unused turns are not carried
 * over.
 */
const turned = (turn: Turn) => tally(turn, `capsules ${turn.world.day}`);
/**
 * At level 30 two of the three levels count, so after one draw today one turn is left.
 */
const turnsLeft = (turn: Turn) =>
  levels.filter(level => turn.player.level >= level).length - turned(turn).value;

activity({
  id: 2941,
  name: 'Capsules',
  icon: 'egg',
  tab: 3,
  modelType: 1019,
  widgets(turn) {
    const last = tally(turn, 'last capsule').value;
    return [
      scene('capsules'),
      endsIn(1, turn),
      text(2, 'The capsule machine'),
      text(3, 'Turn the knob. Each finished task earns one turn a day.'),
      text(4, ...capsules),
      text(5, ...prizes.map(prize => `1,${prize},${10000 / prizes.length}`)),
      text(6, 'Turns left: {0}', turnsLeft(turn)),
      text(8, `${tally(turn, 'capsules').value},${last},${prizes[last]}`),
    ];
  },
  missions: turn =>
    levels.map((level, i) => ({
      modelType: 2047,
      isDue: i === 0 && turnsLeft(turn) > 0,
      widgets: [
        text(
          1,
          Number(turn.player.level >= level),
          `Level ${level}: a turn a day`,
          `Reach level ${level} for another turn`,
        ),
      ],
    })),
  press(turn) {
    if (turnsLeft(turn) <= 0) return;
    // The roll is an index from 0, kept as it is because the widgets look the prize up with it.
    const drawn = turn.world.roll(prizes.length);
    turned(turn).value++;
    tally(turn, 'capsules').value++;
    tally(turn, 'last capsule').value = drawn;
    give(turn, prizes[drawn], { shownBy: ResWidgetParamsChangeMsg });
  },
});
