/*
 * Pairs patterns of picture paths with drawings and exports them as one list of rules. The index
 * of the art gathers such lists from the features folder and puts them before its own general
 * rules, so a rule here wins over the general ones for icons and JPG files. Most rules come from
 * two tables whose keys are sources of regular expressions, not plain names. A rule's function
 * gets the bare file name and a seed, although its pattern is tested against the whole path.
 */
import { backdrop, monument } from '../backdrop';
import { castle } from '../buildings';
import { arrow, icon, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { shelf } from '../scenes';

/** Heads of panels and windows, by the things that lie on them. */
const heads: Readonly<Record<string, Parameters<typeof shelf>[0]>> = {
  'signIn.jpg': ['book', 'gift', 'star'],
  'onlineBenefit.jpg': ['bread', 'hourglass', 'apple'],
  'CodeReward.jpg': ['letter', 'key', 'gift'],
  'Investment.jpg': ['ingot', 'coins', 'diamond'],
  hd_lcjh_gj_pic: ['diamond', 'ingot', 'crown'],
  hd_fund_luxury: ['leaf', 'coins', 'diamond'],
  hd_fund_excellent: ['wood', 'diamond', 'ingot'],
  hd_ghyk_pic: ['cup', 'star', 'diamond'],
  hd_tszf_pic: ['feather', 'heart', 'star'],
  hd_zscf_pic: ['sun', 'crown', 'star'],
  privilege_pic: ['key', 'ticket', 'crown'],
  '/monthcard_zz': ['castle', 'diamond', 'crown'],
  '/monthcard_ry': ['helmet', 'diamond', 'shield'],
  'week_gif_title|hd_new_pic': ['gift', 'chest', 'coins'],
  month_gift_title: ['moon', 'chest', 'diamond'],
  'Z_online_bg1?\\.png': ['hourglass', 'gift', 'bell'],
};

/** Pictures that are a single thing. */
const emblems: Readonly<Record<string, string>> = {
  bg_monthcard_ry: 'ticket-blue',
  bg_monthcard_zz: 'ticket-gold',
  // The passes look as in the hub, and unlike month cards.
  'recharge/1201': 'castle',
  'recharge/1202': 'helmet',
  'recharge/1203': 'horn',
  hd_zxzsl_text: 'hourglass',
  hd_mrzxjl_text: 'sun',
  chongzhi_baoxiang1: 'crown',
  chongzhi_speaker_zi: 'star',
  'vip/vip\\d+|vip_bg_01': 'crown',
  'vip_word1|/vip_bk': 'coins',
  vip_word3: 'gift',
  vip_word4: 'ticket-violet',
  zh_heika_pic: 'ticket-violet',
  'sc_biaoyu_1|sc_first_caption': 'gift-gold',
  sc_biaoyu_2: 'crown',
  sc_biaoyu_3: 'scroll',
};

/**
 * The first pattern that fits wins, so emblems come before heads, and both before the single
 * rules. No pattern is anchored at the start: the slash in "/monthcard_ry" is what keeps it from
 * fitting "bg_monthcard_ry". Keys need escaping as in any regular expression, and a short key also
 * takes longer names, as "vip_word1" takes "vip_word10". For "welfare_gift2" the rule with the
 * capture group draws "gift"; a word that `thing` doesn't know gives a drawing marked as guessed.
 */
export const pictures: readonly PictureRule[] = [
  ...Object.entries(emblems).map(
    ([name, drawn]): PictureRule => [new RegExp(name), (_, seed) => icon(thing(drawn, seed))],
  ),
  ...Object.entries(heads).map(([name, things]): PictureRule => [new RegExp(name), () => shelf(things)]),
  [/sc_first_stage|7tdl_bk/, backdrop({ evening: 'amber' }, 660, 370)],
  [/vip_tu[14]/, backdrop({ evening: 'amber', sight: castle('#e8a23c'), isQuiet: true })],
  [/hd_starter_pack/, backdrop({ evening: 'blue', sight: monument('chest') }, 660, 260)],
  [/hd_mrth_bg/, backdrop({ evening: 'rose', sight: monument('gift') }, 600, 370)],
  [/vip_bg_c/, backdrop({ evening: 'amber', sight: monument('crown') }, 480, 80)],
  [/vip_word2/, () => icon(arrow())],
  [/chongzhi_di1|bg002_black/, () => icon('')],
  [
    /welfare_\w+/,
    (name, seed) => icon(thing(/welfare_([a-z]+)/.exec(name)![1] as Parameters<typeof thing>[0], seed)),
  ],
  [/hd_mrkz_pic/, () => shelf(['apple', 'potion', 'coins'])],
  [/hd_zmfl_pic/, () => shelf(['gift', 'sun', 'coins'])],
  [/hd_zyzh_bg/, () => shelf(['hourglass', 'coins', 'scroll'])],
  [/hd_mzyclb_pic/, () => shelf(['gift', 'coins', 'scroll'])],
  [/hd_zzzsk_pic3/, backdrop({ evening: 'amber', isQuiet: true }, 692, 920)],
];
