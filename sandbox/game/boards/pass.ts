/*
 * Runs a pass whose level follows from the number of medals the player holds. Medals come from
 * daily tasks or are bought for diamonds, and every hundred opens a level with a free and a golden
 * reward. Whether a reward is open is decided in dueRewards, which serves both the claim buttons
 * and the list of unclaimed goods. A tally for each level and track marks what has been taken.
 */
import { ButtonState } from '../../../src/data/nodes/activities/activityKinds';
import { BoardItem } from '../../content/boards';
import { DIAMONDS, GOLD } from '../../content/items';
import { BEAD, claim, pack, RARE_BEAD, STONE } from '../activities/missions';
import { activity, dayOf, type Mission, onRound, tally } from '../activities/running';
import { endsIn, missionButton, rewards, text } from '../activities/widgets';
import type { Turn } from '../handlers';
import { leftOver } from '../leftovers';
import { onDayOver } from '../tasks/deeds';
import { amountOf, award, pay } from '../wallet';
import { banner } from './common';

const GOLDEN = 'golden pass';
const GOLDEN_GIFT = `${DIAMONDS},500;${RARE_BEAD},2`;
const POINTS = { goods: `${BoardItem.medal},100`, price: `${DIAMONDS},50`, fromDay: 2 } as const;
/**
 * The first two values are the track plus one, which claimRewards relies on when it subtracts 1.
 */
const Claim = { free: 1, advanced: 2, all: 3 } as const;
const RANKINGS_FUNCTION = 131;

/** They are the first missions, so a level's number is its mission's index. */
const LEVELS = Array.from({ length: 12 }, (_, i) => ({
  level: i + 1,
  points: 100 * (i + 1),
  tracks: [
    i % 2 ? `${STONE},${10 * (i + 1)}` : `${GOLD},${2000 * (i + 1)}`,
    `${DIAMONDS},${50 + 10 * i};${i % 4 === 3 ? RARE_BEAD : BEAD},1`,
  ],
}));

const score = ({ player }: Turn) => amountOf(player, BoardItem.medal);
// The score is an amount of an item and not a tally, so it has to be paid away here; otherwise old
// medals would open levels in the new round.
onRound(turn => void pay(turn, `${BoardItem.medal},${score(turn)}`));
const taken = (turn: Turn, level: number, track: number) => tally(turn, `pass ${level} ${track}`);

/**
 * With 250 medals levels 1 and 2 are open, which makes up to four rewards. Track 1 needs the
 * golden pass, and rewards passed over before it was bought become due afterwards.
 */
const dueRewards = (turn: Turn) =>
  LEVELS.filter(({ points }) => points <= score(turn))
    .flatMap(({ level, tracks }) => tracks.map((goods, track) => ({ level, track, goods })))
    .filter(({ level, track }) => !taken(turn, level, track).value && (!track || tally(turn, GOLDEN).value));

/**
 * Control 2 with level 3 wanted picks only the golden reward of level 3; with Claim.all the wanted
 * level is ignored.
 */
function claimRewards(turn: Turn, ctrlIndex: number, wanted: number): void {
  const due = dueRewards(turn).filter(
    ({ level, track }) => ctrlIndex === Claim.all || (level === wanted && track === ctrlIndex - 1),
  );
  // The list is fixed before this loop, so marking rewards as taken doesn't remove them from the
  // award that follows.
  for (const { level, track } of due) taken(turn, level, track).value = 1;
  if (due.length) award(turn, due.map(({ goods }) => goods).join(';'));
}

function levelMissions(turn: Turn): Mission[] {
  return LEVELS.map(({ level, points, tracks }) => ({
    modelType: 2130,
    isDue: points <= score(turn) && !taken(turn, level, 0).value,
    widgets: [
      text(1, level, points),
      rewards(2, tracks[0]),
      rewards(3, tracks[1]),
      text(4, taken(turn, level, 0).value, taken(turn, level, 1).value),
    ],
  }));
}

