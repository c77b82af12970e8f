/*
 * Plays a season forward in fixed steps of its own clock and moves it from stage to stage until
 * the result is announced. Whoever needs the season asks currentSeason, which first catches up
 * with the world's clock and begins the season that the calendar wants if none runs. A running
 * season also wakes itself by a timer, and each settled turn plays it on. Within a step the stage
 * changes first, then troops arrive, robots act, tasks are reported and the storm strikes.
 */
import * as rules from '../../../src/data/config/battleRoyale/rules';
import {
  q_battleroyal_warning,
  q_battleroyale_stage,
  Setting,
} from '../../../src/data/config/battleRoyale/tables';
import * as wire from '../../../src/protocol/battleRoyale';
import { button, timetable } from '../buttons';
import { onSettle } from '../handlers';
import type { World } from '../world';
import { arrive, finishMining } from './fights';
import { eliminate } from './marches';
import { crown } from './rankings';
import { letRobotsAct, populate, provoke } from './robots';
import { type Castle, newSeason, OPENING_TIME, type Season, seasonOf } from './season';
import { reportTasks } from './tasks';
import { changeResource } from './views';

// How a season runs. The calendar starts one, and so does the page /sandbox.

const { Stage } = rules;
const GROUP = 'Battle of islands';
const STEP = 250;

const duration = () => 1000 * rules.bigStageEnd(Infinity);

/** When the calendar next starts a season, from that moment on. */
function plannedStart(world: World, from: number): number {
  // Seconds are rounded up, so the start never lies before the given moment. The zone shifts only
  // the question to the calendar; the wait it answers with is added to the plain time.
  const seconds = Math.ceil(from / 1000);
  return 1000 * (seconds + rules.secondsToNextSeason(seconds + world.zone / 1000));
}

/** The season that runs, played up to this moment. */
export function currentSeason(world: World): Season | undefined {
  return playedOn(seasonOf(world)) ?? playedOn(planned(world));
}

function playedOn(season: Season | undefined): Season | undefined {
  // Whole steps only: with the season at 1000 and the world at 1600, it plays to 1250 and 1500 and
  // leaves the last 100 ms for a later call.
  while (season && season.stage !== Stage.announced && season.now + STEP <= season.world.now()) step(season);
  return season?.stage === Stage.announced ? undefined : season;
}

/** The one that the calendar wants now, if none was played since. The clock may have been moved into its midst. */
function planned(world: World): Season | undefined {
  // Looking from one season's length ago finds a start whose season would still run now; if there
  // is none, it finds the next one to come.
  const start = plannedStart(world, world.now() - duration());
  const isPlayed = (seasonOf(world)?.now ?? 0) >= start;
  return !isPlayed && world.now() >= start - OPENING_TIME ? begin(world, start) : undefined;
}

export function seasonInfo(world: World): wire.ResBRSeasonInfoMsg {
  const running = currentSeason(world);
  const startTime = running?.startTime ?? plannedStart(world, world.now());
  const season = new wire.BRSeasonBean({
    stageMId: running?.stage ?? Stage.announced,
    startTime: BigInt(startTime),
    endTime: BigInt(startTime + duration()),
    hadPreRank: 1,
  });
  return new wire.ResBRSeasonInfoMsg({ season });
}

function begin(world: World, startTime: number): Season {
  const season = newSeason(world, startTime);
  announce(season, Stage.opening);
  const tick = () => {
    // The timer stops by itself once the season is over or another one has taken its place.
    if (currentSeason(world) === season) world.machine.after(STEP, tick);
  };
  // Called directly, not by the timer, so a season begun late is caught up before it is returned.
  tick();
  return season;
}

function step(season: Season): void {
  season.now += STEP;
  if (season.now >= season.stageEnd) nextStage(season);
  if (!season.isPlaying) return;
  // A troop may be sent home by one that comes before it.
  for (const troop of [...season.troops]) {
    // An earlier troop in this loop may have got this one dismissed. It then has neither march nor
    // mining and is passed over.
    if (troop.march && troop.march.endTime <= season.now) arrive(season, troop, troop.march);
    else if (troop.mining && troop.mining.end <= season.now) finishMining(season, troop);
  }
  // True in one step of each period: for 1 second, 1000 ms after the start leaves 0 and is due,
  // 1250 leaves 250 and isn't.
  const isDue = (seconds: number) => (season.now - season.startTime) % (1000 * seconds) < STEP;
  if (isDue(1)) letRobotsAct(season);
  reportTasks(season);
  if (isDue(rules.settingNumbers(Setting.stormPeriod)[0]))
    for (const castle of season.standing) weather(season, castle);
}

function nextStage(season: Season): void {
  const next = q_battleroyale_stage.values().find(row => row.q_id > season.stage);
  // The stage is still the old one here, so the robots come exactly when the opening ends.
  if (season.stage === Stage.opening) populate(season);
  if (next) {
    announce(season, next.q_id);
    return;
  }
  // Set before the prizes go out, so that a call of currentSeason during crown plays no further
  // steps of this season.
  season.stage = Stage.announced;
  crown(season);
  announce(season, Stage.announced);
}

function announce(season: Season, stageMId: number): void {
  season.stage = stageMId;
  season.world.tellAll(new wire.NotifyBRStageMsg({ stageMId, startTime: BigInt(season.startTime) }));
}

/** Buffs run out, and the storm takes its toll. */
function weather(season: Season, castle: Castle): void {
  for (const buff of castle.buffs) buff.expiredTimes = buff.expiredTimes.filter(time => time > season.now);
  castle.buffs = castle.buffs.filter(buff => buff.expiredTimes.length);
  const area = rules.getAreaId(castle.point.x, castle.point.y);
  // Areas with a number above the danger level of the stage are spared.
  if (area > rules.dangerLevel(season.stage)) return;
  const toll = q_battleroyal_warning
    .values()
    .find(row => row.q_deduct_res && row.q_player_area.includes(String(area)));
  changeResource(season, castle, -(toll?.q_deduct_res ?? 0), rules.BY_STORM);
  if (!castle.resource) eliminate(season, castle);
}

onSettle(({ world }) => currentSeason(world));

const ownCastles = (world: World) =>
  [...world.connections].flatMap(
    ({ player }) => (player && currentSeason(world)?.standingCastle(player.id)) ?? [],
  );

function castleButton(title: string, act: (season: Season, castle: Castle) => void): void {
  button(
    GROUP,
    title,
    world => {
      for (const castle of ownCastles(world)) {
        // Asked anew for each castle, since the act on the one before may have ended the season.
        const season = currentSeason(world);
        if (season) act(season, castle);
      }
    },
    world => !ownCastles(world).length && 'Nobody who plays just now has a castle in a battle.',
  );
}

// The start goes into a BigInt, which throws on a fraction, so the time is rounded down.
button(GROUP, 'Start a battle of islands', world => begin(world, Math.floor(world.now()) + OPENING_TIME));
timetable('the battle of islands', world => {
  const season = currentSeason(world);
  // One step past the end of the stage, because the season's clock may lag behind the world's by
  // almost a step.
  return season ? season.stageEnd + STEP : plannedStart(world, world.now()) - OPENING_TIME;
});
castleButton('Crystal for my castle', (season, castle) => changeResource(season, castle, 1000));
castleButton('An attack on my castle', provoke);
castleButton('My castle falls', eliminate);
castleButton('My castle wins', (season, castle) => {
  for (const other of season.standing) if (other !== castle) eliminate(season, other);
  // Stages are skipped without waiting for their ends; the last call crowns the winner.
  while (season.isPlaying) nextStage(season);
});
