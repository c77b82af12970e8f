/** All that screens ask about gods, in one place: `import * as GodUtils`, or each from where it stands. */
export { GetGodModelDisplayId, GetGodModelShowPose } from '../../../d3/ui/godLook';
export * from '../../../data/gods/godUtils';
export * from './godDialogs';
export * from './godWarnings';
export * from './sortMenu';
