import { DialogWindowType as Type } from '../../framework/dialogTypes';
import { registerDialog, registerTabPage } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    /** The floor, of the zone that is open. */
    [Type.AbyssLayerInfoPanel]: number;
    [Type.AbyssRewardPanel]: null;
  }
}

registerTabPage('AbyssPanel', () => import('./abyssPanel').then(m => m.AbyssPanel));
registerDialog(Type.AbyssLayerInfoPanel, () =>
  import('./abyssLayerInfoPanel').then(m => m.AbyssLayerInfoPanel),
);
registerDialog(Type.AbyssRewardPanel, () => import('./abyssRewardPanel').then(m => m.AbyssRewardPanel));
