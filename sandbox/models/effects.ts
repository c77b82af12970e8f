import { Color } from 'three';
import { UNIT } from '../../src/d3/ui/stageCamera';
import type { Json, JsonObject } from '../../src/engine_ext/scene/kinds';
import type { Picture } from './pictures';
import type { Point } from './shapes';

type Range = readonly [least: number, most: number];

/** A source of particles, as an artist would tell it. */
interface Emitter {
  picture: Picture;
  /** One colour, or two between which each particle picks. */
  color: string | readonly [string, string];
  size: number | Range;
  /** Seconds that a particle lives. */
  life: number | Range;
  speed?: number | Range;
  /** So many at once, or so many a second. */
  burst?: number;
  rate?: number;
  /** A fountain rises, a jet goes ahead. */
  from?: 'point' | 'ball' | 'fountain' | 'jet' | 'circle';
  radius?: number;
  /** Half the opening of a fountain, in degrees. */
  spread?: number;
  at?: Point;
  delay?: number;
  gravity?: number;
  /** Size at birth, in the middle and at the end of a life. */
  grow?: readonly [number, number, number];
  spin?: number;
  lies?: 'facing' | 'streak' | 'ground';
  /** Covers what is behind it in place of lighting it up. */
  solid?: boolean;
}

export interface EffectContent {
  /** Seconds of one round. */
  duration: number;
  looping?: boolean;
  emitters: readonly Emitter[];
}

/** Sprites look along z; this stands a fountain up and lays a circle down. */
const UPWARDS = [-Math.SQRT1_2, 0, 0, Math.SQRT1_2];
const lies = { facing: 0, streak: 1, ground: 2 };

const cone = ({ radius = 0.3, spread = 20 }: Emitter): JsonObject => ({
  enable: true,
  shapeType: 2,
  coneAngle: spread,
  coneRadius: radius,
  coneLength: 1,
  coneEmitType: 0,
});

const shapes: Record<NonNullable<Emitter['from']>, (emitter: Emitter) => JsonObject | undefined> = {
  point: () => undefined,
  ball: ({ radius = 0.3 }) => ({ enable: true, shapeType: 0, sphereRadius: radius }),
  fountain: cone,
  jet: cone,
  circle: ({ radius = 1 }) => ({
    enable: true,
    shapeType: 4,
    circleRadius: radius,
    circleArc: 360,
    circleEmitFromEdge: true,
  }),
};

const rgba = (color: string) => new Color().setStyle(color, '').toArray().concat(1);

/** A start value: constant, or between two. */
const start = (name: string, value: number | Range): JsonObject =>
  typeof value === 'number'
    ? { [`${name}Type`]: 0, [`${name}Constant`]: value }
    : { [`${name}Type`]: 2, [`${name}ConstantMin`]: value[0], [`${name}ConstantMax`]: value[1] };

const gradient = (...values: readonly Json[]): Json =>
  values.map((value, i) => ({ key: i / (values.length - 1), value }));

/** The tree of an effect as its file holds it. `material` gives the path of a picture's material. */
export function effectNode(
  name: string,
  { duration, looping = false, emitters }: EffectContent,
  material: (picture: Picture, solid: boolean) => string,
): JsonObject {
  const child = emitters.map((emitter, i): JsonObject => {
    const {
      picture,
      color,
      from = 'point',
      delay = 0,
      grow = [0.4, 1, 0.2],
      spin = 0,
      solid = false,
    } = emitter;
    const colors = typeof color === 'string' ? [color, color] : color;
    const isTurned = from === 'fountain' || from === 'circle';
    return {
      type: 'ShuriKenParticle3D',
      props: {
        name: `${picture}${i}`,
        position: [...(emitter.at ?? [0, 0, 0])],
        ...(isTurned && { rotation: UPWARDS }),
        material: { path: material(picture, solid) },
        renderMode: lies[emitter.lies ?? 'facing'],
        stretchedBillboardLengthScale: 4,
        duration,
        looping,
        startDelayType: 0,
        startDelay: delay,
        ...start('startLifetime', emitter.life),
        ...start('startSpeed', emitter.speed ?? 0),
        ...start('startSize', emitter.size),
        ...start('startRotation', spin || emitter.picture === 'puff' ? [0, 360] : 0),
        startColorType: 2,
        startColorConstantMin: rgba(colors[0]),
        startColorConstantMax: rgba(colors[1]),
        gravityModifier: emitter.gravity ?? 0,
        simulationSpace: 1,
        playOnAwake: true,
        maxParticles: Math.ceil((emitter.burst ?? 0) * 2 + (emitter.rate ?? 0) * 3) + 2,
        emission: {
          enable: true,
          emissionRate: emitter.rate ?? 0,
          bursts: emitter.burst ? [{ time: 0, min: emitter.burst, max: emitter.burst }] : [],
        },
        ...(from !== 'point' && { shape: shapes[from](emitter)! }),
        colorOverLifetime: {
          color: {
            gradient: {
              alphas: solid ? gradient(0.9, 1, 0) : gradient(0.6, 0.75, 0),
              rgbs: gradient([1, 1, 1], [1, 1, 1]),
            },
          },
        },
        sizeOverLifetime: { size: { gradient: gradient(...grow) } },
        ...(spin && { rotationOverLifetime: { angularVelocity: { gradient: gradient(spin, spin) } } }),
      },
    };
  });
  return { data: { type: 'Sprite3D', props: { name }, child } };
}

