import type { ComponentSource } from './package';

/** What buttons, bars and sliders hold that name no component of a package. */
export const plainParts: Readonly<Record<string, ComponentSource>> = {
  button: {
    kind: 'button',
    size: [150, 50],
    children: [
      ['bg', 'shape', { fill: true, skin: 'button' }],
      ['icon', 'loader', { fill: true }],
      ['title', 'text', { fill: true, align: 'center', skin: 'buttonText' }],
    ],
  },
  label: {
    kind: 'label',
    size: [150, 40],
    children: [
      ['icon', 'loader', { fill: true }],
      ['title', 'text', { fill: true, align: 'center' }],
    ],
  },
  progress: {
    kind: 'progress',
    size: [240, 24],
    children: [
      ['bg', 'shape', { fill: true, skin: 'track' }],
      ['bar', 'loader', { fill: true, skin: 'bar' }],
      ['title', 'text', { fill: true, align: 'center', size: 16, skin: 'text' }],
    ],
  },
  slider: {
    kind: 'slider',
    size: [240, 28],
    children: [
      ['bg', 'shape', { fill: true, skin: 'track' }],
      ['bar', 'loader', { fill: true, skin: 'bar' }],
      ['grip', 'shape', { x: 0, y: 0, w: 28, h: 28, skin: 'grip' }],
    ],
  },
};
