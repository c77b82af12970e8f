/*
 * Works out a player's office from the campaign stage he has done, and keeps a level for each mark
 * by its position. The office is computed afresh wherever it is needed, so it can't drift from the
 * campaign. Office and marks both add attribute strings to the heroes' bonuses. Entering sends the
 * marks and notes the office in a map; settling compares against that note and sends an office
 * only when it has changed.
 */
import { q_imprint, q_imprintlevel, q_office } from '../../src/data/config/achieveProtoManager';
import {
  ReqTruncheonMarkActiveMsg,
  ReqTruncheonMarkUpgardeMsg,
  ResTruncheonMarkActiveMsg,
  ResTruncheonMarkInfoMsg,
  ResTruncheonMarkUpgardeMsg,
  TruncheonMarkBean,
} from '../../src/protocol/items';
import { ResTruncheonUpdateInfoMsg } from '../../src/protocol/player';
import { HIGHEST_MARK } from '../content/profile';
import { stages } from '../content/stages';
import { doneStage } from './campaign';
import { on, onEnter, onSettle } from './handlers';
import { fightBonus, sharedBonus } from './heroes';
import { inSide } from './matches';
import { inRole } from './people';
import { keep, type Player } from './player';
import { inRecord } from './record';
import { forVeteran } from './veteran';
import { pay } from './wallet';

/** Levels of the marks by position. */
const marks = keep('marks', () => ({}) as Record<number, number>);
/** The office that the client of a player knows. */
const told = new WeakMap<Player, number>();

/** The campaign brings it. Each office stands for a stage. */
const officeAt = (stage: number) => q_office.values().filter(({ q_stage }) => q_stage <= stage).length;
const officeOf = (player: Player) => officeAt(doneStage(player));

// The level picks the row and the position picks the column: position 2 at level 4 reads q_attrs2
// of row 4. The lookups are done before the inner function is returned, so calling that one again
// only joins them.
sharedBonus(player => {
  const attributes = Object.entries(marks(player)).map(
    ([pos, level]) => q_imprintlevel.get(level)?.[`q_attrs${Number(pos)}`] ?? '',
  );
  return () => attributes.join(';');
});

fightBonus(player => q_office.find(officeOf(player))?.q_attrs ?? '');
inSide(player => ({ guanzhiLv: officeOf(player) }));
inRecord(player => ({ guanzhiLv: officeOf(player), guanzhistage: doneStage(player) }));

export const markLevels = (player: Player) =>
  Object.values(marks(player)).reduce((sum, level) => sum + level, 0);

/** Neighbours have come about a stage for each level. */
const shownStage = (player: Player) =>
  player.account ? doneStage(player) : (stages[player.level] ?? stages.at(-1)!).id;

// The rank follows the shown stage and not officeOf, so that a neighbour's office agrees with the
// stage that his level stands for.
inRole(player => {
  const stageId = shownStage(player);
  return { stageId, officeRank: officeAt(stageId), totalMarkLv: markLevels(player) };
});

forVeteran(({ player }) => {
  Object.assign(marks(player), { 1: 4, 2: HIGHEST_MARK });
});

onEnter(({ player, send }) => {
  // Without this note the first settling would find nothing to compare with and send the office as
  // news.
  told.set(player, officeOf(player));
  const all = Object.entries(marks(player));
  send(
    new ResTruncheonMarkInfoMsg({
      marks: all.map(([pos, level]) => new TruncheonMarkBean({ pos: Number(pos), level })),
    }),
  );
});

onSettle(({ player, send }) => {
  const guanzhiLv = officeOf(player);
  if (told.get(player) === guanzhiLv) return;
  told.set(player, guanzhiLv);
  send(new ResTruncheonUpdateInfoMsg({ guanzhiLv, guanzhistage: doneStage(player) }));
});

on(ReqTruncheonMarkActiveMsg, ({ player, send }, { pos }) => {
  const row = q_imprint.get(pos);
  // An active mark has at least level 1, so any level here means that it was activated before.
  if (!row || row.q_open > officeOf(player) || marks(player)[pos]) return;
  marks(player)[pos] = 1;
  send(new ResTruncheonMarkActiveMsg({ mark: new TruncheonMarkBean({ pos, level: 1 }) }));
});

on(ReqTruncheonMarkUpgardeMsg, (turn, { pos }) => {
  const level = marks(turn.player)[pos];
  const cost = q_imprintlevel.get(level)?.[`q_upgrate${pos}`];
  // The present level's row holds the price of the next: going from 3 to 4 costs what row 3 says,
  // and row 4 must exist. Paying comes last, so a mark at the top level costs nothing.
  if (!cost || !q_imprintlevel.get(level + 1) || !pay(turn, cost)) return;
  marks(turn.player)[pos] = level + 1;
  turn.send(new ResTruncheonMarkUpgardeMsg({ mark: new TruncheonMarkBean({ pos, level: level + 1 }) }));
});
