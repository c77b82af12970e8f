import type { Stage } from '../../../data/config/campaignTables';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { registerDialog, registerPage } from '../../framework/registry';
import { uiState } from '../../framework/utils/uiState';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.MapInfoWindow]: Stage;
  }
}

registerPage(PageUIType.campaignMap, () => import('./mMapCmd').then(m => m.mMapCmd), {
  background: null,
  showsWorld: true,
  changes: ['onExpedition'],
  moneys: [],
  keepsPlayer: () => uiState.isMapGuide || services.data.ExpeditonNode.inSweeping,
});
registerDialog(Type.MapInfoWindow, () => import('./mapInfoWindow').then(m => m.MapInfoWindow));
registerDialog(Type.OfficeRanksDlg, () => import('./officeRanksDlg').then(m => m.OfficeRanksDlg));
registerDialog(Type.WorldLevel, () => import('./worldLevel').then(m => m.WorldLevel));
