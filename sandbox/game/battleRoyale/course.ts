import * as rules from '../../../src/data/config/battleRoyale/rules';
import {
  q_battleroyal_warning,
  q_battleroyale_stage,
  Setting,
} from '../../../src/data/config/battleRoyale/tables';
import * as wire from '../../../src/protocol/battleRoyale';
import { button, playerButton, timetable } from '../buttons';
import { onSettle } from '../handlers';
import type { World } from '../world';
import { arrive, finishMining } from './fights';
import { eliminate } from './marches';
import { crown } from './rankings';
import { letRobotsAct, populate, provoke } from './robots';
import { type Castle, newSeason, type Season, seasonOf } from './season';
import { reportTasks } from './tasks';
import { changeResource } from './views';

// How a season runs. Only the page /sandbox starts one.

const { Stage } = rules;
const GROUP = 'Battle of islands';
const OPENING_TIME = 10_000;
const STEP = 250;

/** The season that runs, played up to this moment. */
export function currentSeason(world: World): Season | undefined {
  const season = seasonOf(world);
  while (season && season.stage !== Stage.announced && season.now + STEP <= world.now()) step(season);
  return season?.stage === Stage.announced ? undefined : season;
}

export function seasonInfo(world: World): wire.ResBRSeasonInfoMsg {
  const running = currentSeason(world);
  const now = Math.floor(world.now() / 1000);
  const startTime = running?.startTime ?? 1000 * (now + rules.secondsToNextSeason(now));
  const season = new wire.BRSeasonBean({
    stageMId: running?.stage ?? Stage.announced,
    startTime: BigInt(startTime),
    endTime: BigInt(startTime + 1000 * rules.bigStageEnd(Infinity)),
    hadPreRank: 1,
  });
  return new wire.ResBRSeasonInfoMsg({ season });
}

function start(world: World): void {
  const season = newSeason(world, Math.floor(world.now()) + OPENING_TIME);
  announce(season, Stage.opening);
  const tick = () => {
    if (currentSeason(world) === season) world.machine.after(STEP, tick);
  };
  tick();
}

function step(season: Season): void {
  season.now += STEP;
  if (season.now >= season.stageEnd) nextStage(season);
  if (!season.isPlaying) return;
  // A troop may be sent home by one that comes before it.
  for (const troop of [...season.troops]) {
    if (troop.march && troop.march.endTime <= season.now) arrive(season, troop, troop.march);
    else if (troop.mining && troop.mining.end <= season.now) finishMining(season, troop);
  }
  const isDue = (seconds: number) => (season.now - season.startTime) % (1000 * seconds) < STEP;
  if (isDue(1)) letRobotsAct(season);
  reportTasks(season);
  if (isDue(rules.settingNumbers(Setting.stormPeriod)[0]))
    for (const castle of season.standing) weather(season, castle);
}

function nextStage(season: Season): void {
  const next = q_battleroyale_stage.values().find(row => row.q_id > season.stage);
  if (season.stage === Stage.opening) populate(season);
  if (next) {
    announce(season, next.q_id);
    return;
  }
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
  if (area > rules.dangerLevel(season.stage)) return;
  const toll = q_battleroyal_warning
    .values()
    .find(row => row.q_deduct_res && row.q_player_area.includes(String(area)));
  changeResource(season, castle, -(toll?.q_deduct_res ?? 0), rules.BY_STORM);
  if (!castle.resource) eliminate(season, castle);
}

onSettle(({ world }) => currentSeason(world));

function castleButton(title: string, act: (season: Season, castle: Castle) => void): void {
  playerButton(GROUP, title, ({ world, player }) => {
    const season = currentSeason(world);
    const castle = season?.standingCastle(player.id);
    if (season && castle) act(season, castle);
  });
}

button(GROUP, 'Start a battle of islands', start);
timetable('the battle of islands', world => (currentSeason(world)?.stageEnd ?? 0) + STEP);
castleButton('Crystal for my castle', (season, castle) => changeResource(season, castle, 1000));
castleButton('An attack on my castle', provoke);
castleButton('My castle falls', eliminate);
castleButton('My castle wins', (season, castle) => {
  for (const other of season.standing) if (other !== castle) eliminate(season, other);
  while (season.isPlaying) nextStage(season);
});
