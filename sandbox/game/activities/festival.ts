/*
 * Registers activities 2901 to 2912: rewards for levels, for heroes found and for coming each day,
 * and a few posters that only point elsewhere. Most rewards go through claim, whose tally name
 * decides how often one can be taken: a name with the day in it opens again the next day. Missions
 * are built from the tallies and the player's state when they are asked for, and the object from
 * claim supplies their isDue and press. A veteran starts with the rewards of lower levels already
 * marked as taken.
 */
import { WidgetType } from '../../../src/data/nodes/activities/activityKinds';
import { OptionalWidget } from '../../../src/data/nodes/activities/optionalReward';
import { DIAMONDS, GOLD } from '../../content/items';
import { WELFARE_ACTIVITIES } from '../../content/welfare';
import { metModels } from '../heroes';
import { refuse } from '../refuse';
import { forVeteran } from '../veteran';
import { BEAD, claim, FOOD, RARE_BEAD, STONE } from './missions';
import { activity, dayOf, lasting, tally } from './running';
import { endsIn, missionButton, rewards, scene, text, widget } from './widgets';

// Activities that give something for what the player has reached.

const presentOf = (level: number) => lasting(`glory ${level}`);
/**
 * Both the missions and the veteran's setup get their names from these two functions. If one side
 * built its own, a veteran could take old rewards again.
 */
const basketOf = (level: number) => lasting(`basket ${level}`);
const PRESENTS = [10, 20, 40, 150, 200];
const BASKETS = [10, 30, 150];

// He has just reached his level, and has taken what the ones before it have brought.
forVeteran(turn => {
  // The comparison is strict: a veteran of level 40 has the presents of 10 and 20 behind him,
  // while that of 40 is still his to claim.
  for (const [levels, nameOf] of [
    [PRESENTS, presentOf],
    [BASKETS, basketOf],
  ] as const)
    for (const level of levels) if (level < turn.player.level) tally(turn, nameOf(level)).value = 1;
});

activity({
  id: 2901,
  name: 'Road of glory',
  icon: 'flag',
  modelType: 1010,
  widgets: turn => [
    scene('road'),
    endsIn(1, turn),
    text(2, 'Every few levels the town has a present for you.'),
  ],
  missions: turn =>
    PRESENTS.map(level => {
      // Level 40 brings 200 diamonds, 40 stones and one bead.
      const goods = `${DIAMONDS},${level * 5};${STONE},${level};${BEAD},1`;
      const reward = claim(turn, presentOf(level), goods, turn.player.level >= level);
      const progress = widget(2, WidgetType.bar, turn.player.level, level);
      return {
        ...reward,
        modelType: 2003,
        widgets: [reward.button(1), progress, text(3, 'Reach level {0}', level), rewards(4, goods)],
      };
    }),
});

const wishes = [BEAD, RARE_BEAD, FOOD[2]];

activity({
  id: 2902,
  name: 'Wish basket',
  icon: 'gift',
  modelType: 1001,
  widgets: turn => [
    scene('basket'),
    endsIn(1, turn),
    text(2, 'Tap the empty place and choose what goes into your basket.'),
  ],
  missions: turn =>
    BASKETS.map(level => {
      // Holds the id of the chosen item, or 0 while nothing is chosen. Each basket has its own
      // wish.
      const wish = tally(turn, `wish ${level}`);
      // The goods are put together from the wish as it stands now. With no wish yet they would
      // name item 0, which is why press below does not pass such a claim on.
      const reward = claim(turn, basketOf(level), `${GOLD},5000;${wish.value},2`, turn.player.level >= level);
      return {
        modelType: 2015,
        isDue: reward.isDue,
        widgets: [
          reward.button(1),
          widget(2, WidgetType.bar, turn.player.level, level),
          text(3, 'The basket of level {0}', level),
          rewards(4, `${GOLD},5000`),
          text(OptionalWidget.chosen, `1,${wish.value}`),
          text(OptionalWidget.offered, ...wishes.map(item => `1,${item},2,1`)),
        ],
        press({ ctrlIndex, aParamStr }) {
          // Any control but the chosen place means collecting, and that does nothing until a wish
          // has been made, so the reward is not used up by an empty basket.
          if (ctrlIndex !== OptionalWidget.chosen) return wish.value && reward.press();
          // A wish can be changed while the basket is due, but not before the level is reached or
          // after it is taken. The id must be one of the offered wishes, so text that is not a
          // number is ignored.
          if (reward.isDue && wishes.some(item => item === Number(aParamStr))) wish.value = Number(aParamStr);
        },
      };
    }),
});

