/*
 * Lets the player start an hour's feast of the elements, during which two activities are shown,
 * one for raised chances and one that sells orbs for diamonds. Both ask the same kept end time
 * whether they run and how long they still last, so they appear and vanish together. Orbs can also
 * come from a button, and veterans receive them as part of their outfit.
 */
import { HOUR } from '../../src/framework/utils/durations';
import { ELEMENT_ORB, ELEMENTS } from '../content/elementSummon';
import { DIAMONDS } from '../content/items';
import { trade } from './activities/missions';
import { activity } from './activities/running';
import { countdownTo, rewards, scene, text } from './activities/widgets';
import { playerButton } from './buttons';
import type { Turn } from './handlers';
import { keep } from './player';
import { forVeteran } from './veteran';
import { stock } from './wallet';

const giveOrbs = (turn: Turn) => stock(turn, `${ELEMENT_ORB},35`);
forVeteran(giveOrbs);
playerButton('Give', 'Element orbs', giveOrbs);

// A feast of the elements brings two activities: raised chances, and a shop for orbs.

const STALLS = 1004;
/**
 * An end of 0 lies in the past, so there is no feast until the button sets one.
 */
const feast = keep('elementFeast', () => ({ end: 0 }));
const runs = ({ player, world }: Turn) => world.now() < feast(player).end;
const countdown = (turn: Turn) => countdownTo(1, turn, feast(turn.player).end);

playerButton('Summon', 'An hour of the elements', ({ player, world }) => {
  // The hour counts from now. Pressing again after 20 minutes leaves 60 minutes, not 100.
  feast(player).end = world.now() + HOUR;
});

activity({
  id: 3851,
  name: 'Feast of the elements',
  icon: 'gem',
  type: 'ElementDoubleDraw',
  panels: [ELEMENTS],
  modelType: STALLS,
  runs,
  widgets: turn => [countdown(turn), ...[5, 7, 9, 11].map(control => text(control, '×2'))],
});

activity({
  id: 3852,
  name: 'Orb stall',
  icon: 'gem',
  panels: [129, ELEMENTS, 194],
  tab: 2,
  modelType: STALLS,
  runs,
  widgets: turn => [
    scene('stalls'),
    countdown(turn),
    text(2, 'Orbs for the feast of the elements.'),
    text(3, `1,${DIAMONDS}`),
  ],
  missions: turn => {
    // One orb costs 300 diamonds, and the deal is limited to 10.
    const [price, goods, limit] = [`${DIAMONDS},300`, `${ELEMENT_ORB},1`, 10];
    const deal = trade(turn, 'orb stall', price, goods, limit);
    const widgets = [
      text(2, 'Left: {0}', limit - deal.left, limit),
      text(3, 'Sold out'),
      rewards(4, price),
      deal.button(5),
      rewards(6, goods),
    ];
    return [{ ...deal, modelType: 2004, widgets }];
  },
});
