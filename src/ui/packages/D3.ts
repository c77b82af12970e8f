/*
 * Describes, as plain data, what a fight lays over its field: life bars, names, speech bubbles,
 * opening banners, full-screen masks, a flying shadow, drops and gain tips. The call to
 * definePackage takes a name, an id and one record, whose keys are components with a size,
 * children and, for some, transitions. Components nest through strings such as 'D3/BuffSlot', so a
 * renamed key needs the same change in the strings that point to it. The helpers playerTalk, alike
 * and thereAndBack build what repeats. The record is built once, when the module loads, and the
 * declaration at the end adds its type to the shared Packages interface.
 */
import { definePackage } from '../../platform/kit/package';
import { alike, thereAndBack } from './parts';
import { unseen } from './places';

/** What somebody says. Two dots lead down to him: from the right end of the left bubble, and the other way round. */
const playerTalk = (dot: number, lastDot: number) =>
  ({
    size: [240, 112],
    opaque: false,
    children: [
      ['bubble', 'shape', { x: 0, y: 0, w: 240, h: 80, skin: 'bubble' }],
      ['dot', 'shape', { x: dot, y: 82, w: 18, h: 18, skin: 'bubble' }],
      ['lastDot', 'shape', { x: lastDot, y: 100, w: 12, h: 12, skin: 'bubble' }],
      ['word', 'rich', { x: 14, y: 6, w: 212, h: 68, skin: 'ink', align: 'center', valign: 'middle', wrap: true }],
    ],
    transitions: [
      [
        'alphaShow',
        {
          steps: [
            { alpha: [0, 1], scale: [0.8, 1], ms: 200, ease: 'backOut' },
            { child: 'word', alpha: [0, 1], ms: 200 },
          ],
        },
      ],
      [
        'alphaHide',
        {
          steps: [
            { alpha: [1, 0], ms: 200 },
            { child: 'word', alpha: [1, 0], ms: 200 },
          ],
        },
      ],
    ],
  }) as const;

/**
 * Many numbers here lean on one another. HpBar puts the buffs at y 14, 22 high, so they end at 36,
 * and the shield track starts just below at 44 - 7 = 37. Bar fills sit 2 inside their tracks: 76 -
 * 4 = 72 wide. The rows of HookTips start at 52, 98 and 144; the last ends at 186, where period
 * begins. Black masks reach 1000 past the left and right edges and 600 past top and bottom. Where
 * a mask has the label black, it equals the fade-in time, 250, 300 or 150, so change both
 * together.
 */
