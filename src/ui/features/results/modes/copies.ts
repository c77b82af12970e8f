/*
 * Adapts the result window to campaign stages and several other kinds of copies. Each class lets
 * the base prepare the window first and then changes page, header or omitted parts. What decides
 * is the outcome, the rewards, and what the opening data, an earlier report or the server's end
 * panel holds. Tables and shared player data supply the rest, such as the office of a stage or the
 * conditions for its stars.
 */
import { fights } from '../../../../core/fights';
import { AchieveProtoManager } from '../../../../data/config/achieveProtoManager';
import { q_transcend_stage, TsrProtoMgr } from '../../../../data/config/voyage/tsrProtoMgr';
import { services } from '../../../../framework/services';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { warpColorStr } from '../../../../framework/utils/markup';
import { StatueReport } from '../../../../protocol/roleRecords';
import { ResEndPanelItemsGodsMsg } from '../../../../protocol/zoneFight';
import { openGMProperty } from '../officeRights';
import { EffectType, Header, Page } from '../resultView';
import { isOwnSide } from '../sideFacts';
import { WarResultCmd } from '../warResultCmd';

/** The boss of a stage of the campaign. */
export class WarResult_WILD extends WarResultCmd {
  override initLogic() {
    super.initLogic();
    this.ui.office.m_label.text = lang('5790');
    this.click(this.ui.office, openGMProperty);
  }

  override changeUIType() {
    super.changeUIType();
    const offices = AchieveProtoManager.Instance;
    // The road still shows the stage before: it follows only when this window has closed.
    const stage = this.resultData.subModelId || (fights.center?.hookFight?._cacheChapterId ?? 0);
    // Three things are needed for the office page: a win, an office above 0, and a table entry for
    // this very stage. If one is lacking, no page is chosen here.
    const hasRisen =
      this.isVin && services.data.CharactorInfo.guanzhiLv > 0 && offices.q_office_by_stageid.has(stage);
    this.ui.office.m_icon.url = offices.IconUrl ?? '';
    this.choose(hasRisen ? { page: Page.office } : {});
  }
}

export class WarResult_DAILY extends WarResultCmd {
  override changeUIType() {
    super.changeUIType();
    // Leaving counts as defeat even if the fight is marked as won. A sweep goes to the page of
    // rewards instead of the one for the best fighter.
    if (this.isVin && !this.isClickLeave) {
      const page = this.others.sweep ? this.pageOfRewards : Page.mvp;
      this.choose({ header: Header.victory, page, effectType: EffectType.victory });
    } else this.choose({ header: Header.defeat, page: this.pageOfDefeat, effectType: EffectType.defeat });
  }
}

export class WarResult_ADVENTURE extends WarResultCmd {
  override changeUIType() {
    super.changeUIType();
    if (!this.rewards.length) this.omitted.add('rewards');
  }
}

export class WarResult_GRAB_STATUE extends WarResultCmd {
  /** Of an earlier fight, which may be that of others. */
  private get report(): StatueReport | undefined {
    const { report } = this.others;
    return report instanceof StatueReport ? report : undefined;
  }

  protected override get standsRight(): boolean {
    // In a report the player stands on the right when the loser is on his side. Without a report
    // `isOwnSide` is asked about undefined.
    return isOwnSide(this.report?.loser.role);
  }

  override changeUIType() {
    super.changeUIType();
    if (!this.isVin) return;
    this.choose({ page: Page.statue });
    // Without a report the win is the player's own; with one it is his only if the statue's owner
    // is on his side. The win of others leaves the title empty, and the part is then omitted.
    const isOwnWin = !this.report || isOwnSide(this.report.owner.role);
    const title = isOwnWin ? services.data.grabStatue.getMyTitleUrl() : '';
    this.ui.statueTitle.url = title;
    if (!title) this.omitted.add('statueTitle');
  }
}

/** The transcend road: which of the stage's stars were earned. */
export class WarResult_TSR extends WarResultCmd {
  private readonly node = services.data.transcendRoad;

  override changeUIType() {
    super.changeUIType();
    this.choose({ page: this.isVin ? Page.transcend : Page.defeat });
    const panel = this.shown.serverMessageData;
    // Only this message class has the infos that the conditions are read from. The check also
    // turns away null or undefined, so the list is left out rather than shown without stars.
    if (panel instanceof ResEndPanelItemsGodsMsg) this.showConditions(panel);
    else this.omitted.add('conditions');
  }

  private showConditions({ dynamicInfos }: ResEndPanelItemsGodsMsg) {
    const tables = TsrProtoMgr.Instance;
    // The value lists the keys of the conditions met: "1,3" becomes 1 and 3. If the entry is
    // lacking, the list is empty and no star is lit.
    const met = numbersIn(dynamicInfos.find(({ key }) => key === 'conditions')?.value);
    const stage = q_transcend_stage.find(this.node.stageInfo?.stageId);
    const conditions = tables.conditionsOf(stage);
    const list = this.ui.conditions;
    list.itemRenderer = (index, row) => {
      const { q_key, q_desc } = conditions[index];
      // Rows are matched by key and not by position, so the order of the server's list has no
      // effect. With 1 and 3 met, the row with key 2 stays grey.
      const isMet = met.includes(q_key);
      row.m_desc.html = warpColorStr(isMet ? GlobalConst.DEEP_GREEN : GlobalConst.GRAY_WHITE, q_desc);
      row.m_star.selectedIndex = isMet ? 1 : 0;
    };
    list.numItems = conditions.length;
    list.fitToRows();
  }
}

/**
 * The filter has to come before the conversion: splitting an empty text gives one empty piece,
 * which `Number` would turn into a key of 0.
 */
const numbersIn = (text = '') => text.split(',').filter(Boolean).map(Number);
