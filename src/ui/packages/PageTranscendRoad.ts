/*
 * Describes a chapter page with a strip of chapters, information on a stage, a scene that carries
 * the stages, and a bar of star rewards, along with the dialogs opened around it. Cells and stage
 * items express their condition through independent yes/no controllers, and gears turn each one
 * into visible marks. Whoever fills a cell therefore sets pages and not the visibility of single
 * children. The same small star serves the stage items and the list of conditions. Rows, bars and
 * signs are placed by fixed numbers that have to agree between parent and child.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike } from './parts';
import { closeCorner, frame, oneButton, rewardRow, titleTop } from './places';

/**
 * In TsrChapterCell the lock and the tick share one corner, so isLock and isCompleted should not
 * both be on page 1; the tick would cover the lock. StageInfo's bars stand at y 17, 52 and 87
 * beside signs at 14, 49 and 84, sharing centres 29, 64 and 99. In TsrDown the progress bar spans
 * 136 to 660 while the box centres are 251, 387, 523 and 659: the first is 115 along the bar, the
 * others 136 apart. The condition list is 156 high, exactly three rows of 52, like the three stars
 * of a stage item.
 */
export const PageTranscendRoad = definePackage('PageTranscendRoad', 'trscend1', {
  /** The chapters of the road, with the shown one's stages. */
  TsrMainCom: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['topList', 'list', { x: 46, y: 100, w: 628, h: 150, item: 'PageTranscendRoad/TsrChapterCell', flow: 'right', gap: 10 }],
      ['arrowLeft', 'button', { x: 0, y: 152, w: 46, h: 46, skin: 'arrowLeft' }],
      ['arrowRight', 'button', { right: 0, y: 152, w: 46, h: 46, skin: 'arrow' }],
      ['stageInfo', 'PageTranscendRoad/StageInfo', { x: 14, y: 260 }],
      ['scene', 'PageTranscendRoad/Scene', { x: 0, y: 460, sinks: 0.5 }],
      ['down', 'PageTranscendRoad/TsrDown', { x: 0, bottom: 10 }],
      ['reward', 'AppPreload/Button', { right: 14, bottom: 156, w: 220, h: 58 }],
      ['reset', 'AppPreload/Button', { x: 14, bottom: 156, w: 180, h: 58, skin: 'buttonBlue', visible: false }],
      ['useTips2', 'PageTranscendRoad/UseTips2', { x: 14, y: 396, visible: false }],
      ['useTips', 'PageTranscendRoad/UseTips', { x: 90, y: 620, visible: false, touchable: false }],
    ],
  },
  /** The stages are put on its islands. */
  Scene: {
    size: [720, 510],
    opaque: false,
    children: [['islands', 'loader', { x: 0, y: 0, w: 720, h: 700, url: 'res/ui/cy_islands.png', touchable: false }]],
  },
  TsrChapterCell: {
    size: [205, 150],
    children: [
      ['bg', 'loader', { fill: true, fit: 'stretch' }],
      ['chosen', 'shape', { fill: true, skin: 'selected', visible: false }],
      ['god', 'CommonCom/ItemIconCom', { x: 55, y: 12, scale: 0.9, touchable: false }],
      ['lock', 'shape', { right: 12, y: 12, w: 36, h: 36, skin: 'lock', visible: false }],
      ['done', 'shape', { right: 12, y: 12, w: 36, h: 36, skin: 'tick', visible: false }],
      ['chapter', 'text', { x: 6, bottom: 8, w: 193, h: 30, skin: 'iconName', align: 'center' }],
      ['comingSoon', 'text', { x: 6, bottom: 8, w: 193, h: 30, skin: 'iconName', align: 'center', visible: false }],
    ],
    controllers: [
      ['isCompleted', 'no', 'yes'],
      ['isComingSoon', 'no', 'yes'],
      ['isLock', 'no', 'yes'],
      ['isSelect', 'no', 'yes'],
    ],
    gears: [
      { on: 'isCompleted', page: 1, child: 'done', set: { visible: true } },
      { on: 'isComingSoon', page: 1, child: 'comingSoon', set: { visible: true } },
      { on: 'isComingSoon', page: 1, child: 'chapter', set: { visible: false } },
      { on: 'isLock', page: 1, child: 'god', set: { alpha: 0.5 } },
      { on: 'isLock', page: 1, child: 'lock', set: { visible: true } },
      { on: 'isSelect', page: 1, child: 'chosen', set: { visible: true } },
    ],
  },
  StageInfo: {
    size: [692, 128],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['title', 'rich', { x: 20, y: 10, w: 380, h: 40, skin: 'heading' }],
      ['desc', 'rich', { x: 20, y: 54, w: 390, h: 68, size: 19, wrap: true }],
      ['help', 'button', { right: 10, center: 'y', w: 52, h: 52, skin: 'magnifier' }],
      ['atkSign', 'shape', { x: 420, y: 14, w: 30, h: 30, skin: 'swords' }],
      ['defSign', 'shape', { x: 420, y: 49, w: 30, h: 30, skin: 'shield' }],
      ['recSign', 'shape', { x: 420, y: 84, w: 30, h: 30, skin: 'heart' }],
      ...alike('PageTranscendRoad/StageBar', ['atk', 'def', 'rec'], { x: 458, y: 17 }, [0, 35]),
    ],
  },
  StageBar: {
    size: [160, 24],
    children: [
      ['bg', 'shape', { fill: true, skin: 'track' }],
      ['fg', 'loader', { x: 3, y: 3, w: 154, h: 18, skin: 'bar' }],
    ],
  },
  TsrSceneItemCom: {
    size: [120, 150],
    children: [
      ['shadow', 'shape', { x: 0, y: 104, w: 120, h: 30, skin: 'groundShadow' }],
      ['god', 'CommonCom/ItemIconCom', { x: 7, y: 10, touchable: false }],
      ['crown', 'shape', { x: 36, y: -22, w: 48, h: 44, skin: 'crown', visible: false }],
      ['lock', 'shape', { x: 38, y: 40, w: 44, h: 44, skin: 'lock' }],
      ...alike('PageTranscendRoad/Star', ['xing_0', 'xing_1', 'xing_2'], { x: 6, y: 114 }, [36, 0]),
    ],
    controllers: [
      ['isBoss', 'no', 'yes'],
      ['isOpen', 'no', 'yes'],
    ],
    gears: [
      { on: 'isBoss', page: 1, child: 'crown', set: { visible: true } },
      { on: 'isOpen', page: 1, child: 'lock', set: { visible: false } },
    ],
  },
  Star: {
    size: [36, 36],
    children: [['star', 'shape', { fill: true, skin: 'starEmpty' }]],
    controllers: [['color', 'dark', 'lit']],
    gears: [{ on: 'color', page: 1, child: 'star', set: { skin: 'star' } }],
  },
  TsrDown: {
    size: [720, 130],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['title', 'text', { x: 8, y: 14, w: 124, h: 36, skin: 'soft', align: 'center' }],
      ['star', 'shape', { x: 18, y: 58, w: 44, h: 44, skin: 'star' }],
      ['num', 'text', { x: 66, y: 56, w: 66, h: 48, skin: 'heading' }],
      ['box', 'PageTranscendRoad/StarProgress', { x: 136, y: 76 }],
      ...alike('PageTranscendRoad/StarBox', ['box_0', 'box_1', 'box_2', 'box_3'], { x: 206, y: 4 }, [136, 0]),
    ],
  },
  StarProgress: { size: [524, 18], children: [['progress', 'progress', { fill: true }]] },
  StarBox: {
    size: [90, 122],
    children: [
      ['guang', 'loader', { x: -5, y: -12, w: 100, h: 100, skin: 'glow', visible: false }],
      ['box', 'loader', { x: 10, y: 2, w: 70, h: 70 }],
      ['star', 'shape', { x: 14, y: 95, w: 24, h: 24, skin: 'star', visible: false }],
      ['num', 'text', { x: 42, y: 94, w: 48, h: 26, skin: 'number' }],
    ],
    controllers: [['type', 'points', 'stars']],
    gears: [{ on: 'type', page: 1, child: 'star', set: { visible: true } }],
  },
  UseTips: {
    size: [540, 130],
    children: [
      ['bg', 'shape', { fill: true, skin: 'panel' }],
      ['picture', 'loader', { x: 20, y: 20, w: 90, h: 90 }],
      ['content', 'rich', { x: 124, y: 10, w: 396, h: 110, valign: 'middle', wrap: true }],
    ],
  },
  UseTips2: {
    size: [692, 56],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['sign', 'shape', { x: 12, center: 'y', w: 30, h: 30, skin: 'tip' }],
      ['content', 'rich', { x: 52, y: 0, right: 12, h: 56, size: 19, valign: 'middle', wrap: true }],
    ],
  },

  TsrChapterLockDlgCom: {
    size: [720, 330],
    children: [
      ['bg', 'shape', { ...frame, skin: 'panel' }],
      ['descName', 'text', titleTop],
      ['Close', 'button', closeCorner],
      ['well', 'shape', { x: 40, y: 96, right: 40, bottom: 36, skin: 'well' }],
      ['Icon', 'CommonCom/ItemIconCom', { x: 66, y: 142 }],
      ['descTxt', 'rich', { x: 196, y: 106, right: 56, bottom: 46, valign: 'middle', wrap: true }],
    ],
  },
  TsrStageDlgCom: {
    size: [720, 810],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['enemyTitle', 'text', { x: 46, y: 96, right: 46, h: 36, skin: 'heading' }],
      ['enemies', 'list', { x: 46, y: 138, right: 46, h: 124, ...rewardRow }],
      ['starTitle', 'text', { x: 46, y: 276, right: 46, h: 36, skin: 'heading' }],
      ['well', 'shape', { x: 40, y: 318, right: 40, h: 176, skin: 'well' }],
      ['conditions', 'list', { x: 56, y: 328, right: 56, h: 156, item: 'PageTranscendRoad/Condition' }],
      ['rewardTitle', 'text', { x: 46, y: 510, right: 46, h: 36, skin: 'heading' }],
      ['rewards', 'list', { x: 46, y: 556, right: 46, h: 116, ...rewardRow }],
      ['fight', 'AppPreload/Button', oneButton],
    ],
  },
  Condition: {
    size: [608, 52],
    children: [
      ['star', 'PageTranscendRoad/Star', { x: 4, y: 8 }],
      ['desc', 'text', { x: 54, y: 0, right: 0, h: 52 }],
    ],
  },
  TsrServersRewardDlgCom: {
    size: [720, 940],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['well', 'shape', { x: 30, y: 96, right: 30, bottom: 122, skin: 'well' }],
      ['items', 'list', { x: 38, y: 104, right: 38, bottom: 130, item: 'PageTranscendRoad/PassRow', gap: 8 }],
      ['button', 'AppPreload/Button', oneButton],
    ],
  },
  PassRow: {
    size: [644, 134],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['head', 'CommonCom/RoleHeadCom', { x: 20, y: 19 }],
      ['desc', 'text', { x: 138, y: 20, w: 370, h: 36, skin: 'soft' }],
      ['gm', 'loader', { x: 138, y: 70, w: 70, h: 34, skin: 'bare', leads: 'name' }],
      ['name', 'text', { x: 216, y: 68, w: 290, h: 38, skin: 'name' }],
      ['empty', 'text', { x: 138, y: 68, w: 370, h: 38 }],
      ['reward', 'CommonCom/ItemIconCom', { right: 16, y: 14 }],
    ],
    controllers: [['c1', 'nobody', 'passed']],
    gears: [
      { on: 'c1', page: 0, child: ['gm', 'name'], set: { visible: false } },
      { on: 'c1', page: 1, child: 'empty', set: { visible: false } },
    ],
  },
});

/**
 * Registers the type of this package in the shared Packages interface. The block is erased when
 * compiled, so it has no effect on load order or on what definePackage does.
 */
declare module '../../platform/kit/package' {
  // The interface is open to every package file that augments it. Two files may not give one key
  // different types; the compiler rejects that, which exposes a package name used twice.
  interface Packages {
    /**
     * The key matches the prefix used in strings such as 'PageTranscendRoad/Star', so a new
     * package name has to be changed here, in the definePackage call and in those strings
     * together.
     */
    PageTranscendRoad: typeof PageTranscendRoad;
  }
}
