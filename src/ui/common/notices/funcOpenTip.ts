/*
 * Explains why a function is closed, from its row in `q_funcopen`. `fill` looks the row up, shows
 * its name and description, and has `needOf` compare its needs with the level and VIP level of the
 * player. An id without a row is logged, and the window then has no name, description or lock.
 */
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { type FuncOpen, getFuncName, q_funcopen } from '../../../data/config/qFuncopenProtoManger';
import { H5Console } from '../../../framework/h5Console';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { rich } from '../../../framework/utils/text';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { getAbssyNotOpenTip } from '../../framework/utils/openings';
import { CommonCom } from '../../packages/CommonCom';

const View = layout(CommonCom, 'FunctionNotOpenWindow', {
  window: 'm_n0',
  name: 'm_title',
  lock: 'm_n1',
  need: 'm_need',
  first: 'm_text_1',
  second: 'm_text_2',
});

const ABYSS = { from: 1570, to: 1576 };
const NEVER = 999;

const green = (value: number) => rich(`[color=#00FF00]${value}[/color]`);

/** What a function needs to open, as bracket markup. */
export function needOf({
  q_id,
  q_needlv,
  q_needvip,
}: Pick<FuncOpen, 'q_id' | 'q_needlv' | 'q_needvip'>): string {
  if (q_id >= ABYSS.from && q_id <= ABYSS.to) return getAbssyNotOpenTip(q_id);
  // Must come before the last cases, which would name 999 as a level to reach.
  if (q_needlv === NEVER) return lang('funcopen_5');
  const { level, vipLv } = services.data.CharactorInfo;
  // Both needs are met, so naming them would not help. If level 20 and VIP 3 are needed, a player
  // of level 30 without VIP passes on and reads both numbers.
  if (level >= q_needlv && vipLv >= q_needvip) return lang('closedNow');
  if (q_needlv === 1 && q_needvip > 0) return lang('584', green(q_needvip));
  if (q_needlv > 1 && q_needvip > 0) return lang('585', green(q_needlv), green(q_needvip));
  return lang('funcopen_3', green(q_needlv));
}

/** Tells why a function is still closed. */
export class FuncOpenTip extends dialog(View) {
  override initLogic() {
    this.click(this.ui.window.m_closeBtn, () => this.onHideSelf());
  }

  override fill(functionId: number) {
    const { name, lock, need, first, second } = this.ui;
    const row = q_funcopen.get(functionId);
    if (!row) H5Console.error(`q_funcopen has no row ${functionId}`);
    const about = row ? ModeTextProtoManager.Instance.get_q_funcopen_desc(row.q_unopen_descid) : '';
    // The table writes a line break as a backslash and an n. `One|Two` fills both fields; without
    // a bar the second becomes empty.
    [first.text, second.text = ''] = about.replaceAll('\\n', '\n').split('|');
    lock.visible = !!row;
    name.text = row ? getFuncName(functionId) : '';
    need.ubb = row ? needOf(row) : lang('closedNow');
  }
}
