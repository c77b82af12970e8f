import { GameConfig } from '../../../core/gameConfig';
import { D3Cfg } from '../../../d3/core/d3Cfg';
import { AchieveProtoManager } from '../../../data/config/achieveProtoManager';
import {
  chapterOf,
  ExpeditionProtoManager2,
  q_expedition_main,
  q_expedition_stage,
} from '../../../data/config/campaignTables';
import { CRYSTAL, EXPEDITION_SCROLLS, EXPERIENCE, GOLD } from '../../../data/config/currencies';
import { earnedInMinute } from '../../../data/config/idleIncome';
import { q_main_hook_cfg } from '../../../data/config/mainHookProto';
import { funcHasOpen } from '../../../data/config/qFuncopenProtoManger';
import { H5Console } from '../../../framework/h5Console';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { shortNumberByUnit } from '../../../framework/utils/text';
import { clamp } from '../../../platform/clamp';
import { stopTweens, tween } from '../../../platform/tween';
import type { MainView } from '../mainView';
import type { PageState } from '../pageState';

export const QUICK_FIGHT = 126;

const FADING = 300;

/** What the idle fight earns, and the text that tells how much in a minute. */
const GAINS = [
  [GOLD, 'm_gold'],
  [EXPERIENCE, 'm_exp'],
  [CRYSTAL, 'm_godExp'],
  [EXPEDITION_SCROLLS, 'm_farWar'],
] as const;

/** What the main page shows of the campaign while its idle fight is in view. */
export class HookWidgets {
  /** Whose gains are told; 0 before the server has named one. */
  private stageId = 0;
  /** The share of the journey's next reward that is shown, in per cent. */
  private readonly journey: { percent: number | undefined } = { percent: undefined };

  constructor(
    private readonly view: MainView,
    private readonly page: PageState,
  ) {}

  /** The way to the next office. */
  setOffice(): void {
    if (this.page.isDispose || this.page.m_Type !== 1) return;
    const { m_officeCom: widget } = this.view;
    const office = services.data.CharactorInfo.guanzhiLv;
    const [isShown, share, text] = services.data.taskNode.getOfficeTaskParam(office);
    widget.m_n2.url = AchieveProtoManager.Instance.getIconUrl(office) ?? '';
    widget.visible = isShown;
    widget.m_n1.scaleX = share;
    widget.m_caption.text = lang('nextOffice');
    widget.m_n3.text = text;
  }

  setQuickFight(): void {
    this.view.m_quickFightIcon.m_open.selectedIndex = funcHasOpen(QUICK_FIGHT) ? 1 : 0;
  }

  /** The button of the campaign map, and the gains of the stage. */
  _setMapInfo(): void {
    if (this.page.isDispose) return;
    const stageId = services.data.ExpeditonNode.HookStageId;
    // The server hasn't told it yet.
    if (!stageId) return;
    const chapter = chapterOf(stageId);
    const { m_worldMap: map, m_quickFightIcon: quickFight } = this.view;
    map.m_n1.visible = hasOffice(chapter);
    const stage = q_expedition_stage.find(stageId);
    if (!stage) {
      H5Console.error(`q_expedition_stage里找不到mapid：${stageId}`);
      return;
    }
    if (!q_expedition_main.find(D3Cfg.getChapter(stage))) {
      H5Console.error(`q_expedition_main里找不到chapter：${D3Cfg.getChapter(stage)}`);
    }
    this.stageId = stageId;
    if (GameConfig.isUpdataMapInfo) {
      GameConfig.isUpdataMapInfo = false;
      this._mapWordAnimation();
    } else this.setFightProfit();
    map.m_n2.text = D3Cfg.getStageName(stage);
    map.m_n3.visible = false;
    const isEarly = chapter < (q_main_hook_cfg.find(1)?.q_godfire_map ?? 0);
    map.m_type.selectedIndex = isEarly ? 0 : 2;
    quickFight.m_type.selectedIndex = isEarly ? 1 : 3;
  }

  /** The player's VIP level may have risen meanwhile. */
  setFightProfit(): void {
    const { m_mapCom: widget } = this.view.m_top;
    widget.m_period.text = lang('perMinute');
    for (const [currency, text] of GAINS) widget[text].text = `+${shortNumberByUnit(this.gainOf(currency))}`;
  }

  /** Fades the gains of a new map in. Digits that run up would tell for a moment that it yields nothing. */
  private _mapWordAnimation(): void {
    this.setFightProfit();
    const { m_mapCom: widget } = this.view.m_top;
    for (const [, text] of GAINS) {
      stopTweens(widget[text]);
      widget[text].alpha = 0;
      tween(widget[text], { alpha: 1 }, FADING);
    }
  }

  private gainOf(currency: number): number {
    return earnedInMinute(currency, this.stageId, services.data.CharactorInfo.vipLv);
  }

  /** How near the journey's next reward is. It runs up, and falls at once. */
  _delaySetExpedition(): void {
    const { journey } = this;
    stopTweens(journey);
    if (this.page.isDispose) return;
    const { expeditionNum, expeditionRate } = services.data.MainData;
    this.view.m_top.m_expeditionCom.m_n4.text = String(expeditionNum);
    const percent = clamp(Math.round(100 * expeditionRate), 0, 100);
    if (percent === journey.percent) return;
    if (journey.percent === undefined || percent < journey.percent) {
      journey.percent = percent;
      this.setexpeditionNum();
    } else tween(journey as { percent: number }, { percent }, 100, { update: () => this.setexpeditionNum() });
  }

  private setexpeditionNum(): void {
    this.view.m_top.m_expeditionCom.m_bar.value = Math.round(this.journey.percent ?? 0);
  }
}

const hasOffice = (chapter: number) => {
  const offices = AchieveProtoManager.Instance.q_office_by_stageid;
  const stages = ExpeditionProtoManager2.Instance.GetStagesByChapter(chapter) ?? [];
  return stages.some(stage => offices.has(stage.q_stageId));
};
