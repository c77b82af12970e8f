import type { Components } from '../../../platform/kit/package';
import { alike } from '../parts';
import { closeCorner, frame, itemRow, oneButton, rewardRow, titleTop, unseen } from '../places';

/** Guilds and their wars. */
export const guilds = {
  /** Two sides that meet, announced over the screen. */
  ComSVSTip: {
    size: [720, 280],
    children: [
      ['bg1', 'loader', { x: 0, y: 40, w: 360, h: 200, skin: 'barBlue' }],
      ['bg2', 'loader', { x: 360, y: 40, w: 360, h: 200, skin: 'barRed' }],
      ['word', 'text', { x: 60, y: 0, w: 600, h: 40, skin: 'title', align: 'center' }],
      ['n3', 'shape', { x: 0, y: 38, right: 0, h: 4, skin: 'goldLine' }],
      ['n4', 'shape', { x: 0, y: 238, right: 0, h: 4, skin: 'goldLine' }],
      ['head1', 'CommonCom/RoleHeadCom', { x: 110, y: 70 }],
      ['head2', 'CommonCom/RoleHeadCom', { x: 514, y: 70 }],
      ['campIcon1', 'loader', { x: 30, y: 86, w: 64, h: 64, skin: 'flag' }],
      ['campIcon2', 'loader', { x: 626, y: 86, w: 64, h: 64, skin: 'flag' }],
      ['n9', 'shape', { center: 'x', y: 90, w: 100, h: 100, skin: 'swords' }],
      ['name1', 'text', { x: 40, y: 186, w: 240, h: 34, skin: 'name', align: 'center' }],
      ['name2', 'text', { x: 440, y: 186, w: 240, h: 34, skin: 'name', align: 'center' }],
    ],
  },
  ComingBG: {
    size: [720, 1280],
    children: [
      ['n0', 'shape', { fill: true, skin: 'shade' }],
      ['n1', 'shape', { x: 0, y: 600, right: 0, h: 80, skin: 'toast' }],
      ['list_top', 'list', { x: 0, y: 380, w: 720, h: 200, ...rewardRow, gap: 20 }],
      ['list_down', 'list', { x: 0, y: 700, w: 720, h: 200, ...rewardRow, gap: 20 }],
    ],
    transitions: [
      [
        't0',
        {
          steps: [
            { child: 'list_top', x: [-720, 0], ms: 400, ease: 'cubicOut' },
            { child: 'list_down', x: [720, 0], ms: 400, ease: 'cubicOut' },
            { at: 1600, alpha: [1, 0], ms: 300 },
          ],
        },
      ],
    ],
  },
  GrabResult: {
    size: [720, 760],
    children: [
      ['bg', 'loader', { ...frame, y: 80, skin: 'panel' }],
      ['n31', 'component', { x: 99, y: 0, w: 1, h: 1 }],
      ['topdi', 'loader', { x: 60, y: 96, w: 600, h: 68, skin: 'plate' }],
      ['n32', 'component', { x: 99, y: 0, w: 1, h: 1 }],
      ['well', 'shape', { x: 40, y: 180, right: 40, bottom: 130, skin: 'well' }],
      ['list_item', 'list', { x: 60, y: 200, w: 600, bottom: 150, item: 'CommonCom/ItemIconCom', columns: 5, gap: [17, 40], align: 'center' }],
      ['list_fail', 'list', { x: 40, y: 200, w: 640, bottom: 150, item: 'CommonCom/GetWayItemCom', gap: 8 }],
      ['bt', 'AppPreload/Button', oneButton],
      ['title_win', 'text', { x: 60, y: 98, w: 600, h: 64, skin: 'big', align: 'center', text: 'Victory' }],
      ['title_fail', 'text', { x: 60, y: 98, w: 600, h: 64, skin: 'big', color: '#c9c2e6', align: 'center', text: 'Defeat' }],
      ['swords', 'shape', { center: 'x', y: 0, w: 90, h: 90, skin: 'swords' }],
    ],
    controllers: [['type', 'loss', 'win']],
    gears: [
      { on: 'type', page: 0, child: ['list_item', 'title_win'], set: { visible: false } },
      { on: 'type', page: 1, child: ['list_fail', 'title_fail'], set: { visible: false } },
    ],
  },
  /** The guild war's cheers. */
  GVGCheerDlg: {
    size: [720, 1060],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'loader', { x: 40, y: 92, w: 640, h: 150, fit: 'cover' }],
      ['n2', 'shape', { x: 40, y: 590, right: 40, bottom: 36, skin: 'well' }],
      ...alike('shape', ['n3', 'n10', 'n11', 'n17', 'n13'], unseen),
      ['n16', 'loader', { x: 60, y: 112, w: 110, h: 110 }],
      ['n4', 'text', { x: 190, y: 108, w: 320, h: 40, skin: 'heading' }],
      ['n5', 'text', { x: 190, y: 152, w: 320, h: 34 }],
      ['n6', 'loader', { x: 520, y: 144, w: 48, h: 48 }],
      ['n7', 'text', { x: 576, y: 144, w: 96, h: 48, skin: 'heading' }],
      ['n14', 'loader', { center: 'x', y: 700, w: 160, h: 160 }],
      ['n8', 'list', { x: 40, y: 256, w: 640, h: 320, item: 'CommonCom/GVGCheerOffer', flow: 'right', gap: 16 }],
      ['n9', 'list', { x: 50, y: 640, w: 620, h: 374, item: 'CommonCom/GVGLogDay', gap: 6 }],
      ['n12', 'text', { x: 60, y: 598, w: 600, h: 36, skin: 'heading' }],
      ['n15', 'text', { x: 60, y: 880, w: 600, h: 32, skin: 'soft', align: 'center' }],
      ['n18', 'text', { x: 190, y: 190, w: 200, h: 32, skin: 'number' }],
    ],
    controllers: [['hasLog', '0', '1']],
    gears: [
      { on: 'hasLog', page: 0, child: 'n9', set: { visible: false } },
      { on: 'hasLog', page: 1, child: ['n14', 'n15'], set: { visible: false } },
    ],
  },
  GVGCheerOffer: {
    size: [312, 320],
    children: [
      ['card', 'shape', { fill: true, skin: 'row' }],
      ['frame', 'loader', { fill: true, skin: 'bare' }],
      ['caption', 'text', { x: 0, y: 10, w: 312, h: 38, skin: 'heading', align: 'center' }],
      ['icon', 'loader', { x: 86, y: 54, w: 90, h: 90 }],
      ['count', 'text', { x: 184, y: 80, w: 90, h: 40, skin: 'heading' }],
      ['bonuses', 'list', { x: 96, y: 152, w: 200, h: 80, item: 'CommonCom/GVGCheerBonus' }],
      ['cheer', 'CommonCom/GVGRichButton', { center: 'x', bottom: 8, h: 78 }],
    ],
  },
  GVGCheerBonus: { size: [200, 40], children: [['text', 'rich', { fill: true, valign: 'middle' }]] },
  /** Its title may have pictures; a bar runs over it while its action lasts. */
  GVGRichButton: {
    kind: 'button',
    size: [270, 66],
    children: [
      ['bg', 'shape', { fill: true, skin: 'button' }],
      ['progress', 'shape', { x: 12, bottom: 6, w: 246, h: 6, skin: 'line', visible: false }],
      ['label', 'rich', { fill: true, skin: 'buttonText', align: 'center', valign: 'middle' }],
    ],
    controllers: [['c1', 'idle', 'ready', 'spent', 'other']],
    gears: [
      { on: 'c1', page: [0, 2], child: 'bg', set: { skin: 'buttonGrey' } },
      { on: 'c1', page: 3, child: 'bg', set: { skin: 'buttonBlue' } },
    ],
  },
  GVGLogDay: {
    size: [620, 100],
    children: [
      ['n2', 'text', { x: 10, y: 0, w: 600, h: 36, skin: 'gold' }],
      ['entries', 'list', { x: 0, y: 38, w: 620, h: 60, item: 'CommonCom/GVGLogEntry', touchable: false }],
    ],
  },
  GVGLogEntry: {
    size: [620, 56],
    children: [
      ['time', 'text', { x: 10, y: 10, w: 76, h: 32, skin: 'soft' }],
      ['line', 'rich', { x: 90, y: 0, w: 530, h: 56, size: 20, wrap: true, grows: true }],
    ],
  },
  /** A trophy of the honour wall. */
  WallCupDlg: {
    size: [720, 860],
    children: [
      ['n0', 'shape', { ...frame, skin: 'panel' }],
      ['n1', 'shape', { x: 36, y: 90, right: 36, h: 230, skin: 'well' }],
      ['n2', 'shape', { x: 36, y: 470, right: 36, bottom: 120, skin: 'well' }],
      ['n3', 'loader', { x: 60, y: 110, w: 190, h: 190 }], // trophy
      ['n4', 'shape', { center: 'x', y: 14, w: 400, h: 58, skin: 'plate' }],
      ['n5', 'AppPreload/Button', oneButton], // share
      ['n6', 'shape', { x: 36, y: 456, right: 36, h: 2, skin: 'line' }],
      ['n7', 'list', { x: 40, y: 520, w: 640, h: 210, item: 'CommonCom/GetWayItemCom', gap: 6 }],
      ['n8', 'text', titleTop],
      ['n9', 'shape', { x: 36, y: 318, right: 36, h: 2, skin: 'line' }],
      ['n10', 'text', { x: 270, y: 214, w: 390, h: 30, skin: 'soft' }], // date
      ['n11', 'text', { x: 270, y: 164, w: 390, h: 30, color: '#ffd97a' }],
      ['n12', 'text', { x: 48, y: 332, w: 400, h: 32, skin: 'heading' }],
      ['n13', 'rich', { x: 48, y: 370, w: 624, h: 80, wrap: true }],
      ['n14', 'text', { x: 48, y: 482, w: 400, h: 32, skin: 'heading' }],
      ['n15', 'text', { x: 270, y: 214, w: 390, h: 30, skin: 'soft' }],
      ['n16', 'button', closeCorner],
    ],
    controllers: [
      ['c1', 'own', 'other'],
      ['c2', 'ways', 'none'],
    ],
    gears: [
      { on: 'c1', page: 1, child: ['n10', 'n5'], set: { visible: false } },
      { on: 'c1', page: 0, child: 'n15', set: { visible: false } },
      { on: 'c2', page: 1, child: ['n2', 'n6', 'n7', 'n14'], set: { visible: false } },
    ],
  },
  GuildRedPkgDlg: {
    size: [720, 1000],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'CommonCom/FreePacketsCom', { x: 40, y: 170 }],
      ['n2', 'CommonCom/PaidPacketsCom', { x: 40, y: 170 }],
      ['n3', 'list', { x: 40, y: 94, right: 40, h: 64, item: 'CommonCom/NameTabItem', flow: 'right', gap: 8, align: 'center' }],
      ['n4', 'shape', { x: 30, y: 164, right: 30, h: 2, skin: 'line' }],
    ],
    controllers: [
      ['page', 'paid', 'free'],
      ['pkgCnt', '0', '1'],
    ],
    gears: [
      { on: 'page', page: 0, child: 'n1', set: { visible: false } },
      { on: 'page', page: 1, child: 'n2', set: { visible: false } },
    ],
  },
  FreePacketsCom: {
    size: [640, 800],
    children: [
      ['n0', 'list', { x: 0, y: 10, w: 640, h: 650, item: 'CommonCom/redpkt', columns: 3, gap: 20, virtual: true }],
      ['n1', 'loader', { center: 'x', y: 160, w: 260, h: 260, skin: 'gift' }],
      ['n2', 'AppPreload/Button', { center: 'x', bottom: 20, w: 300, h: 66 }],
      ['n4', 'text', { x: 0, y: 430, w: 640, h: 32, skin: 'soft', align: 'center' }],
      ['n5', 'text', { x: 0, y: 670, w: 640, h: 30, align: 'center' }],
    ],
    controllers: [['pkgCnt', 'none', 'some']],
    gears: [
      { on: 'pkgCnt', page: 0, child: 'n0', set: { visible: false } },
      { on: 'pkgCnt', page: 1, child: ['n1', 'n4'], set: { visible: false } },
    ],
  },
  PaidPacketsCom: {
    size: [640, 800],
    children: [
      ['n0', 'list', { x: 0, y: 10, w: 640, h: 262, item: 'CommonCom/redpkt', flow: 'right', gap: 20, align: 'center' }],
      ['well', 'shape', { x: 0, y: 286, w: 640, h: 380, skin: 'well' }],
      ['n13', 'text', { x: 20, y: 294, w: 600, h: 36, skin: 'heading' }],
      ['n8', 'rich', { x: 20, y: 334, w: 600, h: 160, size: 22, wrap: true }],
      ['n14', 'text', { x: 20, y: 500, w: 600, h: 36, skin: 'heading' }],
      ['n9', 'list', { x: 20, y: 544, w: 600, h: 110, ...itemRow }],
      ['left', 'rich', { x: 0, y: 674, w: 640, h: 32, align: 'center' }],
      ['n10', 'AppPreload/Button', { center: 'x', bottom: 20, w: 320, h: 66 }],
    ],
  },
  redpkt: {
    size: [200, 260],
    children: [
      ['n0', 'loader', { fill: true, fit: 'stretch' }],
      ['n7', 'text', { x: 10, y: 18, w: 180, h: 34, skin: 'name', align: 'center' }],
      ['n1', 'loader', { x: 40, y: 136, w: 44, h: 44 }],
      ['n6', 'text', { x: 90, y: 140, w: 100, h: 36, skin: 'heading' }],
      ['n5', 'text', { x: 12, y: 188, w: 176, h: 60, size: 18, align: 'center', valign: 'middle', wrap: true }],
      ['chosen', 'shape', { fill: true, skin: 'selected', visible: false }],
    ],
    controllers: [['select', '0', '1']],
    gears: [{ on: 'select', page: 1, child: 'chosen', set: { visible: true } }],
  },
  GuildPkgResultDlg: {
    size: [720, 900],
    children: [
      ['n0', 'shape', { fill: true, skin: 'packet' }],
      ['n1', 'shape', { x: 40, y: 330, right: 40, bottom: 40, skin: 'well' }],
      ['n2', 'button', closeCorner],
      ['n3', 'CommonCom/RoleHeadCom', { center: 'x', y: 40 }],
      ['n4', 'list', { x: 56, y: 390, w: 608, h: 430, item: 'CommonCom/PkgShareItem', gap: 6, virtual: true }],
      ['n5', 'text', { x: 60, y: 150, w: 600, h: 50, skin: 'title', align: 'center' }],
      ['n6', 'rich', { x: 60, y: 204, w: 600, h: 60, align: 'center', valign: 'middle', wrap: true }],
      ['n7', 'rich', { x: 56, y: 344, w: 300, h: 36, skin: 'gold' }],
      ['n8', 'text', { right: 56, y: 344, w: 300, h: 36, skin: 'soft', align: 'right' }],
      ['n9', 'text', { x: 60, bottom: 4, w: 600, h: 32, size: 18, align: 'center' }],
    ],
  },
  PkgShareItem: {
    size: [608, 100],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'CommonCom/RoleHeadCom', { x: 6, y: 2 }],
      ['n5', 'text', { x: 106, y: 14, w: 190, h: 34, skin: 'name' }],
      ['n4', 'loader', { x: 298, y: 12, w: 66, h: 38, skin: 'bare' }],
      ['n7', 'text', { x: 106, y: 54, w: 200, h: 30, skin: 'soft' }],
      ['n3', 'loader', { x: 400, y: 12, w: 40, h: 40 }],
      ['n6', 'text', { x: 444, y: 14, w: 100, h: 36, skin: 'heading' }],
      ['n8', 'text', { x: 365, y: 56, w: 180, h: 28, skin: 'soft', size: 18, align: 'center' }],
      ['n2', 'shape', { right: 10, center: 'y', w: 50, h: 50, skin: 'crown' }],
    ],
  },
  GuildJobChangeDialog: {
    size: [720, 470],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'shape', { x: 40, y: 96, right: 40, bottom: 36, skin: 'well' }],
      ['n3', 'list', { x: 54, y: 112, w: 612, h: 310, item: 'CommonCom/GuildJobRow', gap: 8 }],
    ],
  },
  GuildJobRow: {
    size: [612, 96],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'text', { x: 24, y: 0, w: 220, h: 96, skin: 'name' }],
      ['n2', 'rich', { x: 250, y: 0, w: 150, h: 96, size: 24 }],
      ['n3', 'AppPreload/Button', { right: 16, center: 'y', w: 180 }],
    ],
  },
} as const satisfies Components;
