/*
 * Holds a vote of two questions that are answered together, once, for a reward. The ballot comes
 * as one string, is checked as a whole and is then stored as one tally for each question. The
 * missions read those tallies back to show the player's own choice and to add it to the counts.
 */
import { DIAMONDS } from '../../content/items';
import type { Turn } from '../handlers';
import { award } from '../wallet';
import { picture } from './prizes';
import { activity, tally } from './running';
import { endsIn, missionButton, stateOf, text } from './widgets';

const THANKS = `${DIAMONDS},50`;
/** With the votes of the others. */
const questions: readonly (readonly [question: string, options: Record<string, number>])[] = [
  [
    'Who should light the festival’s bonfire?',
    { 'The knight': 412, 'The archer': 655, 'Anybody but the dragon': 238 },
  ],
  ['What is to be served afterwards?', { 'Mushroom soup': 301, 'Honey cakes': 870, 'More honey cakes': 134 }],
];

/**
 * Questions and options count from 1, which leaves 0 free to mean no answer yet.
 */
const answerOf = (turn: Turn, question: number) => tally(turn, `vote ${question}`);

function vote(turn: Turn, ballot: string): void {
  // A ballot "1&2|2&1" picks option 2 for question 1 and option 1 for question 2.
  const answers = new Map(ballot.split('|').map(pair => pair.split('&').map(Number) as [number, number]));
  // A missing answer looks up place -1, which finds no option, just as a number that is too high
  // does. One bad answer turns down the whole ballot.
  const isWhole = questions.every(([, options], i) => Object.keys(options)[(answers.get(i + 1) ?? 0) - 1]);
  // The first answer can speak for all of them, since they are stored together.
  if (!isWhole || answerOf(turn, 1).value) return;
  for (const i of questions.keys()) answerOf(turn, i + 1).value = answers.get(i + 1)!;
  award(turn, THANKS);
}

activity({
  id: 3108,
  name: 'Town vote',
  icon: 'letter',
  tab: 3,
  modelType: 1029,
  widgets: turn => [
    picture(0, 'vote'),
    endsIn(1, turn),
    text(2, 'The mayor wants to know. Everybody who votes gets 50 diamonds.'),
  ],
  missions(turn) {
    const hasVoted = answerOf(turn, 1).value > 0;
    return [
      {
        modelType: 2074,
        isDue: !hasVoted,
        widgets: [missionButton(1, stateOf(true, hasVoted), hasVoted ? 'Thank you' : 'Vote')],
        press: ({ aParamStr }) => vote(turn, aParamStr),
      },
      ...questions.map(([question, options], i) => {
        // A vote for option 2 of the first question shows 656 instead of 655; the constant itself
        // stays as it is.
        const own = answerOf(turn, i + 1).value;
        return {
          modelType: 2075,
          widgets: [
            text(1, i + 1),
            text(2, question),
            text(
              3,
              Object.keys(options)
                .map((option, k) => `${k + 1}&${option}`)
                .join('|'),
            ),
            text(
              4,
              '',
              Object.values(options)
                .map((votes, k) => `${k + 1},${votes + Number(own === k + 1)}`)
                .join(';'),
            ),
            text(5, own),
          ],
        };
      }),
    ];
  },
});
