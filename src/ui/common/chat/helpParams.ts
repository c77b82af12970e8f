import { inBag } from '../../../data/config/itemProtoManager';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { lang } from '../../../framework/utils/lang';
import type { View } from '../../../platform/kit/package';
import type { SimpleItem } from '../../../protocol/itemRecords';
import { openDialog } from '../../framework/openDialog';
import type { AppPreload } from '../../packages/AppPreload';

/** A button of the dialogs in which members help one another. */
export class ButtonInfo {
  constructor(
    /** Its colour. */
    public ctrIndex = 0,
    public title = '',
  ) {}
}

/** What a member asks the guild for, and how many the player may give. */
export class HelpOtherDlgParam {
  title = '';
  desc = '';
  desc2 = '';
  /** Is filled with `max`, if it has a gap. */
  desc3 = '';
  rewards: readonly SimpleItem[] = [];
  cur = 0;
  max = 0;
  callback?: (count: number) => void;
  button = new ButtonInfo(2, lang('sure'));

  static getHelpOtherDlgParam(
    max: number,
    rewards: readonly SimpleItem[],
    callback: (count: number) => void,
  ) {
    const held = inBag(rewards[0]?.itemModelId ?? 0);
    const texts = { title: lang('107189'), desc2: lang('107191'), desc3: lang('106305', held) };
    return Object.assign(new HelpOtherDlgParam(), texts, {
      cur: 1,
      max,
      rewards,
      callback,
      button: new ButtonInfo(2, texts.title),
    });
  }
}

export function openGuildHelpOtherDlg(
  ...given: Parameters<typeof HelpOtherDlgParam.getHelpOtherDlgParam>
): void {
  openDialog(DialogWindowType.HelpOtherDlg, [HelpOtherDlgParam.getHelpOtherDlgParam(...given)], {
    isModal: true,
  });
}

export function drawButton(
  button: View<(typeof AppPreload)['components']['Button']>,
  { ctrIndex, title }: ButtonInfo,
): void {
  button.title = title;
  button.m_color.selectedIndex = ctrIndex;
}
