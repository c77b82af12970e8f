/*
 * Finds the events of the adventure by chapter or scene and sorts them by the thing they refer to.
 * Nothing in an event row names its scene or chapter; both are worked out from its key, and the
 * two groupings rest on that. `thingOf` links an event to its thing, whose type the filters test.
 */
import { numberPairs } from '../../../framework/utils/text';
import { groupBy } from '../table';
import {
  type AdvEvent,
  type AdvSceneRow,
  type AdvThing,
  isDoor,
  isItem,
  q_adventure,
  q_advmain,
  q_advscene,
  q_advthings,
  ThingType,
} from './advTables';

const SCENES_OF_CHAPTER = 100;
const EVENTS_OF_SCENE = 100;

/**
 * Chapter 3, scene 7 gives 307, and its event 12 gives 30712. Dividing by 100 and rounding down
 * leads back to 307 and then to 3. Scene and event numbers must stay below 100, or they would run
 * into the next scene or chapter.
 */
export const getSceneId = (chapter: number, scene: number) => SCENES_OF_CHAPTER * chapter + scene;
export const getEventKey = (sceneId: number, number: number) => EVENTS_OF_SCENE * sceneId + number;

/** Where a door or a portal leads, from "scene;x,z". Scene 0 is nowhere. */
export function wayOf(text: string) {
  // The defaults turn missing parts into 0, so a text without a target leads nowhere.
  const [[scene = 0] = [], [x = 0, z = 0] = []] = numberPairs(text);
  return { scene, x, z };
}

const sceneIdOf = ({ q_key }: AdvEvent) => Math.floor(q_key / EVENTS_OF_SCENE);
const chapterOf = (sceneId: number) => Math.floor(sceneId / SCENES_OF_CHAPTER);

const eventsByScene = q_adventure.derive(events => groupBy(events, sceneIdOf));
const eventsByChapter = q_adventure.derive(events => groupBy(events, event => chapterOf(sceneIdOf(event))));

export class AdvProtoMgr {
  static readonly Instance = new AdvProtoMgr();

  getChapterTitle(chapter: number): string {
    return q_advmain.find(chapter)?.q_text1 ?? '';
  }

  getChapter(event: AdvEvent): number {
    return chapterOf(sceneIdOf(event));
  }

  /** Its number inside the chapter. */
  getScene(event: AdvEvent): number {
    return sceneIdOf(event) % SCENES_OF_CHAPTER;
  }

  thingOf(event: AdvEvent | undefined): AdvThing | undefined {
    return q_advthings.find(event?.q_things);
  }

  getScenes(chapter: number): AdvSceneRow[] {
    return q_advscene.values().filter(({ q_key }) => chapterOf(q_key) === chapter);
  }

  getChapterThings(chapter: number): readonly AdvEvent[] {
    return eventsByChapter().get(chapter) ?? [];
  }

  getSceneThings(chapter: number, scene: number): readonly AdvEvent[] {
    return eventsByScene().get(getSceneId(chapter, scene)) ?? [];
  }

  getDoorEvents(chapter: number): AdvEvent[] {
    return this.getChapterThings(chapter).filter(event => isDoor(this.thingOf(event)));
  }

  /** One event for each kind of item that can be found in a chapter. */
  getItemEvents(chapter: number): AdvEvent[] {
    const items = this.getChapterThings(chapter).filter(event => isItem(this.thingOf(event)));
    // Items count as one kind when their things share `q_param`, even if the things differ. The
    // first event of each group stands for it.
    return [...groupBy(items, event => this.thingOf(event)?.q_param).values()].map(([first]) => first);
  }

  getTotemsByChaterId(chapter: number): AdvEvent[] {
    return this.getChapterThings(chapter).filter(event => this.thingOf(event)?.q_type === ThingType.bigTotem);
  }

  /** The small totems of a scene. */
  getMapBuff(sceneId: number): AdvEvent[] {
    // Takes the full scene key, such as 307, not the number inside the chapter that
    // `getSceneThings` expects.
    const events = eventsByScene().get(sceneId) ?? [];
    return events.filter(event => this.thingOf(event)?.q_type === ThingType.smallTotem);
  }
}
