import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike } from './parts';

export const PageTranscendRoad = definePackage('PageTranscendRoad', 'trscend1', {
  /** The chapters of the road, with the shown one's stages. */
  TsrMainCom: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['topList', 'list', { x: 70, y: 104, w: 580, h: 150, item: 'PageTranscendRoad/TsrChapterCell', flow: 'right', gap: 10, virtual: true }],
      ['arrowLeft', 'button', { x: 4, y: 146, w: 62, h: 62, skin: 'arrowLeft' }],
      ['arrowRight', 'button', { right: 4, y: 146, w: 62, h: 62, skin: 'arrow' }],
      ['scene', 'component', { x: 0, y: 264, w: 720, h: 600 }],
      ['stageInfo', 'PageTranscendRoad/StageInfo', { x: 14, bottom: 380 }],
      ['down', 'PageTranscendRoad/TsrDown', { x: 0, bottom: 112 }],
      ['reward', 'AppPreload/Button', { right: 20, bottom: 290, w: 180, h: 62 }],
      ['reset', 'AppPreload/Button', { x: 20, bottom: 290, w: 180, h: 62, skin: 'buttonBlue' }],
      ['useTips', 'PageTranscendRoad/UseTips', { center: 'x', y: 500, visible: false }],
      ['useTips2', 'PageTranscendRoad/UseTips2', { center: 'x', y: 620, visible: false }],
    ],
  },
  TsrChapterCell: {
    size: [186, 150],
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', skin: 'card' }],
      ['god', 'CommonCom/ItemIconCom', { center: 'x', y: 8, scale: 0.8 }],
      ['chapter', 'text', { x: 4, bottom: 6, w: 178, h: 30, skin: 'iconName', align: 'center' }],
      ['comingSoon', 'text', { x: 0, y: 40, w: 186, h: 50, skin: 'soft', align: 'center', visible: false }],
    ],
    controllers: [
      ['isCompleted', 'no', 'yes'],
      ['isComingSoon', 'no', 'yes'],
      ['isLock', 'no', 'yes'],
      ['isSelect', 'no', 'yes'],
    ],
    gears: [
      { on: 'isComingSoon', page: 1, child: 'comingSoon', set: { visible: true } },
      { on: 'isComingSoon', page: 1, child: 'god', set: { visible: false } },
      { on: 'isLock', page: 1, child: 'god', set: { alpha: 0.5 } },
      { on: 'isSelect', page: 1, child: 'bg', set: { skin: 'tabChosen' } },
    ],
  },
  StageInfo: {
    size: [692, 120],
    children: [
      ['bg', 'shape', { fill: true, skin: 'well' }],
      ['title', 'text', { x: 20, y: 8, w: 360, h: 40, skin: 'heading' }],
      ['desc', 'rich', { x: 20, y: 50, w: 400, h: 60, size: 18, wrap: true }],
      ['help', 'button', { right: 10, y: 10, w: 60, h: 60, skin: 'help', text: '?' }],
      ['atk', 'PageTranscendRoad/StageBar', { right: 90, y: 12 }],
      ['def', 'PageTranscendRoad/StageBar', { right: 90, y: 46 }],
      ['rec', 'PageTranscendRoad/StageBar', { right: 90, y: 80 }],
    ],
  },
  StageBar: {
    size: [160, 24],
    children: [
      ['bg', 'shape', { fill: true, skin: 'track' }],
      ['fg', 'loader', { x: 3, y: 3, w: 154, h: 18, skin: 'barRed' }],
    ],
  },
  TsrDown: {
    size: [720, 150],
    children: [
      ['bg', 'shape', { fill: true, skin: 'footer' }],
      ['title', 'text', { x: 14, y: 10, w: 120, h: 36, skin: 'soft' }],
      ['num', 'text', { x: 14, y: 50, w: 120, h: 50, skin: 'starText', size: 28 }],
      ['box', 'PageTranscendRoad/StarProgress', { x: 130, y: 90 }],
      ...alike('PageTranscendRoad/StarBox', ['box_0', 'box_1', 'box_2', 'box_3'], { x: 230, y: 10 }, [120, 0]),
    ],
  },
  StarProgress: { size: [560, 26], children: [['progress', 'progress', { fill: true }]] },
  StarBox: {
    size: [90, 110],
    opaque: false,
    children: [
      ['guang', 'loader', { x: 0, y: -4, w: 90, h: 90, skin: 'glow', visible: false }],
      ['box', 'loader', { x: 13, y: 8, w: 64, h: 64, skin: 'chest' }],
      ['num', 'text', { x: 0, y: 100, w: 90, h: 26, skin: 'number', align: 'center' }],
    ],
    controllers: [['type', '0', '1', '2']],
  },
  UseTips: {
    size: [420, 120],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['picture', 'loader', { x: 16, y: 16, w: 88, h: 88 }],
      ['content', 'rich', { x: 120, y: 0, w: 290, h: 120, valign: 'middle', wrap: true }],
    ],
  },
  UseTips2: {
    size: [420, 80],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['content', 'rich', { x: 16, y: 0, w: 388, h: 80, align: 'center', valign: 'middle', wrap: true }],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageTranscendRoad: typeof PageTranscendRoad;
  }
}
