import { DialogWindowType as Type } from '../../framework/dialogTypes';
import { registerDialog, registerTabPage } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.ElementDrawPreview]: import('./drawPreview').DrawPreviewArgs;
  }
}

registerTabPage('YSZHPage', () => import('./yszhPage').then(m => m.YSZHPage));
registerDialog(Type.ElementDrawPreview, () => import('./drawPreview').then(m => m.ElementDrawPreview));