// What happens again and again, in any colour.

export const flash = (color: string, size = 2.4): Emitter => ({
  picture: 'glow',
  color,
  size,
  life: 0.22,
  burst: 1,
  grow: [0.5, 1, 1.2],
});
/** One at the height of a chest: the ground would cut the lower half off a large one. */
export const blaze = (color: string, size: number): Emitter => ({
  ...flash(color, size),
  at: [0, size * 0.4, 0],
});
export const sparks = (color: string, count = 12, speed = 7): Emitter => ({
  picture: 'star',
  color: [color, '#ffffff'],
  size: [0.35, 0.8],
  life: [0.25, 0.5],
  speed: [speed * 0.5, speed],
  burst: count,
  from: 'ball',
  gravity: 0.6,
  solid: true,
});
export const wave = (color: string, size = 5, delay = 0): Emitter => ({
  picture: 'ring',
  color,
  size,
  life: 0.45,
  burst: 1,
  at: [0, 0.15, 0],
  lies: 'ground',
  grow: [0.1, 0.8, 1],
  delay,
  solid: true,
});
const dust = (count = 8): Emitter => ({
  picture: 'puff',
  color: ['#d8c4a4', '#fff4e0'],
  size: [0.8, 1.6],
  life: [0.4, 0.8],
  speed: [2, 4],
  burst: count,
  from: 'circle',
  radius: 0.5,
  at: [0, 0.3, 0],
  grow: [0.5, 1, 1.2],
  solid: true,
});
export const rising = (color: string, rate = 14, radius = 1): Emitter => ({
  picture: 'star',
  color: [color, '#ffffff'],
  size: [0.35, 0.85],
  life: [0.7, 1.3],
  speed: [1.5, 3],
  rate,
  from: 'fountain',
  radius,
  spread: 2,
});
export const seal = (color: string, size: number): Emitter => ({
  picture: 'seal',
  color,
  size,
  life: 2,
  rate: 1,
  at: [0, 0.12, 0],
  lies: 'ground',
  spin: 60,
  grow: [1, 1, 1],
  solid: true,
});

export const once = (duration: number, ...emitters: Emitter[]): EffectContent => ({ duration, emitters });
export const always = (...emitters: Emitter[]): EffectContent => ({ duration: 2, looping: true, emitters });

export const burst = (color: string) => once(1, flash(color, 4), sparks(color, 18, 9), wave(color));
const underfoot = (color: string, size = 3.4) => always(seal(color, size));
export const dropped = (color: string) =>
  always(
    { ...rising(color, 8, 0.5) },
    { picture: 'glow', color, size: 1.8, life: 1, rate: 2, at: [0, 0.8, 0] },
  );
