import { definePackage } from '../../platform/kit/package';

export const PageXueZhan = definePackage('PageXueZhan', 'xuezhan1', {
  XueZhanCom: {
    size: [720, 1280],
    opaque: false,
    children: [['bg', 'loader', { x: 0, y: 92, w: 720, h: 1068, fit: 'cover', skin: 'page' }]],
  },
});
