/*
 * Builds the list of account buttons for the settings and holds the action for leaving to the
 * login screen. The first three are always there; the others are spread in as an empty or a
 * one-element list, depending on the shell, the platform and the configuration. The conditions are
 * read when the list is built, so a later change shows only after another call.
 */
import { GameConfig } from '../../../core/gameConfig';
import { running } from '../../../core/running';
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { cfg } from '../../../framework/cfg';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { lang, langList } from '../../../framework/utils/lang';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';
import { confirmDialog } from '../../framework/utils/confirmations';
import { OpenFAQ } from '../../framework/utils/openFaq';
import { settingsText } from './settingsTexts';

export interface AccountButton {
  title: string;
  colour: 'blue' | 'red';
  /** A page of the button's controller. */
  style: 0 | 1;
  act: () => void;
}

/** What the player can do about his account. Some of it only the shell or the publisher can offer. */
export function accountButtons(): AccountButton[] {
  // The empty object stands in when the parameters are missing, so that reading the flag doesn't
  // throw.
  const { showGiftBtn } = (cfg.zandroParam ?? {}) as { showGiftBtn?: boolean };
  // Converted to a string first, so the number 1 and the text "1" choose the same title.
  const help = settingsText(String(cfg.faqPlatform) === '1' ? 3 : 19);
  const button = (
    title: string,
    style: 0 | 1,
    act: () => void,
    colour: AccountButton['colour'] = 'blue',
  ) => ({
    title,
    colour,
    style,
    act,
  });
  // The order here is the order of the list. Deleting an account needs both the shell method and
  // the iOS app and is the only red button. The gift button needs exactly `true`; a text such as
  // "true" doesn't show it.
  return [
    button(help, 0, OpenFAQ),
    button(settingsText(2), 1, ChangeId),
    button(langList('107401')[4], 0, () => openDialog(DialogWindowType.SystemSettingDlg)),
    ...(SDKOperate.hasSDKMethod('SdkOpenSettingContact')
      ? [button(lang('107417'), 1, () => SDKOperate._callSDK('SdkOpenSettingContact'))]
      : []),
    ...(SDKOperate.hasSDKMethod('SdkDeleteAccount') && GameConfig.IS_IOS_APP
      ? [button(lang('107430'), 1, () => openDialog(DialogWindowType.DeleteAccountDlg), 'red')]
      : []),
    ...(showGiftBtn === true ? [button(lang('216001'), 1, () => openPage(PageUIType.giftCodes))] : []),
  ];
}

/** Leaves for the login screen, where another account can be chosen. */
function ChangeId(): void {
  // The way back to the login runs only as the callback of the dialog, so nothing happens before
  // the player confirms.
  confirmDialog(lang('changeAccount'), () => running.process.connectSystem.back2Login(true));
}
