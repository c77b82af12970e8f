import { ofPlayer } from '../../../framework/ofPlayer';
import type { View } from '../../../platform/kit/package';
import type { GodInfo } from '../../../protocol/godRecords';
import type { PageGod } from '../../packages/PageGod';

// Where other features meet the page of one hero: they add tabs to it, and speak to it while it is shown.

/** The tabs of an own hero. Potential and skins have side buttons, and no place in the bar. */
export const GodTab = { UpLvl: 0, Equip: 1, UpStar: 2, Arm: 3, Paten: 4, Skin: 5 } as const;
/** The tabs of a hero's picture. */
export const GodPicTab = { PicInfo: 0, PicSkin: 1 } as const;

export type GodPageView = View<(typeof PageGod)['components']['GodInfoPage']>;

/** Drives one part of the page. It is made once, with the view of that part. */
export interface GodTabLogic {
  /** At each change of the tab or of the hero. The view is to be shown exactly when `tab` is its own. */
  onDisplay(godInfo: GodInfo, tab: number): void;
  /** Its tab is left, or the page closes. */
  onRemove(): void;
  /** The hero has put on a piece of equipment. */
  playWearEffect?(itemModelId: number): void;
}

type GearPart = 'm_equip' | 'm_arm' | 'm_armTop';
type LogicClass<Part extends GearPart> = new (view: GodPageView[Part]) => GodTabLogic;

const loaders = new Map<GearPart, () => Promise<LogicClass<never>>>();
const loaded = new Map<GearPart, LogicClass<never>>();

/** In a feature's `index.ts`: `registerGodTab('m_equip', () => import('./tab').then(m => m.GodEquipLogic))` */
export function registerGodTab<Part extends GearPart>(
  part: Part,
  load: () => Promise<LogicClass<Part>>,
): void {
  loaders.set(part, load as () => Promise<LogicClass<never>>);
}

/** Loads the registered tabs; the page waits for it. */
export async function loadGodTabs(): Promise<void> {
  await Promise.all([...loaders].map(async ([part, load]) => loaded.set(part, await load())));
}

export function createGodTab(part: GearPart, page: GodPageView): GodTabLogic | undefined {
  const Logic = loaded.get(part);
  return Logic && new Logic(page[part] as never);
}

/** What other screens may ask of the page. */
export interface GodPage {
  /** Nothing for a picture, and while the hero's details are on their way. */
  readonly godInfo: GodInfo | null;
  /** Windows that cover the page hide its model, and bring it back when they close. */
  showGodModel(show: boolean): void;
  /** For whoever is about to replace the shown hero. */
  onRemoveListener(): void;
  /** The hero stays as it is after all. */
  resumeListening(): void;
}

/** The page that was built last; it may be closed. */
export const GodInfoPage = ofPlayer({ Instance: null as GodPage | null });
