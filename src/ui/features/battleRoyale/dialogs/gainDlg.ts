/*
 * Lists the buffs of the player's castle on two tabs and keeps them up to date while the dialog is
 * open. A change of tab and a repeating timer both lead to `refresh`, which fills only the list in
 * view, with what `gainsOf` finds for that owner. Looking at the dialog also clears the mark for
 * new gains.
 */
import { ResPath } from '../../../../core/resPath';
import { BattleRoyaleProtoMgr } from '../../../../data/config/battleRoyale/battleRoyaleProtoMgr';
import { buffValue, parseNumbers } from '../../../../data/config/battleRoyale/rules';
import type { BuffRow } from '../../../../data/config/battleRoyale/tables';
import { royaleText } from '../../../../data/nodes/battleRoyale/battleRoyaleInfo';
import { lang } from '../../../../framework/utils/lang';
import { UBB2HTML } from '../../../../framework/utils/markup';
import { warpWords } from '../../../../framework/utils/text';
import { dialog } from '../../../framework/dialog';
import { layout } from '../../../framework/layout';
import { PageBattleRoyale } from '../../../packages/PageBattleRoyale';
import { BattleRoyaleUtils } from '../battleRoyaleUtils';
import { royaleData } from '../map/mapUtils';
import { Side, TwoTabs } from './twoTabs';

const View = layout(PageBattleRoyale, 'BattleRoyaleGainDlg', {
  frame: 'm_bgCom',
  tab: 'm_tab',
  personal: 'm_personalGain',
  guild: 'm_guildGain',
  tips: 'm_tips',
  type: 'm_type',
});

const REFRESH_PERIOD = 2000;

/**
 * A row of the buff table with its total for the castle, worked out when the list is made.
 */
interface Gain {
  buff: BuffRow;
  value: number;
}

/** The buffs of the player's castle: his own, and those of his guild. */
export class BattleRoyaleGainDlg extends dialog(View) {
  /**
   * Set in `initLogic`, before `onOpen` uses it.
   */
  private tabs!: TwoTabs;

  override initLogic() {
    const { tab, type, personal, guild } = this.ui;
    this.title = lang('205047');
    this.tabs = new TwoTabs(tab, type, () => this.refresh());
    for (const list of [personal, guild])
      list.rows<Gain>(({ buff, value }, row) => {
        const number = BattleRoyaleUtils.getBuffNumber(buff.q_buffType, value);
        row.m_icon.url = ResPath.getBuff(buff.q_icon);
        row.m_content.html = UBB2HTML(warpWords(royaleText(buff.q_value_describe), number));
      });
    this.every(REFRESH_PERIOD, this.refresh);
  }

  override onOpen() {
    this.tabs.show(['cs_icon_grzy', '205048'], ['cs_icon_zmzy', '205049']);
  }

  override refresh() {
    const { type, personal, guild, tips } = this.ui;
    // The index of the tab is also the owner's number that `gainsOf` compares with, so the order
    // of tabs can't change alone.
    const isPersonal = type.selectedIndex === Side.personal;
    (isPersonal ? personal : guild).items = gainsOf(type.selectedIndex);
    tips.html = UBB2HTML(lang(isPersonal ? '205050' : '205051'));
    // Also a gain that has come while he looks isn't new any more.
    if (royaleData().m_addBuffRp) royaleData().setAddBuffRp(false);
  }
}

/**
 * The second number in `q_addType` names the owner: a buff that parses to [4, 1] is listed for
 * owner 1 and left out for 0. Its value depends on how many expiry times it has, so two running at
 * once count as 2. Buffs missing from the table are dropped. Sorting touches only the new array,
 * not the castle's data.
 */
const gainsOf = (owner: number): Gain[] =>
  royaleData()
    .myCastle.data.typeBuffs.flatMap(({ buffMId, expiredTimes }) => {
      const buff = BattleRoyaleProtoMgr.Instance.getBuff(buffMId);
      return buff && parseNumbers(buff.q_addType)[1] === owner
        ? { buff, value: buffValue(buff, expiredTimes.length) }
        : [];
    })
    .sort((a, b) => a.buff.q_buffType - b.buff.q_buffType);