const company = [1001, 1004, 1006];

activity({
  id: 2903,
  name: 'Old friends',
  icon: 'heart',
  modelType: 1008,
  widgets: turn => [
    scene('friends'),
    endsIn(1, turn),
    text(2, 'They once travelled together'),
    text(3, ...company.map(hero => `2,${hero},1,5`)),
    text(4, 'Find them all.'),
  ],
  missions(turn) {
    // Filtering the company, not the player's heroes, counts each of the three once however many
    // copies he has met, and keeps their order.
    const found = company.filter(model => metModels(turn.player).includes(model));
    const goods = `${RARE_BEAD},3;${DIAMONDS},300`;
    const reward = claim(turn, 'old friends', goods, found.length === company.length);
    const widgets = [
      text(1, 'The old company'),
      text(2, 'Get each of these heroes once.'),
      text(3, '{0}/{1}', found.length, company.length),
      text(4, ...company),
      rewards(5, goods),
      reward.button(6),
      text(7, '', found.join()),
    ];
    // The spread hands over isDue and press from the claim, so the mission needs no handler of its
    // own.
    return [{ ...reward, modelType: 2043, widgets }];
  },
});

activity({
  id: 2904,
  name: 'Market day',
  icon: 'apple',
  panels: [129, WELFARE_ACTIVITIES],
  modelType: 1006,
  widgets: turn => [scene('market'), endsIn(1, turn), text(2, 'New presents every day')],
  missions(turn) {
    const { level } = turn.player;
    // Returns the claim together with its goods, so that what is shown and what is given come from
    // the same item. Three pieces are given, and the day in the name opens the claim again
    // tomorrow.
    const today = (name: string, item: number) =>
      [claim(turn, `${name} ${turn.world.day}`, `${item},3`), `${item},3`] as const;
    // The three names differ, so each present of the day is taken on its own.
    const [breakfast, bread] = today('breakfast', FOOD[0]);
    const [errand, pay] = today('errand', FOOD[1]);
    const [stall, share] = today('stall', STONE);
    return [
      {
        ...breakfast,
        modelType: 2001,
        widgets: [
          text(2, 'Once a day'),
          breakfast.button(3),
          text(4, 'Breakfast at the inn'),
          rewards(5, bread),
        ],
      },
      {
        ...errand,
        modelType: 2018,
        widgets: [
          errand.button(1),
          text(2, 1, 1),
          text(3, 'Visit the market '),
          rewards(4, pay),
          text(5, Number(errand.isDue), 1),
          text(6, 'Left:'),
        ],
      },
      {
        ...stall,
        modelType: 2005,
        widgets: [
          stall.button(1),
          text(2, Math.min(level, 10), 10),
          text(3, 'Levels reached: '),
          rewards(4, share),
          text(5, 'Once a day'),
        ],
      },
      {
        modelType: 2002,
        widgets: [
          text(1, 'The next breakfast'),
          text(2, 'res/ui/activity/icon_apple.png'),
          text(3, 'Tomorrow'),
          rewards(5, bread),
        ],
      },
    ];
  },
});

/** What the days of the harvest bring. */
const harvest = [...FOOD, STONE, FOOD[2], FOOD[3]].map((item, i) => `${item},${i + 2};${GOLD},2000`);

activity({
  id: 2905,
  name: 'Week of plenty',
  icon: 'sun',
  modelType: 1111,
  widgets: turn => [
    scene('plenty'),
    endsIn(1, turn),
    text(2, 'Come every day: the share of a missed day is lost.'),
  ],
  missions(turn) {
    // After the seventh day the last share stays on show. Its name stays harvest 7 too, so on day
    // 8 or 9 it cannot be taken a second time.
    const day = Math.min(dayOf(turn), harvest.length);
    const goods = harvest[day - 1];
    // Only the current day gets a claim, under its own name. The seven missions that follow merely
    // list the shares and have no press, so an earlier day cannot be made up for.
    const reward = claim(turn, `harvest ${day}`, goods);
    const today = [text(2, 'Day {0}', day), reward.button(3), text(4, 'Today’s reward'), rewards(5, goods)];
    return [
      { ...reward, modelType: 2001, widgets: today },
      ...harvest.map((share, i) => ({
        modelType: 2022,
        missionType: i + 1,
        widgets: [rewards(1, share), text(2, 'Day {0}', i + 1)],
      })),
    ];
  },
});

