import { definePackage } from '../../platform/kit/package';

export const PageGiftPack = definePackage('PageGiftPack', 'hnpyjd0u', {
  GiftPack: {
    children: [
      ['bg', 'image'],
      ['bg1', 'image'],
      ['bg2', 'image'],
      ['list', 'list'],
      ['button', 'button'],
      ['close', 'button'],
      ['talk', 'PageGiftPack/GiftTalk'],
      ['add_1', 'component'],
      ['add_2', 'component'],
      ['name', 'text'],
      ['time', 'text'],
    ],
  },
  GiftPackList: {
    children: [
      ['giftPackList', 'list'],
      ['list', 'list'],
      ['Front', 'button'],
      ['After', 'list'],
    ],
  },
  GiftTalk: {
    children: [
      ['bg', 'image'],
      ['content', 'text'],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageGiftPack: typeof PageGiftPack;
  }
}
