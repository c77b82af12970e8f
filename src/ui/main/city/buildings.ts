/*
 * Knows which parts of the city's layer are buildings, to which function each belongs, and how its
 * look is made. `buildingsIn` gives the table from which the city is built. `setUp` is for the
 * parts that stay, the films and the name, while `showState` draws what depends on the player's
 * data and can be called again after each change.
 */
import { ResPath } from '../../../core/resPath';
import { getFuncName } from '../../../data/config/qFuncopenProtoManger';
import { services } from '../../../framework/services';
import type { Loader } from '../../../platform/kit/loader';
import type { View } from '../../../platform/kit/package';
import type { MyMovieClip } from '../../framework/widgets/kitExtensions';
import type { PageMainCity } from '../../packages/PageMainCity';
// The films' component.
import '../../packages/Z_effec_pkg';
import { showLockSign } from './lockSign';

type Components = (typeof PageMainCity)['components'];
export type BuildingLayer = View<Components['BuildObj']>;
export type BuildingView = View<Components['BuildName']>;
export type NamePlate = View<Components['NameObj']>;

interface Building {
  /**
   * The function's id, from which the title, the open state, the red point and the count are
   * found.
   */
  id: number;
  view: BuildingView;
  /** Some have their picture from the package. */
  art?: string;
  /**
   * Takes `art` where the picture does not belong in the view's `m_n1`.
   */
  loader?: Loader;
}

export const HALL_OF_WARS = 702;
export const FESTIVAL = 1280;

/** Every building, by the function to which it leads. */
export function buildingsIn(layer: BuildingLayer): readonly Building[] {
  // Being in `m_top` matters for scrolling, too: for these buildings the city goes to its start,
  // for the others to its end.
  const { m_top: top } = layer;
  return [
    { id: 158, view: top.m_n2, art: 'zjm_city11' },
    { id: 1600, view: top.m_n3, art: 'zjm_city12' },
    { id: HALL_OF_WARS, view: top.m_n4, art: 'zjm_city710' },
    { id: 157, view: top.m_n5, art: 'zjm_city9' },
    { id: 700, view: top.m_n6, art: 'zjm_city7' },
    { id: 1147, view: top.m_n7, art: 'zjm_city8' },
    { id: 604, view: layer.m_n8, art: 'zjm_city4' },
    { id: 503, view: layer.m_n9, art: 'zjm_city6', loader: layer.m_n9.m_n2 },
    { id: 194, view: layer.m_n10, art: 'zjm_city3' },
    { id: 602, view: layer.m_n11, art: 'zjm_city5' },
    { id: 101, view: layer.m_n12 },
    { id: 422, view: layer.m_n13, art: 'zjm_city2', loader: layer.m_n13.m_n3 },
    { id: 166, view: layer.m_n14 },
    { id: 182, view: layer.m_n7, art: 'zjm_city13', loader: layer.m_n7.m_n10 },
    { id: FESTIVAL, view: layer.m_n15, art: 'zjm_city_g', loader: layer.m_n15.m_n11 },
  ];
}

/** The films that play at every building, by its parts. */
const films = {
  m_n17: 'MovieClip23',
  m_n19: 'MovieClip24',
  m_n20: 'MovieClip27',
  m_n21: 'MovieClip29',
  m_n22: 'MovieClip30',
  m_n23: 'MovieClip28',
  m_n24: 'MovieClip31',
  m_n27: 'MovieClip32',
  m_n29: 'MovieClip22',
} as const;

/** A film of the package that all of the city's come from. */
export function playFilm(node: unknown, clip: string): void {
  // The cast is not checked, so a node without `delayLoadMovieClip` throws here.
  (node as MyMovieClip).delayLoadMovieClip('Z_frameclip', 'Z_frameclip_atlas0.png', clip);
}

export function setUp({ id, view }: Building): void {
  for (const [part, clip] of Object.entries(films)) playFilm(view[part as keyof typeof films], clip);
  view.m_n4.m_n3.text = getFuncName(id);
}

/** What waits behind a function, as far as it is counted. */
const counts: Readonly<Record<number, () => number>> = {
  149: () => services.data.dailyCopyNode.totalCnt,
  156: () => services.data.SoulFerryData.leftCount,
};

const LEAST_POINT_WIDTH = 22;

/** Shows whether a building's function is open, and whether something waits there. */
export function showState(id: number, view: BuildingView): void {
  // A function without an entry counts as 0, which leaves its red point to `RPData` alone.
  const count = counts[id]?.() ?? 0;
  const { FuncOpenData, RPData } = services.data;
  const isOpen = FuncOpenData.funcHasOpen(id);
  const { m_n4: plate } = view;
  const { m_n0: back, m_n1: redPoint, m_n4: label } = plate;
  view.alpha = isOpen ? 1 : 0.5;
  plate.visible = isOpen;
  showLockSign(view, id, !isOpen);
  back.url = `${ResPath.mainUrl}${isOpen ? 'zjm_map_di' : 'zjm_map_di2'}.png`;
  redPoint.visible = isOpen && (RPData.hasRP(id) || count > 0);
  // Empty for a closed building or a count of 0, the number itself from 1 to 99, and `99+` from
  // 100 on.
  label.text = !isOpen || count <= 0 ? '' : count > 99 ? '99+' : String(count);
  // The text has to be set before this, as the width follows from it: a text of 30 makes the point
  // 33 wide, while one of 10 would make it 13 and is raised to 22.
  redPoint.width = Math.max(label.textWidth + 3, LEAST_POINT_WIDTH);
  // Centres the number: with the point at 100 and 33 wide, a text of 30 goes to 100 + 3 / 2 =
  // 101.5.
  label.x = redPoint.x + (redPoint.width - label.textWidth) / 2;
}