function buttonMissions(turn: Turn): Mission[] {
  // The pack goes by the same name as the tally that dueRewards checks for the golden track, so
  // both must use GOLDEN.
  const golden = pack(turn, GOLDEN, 999, GOLDEN_GIFT);
  return [
    {
      modelType: 2131,
      widgets: Object.values(Claim).map(ctrlIndex =>
        missionButton(ctrlIndex, ButtonState.ready, 'Claim all'),
      ),
      press: ({ ctrlIndex, attachParam }) => claimRewards(turn, ctrlIndex, attachParam),
    },
    {
      ...golden,
      modelType: 2132,
      widgets: [golden.button(1), text(2, banner('crown')), rewards(3, GOLDEN_GIFT)],
    },
    {
      modelType: 2133,
      widgets: [
        missionButton(1, ButtonState.ready, 'Buy'),
        text(2, POINTS.fromDay),
        rewards(3, POINTS.goods),
        rewards(4, POINTS.price),
      ],
      // The parameter is the number of packs: 3 cost 150 diamonds and bring 300 medals. Zero and
      // negative numbers are refused before anything is paid.
      press({ attachParam: times }) {
        if (times > 0 && dayOf(turn) >= POINTS.fromDay && pay(turn, POINTS.price, times))
          award(turn, POINTS.goods, times);
      },
    },
  ];
}

/** The place of the task for which dice are thrown. */
const THROWS = 2;

function taskMissions(turn: Turn): Mission[] {
  const { level } = turn.player;
  // The order matters, as THROWS picks a task by its place. The throws are read from the dated
  // tally that dice.ts raises.
  const tasks = [
    ['Look in today', 1, 1, 150, 0],
    ['Be level 30', level, 30, 100, RANKINGS_FUNCTION],
    ['Throw the dice three times', tally(turn, `throws ${turn.world.day}`).value, 3, 100, 1293],
    ['Be level 300', level, 300, 200, 0],
  ] as const;
  return tasks.map(([desc, done, goal, points, link]) => {
    const goods = `${BoardItem.medal},${points}`;
    // The description is part of the claim's name, so rewording a task would open it for a second
    // claim on the same day.
    const reward = claim(turn, `pass ${desc} ${turn.world.day}`, goods, done >= goal);
    // With 2 of 3 throws the button leads to the link; once the goal is met, or where the link is
    // 0, it is the claim button.
    const button = link && done < goal ? missionButton(3, ButtonState.notYet, 'Go') : reward.button(3);
    const widgets = [
      text(1, desc),
      text(2, Math.min(done, goal), goal),
      button,
      rewards(4, goods),
      text(5, link),
    ];
    return { ...reward, modelType: 2134, widgets };
  });
}

activity({
  id: 3156,
  name: 'Star pass',
  icon: 'ticket',
  modelType: 1030,
  widgets: turn => [
    text(0, banner('ticket')),
    endsIn(1, turn),
    text(2, 'Star pass', 'Tasks earn stars. Every hundred stars reach a level, with its rewards.'),
    text(3, BoardItem.medal, score(turn), dayOf(turn)),
    text(4, 'Go golden', 'Buy stars'),
    text(5, 'Tasks', banner('scroll'), 1, 'The tasks begin anew every day.'),
  ],
  missions: turn => [...levelMissions(turn), ...buttonMissions(turn), ...taskMissions(turn)],
  unclaimed: turn => dueRewards(turn).map(({ goods }) => goods),
});

// The other tasks ask for nothing that has to be done on the day.
onDayOver(turn => {
  // The claim's name holds the day, so stars earned but not taken would be out of reach on the
  // next day. They go to leftOver instead.
  const throws = taskMissions(turn)[THROWS];
  throws.take?.(stars => leftOver(turn.player, 'Star pass', [stars]));
});
