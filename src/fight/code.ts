import '../d3/ui/code';
import './modes/testFightAdapter';
import './wiring';

// Everything that fights need, loaded in one piece. Each mode's adapter has a line above.

export { Main3D } from './entry/main3D';
