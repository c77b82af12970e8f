import { features } from '../../../data/features';
import { services } from '../../../framework/services';
import { DialogWindowType as Type } from '../../framework/dialogTypes';
import { neighbours } from '../../framework/neighbours';
import { afterLoad, registerDialog, registerTabPage } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.ShareDlg]: import('./shareDlg').ShareArgs;
  }
}

features.makeHornBanner = () =>
  afterLoad(import('./hornBroadCast'), 'the horn', ({ HornBroadCast }) => {
    const { ChatNode } = services.data;
    if (ChatNode.cast) return;
    const banner = new HornBroadCast(ChatNode);
    ChatNode.cast = banner;
    banner.performDisplay();
  });

const withTitles = (then: (titles: typeof import('./floatScreen')) => void) =>
  afterLoad(import('./floatScreen'), 'the titles', then);

neighbours.titleFloat = { startTitle: () => withTitles(({ FloatScreen }) => FloatScreen.Inst.startTitle()) };
features.floatTitle = notice =>
  withTitles(({ FloatScreen, TitleFloatScreenParam }) =>
    FloatScreen.Inst.showTitle(new TitleFloatScreenParam(notice)),
  );

registerTabPage('ChatCmd', () => import('./chatCmd').then(m => m.ChatCmd));
registerDialog(Type.HornChatDlg, () => import('./hornChatDlg').then(m => m.HornChatDlg));
registerDialog(Type.ShareDlg, () => import('./shareDlg').then(m => m.ShareDlg));
