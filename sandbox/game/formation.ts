/*
 * Keeps a player's troop presets, the hidden flags of his troops and the zones whose fights he
 * skips, and answers the requests that change them. Presets and skip flags are sent on entering,
 * so the client starts with what was kept. The troops themselves live in the camp, which the
 * defence handlers read and, when a hero is taken down, change. Other modes can hook in a step
 * that runs once a zone's defence is chosen.
 */
import { TroopGroup, TroopIndex } from '../../src/data/troops/troopIndex';
import { ReqGodTroopDownDefendMsg, ReqGodTroopHideMsg, ResGodTroopHideMsg } from '../../src/protocol/player';
import * as wire from '../../src/protocol/troops';
import { ReqBreakFightFlgMsg, ResBreakFightFlgMsg } from '../../src/protocol/zoneFight';
import { TOO_MANY_PRESETS } from '../content/formation';
import { carriedHallows } from './hallows';
import { on, onEnter, type Turn } from './handlers';
import { camp } from './heroes';
import { keep, type Player } from './player';
import { refuse } from './refuse';
import { forVeteran } from './veteran';

// What a player keeps about his troops besides who stands in them: presets, and which are hidden or skip their fights.

const MOST_PRESETS = 20;

interface Preset {
  troopId: bigint;
  name: string;
  godIds: bigint[];
}

/**
 * `lastId` only grows, so the id of a removed preset is never given to another one. The first
 * preset gets 1.
 */
const presets = keep('presets', () => ({ lastId: 0n, all: [] as Preset[] }));
/** 1 by the number of each zone whose fights are skipped. */
const troopFlags = keep('troopFlags', () => ({ skipped: {} as Record<number, number> }));

const find = (player: Player, id: bigint) => presets(player).all.find(({ troopId }) => troopId === id);

/**
 * Doesn't look at the limit; the edit handler checks it before calling.
 */
function add(player: Player, name: string, godIds: bigint[]): Preset {
  const own = presets(player);
  const preset = { troopId: ++own.lastId, name, godIds };
  own.all.push(preset);
  return preset;
}

onEnter(({ player, send }) => {
  send(
    new wire.ResPreGodTroopInfosMsg({ troops: presets(player).all.map(one => new wire.PreGoodTroop(one)) }),
  );
  // Object keys are strings, so the zone has to become a number again.
  for (const [zone, flg] of Object.entries(troopFlags(player).skipped))
    send(new ResBreakFightFlgMsg({ zoneModelId: Number(zone), flg }));
});

on(wire.ReqEditPreGodTroopMsg, ({ player, send }, { troopId, name, godIds }) => {
  const known = find(player, troopId);
  // The limit stops new presets only: with 20 of them, a known one can still be edited.
  if (!known && presets(player).all.length >= MOST_PRESETS) return refuse({ send }, TOO_MANY_PRESETS);
  // An unknown id makes a new preset under an id of its own, which the client learns from the
  // answer.
  const preset = known ? Object.assign(known, { name, godIds }) : add(player, name, godIds);
  send(new wire.ResEditPreGodTroopMsg({ troop: new wire.PreGoodTroop(preset) }));
});

on(wire.ReqEditPreGodTroopNameMsg, ({ player, send }, { troopId, name }) => {
  const preset = find(player, troopId);
  if (preset) preset.name = name;
  send(new wire.ResEditPreGodTroopNameMsg({ troopId, name }));
});

on(wire.ReqTopPreGodTroopMsg, ({ player, send }, { troopId }) => {
  // The sort is stable, so only the chosen preset moves: 1, 2, 3 with 3 chosen becomes 3, 1, 2.
  presets(player).all.sort((a, b) => Number(b.troopId === troopId) - Number(a.troopId === troopId));
  send(new wire.ResTopPreGodTroopMsg({ troopId }));
});

on(wire.ReqRemovePreGodTroopMsg, ({ player, send }, { troopId }) => {
  presets(player).all = presets(player).all.filter(preset => preset.troopId !== troopId);
  send(new wire.ResRemovePreGodTroopMsg({ troopId }));
});

on(ReqGodTroopHideMsg, ({ player, send }, { index, hide }) => {
  camp(player).hidden[index] = hide;
  send(new ResGodTroopHideMsg({ index, hide }));
});

on(ReqBreakFightFlgMsg, ({ player, send }, { zoneModelId, flg }) => {
  troopFlags(player).skipped[zoneModelId] = flg;
  send(new ResBreakFightFlgMsg({ zoneModelId, flg }));
});

const afterDefence = new Map<number, (turn: Turn) => void>();

/** Runs when the player has chosen the troop that guards a zone. */
export function onDefence(zone: number, step: (turn: Turn) => void): void {
  // One step per zone: a second call for the same zone replaces the first.
  afterDefence.set(zone, step);
}

on(wire.ReqSelectZoneDefendGodsMsg, (turn, { zoneModelId, troopIndex }) => {
  const godIds = camp(turn.player).troops[troopIndex] ?? [];
  turn.send(new wire.ResSelectZoneDefendGodsMsg({ zoneModelId, godIds }));
  afterDefence.get(zoneModelId)?.(turn);
});

const DEFENCES = [
  TroopIndex.arenaDefence,
  TroopIndex.ladderDefence,
  TroopIndex.otherDefence,
  ...TroopGroup.crossArenaDefence,
  ...TroopGroup.voyageDefence,
];

// A defence keeps its last hero.
on(ReqGodTroopDownDefendMsg, ({ player, send }, { godId }) => {
  const { troops } = camp(player);
  for (const index of DEFENCES) {
    // The hero's place becomes 0 instead of being cut out, so the others keep theirs: 5, 7 without
    // 5 is 0, 7.
    const godIds = (troops[index] ?? []).map(id => (id === godId ? 0n : id));
    // Skips troops without this hero, and those that would be left with zeros only.
    if (!troops[index]?.includes(godId) || !godIds.some(Boolean)) continue;
    troops[index] = godIds;
    send(new wire.ResEditGodTroopMsg({ index, godIds, holyModelId: carriedHallows(player)[index] ?? 0 }));
  }
});

forVeteran(({ player }) => {
  // The first five in the order of the camp's list; nothing is sorted here.
  const best = camp(player)
    .heroes.slice(0, 5)
    .map(hero => hero.id);
  add(player, 'Old guard', best);
  // The zeros are empty places between the fifth, second and first hero.
  add(player, 'Scouts', [best[4], 0n, best[1], 0n, best[0]]);
});
