/*
 * Holds the state of the adventure and the few functions that change it. The journey is what
 * passes: scene, collected things, souls, wounds, monsters and items. The chapter records stay.
 * The handlers look an event up with reachable, apply its effect and then pass it to collect, and
 * each changing function also sends the player the news, so callers needn't.
 */
import { AdvProtoMgr } from '../../../src/data/config/adventure/advProtoMgr';
import { type AdvEvent, isBox, isTroop } from '../../../src/data/config/adventure/advTables';
import { ExInfo, FULL_RATE } from '../../../src/data/nodes/adventure/adventureNode';
import { isPresent, isRelationFinished } from '../../../src/data/nodes/adventure/relations';
import * as wire from '../../../src/protocol/godAdventure';
import { SglZoneAbilityBean } from '../../../src/protocol/zoneRecords';
import type { Turn } from '../handlers';
import { details, type Hero } from '../heroes';
import { elvesOf } from '../matches';
import { keep, type Player } from '../player';

/**
 * What a fighter carries from one fight to the next. For saved monsters the same shape is used,
 * with the model as its id.
 */
export interface Wound {
  id: bigint;
  hp: number;
  anger: number;
}

/** What is forgotten when a chapter ends. Chapter 0 is none. */
export const newJourney = (chapter: number, opened: readonly number[] = []) => ({
  chapter,
  scene: 1,
  entered: [1],
  collected: [...opened],
  souls: [] as number[],
  wounds: [] as Wound[],
  /** By the key of a troop. */
  monsters: {} as Record<number, { id: number; pos: number; ability: Wound }[] | undefined>,
  /** The key of the troop that is fought. */
  foe: 0,
  /** Counts by the kind of extra info. */
  items: {} as Record<number, number>,
  lines: [] as { id: number; time: bigint }[],
});

/**
 * The journey is replaced as a whole, so don't hold on to an old one across a change of chapter.
 */
export const adventure = keep('adventure', () => ({
  journey: newJourney(0),
  chapters: {} as Record<number, { rate: number; boxes: number[] } | undefined>,
}));

const tables = AdvProtoMgr.Instance;

export const journeyOf = (player: Player) => adventure(player).journey;
/**
 * Creates the record at the first call, so even a mere look leaves one behind.
 */
export const recordOf = (player: Player, chapter: number) =>
  (adventure(player).chapters[chapter] ??= { rate: 0, boxes: [] });

export const exInfo = (infoType: number, value: number) =>
  new wire.GodAdventureExInfo({ infoType, strParam: String(value) });
export const abilities = (wounds: readonly Wound[]) => wounds.map(wound => new SglZoneAbilityBean(wound));
export const asElves = (player: Player, heroes: readonly Hero[]) =>
  elvesOf({ gods: heroes.map(details), playerId: player.id, name: player.name });

/** The event, if it stands in the player's scene and nothing comes before it. */
export function reachable(player: Player, key: number): AdvEvent | undefined {
  // A key from another scene isn't found, even in the same chapter. The two relation checks go by
  // what has been collected on this journey.
  const { chapter, scene, collected } = journeyOf(player);
  const event = tables.getSceneThings(chapter, scene).find(({ q_key }) => q_key === key);
  return event && isPresent(event, collected) && isRelationFinished(event, collected) ? event : undefined;
}

/** Takes an event off the map. Boxes and troops count for the chapter's progress. */
export function collect({ player, send }: Turn, event: AdvEvent): void {
  const { chapter, collected } = journeyOf(player);
  const record = recordOf(player, chapter);
  // Pushes without looking for duplicates, so the event should come from reachable.
  collected.push(event.q_key);
  // Boxes are also recorded for good, which keeps them opened on later journeys; troops aren't.
  if (isBox(tables.thingOf(event))) record.boxes.push(event.q_key);
  const goals = tables
    .getChapterThings(chapter)
    .filter(one => isBox(tables.thingOf(one)) || isTroop(tables.thingOf(one)));
  const done = goals.filter(({ q_key }) => collected.includes(q_key));
  // Rounded down to whole hundreds: if FULL_RATE is 10000, 3 of 7 goals give 4285 and so 4200. A
  // new journey starts without its beaten troops, and the maximum keeps the rate from falling
  // then.
  record.rate = Math.max(record.rate, 100 * Math.floor((FULL_RATE * done.length) / goals.length / 100));
  send(
    new wire.ResGodAdventureExInfoChangeMsg({ exInfo: [exInfo(ExInfo.doneRate, record.rate)] }),
    new wire.ResGodAdventureCollectChangeMsg({ collectList: [event.q_key] }),
  );
}

/** False if the player has none to spend. */
export function changeItems({ player, send }: Turn, kind: number, by: number): boolean {
  const { items } = journeyOf(player);
  const count = (items[kind] ?? 0) + by;
  // A kind not yet held counts as 0. Spending more than there is changes and sends nothing, so
  // callers can use the result as their check.
  if (count < 0) return false;
  items[kind] = count;
  send(new wire.ResGodAdventureExInfoChangeMsg({ exInfo: [exInfo(kind, count)] }));
  return true;
}

export function saveWounds({ player, send }: Turn, changed: readonly Wound[]): void {
  const journey = journeyOf(player);
  // Replaces wounds with the same id and leaves the others as they are, so a caller may pass just
  // the ones that changed. Those are also the only ones sent.
  const others = journey.wounds.filter(({ id }) => !changed.some(wound => wound.id === id));
  journey.wounds = [...others, ...changed.map(({ id, hp, anger }) => ({ id, hp, anger }))];
  send(new wire.ResGodAdventureAbilitysChangeMsg({ abilitys: abilities(changed) }));
}
