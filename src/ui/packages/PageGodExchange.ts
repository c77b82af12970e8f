import { definePackage } from '../../platform/kit/package';

export const PageGodExchange = definePackage('PageGodExchange', '1wvy2zxu', {
  GodExchangeTitle: {
    children: [
      ['godName', 'text'],
      ['shui', 'component'],
      ['mu', 'component'],
      ['huo', 'component'],
      ['godRarity', 'component'],
      ['godLevel', 'text'],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageGodExchange: typeof PageGodExchange;
  }
}
