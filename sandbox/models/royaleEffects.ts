import { always, type EffectContent, flash, once, sparks } from './effects';

// What flashes and blows over the map of the battle royale. All are seen from the front.

type Emitter = EffectContent['emitters'][number];

const dust = (size: number, radius: number): Emitter => ({
  picture: 'glow',
  color: ['#b8742f', '#e8c080'],
  size: [0.6 * size, size],
  life: [0.5, 0.9],
  speed: [0.5, 2],
  from: 'ball',
  radius,
  grow: [0.4, 1, 0.2],
  solid: true,
});

export const royaleEffects: Readonly<Record<string, EffectContent>> = {
  UIEffect_chuangjian_01: once(
    1.5,
    flash('#ffe08a', 7),
    { ...dust(2.5, 1.5), burst: 14 },
    sparks('#ffd75a', 20, 7),
  ),
  UIEffect_jdchuchang_01: once(1, flash('#ffffff', 3), sparks('#9fe0ff', 8, 4)),
  UIEffect_jddadou_01: once(
    1.2,
    flash('#ff9a4a', 5),
    { ...dust(2, 0.8), burst: 10 },
    sparks('#ff7a3c', 16, 7),
  ),
  UIEffect_jddadou_01_loop: always({ ...dust(2, 0.8), rate: 10 }, { ...sparks('#ff7a3c', 0, 6), rate: 14 }),
  UIEffect_jinbi_01: once(1.6, { ...sparks('#c77aff', 22, 6), life: [0.8, 1.3], gravity: 1 }),
  // It is placed to the lower left of the middle of its cell.
  UIEffect_shachenbao_01: always({ ...dust(7, 7), life: [2, 3], burst: 8, rate: 5, at: [5.3, 2.7, 0] }),
};