activity({
  id: 2906,
  name: 'Lantern night',
  icon: 'lantern',
  modelType: 1015,
  widgets: turn => [scene('lantern'), endsIn(1, turn)],
  missions(turn) {
    // One claim a day; isDue also feeds the text, which counts 1 lantern before it is taken and 0
    // after.
    const reward = claim(turn, `lantern ${turn.world.day}`, `${DIAMONDS},20`);
    return [
      {
        ...reward,
        modelType: 10010,
        widgets: [reward.button(1), text(2, 'Lanterns to light tonight: {0}', Number(reward.isDue))],
      },
    ];
  },
});

activity({
  id: 2907,
  name: 'Wishing well',
  icon: 'drop',
  modelType: 1002,
  widgets: turn => [
    scene('well'),
    endsIn(1, turn),
    text(2, 'Once a day the well grants 3000 gold.'),
    text(3, tally(turn, `well ${turn.world.day}`).value ? 'Come back tomorrow.' : 'It is waiting for you.'),
    text(4, 'Make a wish'),
    text(5, 'Somebody has to empty it now and then.'),
  ],
  press(turn) {
    // The name must match the one the widgets read, or the text would go on saying that the well
    // is waiting.
    const wish = claim(turn, `well ${turn.world.day}`, `${GOLD},3000`);
    // Its button is always live.
    if (wish.isDue) wish.press();
    else refuse(turn);
  },
});

activity({
  id: 2908,
  name: 'Town crier',
  icon: 'horn',
  panels: [129, 1298],
  modelType: 1003,
  widgets(turn) {
    // This name carries no day, so unlike the well the crier does not open again the next morning.
    const isSaid = !!tally(turn, 'password').value;
    return [
      scene('crier'),
      text(1, 'Say the word of the week, and the crier pays.'),
      missionButton(2, isSaid ? 3 : 1, isSaid ? 'Said' : 'Say it'),
      text(3, 'Marmalade'),
    ];
  },
  // No check is needed before the press, since a claim that has been taken ignores it.
  press: turn => claim(turn, 'password', `${DIAMONDS},50`).press(),
});

const ALTAR = 101;

activity({
  id: 2909,
  name: 'Guests of honour',
  icon: 'crown',
  modelType: 1016,
  widgets: turn => [scene('guests'), endsIn(10, turn), text(20, '1006,1007,1011,1012')],
  // There is nothing to claim here. The mission has no press, and only carries the altar's number
  // in its second widget.
  missions: () => [{ modelType: 2039, widgets: [missionButton(1, 2, 'To the altar'), text(2, ALTAR)] }],
});

activity({
  id: 2910,
  name: 'Altar feast',
  icon: 'scroll',
  modelType: 1115,
  widgets: turn => [
    scene('feast'),
    text(5, 'The altar is decked with flowers. A good day to call a hero!'),
    endsIn(10, turn),
  ],
  missions: () => [{ modelType: 2027, widgets: [missionButton(1, 2, 'To the altar'), text(2, ALTAR)] }],
});

/**
 * The id of the stalls in offers.ts; the two must change together.
 */
const FAIR_STALLS = 2921;
const FORGE = 502;

/** Posters whose one button leads to an activity or to a function. */
for (const [id, name, icon, place, modelType, missionType, title] of [
  [2911, 'To the fair', 'coins', 'fair', 1011, FAIR_STALLS, 'To the stalls'],
  [2912, 'Smiths’ week', 'star', 'smithy', 1013, FORGE, 'To the forge'],
] as const)
  activity({
    id,
    name,
    icon,
    modelType,
    widgets: turn => [scene(place), endsIn(1, turn)],
    // The destination travels as the missionType, an activity for the first poster and a function
    // for the second.
    missions: () => [{ modelType: 10010, missionType, widgets: [missionButton(1, 2, title)] }],
  });