/** Sparks alone, over what must stay in sight. */
const twinkling = (color: string) => always(rising(color, 6, 0.7));
export const celebration = (color: string) =>
  once(
    2.4,
    flash(color, 9),
    { ...sparks(color, 30, 14), size: [0.6, 1.4], life: [0.6, 1.2] },
    {
      picture: 'petal',
      color: ['#ff7a9c', '#ffd75a'],
      size: [0.4, 0.7],
      life: [1.4, 2.4],
      speed: [8, 14],
      burst: 40,
      from: 'fountain',
      radius: 2,
      spread: 40,
      gravity: 0.9,
      spin: 260,
      grow: [1, 1, 0.8],
      solid: true,
    },
  );
const moved = (dx: number, dy: number, effect: EffectContent): EffectContent => ({
  ...effect,
  emitters: effect.emitters.map(emitter => {
    const [x, y, z] = emitter.at ?? [0, 0, 0];
    return { ...emitter, at: [x + dx, y + dy, z] };
  }),
});
/** The same effect, so many units higher. */
const raised = (height: number, effect: EffectContent) => moved(0, height, effect);
/** The same effect for a page that puts it beside its place: so many design units to the right, and down. */
export const aside = (right: number, down: number, effect: EffectContent) =>
  moved(right / UNIT, -down / UNIT, effect);
export const appearance = (color: string) =>
  once(
    1.2,
    wave(color, 7),
    blaze(color, 6),
    { ...rising(color, 0, 1.4), burst: 26, speed: [5, 11], life: [0.4, 0.9] },
    {
      picture: 'glow',
      color,
      size: 3,
      life: 0.7,
      speed: 9,
      burst: 6,
      from: 'fountain',
      at: [0, 1.2, 0],
      radius: 0.3,
      spread: 1,
    },
  );

/** Hangs from the upper edge of a page: light behind the hero, and stars that sink through it. */
const limelight: readonly Emitter[] = [
  { picture: 'glow', color: '#43388c', size: 15, life: 4, rate: 1, at: [0, -4.9, -6], grow: [1, 1, 1] },
  {
    picture: 'star',
    color: ['#ffe9a8', '#c9b8ff'],
    size: [0.2, 0.5],
    life: [2.5, 4],
    rate: 5,
    from: 'circle',
    radius: 4,
    at: [0, -1, -4],
    gravity: 0.03,
  },
];

/** The game moves missiles along the ground. */
const CHEST = 2.6;
/** What a blow or a spell throws; it lives as long as the game lets it fly. */
const missile = (color: string, size = 1.6) =>
  raised(
    CHEST,
    always(
      { picture: 'glow', color, size: size * 1.6, life: 0.3, rate: 30, grow: [1, 1, 0.6], solid: true },
      { picture: 'glow', color: '#ffffff', size: size * 0.6, life: 0.3, rate: 12, grow: [1, 1, 0.6] },
      { ...sparks(color), burst: 0, rate: 26, speed: [0.5, 2], gravity: 0 },
    ),
  );
const cut = (color: string, turn: number) =>
  once(
    0.5,
    {
      picture: 'slash',
      color,
      size: 7,
      life: 0.24,
      burst: 1,
      at: [0, 2.4, 1.4],
      spin: turn,
      grow: [0.7, 1, 1.1],
    },
    { ...sparks(color, 8), at: [0, 2.4, 2] },
  );

/** The middle of a card, from where the game puts its effects. */
const ON_CARD: Point = [0.2, -0.5, 0];

