// Runs once, before all files of tests.
export { share as default } from '../scripts/madeOnce.mjs';
