import { definePackage } from '../../platform/kit/package';

export const PageRank = definePackage('PageRank', 'pk7s2xdk', {
  myRankItem: {
    children: [
      ['n0', 'component'],
      ['n1', 'component'],
      ['n15', 'component'],
      ['n19', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['blue', 'component'],
      ['n4', 'component'],
      ['n5', 'component'],
      ['n6', 'component'],
      ['n7', 'component'],
      ['n8', 'component'],
      ['n9', 'component'],
      ['n10', 'component'],
      ['n11', 'component'],
      ['n18', 'component'],
      ['n12', 'component'],
      ['n13', 'component'],
      ['n14', 'component'],
      ['n22', 'component'],
      ['n23', 'component'],
      ['n24', 'component'],
      ['n26', 'component'],
      ['n27', 'component'],
      ['n28', 'component'],
    ],
    controllers: [['type', '0', '1']],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageRank: typeof PageRank;
  }
}
