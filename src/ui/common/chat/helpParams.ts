import { q_god_debris } from '../../../data/config/godLookTables';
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
  /** What is asked before so many are given. */
  question?: (count: number) => string | false;
  button = new ButtonInfo(2, lang('sure'));

  static getHelpOtherDlgParam(
    max: number,
    rewards: readonly SimpleItem[],
    callback: (count: number) => void,
  ) {
    const piece = rewards[0]?.itemModelId ?? 0;
    const need = q_god_debris.find(piece)?.q_needDebrisNum ?? 0;
    const held = lang('106305', inBag(piece));
    const texts = {
      title: lang('107189'),
      desc2: lang('107191'),
      desc3: need ? `${lang('hcNeedTxt2', need)} · ${held}` : held,
    };
    const heroesOf = (pieces: number) => (need ? Math.floor(pieces / need) : 0);
    return Object.assign(new HelpOtherDlgParam(), texts, {
      cur: 1,
      max,
      rewards,
      callback,
      question: (count: number) =>
        heroesOf(inBag(piece) - count) < heroesOf(inBag(piece)) && lang('givesHeroAway'),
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