export const D3 = definePackage('D3', '6018qh26', {
  // Over the heads of fighters

  HpBar: {
    size: [76, 64],
    opaque: false,
    children: [
      ['hp', 'D3/HpBarHpCom', { x: 0, y: 44 }],
      ['buff', 'D3/ComBuff', { x: 0, y: 14 }],
    ],
  },
  /** Life with its loss running after it, anger and shield. */
  HpBarHpCom: {
    size: [76, 20],
    opaque: false,
    children: [
      ['ndi', 'loader', { x: 0, y: 0, w: 76, h: 12, skin: 'track' }],
      ['nhuang', 'loader', { x: 2, y: 2, w: 72, h: 8, skin: 'bar' }],
      ['nhong', 'loader', { x: 2, y: 2, w: 72, h: 8, skin: 'barRed', visible: false }],
      ['nlv', 'loader', { x: 2, y: 2, w: 72, h: 8, skin: 'barGreen' }],
      ['nlandi', 'loader', { x: 0, y: 11, w: 76, h: 8, skin: 'track' }],
      ['nlan', 'loader', { x: 2, y: 13, w: 72, h: 4, skin: 'barBlue' }],
      ['ndundi', 'loader', { x: 0, y: -7, w: 76, h: 8, skin: 'track', visible: false }],
      ['ndun', 'loader', { x: 2, y: -5, w: 72, h: 4, skin: 'white', visible: false }],
    ],
  },
  ComBuff: {
    size: [82, 22],
    opaque: false,
    children: alike('D3/BuffSlot', ['n0', 'n1', 'n2', 'n3'], { x: 0, y: 0, visible: false }, [20, 0]),
  },
  BuffSlot: {
    size: [22, 22],
    children: [
      ['icon', 'loader', { fill: true, skin: 'slot' }],
      ['count', 'text', { x: 0, y: 6, w: 22, h: 18, skin: 'number', size: 16, align: 'right' }],
    ],
  },
  /** A boss' life: one bar over the next. */
  HpBarBoss: {
    size: [620, 96],
    opaque: false,
    children: [
      ['bg', 'shape', { x: 80, y: 36, w: 530, h: 36, skin: 'track' }],
      ['head', 'loader', { x: 0, y: 0, w: 96, h: 96, skin: 'portrait' }],
      ['fg1', 'loader', { x: 84, y: 40, w: 522, h: 28, skin: 'barRed' }],
      ['fg2', 'loader', { x: 84, y: 40, w: 522, h: 28, skin: 'bar' }],
      ['level', 'text', { x: 100, y: 4, w: 70, h: 32, skin: 'starText' }],
      ['bossName', 'text', { x: 170, y: 4, w: 330, h: 32, skin: 'name' }],
      ['barCount', 'text', { right: 16, y: 36, w: 120, h: 36, skin: 'number', align: 'right' }],
    ],
  },
  NameText: {
    size: [200, 26],
    opaque: false,
    children: [['n0', 'text', { x: 0, y: 0, w: 200, h: 26, size: 18, color: '#e5e1e1', align: 'center', outline: '#000000' }]],
  },
  GuildNameText: {
    size: [200, 26],
    opaque: false,
    children: [['n0', 'text', { x: 0, y: 0, w: 200, h: 26, size: 16, color: '#8cff8c', align: 'center', outline: '#000000' }]],
  },
  HpText: {
    size: [200, 40],
    opaque: false,
    children: [['n0', 'text', { x: 0, y: 0, w: 200, h: 40, skin: 'big', align: 'center' }]],
  },
  // Talk

  PlayerTalk: playerTalk(208, 226),
  PlayerTalkRight: playerTalk(14, 2),
  /** Tells that somebody has something to say. */
  NpcTalk: { size: [64, 64], opaque: false, children: [['icon', 'shape', { fill: true, skin: 'chat' }]] },
  // How a fight begins

  FightBeginTextUp: {
    size: [720, 90],
    opaque: false,
    children: [['n2', 'text', { fill: true, skin: 'big', size: 56, align: 'center' }]],
  },
  FightBeginTextDown: {
    size: [720, 90],
    opaque: false,
    children: [['n2', 'text', { fill: true, skin: 'big', size: 44, align: 'center' }]],
  },
  RoundBanner: {
    size: [440, 110],
    opaque: false,
    children: [
      ['n0', 'loader', { fill: true, skin: 'plate' }],
      ['title', 'text', { fill: true, skin: 'big', size: 56, align: 'center' }],
    ],
    transitions: [['t0', { steps: ['n0', 'title'].flatMap(child => thereAndBack({ child, alpha: [0, 1], ms: 200 }, 1100, 300)) }]],
  },
  BigSkillWord: {
    size: [520, 120],
    opaque: false,
    children: [
      ['n0', 'loader', { fill: true, skin: 'plate' }],
      ['n1', 'text', { fill: true, skin: 'big', size: 48, align: 'center' }],
    ],
  },
  // Masks over the whole screen; what changes below does so while they are black

  AdvSceneMask: {
    size: [720, 1280],
    opaque: false,
    children: [['n3', 'shape', { x: -1000, y: -600, w: 2720, h: 2480, skin: 'black' }]],
    transitions: [['t0', { steps: thereAndBack({ child: 'n3', alpha: [0, 1], ms: 250 }, 500, 350), labels: { black: 250 } }]],
  },
  HookSceneMask: {
    size: [720, 1280],
    opaque: false,
    children: [['n3', 'shape', { x: -1000, y: -600, w: 2720, h: 2480, skin: 'black' }]],
    transitions: [
      ['t0', { steps: thereAndBack({ child: 'n3', alpha: [0, 1], ms: 300 }, 500, 400), labels: { black: 300 } }],
      ['t1', { steps: thereAndBack({ child: 'n3', alpha: [0, 1], ms: 150 }, 250, 250), labels: { black: 150 } }],
    ],
  },
  FightEndMask: {
    size: [720, 1280],
    opaque: false,
    children: [['n3', 'shape', { x: -1000, y: -600, w: 2720, h: 2480, skin: 'black' }]],
    transitions: [['t0', { steps: [{ child: 'n3', alpha: [0, 0.7], ms: 400 }] }]],
  },
  BossArriveMask: {
    size: [720, 1280],
    opaque: false,
    children: [['n3', 'shape', { fill: true, skin: 'redEdge' }]],
    transitions: [
      [
        't0',
        {
          steps: [
            { child: 'n3', alpha: [0, 1], ms: 250 },
            { at: 250, child: 'n3', alpha: [1, 0.2], ms: 250 },
            { at: 500, child: 'n3', alpha: [0.2, 1], ms: 250 },
            { at: 750, child: 'n3', alpha: [1, 0], ms: 400 },
          ],
        },
      ],
    ],
  },
  /** A dragon's shadow flies over the field. */
  DragonShadowT1: { size: [720, 1280], opaque: false, children: [['n0', 'D3/DragonShadow', { x: 0, y: 0 }]] },
  /** The same, the other way round. */
  DragonShadowT2: {
    size: [720, 1280],
    opaque: false,
    children: [['n0', 'D3/DragonShadow', { x: 0, y: 0, rotation: 180, pivot: [0.5, 0.5] }]],
  },
  DragonShadow: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['a1', 'D3/ComDragonShadow', { x: -300, y: 1280 }],
      ['a2', 'D3/ComDragonShadow', { x: 0, y: 0, visible: false }],
      ['a3', 'D3/ComDragonShadow', { x: 0, y: 0, visible: false }],
      ...alike('component', ['b1', 'c1'], unseen),
    ],
    transitions: [['t0', { steps: [{ child: 'a1', x: [-300, 600], y: [1280, -400], ms: 1400, ease: 'sineInOut' }] }]],
  },
  ComDragonShadow: { size: [420, 420], opaque: false, children: [['n0', 'shape', { fill: true, skin: 'dragonShadow' }]] },
  // Small pictures

  LoadModelProgress: {
    size: [200, 44],
    opaque: false,
    children: [
      ['bg', 'shape', { x: 0, y: 0, w: 200, h: 16, skin: 'track' }],
      ['fg', 'loader', { x: 2, y: 2, w: 196, h: 12, skin: 'bar' }],
      ['label', 'text', { x: 0, y: 18, w: 200, h: 26, skin: 'number', size: 16, align: 'center' }],
    ],
  },
  Drop2DGold: { size: [44, 44], opaque: false, children: [['n1', 'shape', { fill: true, skin: 'coin' }]] },
  Drop2DDiamond: { size: [44, 44], opaque: false, children: [['n2', 'shape', { fill: true, skin: 'gem' }]] },
  Drop2DCrystal: { size: [44, 44], opaque: false, children: [['n2', 'shape', { fill: true, skin: 'star' }]] },
  /** What idle troops gain. */
  HookTips: {
    size: [400, 226],
    opaque: false,
    children: [
      ['n0', 'D3/HookTipsBg', { fill: true }],
      ['n1', 'text', { x: 20, y: 10, w: 360, h: 36, skin: 'heading', align: 'center' }],
      ...alike('D3/HookTipLabel', ['n2', 'n3', 'n4'], { x: 20, y: 52 }, [0, 46]),
      ['period', 'text', { x: 20, y: 186, w: 360, h: 30, skin: 'soft', align: 'center' }],
    ],
    transitions: [['t1', { steps: thereAndBack({ alpha: [0, 1], ms: 200 }, 1700, 300) }]],
  },
  HookTipsBg: { size: [400, 200], children: [['n0', 'shape', { fill: true, skin: 'toast' }]] },
  HookTipLabel: {
    size: [360, 42],
    opaque: false,
    children: [
      ['n0', 'loader', { x: 4, y: 3, w: 36, h: 36 }],
      ['n1', 'text', { x: 48, y: 0, w: 120, h: 42, skin: 'number' }],
      ['n2', 'shape', { x: 176, y: 8, w: 26, h: 26, skin: 'arrowUp' }],
      ['n3', 'text', { x: 210, y: 0, w: 146, h: 42, skin: 'good' }],
    ],
  },
});

/**
 * Reopens the types of the kit's package module; it leaves nothing behind at run time. The path
 * has to lead to the same module as the import at the top, or the entry would not reach the
 * interface that the kit declares. Because this file has imports of its own, TypeScript reads the
 * block as an addition to that module and not as a new declaration of it.
 */
declare module '../../platform/kit/package' {
  // Interfaces of one name merge inside a module, so a package can add its own entry without a
  // central list that knows them all. Two entries with the same key must have the same type, or
  // the compiler refuses them; a new package therefore needs a key of its own.
  interface Packages {
    /**
     * The type is read off the constant, so adding, renaming or removing a component above changes
     * it here without a second edit. The key is written by hand and has to be kept equal to the
     * name passed to definePackage and to the prefix in strings such as 'D3/HpBarHpCom'.
     */
    D3: typeof D3;
  }
}
