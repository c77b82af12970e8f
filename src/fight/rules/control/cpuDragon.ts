import { BaseCPU } from './baseCPU';

/** Of the hidden fighter that stands for a dragon. It hears the hooks, but has no skills and never acts. */
export class CPUDragon extends BaseCPU {}
