import { VETERAN } from '../../sandbox/game/veteran';
import { SECOND } from '../../src/framework/utils/durations';
import { outside, play } from '../headless';
import { another } from '../otherServer/alterations';
import { Courier } from '../otherServer/courier';
import { also, type Difference, differences, except, look, takenBack } from './seen';
import type { Opening, Visits } from './visits';

/** Frames after which a screen stands, though nothing has been answered. */
const ENTRANCE = 45;
/** So often screens ask for what grows by itself, such as spirit. */
const GROWTH = 6 * SECOND;

const courier = new Courier();

/**
 * Opens screens one after the other as a player does who has just logged in on a slow line, and gives what the last one
 * says and takes back when the server has told. He gets no further before what lies under it has been told.
 */
export async function untrueAtFirst(visits: Visits, openings: readonly Opening[]): Promise<Difference[]> {
  const found = await openSlowly(visits, openings, true);
  if (!found.length) return found;
  // What comes and goes with every opening, and what was drawn by lot.
  const usual = await openSlowly(visits, openings, false);
  return also(await openSlowly(visits, openings, true), except(usual, found));
}

/** The server tells other counts than usual: else nobody sees what is said to whoever has what a client takes for granted. */
async function openSlowly(visits: Visits, openings: readonly Opening[], isSlow: boolean) {
  courier.change = { alter: another };
  try {
    return await openAndLook(visits, openings, isSlow);
  } finally {
    courier.change = undefined;
    courier.takeHeard();
  }
}

async function openAndLook(visits: Visits, openings: readonly Opening[], isSlow: boolean) {
  if (isSlow) visits.holdAnswers();
  visits.player = await play({ account: VETERAN });
  for (const [i, show] of openings.entries()) {
    if (i) {
      outside.release();
      await visits.settle();
      if (isSlow) visits.holdAnswers();
    }
    show();
    await visits.frames(ENTRANCE);
  }
  const early = look();
  outside.release();
  await visits.rest();
  const told = look();
  const found = takenBack(early, told);
  if (!found.length) return found;
  await visits.player.wait(GROWTH);
  return except(differences(told, look()), found);
}
