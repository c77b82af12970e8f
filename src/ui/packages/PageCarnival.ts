import { definePackage } from '../../platform/kit/package';

export const PageCarnival = definePackage('PageCarnival', 'hggcbeao', {
  Investment: {
    children: [
      ['listGet', 'list'],
      ['n1', 'component'],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageCarnival: typeof PageCarnival;
  }
}
