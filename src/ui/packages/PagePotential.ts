/*
 * Declares, as plain data, the layouts of a page that fills three slots and charges or breaks
 * through attributes, and of its popups for level-ups, new skills, skill selection, swapping and
 * decomposing. Each component gives a size and child entries of name, type and placement, and the
 * bigger ones are built from smaller ones through 'PagePotential/…' strings. Imports without names
 * run AppPreload, CommonCom and PageGod first, whose components are referred to in the same way.
 * Controllers name the states of a component, and gears tie a numbered state to property changes
 * on a named child, so a renamed child must be renamed in its gears too.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import './PageGod';
import { alike, tab } from './parts';
import { dialogWell, frame, leftButton, oneButton, rewardRow, rightButton } from './places';

/**
 * Shared by the cost lists in ChargePanel and Switch, which both add their own position and a
 * height of 44 to match the Cost item. It is spread after those values, so a key added here, such
 * as a width, would replace the one given there. Cost is 160 wide, so three of them take 480 of
 * the 540 available and a fourth would not fit.
 */
const costRow = { item: 'PagePotential/Cost', flow: 'right', align: 'center' } as const;
/**
 * Lays out the skills shown in LvUp, where the list is 150 high like the Skill item itself. Four
 * items of 128 with gaps of 8 take 536 of the 660 width; five would need 672, which is 12 too
 * many. Widening Skill or the gap shrinks that margin further.
 */
const skillRow = { item: 'PagePotential/Skill', flow: 'right', gap: 8, align: 'center' } as const;
/**
 * LvUp and GetSkillTipDlg use this one object as it stands, so a change moves the line in both. It
 * is anchored to the bottom because the two differ in height: the text spans 976 to 1010 in the
 * 1020 high LvUp and 516 to 550 in the 560 high dialog. Their panels stop 56 above the bottom
 * edge, which leaves 12 free over the text; a height above 46 would run into the panel.
 */
const closeTip = { x: 60, bottom: 10, w: 600, h: 34, skin: 'soft', align: 'center' } as const;

/**
 * Gears count controller pages from 0 in the order the names are listed, so a name inserted in the
 * middle shifts every gear after it. In SkillPanel, page 3 (emptyAuto) hides n6, n2 and n5, then
 * moves n3 to 110 and n4 to 350, which centres two 200 wide buttons in 660; page 5 shows three at
 * their own places. ChargePanel's n3 and n4 share one spot, and its type controller hides one of
 * them. In Main, both panels share the same place without a controller, and their fixed 610 height
 * equals the well's 1200 - 534 - 56.
 */
