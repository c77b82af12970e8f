/*
 * Holds the shared sizes, times and resource names of the map in one mutable object. The literals
 * serve as defaults until init replaces some of them with values from the configuration tables.
 * Code that copies such a field before init keeps the default, so read the fields from MapCfg when
 * they are needed.
 */
import { settingNumbers } from '../../../../data/config/battleRoyale/rules';
import { areaOfSetting, Setting } from '../../../../data/config/battleRoyale/tables';

/**
 * Picture names are appended straight to this prefix, here and through uiPkgPath elsewhere, so it
 * must keep its final slash.
 */
const PACKAGE = 'ui://PageBattleRoyale/';

/** The sizes, times and resources of the map. Sizes are pixels unless they say "tile", times milliseconds. */
export const MapCfg = {
  gridW: 340,
  gridH: 170,
  halfGridW: 170,
  halfGridH: 85,
  bigGridTileW: 4,
  bigGridTileH: 4,
  stormGridW: 1360,
  stormGridH: 680,
  halfStormGridW: 680,
  halfStormGridH: 340,
  mapTileW: 52,
  mapTileH: 52,
  stormTileW: 13,
  stormTileH: 13,
  /** The margin around the map, in half tiles on each side. */
  expandTileW: 1,
  expandTileH: 2,
  miniMapW: 1528,
  miniMapH: 768,
  nanoMapW: 154,
  nanoMapH: 144,

  allAreaSafe: 0,
  allAreaDanger: 4,
  areaIdMap: new Map<number, number>(),
  areaLineStyles: {
    safe: { color: '#87e61e', width: 2, alpha: 0.8 },
    danger: { color: '#fe4f06', width: 2, alpha: 0.8 },
  },
  maxMineLv: 12,

  uiPkgName: 'PageBattleRoyale',
  uiPkgPath: PACKAGE,
  tileUrlLvdi: `${PACKAGE}jd_lvdi_1`,
  tileUrlBian: `${PACKAGE}jd_shamo_2_bian`,
  tileUrlShang: `${PACKAGE}jd_shamo_2_shang`,
  tileUrlZuo: `${PACKAGE}jd_shamo_2_zuo`,

  eftCreateCity: 'UIEffect_chuangjian_01',
  eftSandStorm: 'UIEffect_shachenbao_01',
  eftHeroAppear: 'UIEffect_jdchuchang_01',
  eftHeroFight: 'UIEffect_jddadou_01',
  eftHeroFightLoop: 'UIEffect_jddadou_01_loop',
  eftDropCoin: 'UIEffect_jinbi_01',
  tweenFightWin: 'FightWinAnim',
  tweenFightLose: 'FightLoseAnim',
  fightEffectOffsetX: 25,
  fightEffectOffsetY: -25,

  /** So long does a fight hold a troop at its target. */
  fightPassTime: 2500,
  fightEffectTime: 1000,
  fightResultTime: 3000,
  dropCoinTime: 2000,
  reduceGoldTime: 2500,

  bgmNoSandStorm: 'chijibgm2',
  bgmSandStorm: 'chijibgm',
  cityEffectSound: 'qiancheng',
  expeditionSound: 'juese',
  fightEffectSound: 'daoguang',
  reduceGoldSound: 'kouziyuan',

  _inited: false,

  init(): void {
    // Later calls return at once, so the settings are read a single time.
    if (this._inited) return;
    this._inited = true;
    // Both tile counts come from one setting, width first: the numbers 4, 6 would give blocks 4
    // tiles wide and 6 high.
    [this.bigGridTileW, this.bigGridTileH] = settingNumbers(Setting.bigGridSize);
    [this.mapTileW, this.mapTileH] = settingNumbers(Setting.mapSize);
    // Only the first number of this setting is used, and it replaces the default of 2500.
    [this.fightPassTime] = settingNumbers(Setting.fightTime);
    [this.maxMineLv] = settingNumbers(Setting.maxMineLv);
    // This is a new Map, so a reference to the earlier empty one does not see the areas.
    this.areaIdMap = new Map(areaOfSetting);
  },
};
