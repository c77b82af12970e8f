/*
 * Lets lent heroes fight their way through a row of stages, each of which opens when the one
 * before it is passed. Pressing a stage calls join, which sends the heroes and their troop and
 * prepares the fight; pressing the won control ends the fight. The win callback then decides on
 * the reward and raises the ladder stages tally, the only progress that is kept. A separate
 * message tells what the player's own heroes would be worth at trial strength.
 */
import { q_god } from '../../../src/data/config/godTables';
import { getNewPictorialInfo } from '../../../src/data/gods/godRecordCopies';
import { AssistKey } from '../../../src/data/nodes/gods/assisGodsDataNode';
import { TroopIndex } from '../../../src/data/troops/troopIndex';
import {
  ActTrialGodBean,
  ReqActTrialGodInfoMsg,
  ResActTrialGodInfoMsg,
} from '../../../src/protocol/activities';
import { ResAssisGodsInfoMsg } from '../../../src/protocol/assistGods';
import { ResEditGodTroopMsg } from '../../../src/protocol/troops';
import { DIAMONDS, GOLD } from '../../content/items';
import { zoneId } from '../../content/zones';
import { BEAD, STONE } from '../activities/missions';
import { activity, type Mission, tally } from '../activities/running';
import { endsIn, rewards, scene, text } from '../activities/widgets';
import { endFight, prepareFight } from '../fights';
import { on, type Turn } from '../handlers';
import { abilityOf, camp, details, findHero, type Hero, newHero, trialHeroIds } from '../heroes';
import { elvesOf } from '../matches';
import { GAMES_TAB } from './common';

const ACTIVITY = 3152;
const TROOP = TroopIndex.godTrialActivity;
const LENT_IDS = [3_152_001n, 3_152_002n];
const Press = { join: 1, won: 8 } as const;

/** Name, group of monsters, their level, the reward. */
const STAGES = [
  ['The gate', 1, 60, `${GOLD},8000;${STONE},10`],
  ['The yard', 2, 100, `${GOLD},9000;${STONE},20`],
  ['The stairs', 3, 140, `${DIAMONDS},50;${STONE},30`],
  ['The hall', 4, 180, `${DIAMONDS},80;${BEAD},1`],
  ['The gallery', 5, 220, `${DIAMONDS},100;${BEAD},2`],
  ['The throne', 104, 250, `${DIAMONDS},300;${BEAD},5`],
] as const;
/** Before the first stage: the guest, then the player. */
const TALK = ['Two of us will fight for you today. Watch closely!', 'Then lead the way.'];

for (const id of LENT_IDS) trialHeroIds.add(id);

const passed = (turn: Turn) => tally(turn, 'ladder stages');

/**
 * Builds a new hero with the same id and model, so one of the player's own keeps his real level
 * and stars.
 */
function onTrial({ id, model, breaks }: Hero): Hero {
  const { starCnt, level, breakcnt } = getNewPictorialInfo(id, model, 15, 330, breaks, 0);
  return { ...newHero(id, model, level), stars: starCnt, breaks: breakcnt };
}

function join(turn: Turn, stage: number, reward: string): void {
  const { troops } = camp(turn.player);
  // Sorts by initial stars, highest first, with missing values as 0; the first two models become
  // the lent heroes.
  const best = q_god
    .keys()
    .toSorted((a, b) => (q_god.get(b)?.q_initStar ?? 0) - (q_god.get(a)?.q_initStar ?? 0));
  const gods = LENT_IDS.map((id, i) => details(onTrial(newHero(id, best[i]))));
  // Fills the troop only if no place in it is taken, so an arrangement the player has made
  // survives the next stage.
  if (!troops[TROOP]?.some(Boolean)) troops[TROOP] = [...LENT_IDS, 0n, 0n, 0n];
  turn.send(
    new ResAssisGodsInfoMsg({ key: AssistKey.trial, skey: [ACTIVITY], abilitys: elvesOf({ gods }) }),
    new ResEditGodTroopMsg({ index: TROOP, godIds: troops[TROOP] }),
  );
  // Winning stage 3 with two passed sets the tally to 3 and pays. Winning stage 2 again with three
  // passed returns an empty reward and leaves the tally alone.
  const win = () => {
    // A fight may outlast the round, and the stages before it are to be passed anew.
    if (passed(turn).value !== stage - 1) return '';
    passed(turn).value = stage;
    return reward;
  };
  prepareFight(turn, { zone: zoneId('copyActivityTryGod'), place: stage, win, namesHeroes: true }, [TROOP]);
}

/**
 * Widgets are numbered from 1 by their position, so inserting a value moves all those after it.
 */
const numbered = (values: readonly (string | number)[]) => values.map((value, i) => text(i + 1, value));

/**
 * The fourth and fifth values are the stages before and after: 2 and 4 for stage 3. The first has
 * 0 before it and the last 0 after it.
 */
const stageMissions = (turn: Turn): Mission[] =>
  STAGES.map(([name, group, level, reward], before) => ({
    modelType: 2126,
    widgets: [
      ...numbered([before + 1, name, 0, before, before + 1 < STAGES.length ? before + 2 : 0]),
      rewards(6, reward),
      text(7, `${group},${level},1`),
    ],
    // Any control but won counts as joining. The third stage needs two passed, and stages already
    // passed stay open for another fight.
    press({ ctrlIndex }) {
      if (ctrlIndex === Press.won) endFight(turn, true);
      else if (passed(turn).value >= before) join(turn, before + 1, reward);
    },
  }));

/**
 * Built once at load, since nothing in these lines depends on the player.
 */
const talkMissions = TALK.map((line, i) => ({
  modelType: 2127,
  widgets: numbered([1, 1, i + 1, i ? 0 : 2, i ? 0 : 1, i, 'knight', i ? '{0}' : 'The guest', line]),
}));

activity({
  id: ACTIVITY,
  name: 'Guest trial',
  icon: 'helmet',
  tab: GAMES_TAB,
  modelType: 1026,
  // The last widget lists the passed stages by number, such as 1,2,3 after three, and is empty
  // before the first win.
  widgets: turn => [
    scene('ladder'),
    endsIn(1, turn),
    text(2, 'Two guests fight at your side, with twice their health and half again their attack.'),
    text(3, '2,2;10,1.5'),
    text(4, 90),
    text(1006, '', Array.from({ length: passed(turn).value }, (_, i) => i + 1).join()),
  ],
  missions: turn => [...stageMissions(turn), ...talkMissions],
});

on(ReqActTrialGodInfoMsg, ({ player, send }, { godIds }) => {
  // An id the player doesn't own is left out, so the reply can be shorter than the request; each
  // entry carries its godId to be matched by.
  const godAbilityInfos = godIds.flatMap(godId => {
    const hero = findHero(player, godId);
    return hero ? new ActTrialGodBean({ godId, abilityInfo: abilityOf(onTrial(hero)) }) : [];
  });
  send(new ResActTrialGodInfoMsg({ godAbilityInfos }));
});
