/*
 * Builds, once at load, a table from effect names to ready emitter recipes. Two local builders
 * cover the lasting light and the firework, and the other entries go through the shared presets or
 * spell out an emitter themselves, so an entry is mostly a choice of builder, colour and size.
 * Thirteen entries are generated, with the endings 0 to 12. UIEffect_ChouKaS and UIEffect_ChouKaSS
 * are also keys of summonEffects with different recipes, so if both tables are spread into one
 * object, the later spread wins for these two.
 */
import { mix } from '../art/draw';
import {
  always,
  appearance,
  burst,
  celebration,
  dropped,
  type EffectContent,
  flash,
  once,
  rising,
  sparks,
} from './effects';

/**
 * Used by lasting and one-time entries alike, so a change recolours both; shining mixes it with
 * black first, while the others pass it on as it is.
 */
const GOLD = '#ffd75a';

/** Its light adds up over what the page shows, so it is kept dim. */
const shining = (color: string, size: number) =>
  always(
    { picture: 'glow', color: mix(color, '#000000', 0.75), size, life: 1.2, rate: 2, grow: [0.8, 1, 0.8] },
    {
      ...sparks(color),
      burst: 0,
      rate: 10,
      radius: size / 3,
      speed: [0.2, 0.8],
      gravity: 0,
      size: [0.15, 0.4],
    },
  );
/**
 * One size drives the flash and both figures given to sparks: size 3 passes 42 and 3.9, size 5
 * passes 70 and 6.5. The fields after the spread replace those of sparks and do not scale, so a
 * larger firework has particles of the same size range. The longest life, 1.5, stays below the 2
 * given to once; keep that margin when changing either.
 */
const firework = (color: string, size: number) =>
  once(2, flash(color, size), {
    ...sparks(color, 14 * size, 1.3 * size),
    size: [0.2, 0.5],
    life: [0.8, 1.5],
    gravity: 0.15,
  });

/** What the layer over the pages plays. */
export const pageEffects: Readonly<Record<string, EffectContent>> = {
  // around the figure of a sweep
  xiaobairen_ui_01: shining('#fff1b0', 2),
  xiaobairen_ui_03: once(0.6, flash('#ffffff', 2)),
  xiaobairen_ui_04: once(0.6, flash(GOLD, 2), sparks(GOLD, 12, 3)),
  TTT: burst('#ffffff'),
  UIEffect_JinBiDiaoLuo: celebration(GOLD),
  UIEffect_HookRewardRefresh: once(1, flash(GOLD, 3), sparks(GOLD, 14, 4)),
  UIEffect_GetReward: shining('#ffe08a', 8),
  UIEffect_Victory: celebration(GOLD),
  UIEffect_dianfengsai_04: burst(GOLD),
  UIEffect_VictoryBuZha: shining(GOLD, 7),
  UIEffect_GodJinHua: appearance('#ffb0e0'),
  UIEffect_GodJinHuaXingXing: burst(GOLD),
  UIEffect_WingLevelup: appearance('#a0e0ff'),
  UIEffect_GodGemTiQuBaoZha: burst('#c77aff'),
  UIEffect_GodGemTiQu: once(1.2, rising('#c77aff', 24)),
  UIEffect_tianshenchongzhi_01: shining('#8fd8ff', 4),
  UIEffect_tianshenchongzhi_02: burst('#8fd8ff'),
  UIEffect_godreturn_01: shining('#8fe06a', 5),
  UIEffect_godreturn_02: shining(GOLD, 2),
  UIEffect_godreturn_03: firework('#8fe06a', 5),
  UIEffect_godtransfer_01: shining('#c77aff', 5),
  UIEffect_godtransfer_02: shining('#8fd8ff', 2),
  UIEffect_godtransfer_03: firework('#c77aff', 5),
  UIEffect_chuancheng_01: shining(GOLD, 2),
  UIEffect_GodBaoDian: appearance(GOLD),
  UIEffect_yelian: burst('#ff9a4d'),
  UIEffect_DuanZao: shining('#ff9a4d', 3),
  UIEffect_DuanZaoSucceed: burst('#ff9a4d'),
  UIEffect_LuckyCatButton: shining(GOLD, 2.5),
  UIEffect_LuckyCatLight: shining(GOLD, 8),
  UIEffect_LuckyCatNumber: shining('#fff1b0', 1.8),
  UIEffect_CopyGodLevelup: appearance('#8fe06a'),
  UIEffect_Abyss: dropped('#c77aff'),
  ...Object.fromEntries(
    Array.from({ length: 13 }, (_, sign) => [`UIEffect_12XingGong${sign}`, shining('#8fd8ff', 2.5)]),
  ),
  UIEffect_QuickFightLight: shining(GOLD, 2),
  UIEffect_zhuanpan: shining(GOLD, 8),
  UIEffect_TanBaoSucceed: burst(GOLD),
  UIEffect_ChouKaXing: shining('#c9b8ff', 5),
  UIEffect_ChouKaS: shining('#c77aff', 2.6),
  UIEffect_ChouKaSS: shining(GOLD, 2.6),
  UIEffect_GodPageForGod: shining('#c9b8ff', 7),
  UIEffect_GMChiBang: shining('#ffffff', 5),
  UIEffect_GMBaoZha: burst('#ffffff'),
  UIEffect_DaoGuang: once(0.4, {
    picture: 'slash',
    color: '#d8f0ff',
    size: 7,
    life: 0.25,
    burst: 1,
    spin: 300,
  }),
  UIEffect_shenmodalu_01: celebration('#ff7a3c'),
  Effect_trojanFireworks: firework(GOLD, 3),
  pk_box_effect_xiao2: shining(GOLD, 2),
  UIEffect_cfdw_01: shining('#7ad8ff', 3),
  UIEffect_camparena5: shining(GOLD, 3),
  Effect_trojanFireworksx1: firework('#ff7a9c', 2.5),
  Effect_trojanFireworksx2: firework('#7ad8ff', 2.5),
  Effect_trojanFireworksx3: firework(GOLD, 4.5),
};