/** The effects that fights and pages ask for by name, and those of the sandbox's own skills. */
export const effects: Readonly<Record<string, EffectContent>> = {
  injure: once(
    0.5,
    { ...flash('#fff1b0'), at: [0, 2.5, 0.6] },
    { ...sparks('#ffb347', 9), at: [0, 2.5, 0.6] },
  ),
  SceneEffect_Die3: once(1, dust(12), { ...sparks('#d9c6ff', 14, 5), gravity: -0.4, at: [0, 1, 0] }),
  SceneEffect_Hun: always({ ...rising('#a8e8ff', 6, 0.4), at: [0, 1, 0] }),
  SceneEffect_FootLight: underfoot('#5ad1ff'),
  SceneEffect_FootLightTeam1: underfoot('#5ad1ff'),
  SceneEffect_FootLightBoss: underfoot('#ff5a5a', 6),
  duiceeffect: underfoot('#c05aff', 6),
  SceneEffect_Select: underfoot('#ffe45a', 4),
  SceneEffect_SelectTarget: underfoot('#ff7a3c', 4),
  SceneEffect_ClickTarget: once(0.6, wave('#ffe45a', 3), wave('#ffe45a', 3, 0.15)),
  eff_tap: once(0.4, flash('#fff1b0', 1), { ...sparks('#ffd75a', 5, 2.5), size: [0.15, 0.3] }),
  UIEffect_MoveTarget: once(0.8, wave('#ffe45a', 2.4), wave('#ffe45a', 2.4, 0.25)),
  SceneEffect_BigSkillJuQi: once(1, rising('#ffd75a', 40, 1.6), wave('#ffd75a', 6), wave('#ffd75a', 6, 0.3)),
  UIEffect_birth0: appearance('#ffe9a0'),
  SceneEffect_GodDisplay2: appearance('#a0e0ff'),
  SceneEffect_GodDisplayL: appearance('#a0e0ff'),
  SceneEffect_GodOut: appearance('#ffe9a0'),

  UIEffect_DropItemLight: twinkling('#fff1b0'),
  dropItemEffectLv: dropped('#7be05a'),
  dropItemEffectLan: dropped('#5ab8ff'),
  dropItemEffectZi: dropped('#c77aff'),
  dropItemEffectCheng: dropped('#ffa23c'),
  dropItemEffectHong: dropped('#ff5a5a'),
  UIEffect_GuangBaoXiang: twinkling('#ffd75a'),
  UIEffect_GuangJinBi: twinkling('#ffd75a'),
  UIEffect_GuangZuanShi: twinkling('#7ad8ff'),
  UIEffect_DuanZaoSucceed: burst('#ffd75a'),
  UIEffect_jiesuo: dropped('#c9a0ff'),
  UIEffect_youxi_anniu: dropped('#ffd97a'),
  UIEffect_jiesuobao: burst('#c9a0ff'),
  UIEffect_equip_strengthen2: burst('#8fe06a'),
  god_magic_weapon_effect1: aside(50, -90, burst('#7ad8ff')),
  god_magic_weapon_effect2: burst('#fff1b0'),
  SD_HOU: dropped('#c08aff'),
  SD_BAOZ_QIANG: celebration('#fff1c4'),
  UIEffect_GetRewardGrid: burst('#ffe08a'),
  UIEffect_GetReward_01: dropped('#ffe08a'),
  UIEffect_GetReward_02: celebration('#ffe08a'),

  UIEffect_Victory_XING3_English: celebration('#ffd75a'),
  UIEffect_Victory_XING3_CN: celebration('#ffd75a'),
  UIEffect_finish_XING3_English: celebration('#8fe06a'),
  UIEffect_finish_XING3_CN: celebration('#8fe06a'),
  UIEffect_fail3_English: once(1.5, { ...dust(16), color: ['#8a90b0', '#c0c6e0'], gravity: 0.2 }),
  UIEffect_fail3_CN: once(1.5, { ...dust(16), color: ['#8a90b0', '#c0c6e0'], gravity: 0.2 }),
  UIEffect_Levelup: appearance('#ffd75a'),
  UIEffect_PowerUp: burst('#ffd75a'),
  UIEffect_GodLevelup3: appearance('#ffd75a'),
  UIEffect_GodLevelup6: appearance('#ffb0e0'),
  UIEffect_SkillLevelup: burst('#8fd8ff'),
  // The game puts it above the screen, and it shows in the middle.
  UIEffect_zhanmeng_shengji: aside(0, 717, burst('#ffd75a')),
  UIEffect_UnLock: burst('#ffffff'),
  UIEffect_function_open1: raised(8, celebration('#ffe08a')),
  UIEffect_function_open2: dropped('#ffe08a'),
  UIEffect_GodPage: always(...limelight),
  UIEffect_maincity_activity: twinkling('#ff9ac0'),
  UIEffect_activity_heart2: dropped('#ff7a9c'),
  UIEffect_XiaoXiaoHui: dropped('#ffb0e0'),
  UIEffect_qiandilaixi: burst('#ff5a5a'),
  UIEffect_shendenjianglin: appearance('#c77aff'),
  UIEffect_zhangdoukaishi: burst('#ffd75a'),

  // around a hallow that is charged, and as it is used; around the dragons' skills as one takes off
  ui_sw_man: always({ picture: 'glow', color: '#ffd75a', size: 3, life: 1, rate: 2, grow: [0.9, 1, 0.9] }),
  ui_sw_shifan: once(0.5, flash('#fff2b0', 3), sparks('#ffd75a', 14, 4)),
  UIEffect_dragon_blue: once(1, flash('#7ad8ff', 3), sparks('#7ad8ff', 14, 4)),
  UIEffect_dragon_red: once(1, flash('#ff7a6a', 3), sparks('#ff7a6a', 14, 4)),

  // over the card of a hero: two while he can cast, two as he does
  UIEffect_pai1: always({
    picture: 'glow',
    color: '#b8741c',
    size: 2.6,
    life: 1,
    rate: 1.2,
    at: ON_CARD,
    grow: [0.9, 1, 0.9],
  }),
  UIEffect_pai2: always({
    ...rising('#ffd75a', 10, 0.7),
    size: [0.15, 0.35],
    speed: [0.8, 1.6],
    at: ON_CARD,
  }),
  UIEffect_pai3: once(0.6, { ...sparks('#ffd75a', 16, 4), size: [0.2, 0.45], at: ON_CARD }),
  UIEffect_pai4: once(0.5, { ...flash('#ffffff', 3.4), life: 0.4, at: ON_CARD }),

  buff_shield: always({
    picture: 'ring',
    color: '#9cd8ff',
    size: 6.4,
    life: 1.2,
    rate: 1.5,
    grow: [0.95, 1, 0.95],
  }),
  buff_strength: always(rising('#ff7a4d', 8, 1.2)),
  buff_armour: underfoot('#ffd75a', 4.4),
  buff_mending: always(rising('#8fff9c', 8, 1.2)),
  buff_burning: always({
    ...rising('#ff6a2c', 16, 0.7),
    picture: 'puff',
    color: ['#ff6a2c', '#ffd04d'],
    size: [0.8, 1.5],
    life: [0.4, 0.7],
  }),
  buff_frost: underfoot('#9ce8ff', 4.4),
  buff_stun: always({
    picture: 'star',
    color: '#ffe45a',
    size: 0.9,
    life: 0.6,
    rate: 8,
    from: 'circle',
    radius: 1,
    solid: true,
  }),

  skill_totem: always(seal('#c79cff', 9), rising('#c79cff', 12, 3)),
  skill_cut: cut('#ffffff', 500),
  skill_cut2: cut('#ffd08a', -500),
  skill_smash: once(0.8, { ...wave('#ffc46a', 8), at: [0, 0.2, 2] }, { ...dust(14), at: [0, 0.3, 2] }),
  skill_arrow: missile('#2fb84a', 1.5),
  skill_bolt: missile('#9a55ff', 2),
  skill_sun: missile('#ff7a1f', 2.4),
  skill_blade: missile('#3fa8ff', 1.8),
  // ten units long, as the links of chains must be
  skill_chain: always({
    picture: 'glow',
    color: ['#2f8cff', '#9ce8ff'],
    size: [1, 1.8],
    life: 0.16,
    speed: 62,
    rate: 220,
    from: 'jet',
    spread: 1,
    at: [0, 3, 0],
    grow: [1, 1, 0.8],
    solid: true,
  }),
  skill_hit: burst('#ffe0a0'),
  skill_blast: once(1, blaze('#ff9a4d', 8), sparks('#ffd75a', 26, 13), wave('#ff9a4d', 10), dust(16)),
  skill_heal: once(1.2, rising('#8fff9c', 24, 1.2), wave('#8fff9c', 5)),
  skill_frost: once(1, blaze('#9ce8ff', 6), sparks('#9ce8ff', 24, 9), wave('#9ce8ff', 8)),
  skill_dragonFire: once(
    1.4,
    {
      picture: 'puff',
      color: ['#ff6a2c', '#ffd04d'],
      size: [1.5, 3.2],
      life: [0.4, 0.8],
      speed: [14, 20],
      rate: 60,
      from: 'jet',
      spread: 12,
      at: [0, 3, 0],
      grow: [0.3, 1, 1.3],
    },
    wave('#ff9a4d', 12, 0.3),
  ),
};