export const PagePotential = definePackage('PagePotential', 'potentia', {
  Main: {
    size: [720, 1200],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'loader', { x: 30, y: 92, w: 660, h: 360, fit: 'cover', skin: 'well' }],
      ['shared', 'PagePotential/SharedSkill', { x: 30, y: 92, touchable: false }],
      ['chosen', 'shape', { x: 0, y: 0, w: 200, h: 200, skin: 'glow', touchable: false }],
      ['n4', 'CommonCom/PotenSlotCom', { x: 295, y: 104 }],
      ['n5', 'CommonCom/PotenSlotCom', { x: 110, y: 230 }],
      ['n6', 'CommonCom/PotenSlotCom', { x: 480, y: 230 }],
      ['hintBg', 'shape', { x: 36, y: 410, right: 36, h: 36, skin: 'toast' }],
      ['n10', 'text', { x: 46, y: 410, w: 628, h: 36, size: 18, align: 'center' }],
      ['n13', 'button', { right: 44, y: 104, w: 130, h: 52, skin: 'buttonBlue' }],
      ['n2', 'PagePotential/Tabs', { x: 30, y: 462 }],
      ['well', 'shape', { x: 30, y: 534, right: 30, bottom: 56, skin: 'well' }],
      ['n7', 'PagePotential/ChargePanel', { x: 30, y: 534 }],
      ['n8', 'PagePotential/SkillPanel', { x: 30, y: 534 }],
      ['n11', 'text', { x: 40, bottom: 18, w: 640, h: 32, skin: 'soft', align: 'center' }],
    ],
  },
  /** Shines between the slots when one skill is active in them all. */
  SharedSkill: {
    size: [660, 360],
    opaque: false,
    children: [
      ['light', 'shape', { x: 180, y: 100, w: 300, h: 300, skin: 'glow', pivot: [0.5, 0.5] }],
      ['icon', 'loader', { x: 285, y: 205, w: 90, h: 90 }],
    ],
    transitions: [
      [
        't0',
        {
          steps: [
            { child: 'light', scale: [0.7, 1], ms: 700 },
            { at: 700, child: 'light', scale: [1, 0.7], ms: 700 },
          ],
        },
      ],
    ],
  },
  Tabs: {
    size: [660, 64],
    children: [
      ['tabUI', 'CommonCom/TabUICom', { x: 0, y: 0, w: 240 }],
      ['name', 'text', { x: 250, y: 0, w: 396, h: 64, skin: 'heading', align: 'right' }],
    ],
  },
  ChargePanel: {
    size: [660, 610],
    opaque: false,
    children: [
      ['n0', 'list', { x: 20, y: 16, w: 620, h: 56, item: 'PagePotential/Tag', flow: 'right', gap: 12, align: 'center' }],
      ['n1', 'list', { x: 16, y: 88, w: 628, h: 330, item: 'PagePotential/Attribute', gap: 10 }],
      ['n5', 'text', { x: 20, y: 424, w: 620, h: 32, skin: 'soft', align: 'center' }],
      ['n2', 'list', { x: 60, y: 468, w: 540, h: 44, ...costRow }],
      ['n3', 'PageGod/StyleButton', { center: 'x', y: 524, w: 290 }],
      ['n4', 'PageGod/StyleButton', { center: 'x', y: 524, w: 290 }],
    ],
    controllers: [['type', 'charge', 'breakThrough']],
    gears: [
      { on: 'type', page: 0, child: 'n4', set: { visible: false } },
      { on: 'type', page: 1, child: 'n3', set: { visible: false } },
    ],
  },
  Tag: tab([260, 56], ['select', 'no', 'yes']),
  Attribute: {
    size: [628, 72],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['n2', 'loader', { x: 14, y: 14, w: 44, h: 44 }],
      ['n5', 'text', { x: 68, y: 0, w: 190, h: 72 }],
      ['n4', 'PagePotential/Bar', { x: 264, y: 19 }],
    ],
    controllers: [['select', 'no', 'yes']],
    gears: [{ on: 'select', page: 1, child: 'bg', set: { skin: 'rowOwn' } }],
  },
  Bar: {
    kind: 'progress',
    size: [346, 34],
    children: [
      ['track', 'shape', { fill: true, skin: 'track' }],
      ['bar', 'loader', { x: 3, y: 3, right: 3, bottom: 3, skin: 'barGreen' }],
      ['flash', 'shape', { fill: true, skin: 'selected', alpha: 0 }],
      ['title', 'text', { fill: true, skin: 'number', align: 'center' }],
    ],
    transitions: [['t0', { steps: [{ child: 'flash', alpha: [1, 0], ms: 250 }] }]],
  },
  CritCom: {
    size: [100, 50],
    opaque: false,
    children: [['n0', 'text', { x: 0, y: 0, w: 100, h: 50, skin: 'title', align: 'center' }]],
    transitions: [
      [
        't0',
        {
          steps: [
            { child: 'n0', y: [20, -10], ms: 300 },
            { at: 400, child: 'n0', alpha: [1, 0], ms: 250 },
          ],
        },
      ],
    ],
  },
  Cost: {
    size: [160, 44],
    children: [
      ['icon', 'loader', { x: 0, y: 0, w: 44, h: 44 }],
      ['num', 'rich', { x: 50, y: 0, w: 110, h: 44, size: 22 }],
    ],
  },
  SkillPanel: {
    size: [660, 610],
    opaque: false,
    children: [
      ['n1', 'list', { x: 10, y: 10, w: 640, h: 462, item: 'PagePotential/SkillCell', columns: 5, gap: [0, 6], virtual: true }],
      ['n7', 'text', { x: 14, y: 478, w: 632, h: 36, skin: 'soft', align: 'center' }],
      ['n6', 'text', { x: 20, y: 524, w: 620, h: 64, skin: 'heading', align: 'center' }],
      ['n2', 'PageGod/StyleButton', { center: 'x', y: 524, w: 290 }],
      ['n5', 'AppPreload/Button', { x: 16, y: 524, w: 200, pages: { color: 1 } }],
      ['n3', 'AppPreload/Button', { x: 230, y: 524, w: 200 }],
      ['n4', 'AppPreload/Button', { x: 444, y: 524, w: 200, skin: 'buttonBlue' }],
    ],
    controllers: [['button', 'noSkills', 'free', 'empty', 'emptyAuto', 'active', 'activeAuto']],
    gears: [
      { on: 'button', page: [1, 2, 3, 4, 5], child: 'n6', set: { visible: false } },
      { on: 'button', page: [0, 2, 3, 4, 5], child: 'n2', set: { visible: false } },
      { on: 'button', page: [0, 1], child: 'n3', set: { visible: false } },
      { on: 'button', page: [0, 1, 2, 4], child: 'n4', set: { visible: false } },
      { on: 'button', page: [0, 1, 2, 3], child: 'n5', set: { visible: false } },
      { on: 'button', page: 3, child: 'n3', set: { x: 110 } },
      { on: 'button', page: 3, child: 'n4', set: { x: 350 } },
      { on: 'button', page: 4, child: 'n5', set: { x: 110 } },
      { on: 'button', page: 4, child: 'n3', set: { x: 350 } },
    ],
  },
  SkillCell: {
    size: [128, 150],
    children: [
      ['n0', 'shape', { x: 2, y: 2, right: 2, bottom: 2, skin: 'selected', visible: false }],
      ['n1', 'PagePotential/Skill', { x: 0, y: 0 }],
    ],
  },
  Skill: {
    size: [128, 150],
    children: [
      ['n1', 'loader', { x: 14, y: 8, w: 100, h: 100 }],
      ['n2', 'PagePotential/InUse', { x: 20, y: 84 }],
      ['n5', 'text', { x: 2, y: 112, w: 124, h: 32, size: 18, align: 'center' }],
      ['n3', 'shape', { right: 6, y: 2, w: 38, h: 38, skin: 'check' }],
      ['n4', 'shape', { right: 10, y: 6, w: 30, h: 30, skin: 'tick', visible: false }],
    ],
    controllers: [
      ['used', 'no', 'yes'],
      ['select', 'plain', 'choice'],
    ],
    gears: [
      { on: 'used', page: 0, child: 'n2', set: { visible: false } },
      { on: 'select', page: 0, child: 'n3', set: { visible: false } },
    ],
  },
  InUse: {
    kind: 'label',
    size: [88, 26],
    children: [
      ['bg', 'shape', { fill: true, skin: 'badge' }],
      ['title', 'text', { fill: true, size: 16, bold: true, align: 'center' }],
    ],
  },
  LvUp: {
    size: [720, 1020],
    children: [
      ['bg', 'shape', { x: 10, y: 160, right: 10, bottom: 56, skin: 'panel' }],
      ['n0', 'CommonCom/HappyGetCom', { x: 0, y: 0 }],
      ...alike('CommonCom/PotenSlotCom', ['n5', 'n6'], { x: 150, y: 230 }, [290, 0]),
      ['arrow', 'shape', { center: 'x', y: 274, w: 44, h: 44, skin: 'arrow' }],
      ['n10', 'text', { x: 60, y: 410, w: 600, h: 36, skin: 'heading', align: 'center' }],
      ['n7', 'list', { x: 70, y: 454, w: 580, h: 280, item: 'PagePotential/CapChange', gap: 4 }],
      ['n11', 'text', { x: 60, y: 744, w: 600, h: 36, skin: 'heading', align: 'center' }],
      ['n8', 'list', { x: 30, y: 788, w: 660, h: 150, ...skillRow }],
      ['n12', 'text', closeTip],
    ],
  },
  CapChange: {
    size: [580, 31],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['n2', 'rich', { x: 16, y: 0, w: 240, h: 31, skin: 'soft' }],
      ['n3', 'text', { x: 260, y: 0, w: 110, h: 31, align: 'right' }],
      ['arrow', 'shape', { x: 392, y: 3, w: 24, h: 24, skin: 'arrow' }],
      ['n4', 'text', { x: 438, y: 0, w: 130, h: 31, skin: 'good' }],
    ],
  },
  GetSkillTipDlg: {
    size: [720, 560],
    opaque: false,
    children: [
      ['bg', 'shape', { x: 10, y: 160, right: 10, bottom: 56, skin: 'panel' }],
      ['n0', 'CommonCom/HappyGetCom', { x: 0, y: 0 }],
      ['n1', 'PagePotential/Skill', { center: 'x', y: 250 }],
      ['n9', 'text', { x: 40, y: 420, w: 640, h: 40, skin: 'soft', align: 'center' }],
      ['n10', 'text', closeTip],
    ],
  },
  Decomp: {
    size: [720, 500],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'shape', dialogWell],
      ['n5', 'rich', { x: 64, y: 112, w: 592, h: 110, size: 22, align: 'center', valign: 'middle', wrap: true }],
      ['n2', 'list', { x: 60, y: 240, w: 600, h: 112, ...rewardRow }],
      ['n3', 'AppPreload/Button', leftButton],
      ['n4', 'AppPreload/Button', rightButton],
    ],
  },
  SwitchSelect: {
    size: [720, 680],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'shape', { ...dialogWell, y: 156 }],
      ['n5', 'text', { x: 50, y: 94, w: 620, h: 56, align: 'center', valign: 'middle', wrap: true }],
      ['n3', 'list', { x: 74, y: 176, w: 572, h: 366, item: 'PagePotential/Skill', columns: 4, gap: [20, 21], virtual: true }],
      ['n4', 'AppPreload/Button', oneButton],
    ],
  },
  Switch: {
    size: [720, 680],
    children: [
      ['frame', 'AppPreload/DialogDiCom', frame],
      ...alike('shape', ['card0', 'card1'], { x: 80, y: 110, w: 220, h: 240, skin: 'card' }, [340, 0]),
      ...alike('text', ['activeTitle', 'rolledTitle'], { x: 90, y: 122, w: 200, h: 40, skin: 'heading', align: 'center' }, [340, 0]),
      ...alike('PagePotential/Skill', ['active', 'rolled'], { x: 126, y: 180 }, [340, 0]),
      ['arrow', 'shape', { center: 'x', y: 214, w: 48, h: 48, skin: 'arrow' }],
      ...alike('AppPreload/Button', ['keep', 'save'], { x: 80, y: 364, w: 220, h: 62 }, [340, 0]),
      ['costs', 'list', { x: 90, y: 466, w: 540, h: 44, ...costRow }],
      ['wait', 'PagePotential/Bar', { center: 'x', y: 522 }],
      ['roll', 'AppPreload/Button', oneButton],
    ],
  },
});

/**
 * Because the file has imports, this block extends the existing module instead of declaring a new
 * one. The path has to resolve to the same module that definePackage is imported from, or the
 * entry would not reach its Packages interface. It affects types alone and leaves nothing at run
 * time.
 */
declare module '../../platform/kit/package' {
  // Interfaces of the same name merge, so each page can add its own entry without a central list.
  // Two entries may not share a key with different types; the compiler rejects that.
  interface Packages {
    /**
     * Taking the type from the constant keeps it in step with the definition, so a component added
     * above needs no second edit here. The key is written by hand and should stay equal to the
     * name passed to definePackage.
     */
    PagePotential: typeof PagePotential;
  }
}
