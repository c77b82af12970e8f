/*
 * Lays out three see-through tabs, 720 wide, and the cell that fills the grid of the last one. In
 * Equip the page of c1 decides which of three slots show and where: page 0 leaves sqk alone at x
 * 284, pages 1 and 2 put syk or mwk in the same place beside it, and page 3 spreads the three at
 * 106, 284 and 462, a step of 178.
 */
import type { Components } from '../../../platform/kit/package';
import { unseen } from '../places';

/**
 * Placement shared by the two attribute lists of GodArm, which add their own y and h after the
 * spread. The gap is horizontal first, then vertical: 620 less 110 leaves 510, or 255 for each of
 * the two columns. Without as const here, item would widen to string and gap to number[], and the
 * as const on the outer table would not narrow them again.
 */
const attributes = { x: 50, w: 620, item: 'PageGodGear/Attribute', columns: 2, gap: [110, 6] } as const;

/** The tabs of a hero's page that show what it wears. */
export const gearTabs = {
  Equip: {
    size: [720, 450],
    opaque: false,
    children: [
      ['equipList', 'list', { x: 56, y: 8, w: 608, h: 157, item: 'PageGodGear/Slot', flow: 'right', gap: 0 }],
      ['sqk', 'PageGodGear/Slot', { x: 190, y: 166 }],
      ['syk', 'PageGodGear/Slot', { x: 371, y: 166 }],
      ['mwk', 'PageGodGear/Slot', { x: 371, y: 166 }],
      ['wear', 'PageGodGear/Button', { x: 75, y: 356 }],
      ['unload', 'PageGodGear/Button', { x: 409, y: 356 }], // strengthens
    ],
    controllers: [['c1', 'none', 'magic', 'secret', 'both']],
    gears: [
      { on: 'c1', page: [0, 2], child: 'syk', set: { visible: false } },
      { on: 'c1', page: [0, 1], child: 'mwk', set: { visible: false } },
      { on: 'c1', page: 0, child: 'sqk', set: { x: 284 } },
      { on: 'c1', page: 3, child: 'sqk', set: { x: 106 } },
      { on: 'c1', page: 3, child: 'syk', set: { x: 284 } },
      { on: 'c1', page: 3, child: 'mwk', set: { x: 462 } },
    ],
  },
  GodArm: {
    size: [720, 450],
    opaque: false,
    children: [
      ['basics', 'list', { ...attributes, y: 60, h: 72 }],
      ['fights', 'list', { ...attributes, y: 190, h: 146 }],
      ['check', 'button', { right: 40, y: 16, w: 52, h: 52, skin: 'help', text: '?' }],
      ['wear', 'PageGodGear/Button', { x: 75, y: 356 }],
      ['unload', 'PageGodGear/Button', { x: 409, y: 356 }],
      ['tip', 'text', unseen],
      ['basicTxt', 'text', { x: 50, y: 20, w: 400, h: 32, skin: 'heading' }],
      ['fightTxt', 'text', { x: 50, y: 150, w: 400, h: 32, skin: 'heading' }],
    ],
  },
  ArmTop: {
    size: [720, 460],
    opaque: false,
    children: [
      ['bg', 'shape', { x: 30, y: 10, right: 30, bottom: 0, skin: 'well' }],
      ['list', 'list', { x: 60, y: 34, w: 600, h: 324, item: 'PageGod/ArmIcon_0', columns: 4, gap: [0, 8] }],
      ['total', 'PageGodGear/Button', { center: 'x', bottom: 22, w: 360 }],
    ],
  },
  ArmIcon_0: {
    size: [150, 156],
    children: [
      ['item', 'CommonCom/ItemIconCom', { x: 22, y: 4 }],
      ['openTxt', 'text', { x: 2, y: 116, w: 146, h: 32, skin: 'soft', align: 'center' }],
      ['levelUp', 'PageGodGear/Button', { x: 15, y: 114, w: 120, h: 40 }],
    ],
  },
} as const satisfies Components;
