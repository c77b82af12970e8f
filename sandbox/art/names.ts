/*
 * What the pictures of the game's buttons show, by the names that the client has for them: a thing, and its colour if
 * it isn't the usual one.
 */

/** The buttons of functions. */
const functions: Readonly<Record<string, string>> = {
  zjm_icon_baozang: 'crystal',
  zjm_icon_beibao: 'bag',
  zjm_icon_chongzhi: 'castle',
  zjm_icon_chongzhitb: 'diamond',
  zjm_icon_wybq: 'ticket',
  zjm_icon_xianshi: 'bell',
  icon_rmlb: 'gift-orange',
  icon_czxg: 'hourglass',
  zjm_icon_jchd: 'sun',
  icon_czth: 'coins',
  zjm_icon_xinshoulibao: 'gift-green',
  zjm_icon_xinshoulibao_130: 'gift-green',
  zjm_ysdr: 'paw',
  zjm_xyzh: 'dice',
  zjm_icon_huoyuedu: 'scroll',
  zjm_icon_paihang: 'cup',
  zjm_icon_shejiao: 'heart',
  zjm_icon_fuli3: 'chest',
  DailySignIn: 'star',
  OnlineBenefits: 'hourglass',
  monthCard: 'ticket',
  liCaiJiHua: 'ingot',
  resourceFind: 'map',
  theCode: 'key',
  Z_online_Frame: 'gift-blue',
  zjm_icon_yangchenglibao: 'gift-violet',
  zjm_icon_shouchong: 'gift',
  zjm_icon_6yms: 'gift-gold',
  zjm_icon_shengyu: 'shield-violet',
  zjm_icon_boss: 'swords',
  zjm_icon_shendeng: 'lantern',
  zjm_icon_office: 'crown-silver',
  zjm_icon_kaifuhd: 'flag-gold',
  zjm_icon_qitian: 'sun',
  zjm_icon_vip: 'crown',
  zjm_icon_guajidw: 'flag',
  zjm_icon_customs: 'map',
  zjm_icon_homer: 'book',
  zjm_shenge: 'rune',
  zjm_icon_schl: 'horn',
  zjm_icon_bjsj: 'shard',
  icon_doublerate: 'coins',
  zjm_sbys: 'potion',
  zjm_icon_lvbu: 'hammer',
  icon_miracle_summon: 'crystal-pink',
  zjm_icon_xyw: 'feather',
  zjm_icon_zmfl: 'chest',
  zjm_icon_hb: 'letter',
  zjm_icon_jqyl: 'horn',
  zjm_icon_mrsc: 'gift-pink',
  zjm_qrmb: 'scroll',
  zjm_icon_tszx: 'scroll',
  icon_xfxx: 'coins',
  zjm_yzcc: 'fish',
  zjm_qtxs: 'flower',
  zjm_jqyz: 'amulet',
  zjm_icon_ymb: 'egg',
  zjm_mrjx: 'apple',
  zjm_icon_jlbox: 'chest',
  zjm_icon_xh: 'flower',
  zjm_icon_tccw: 'boots',
  zjm_icon_sia: 'sun',
  zjm_icon_gj: 'swords',
  zjm_icon_zhengzhan: 'swords',
  zjm_icon_lxkf: 'horn',
  zjm_icon_wdxz: 'key',
  zjm_icon_dungeons: 'key-gold',
  zjm_tunv_gift: 'gift-pink',
  liaotian: 'letter',
  icon_heika_84: 'ticket-black',
  box_1: 'chest',
};

/** The tabs in the foot of pages. */
const tabs: Readonly<Record<string, readonly string[]>> = {
  treasurehunt: ['dice', 'chest'],
  bag: ['bag', 'armor', 'gem', 'shard', 'star'],
  shop: ['coins', 'diamond', 'swords', 'flag', 'gift'],
  god: ['helmet', 'book', 'heart', 'cloak', 'swords'],
  godinfo: ['helmet', 'sword', 'star', 'rune', 'cloak'],
  vip: ['diamond', 'crown'],
  society: ['heart', 'letter'],
  set: ['helmet', 'gear', 'bell', 'crown'],
  holyland: ['amulet', 'star', 'egg'],
  jitan: ['crystal', 'gem', 'egg'],
  gvg: ['flag', 'swords', 'cup'],
  rank: ['cup'],
  guild: ['flag', 'swords', 'book', 'heart', 'coins', 'cup'],
  DailyCopy: ['key', 'ore', 'lantern', 'flag'],
  boss: ['swords'],
  ship: ['crystal', 'hourglass', 'potion', 'scroll', 'feather'],
  smelt: ['hammer', 'gem', 'cloak'],
  lamp: ['lantern', 'swords'],
  arena: ['swords', 'cup', 'scroll'],
  office: ['crown', 'shield'],
  ElementStar: ['gem', 'helmet'],
  pk_zszd: ['shield', 'swords'],
};

const others: Readonly<Record<string, string>> = {
  // the tabs of the bag
  money_1: 'coin',
  money_2: 'diamond',
  beibao_quanbu: 'star',
  beibao_tssuipian: 'shard',
  shenqi_daoju: 'potion',
  beibao_zhuangbei: 'armor',
  tianming_shenqi: 'amulet',
  emblem_wz1: 'sword',
  // the elements as tabs of hero lists
  tianshen_shui1: 'drop',
  tianshen_huo1: 'flame',
  tianshen_mu1: 'leaf',
  tianshen_an1: 'moon',
  tianshen_guang1: 'sun',
  // before the time until something happens
  clock: 'hourglass',
  // beside a function that has just opened
  gongneng_xhh_zs: 'star',
  // currencies by their item number
  '-1': 'coin',
  '-2': 'diamond',
  '-4': 'star',
  '-5': 'rune-violet',
  '-6': 'cup',
  '-7': 'flag',
  '-8': 'heart-violet',
  '-9': 'flag-green',
  '-12': 'crystal',
  '-17': 'heart',
  '-22': 'gem-teal',
  crossarena: 'cup-silver',
};

const known = new Map(Object.entries({ ...functions, ...others }));

/** What a picture shows, as `thing` understands it; the name itself when it is none of the client's. */
export function shownBy(name: string): string {
  const [, tab = '', index = '0'] = /^(\w+)_(\d+)$/.exec(name) ?? [];
  const pictures = Object.hasOwn(tabs, tab) ? tabs[tab] : [];
  return known.get(name) ?? pictures[Number(index) % pictures.length] ?? name;
}
