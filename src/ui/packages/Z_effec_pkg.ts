import { definePackage } from '../../platform/kit/package';

/** Films that are loaded when they are seen; the framework has a class for them. */
export const Z_effec_pkg = definePackage('Z_effec_pkg', 'zeffecpk', {
  MyMovieClip: { opaque: false, children: [['n0', 'loader', { fill: true }]] },
});

declare module '../../platform/kit/package' {
  interface Packages {
    Z_effec_pkg: typeof Z_effec_pkg;
  }
}
