/*
 * Finds the picture for a function's number and builds the tabs that filter hero lists. The table
 * is written by picture, as several functions may share one, and is turned round once when the
 * module loads; lookups then go to the map alone. The tabs have their own list of names and don't
 * touch the table.
 */
import { ResPath } from '../../../core/resPath';
import { H5Console } from '../../../framework/h5Console';
import { TabItemInfo } from '../widgets/tabUI';

/** The pictures of functions on the main screen, and the functions that each stands for. */
const icons: Readonly<Record<string, readonly number[]>> = {
  zjm_icon_baozang: [101],
  zjm_icon_beibao: [102],
  zjm_icon_chongzhi: [166],
  zjm_icon_wybq: [401],
  zjm_icon_xianshi: [129, 193, 341, 1290, 1298, 1299, 1300, 7008],
  icon_rmlb: [1291],
  icon_czxg: [1292],
  zjm_icon_jchd: [1293],
  icon_czth: [1294],
  zjm_icon_xinshoulibao: [118, 1295],
  zjm_ysdr: [1296],
  zjm_xyzh: [1297, 7005],
  zjm_icon_huoyuedu: [130, 230],
  zjm_icon_paihang: [131],
  zjm_icon_shejiao: [245],
  zjm_icon_fuli3: [128],
  DailySignIn: [183],
  OnlineBenefits: [184],
  monthCard: [185],
  liCaiJiHua: [186],
  resourceFind: [187],
  theCode: [188],
  Z_online_Frame: [2001],
  zjm_icon_chongzhitb: [127, 1270],
  zjm_icon_yangchenglibao: [601, 9001],
  zjm_icon_shouchong: [117],
  zjm_icon_6yms: [1170],
  zjm_icon_shengyu: [148],
  zjm_icon_boss: [147],
  zjm_icon_shendeng: [200, 1147],
  zjm_icon_office: [107],
  zjm_icon_kaifuhd: [195],
  zjm_icon_qitian: [332, 3320],
  zjm_icon_vip: [116, 206],
  zjm_icon_guajidw: [501],
  zjm_icon_customs: [105, 4001],
  zjm_icon_homer: [801, 8010],
  zjm_shenge: [901],
  zjm_icon_schl: [1201],
  zjm_icon_bjsj: [5001],
  icon_doublerate: [7001],
  zjm_sbys: [7002],
  zjm_icon_lvbu: [7004],
  icon_miracle_summon: [7006],
  zjm_icon_xyw: [1901],
  zjm_icon_zmfl: [2002],
  icon_sqyl_84: [1806],
  icon_fxyl_84: [1807],
  icon_fb_84: [109, 1809],
  icon_ghyk_84: [1821],
  zjm_icon_hb: [1812],
  zjm_icon_jqyl: [1817],
  zjm_icon_mrsc: [3321],
  zjm_qrmb: [3001, 3004],
  zjm_icon_tszx: [3002],
  icon_xfxx: [3003],
  zjm_yzcc: [3005],
  zjm_qtxs: [3006],
  zjm_jqyz: [3007],
  zjm_icon_ymb: [3009],
  zjm_mrjx: [9003],
  zjm_icon_jlbox: [4002],
  zjm_icon_xh: [11001],
  zjm_icon_tccw: [13002],
  icon_gkgg_84: [13005],
  zjm_icon_sia: [15001],
  zjm_icon_dungeons: [149],
  zjm_icon_elements: [5002],
};
/**
 * One entry for each function: zjm_icon_chongzhitb with [127, 1270] gives 127 and 1270 the same
 * name. A number listed under two pictures would get the later one.
 */
const byFunction = new Map(
  Object.entries(icons).flatMap(([name, functions]) => functions.map(id => [id, name] as const)),
);

/** The name of a function's picture. */
export function getIcon(functionId: number): string {
  // Gives the bare name, without folder or extension. A number that the table lacks is logged and
  // yields an empty string, so callers get no exception.
  const name = byFunction.get(functionId);
  if (!name) H5Console.error(`Function ${functionId} has no icon in functionIcons.ts`);
  return name ?? '';
}

/**
 * The order here is the order of the tabs.
 */
const elementTabs = [
  'beibao_quanbu',
  'tianshen_shui1',
  'tianshen_huo1',
  'tianshen_mu1',
  'tianshen_an1',
  'tianshen_guang1',
] as const;

/** The tabs of hero lists: all, then one for each element. */
export function getGodEleIcons(): TabItemInfo[] {
  // Builds new tabs at each call, so no two callers share them.
  return elementTabs.map(name => new TabItemInfo(`${ResPath.sysUrl}${name}.png`));
}
