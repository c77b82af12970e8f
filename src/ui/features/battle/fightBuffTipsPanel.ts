/*
 * Turns a buff's config row into the icon, name and description that the common buff window takes,
 * and opens that window with them; the remaining time and the layers aren't passed on.
 */
import { ResPath } from '../../../core/resPath';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { CommonBuffParam } from '../../common/smallWindows/commonBuffDlg';
import { openDialog } from '../../framework/openDialog';
import type { PlayerBuffSnapshootB } from './playerBuffSnapshoot';

/** The window about a buff, which closes with the fight. */
export const FightBuffTipsPanel = {
  open({ detailCfg: { q_iconRes, q_name, q_buffDes } }: PlayerBuffSnapshootB): void {
    const about = CommonBuffParam.getCommonParam(ResPath.getBuff(q_iconRes), q_name, q_buffDes);
    openDialog(DialogWindowType.FightBuffTipsPanel, [about], { isFullScreen: true });
  },
};
