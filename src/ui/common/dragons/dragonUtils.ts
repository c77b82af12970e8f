// All that screens need of dragons, under one name: `import * as DragonUtils`.

export * from '../../../data/nodes/holyLand/dragonUtils';
export * from './dragonDialogs';
export * from './dragonWidgets';
