/*
 * Lists the element bonuses of a troop, from counts the opener passes or from the player's team in
 * the running fight. `fill` has the counts turned into bonuses and makes one row for each small
 * one, while the light and dark ones share a single last row. A row's widget holds a form for
 * either kind; `drawEntry` shows the fitting one, has it filled and takes over its height. Leaving
 * the dialog lets the tutorial go on, if a guide is there.
 */
import { ResPath } from '../../../core/resPath';
import { tutorial } from '../../../core/tutorial';
import { TEAM_MY } from '../../../fight/constants';
import { GameCenter } from '../../../fight/entry/gameCenter';
import { DEAD_TOO } from '../../../fight/field/whoCounts';
import type { ElementCounts } from '../../../fight/records';
import { countGodElement } from '../../../fight/rules/util/teams';
import { lang } from '../../../framework/utils/lang';
import type { View as ViewOf } from '../../../platform/kit/package';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PageHalo } from '../../packages/PageHalo';
import { dimmed, type Halo, halosOf, lightAndDarkText, requirementOf, smallBonusText } from './haloLines';

type Components = (typeof PageHalo)['components'];

const View = layout(PageHalo, 'HaloTips', { frame: 'm_bg', hint: 'm_tanhao_des', list: 'm_list' });

const GUIDE_AFTER_CLOSING = 200029;
const LEAST_ROW_HEIGHT = 105;
const TARGETS = [1, 2, 3, 4, 5] as const;

/** The bonuses that a troop can earn by the elements of its gods, and which of them it has. */
export class FightHaloTips extends dialog(View) {
  override initLogic() {
    this.title = lang('102071');
    this.ui.hint.html = lang('102072');
    this.ui.list.rows(drawEntry);
  }

  /** Without counts, those of the player's team in the fight on screen. */
  override fill([counts]: [counts?: ElementCounts] = []) {
    const { small, lightAndDark } = halosOf(counts ?? countsOnScreen());
    // The light and dark group is nested as one item: four small bonuses and a group of five give
    // five rows. An empty group adds no row, so `drawLightAndDark` can rely on a first element.
    this.ui.list.items = lightAndDark.length ? [...small, lightAndDark] : small;
    this.ui.list.arrange({});
  }

  override onLeave() {
    tutorial.guide?.triggerGuideByCodeModel(GUIDE_AFTER_CLOSING);
  }
}

/**
 * With no fight on screen, or none with a player manager, an empty team is counted.
 */
const countsOnScreen = () =>
  countGodElement(
    GameCenter.displayFight?.field.getPlayerManager()?.getAllTeamPlayer(TEAM_MY, DEAD_TOO) ?? [],
  );

function drawEntry(entry: Halo | Halo[], row: ViewOf<Components['HaloItemCombine']>) {
  const { m_item1: small, m_item2: lightAndDark } = row;
  // Both forms are set each time, because a row may have shown the other kind before.
  lightAndDark.visible = Array.isArray(entry);
  small.visible = !lightAndDark.visible;
  if (Array.isArray(entry)) drawLightAndDark(entry, lightAndDark);
  else drawSmall(entry, small);
  // Read after drawing, since `drawSmall` works out the height from its texts.
  row.height = (small.visible ? small : lightAndDark).height;
}

function drawSmall(halo: Halo, view: ViewOf<Components['HaloItem1']>) {
  const { m_require: requirement, m_effect: bonus } = view;
  view.m_icon.m_fg.url = ResPath.getEleHaloIcon(halo.row.q_icon);
  requirement.html = dimmed(halo, requirementOf(halo.row, 0));
  bonus.html = smallBonusText(halo);
  // The bonus text lies 14 below the requirement, whose height is known only once its text is set.
  // A requirement at 10 with height 30 puts the bonus at 54 and the line at 49.
  bonus.y = requirement.y + requirement.height + 14;
  view.m_topBgLine1.y = bonus.y - 5;
  // With that bonus at 54 and 20 high, the sum is 89, so the least height of 105 applies; longer
  // texts make the row grow.
  view.height = Math.max(bonus.y + bonus.height + 15, LEAST_ROW_HEIGHT);
}

function drawLightAndDark(halos: readonly Halo[], view: ViewOf<Components['HaloItem2']>) {
  view.m_icon.m_fg.url = ResPath.getEleHaloIcon(halos[0].row.q_icon);
  view.m_require.html = requirementOf(halos[0].row, 0);
  // The text fields are numbered from 1 and the array from 0. Fields without a bonus are blanked,
  // so nothing of an earlier drawing remains.
  for (const number of TARGETS) {
    const halo = halos[number - 1];
    view[`m_requireA${number}`].html = halo ? lightAndDarkText(halo) : '';
  }
}
