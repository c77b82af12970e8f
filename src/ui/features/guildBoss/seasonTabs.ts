/*
 * Gives the season's tables their common frame: it owns the tab bar and the choice between guilds
 * and members, and leaves the rows to showTab in the subclass. That method runs on each refresh
 * and tab change, so it must replace what the last call left.
 */
import { ResPath } from '../../../core/resPath';
import { GuildBossProtoMgr } from '../../../data/config/guild/guildBossProtoMgr';
import { lang } from '../../../framework/utils/lang';
import type { BossView } from '../../common/bosses/damageRow';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { TabCom } from '../../framework/widgets/tabCom';
import { TabItemInfo, TabUI, TabUIParam } from '../../framework/widgets/tabUI';
import { PageBoss } from '../../packages/PageBoss';

const View = layout(PageBoss, 'SeasonTable', { frame: 'm_n0', tabs: 'm_n1', list: 'm_n2' });

const MEDALS = 3;

/** A table by places, with a tab for the guilds and, if they are ranked, one for their members. */
export abstract class SeasonTable extends dialog(View) {
  private tabCom!: TabCom;
  private isPersonal = false;

  protected abstract showTab(isPersonal: boolean): void;

  override initLogic() {
    this.tabCom = new TabCom(this.ui.tabs);
    this.tabCom.tabUI.soundsAlways = true;
    this.tabCom.tabUI.on(TabUI.MSG_ITEM_CHANGED, this, (index: number) => {
      this.isPersonal = index > 0;
      this.showTab(this.isPersonal);
    });
  }

  /**
   * A new opening starts with the guilds, whichever tab was left open; a later refresh keeps the
   * choice.
   */
  override onOpen() {
    this.isPersonal = false;
  }

  override refresh() {
    const tab = (icon: string, name: string) => new TabItemInfo(`${ResPath.sysUrl}${icon}.png`, lang(name));
    const personal = tab('zhanmeng_icon_grjl', 'zm117').setOpen(GuildBossProtoMgr.Instance.showPersonal);
    this.tabCom.setParam(
      new TabUIParam(Number(this.isPersonal), [tab('zhanmeng_icon_zmjl', 'zm116'), personal]),
    );
    this.showTab(this.isPersonal);
  }
}

/**
 * Places 1 to 3 get a medal and show only the first number. Places 4 and 10 give "4-10", 7 alone
 * gives "7", and 0 alone leaves the text blank.
 */
export function drawPlace(row: BossView<'SeasonRow'>, first = 0, last = first): void {
  const hasMedal = first >= 1 && first <= MEDALS;
  row.m_index.selectedIndex = hasMedal ? first : 0;
  row.m_place.text = hasMedal || first === last ? String(first || '') : `${first}-${last}`;
}
