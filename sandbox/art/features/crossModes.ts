/*
 * Turns a table of name patterns into icon rules and adds a few backdrops and plain colour fills.
 * Several picture names may share one thing, so the table lists alternatives in one pattern. The
 * backdrops are set up when the module loads, whereas icons and fills are drawn when their rule is
 * called.
 */
import { backdrop } from '../backdrop';
import { arena, portal } from '../buildings';
import { box, flat, picture } from '../draw';
import { icon, thing } from '../icons';
import type { PictureRule } from '../pictureRule';

const THINGS: readonly (readonly [name: RegExp, thing: string])[] = [
  [/cross_champion|pk_top3|cf_sys_hb/, 'cup'],
  [/cross_ranking/, 'flag-blue'],
  [/cross_shop/, 'coins'],
  [/cross_reports/, 'scroll'],
  [/cross_fight|buzhen_vsdi|jinji_icon_h[24]/, 'swords'],
  [/jinji_icon_h[13]/, 'shield'],
  [/cross_luck/, 'dice'],
  [/jinji_icon_jiangli/, 'gift'],
  [/slz_sjjs/, 'chest'],
  [/pk_jf|money\/crossarena/, 'star'],
  [/cross_place1|pk_pm_di1|cf_q_white/, 'crown'],
  [/cross_place2|pk_pm_di2|cf_q_red/, 'crown-silver'],
  [/cross_place3|pk_pm_di3|cf_q_orange/, 'crown-orange'],
];
/**
 * Returns a painter rather than a picture, so the colour is fixed here and the square is drawn on
 * demand.
 */
const plain = (color: string) => () => picture(100, 100, flat(box(0, 0, 100, 100), color));

export const pictures: readonly PictureRule[] = [
  ...THINGS.map(([name, drawn]): PictureRule => [name, (_, seed) => icon(thing(drawn, seed))]),
  [/kftt_bg/, backdrop({ evening: 'teal' })],
  [/cf_bg1_pc/, backdrop({ evening: 'violet', sight: portal(), isQuiet: true })],
  [/pk_bg3/, backdrop({ evening: 'ember', sight: arena('#5b7fd6'), isQuiet: true })],
  [/cf_bg2|bg002_black/, plain('#241a3d')],
  [/sys_mask3_100black/, plain('#150e30')],
  [/cf_vs_di|cf_n_di/, plain('#c9a24a')],
];
