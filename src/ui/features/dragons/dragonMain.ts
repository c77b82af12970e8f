/*
 * Shows one dragon at a time: its texts, its model, and the panel of the selected tab. The first
 * fill takes the dragon, the list to step through, the preview flag and the tab from the opening
 * arguments. From then on a tab tap, an arrow or an event from the data changes at most the
 * selection and calls refresh, which redraws from m_dragonInfo. The selected index ties together
 * the tabs, the panels and the functions for the head. The model has a cache of its own, so
 * repeated refreshes don't load it again.
 */
import { playSound, SoundType } from '../../../core/soundType';
import { point3 } from '../../../d3/ui/stageCamera';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { uiModels } from '../../../d3/ui/uiModels';
import { DragonDataModel } from '../../../data/nodes/holyLand/dragonDataModel';
import { type DragonMainInfo, DragonMainInfoParam } from '../../../data/nodes/holyLand/dragonMainInfo';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { lang, langList } from '../../../framework/utils/lang';
import { clock } from '../../../platform/clock';
import { ResDragonActivateMsg, ResDragonGetInfosMsg } from '../../../protocol/dragons';
import * as DragonUtils from '../../common/dragons/dragonUtils';
import { layout } from '../../framework/layout';
import { page } from '../../framework/page';
import type { PageArgsVO } from '../../framework/pageArgs';
import { coverHead } from '../../framework/utils/placing';
import { HeadContent } from '../../framework/widgets/headContent';
import { CENTRED, TabItemInfo, TabUI, TabUIParam } from '../../framework/widgets/tabUI';
import { PageDragon } from '../../packages/PageDragon';
import type { ComBase } from './comBase';
import { LAIR_PICTURE, node, redPoints, TabIcon, tables } from './parts';
import { Skill } from './skillPanel';
import { Train } from './trainPanel';
import { UpLevel } from './upLevel';

/**
 * The keys are the names by which the code reaches the parts through this.ui, and the values are
 * the names of those parts in the DragonMain component.
 */
const View = layout(PageDragon, 'DragonMain', {
  head: 'm_head',
  picture: 'm_bg',
  name: 'm_name',
  kind: 'm_kind',
  power: 'm_power',
  left: 'm_leftArrow',
  right: 'm_rightArrow',
  growth: 'm_growPre',
  tabs: 'm_tabUI',
  panels: 'm_panels',
  modelHolder: 'm_modelNode',
});

/** Each tab's function gives the head its title and its help. */
const TAB_FUNCTIONS = [6006, 6007, 6008];
/**
 * The cool-down is shorter than the life, so effects may overlap: steps at 0, 500 and 900 give an
 * effect at 0, none at 500, and another at 900 while the first is still there.
 */
const UP_EFFECT = { name: 'UIEffect_GodLevelup3', at: point3(0, -12.5, 6), coolDown: 800, life: 3000 };

/** One dragon: its model, and the panels in which it grows. */
export class DragonMain extends page(View) {
  /**
   * Undefined until the first fill brings a DragonMainInfoParam. Until then refresh and _onGrowPre
   * return without doing anything.
   */
  private m_dragonInfo: DragonMainInfo | undefined;
  private m_dragons: readonly DragonMainInfo[] = [];
  private m_isPreview = false;
  /**
   * Index into the tabs built by _setTitles, into m_coms and into TAB_FUNCTIONS. The three must
   * keep the same order.
   */
  private m_title_sel = 0;
  private m_coms: ComBase[] = [];
  private m_head!: HeadContent;
  private m_tabUI!: TabUI;
  private m_scene: UI3DScene | undefined;
  /**
   * With m_caceh_star, the dragon and stars whose model was last asked for. Zero means none, so
   * the next refresh asks again.
   */
  private m_caceh_dragonId = 0;
  private m_caceh_star = 0;
  private m_isEffectCd = false;

  override initLogic(): void {
    const { ui } = this;
    // The panels get the page's own click, bound to the page, so that their handlers are
    // registered through it like those of the arrows below.
    const click = this.click.bind(this);
    this.m_head = new HeadContent(ui.head);
    ui.picture.url = LAIR_PICTURE;
    ui.growth.m_title.text = lang('128001');
    this.click(ui.left, () => this.step(-1));
    this.click(ui.right, () => this.step(1));
    this.click(ui.growth, this._onGrowPre);
    this.m_coms = [new UpLevel(click), new Skill(click), new Train(click)];
    for (const panel of this.m_coms) ui.panels.add(panel.com);
    this.m_tabUI = new TabUI(ui.tabs, 'CommonCom/NameTabItem');
    this.m_tabUI.setListAlign(CENTRED);
    this.m_tabUI.on(TabUI.MSG_ITEM_CHANGED, this, this._onTopItemClick);

    this.hideUntilTold(ResDragonGetInfosMsg, ui.tabs, ui.panels);
    // These listeners take nothing from the event. The refresh reads the dragon's state through
    // m_dragonInfo again, so the selected dragon and tab stay as they are.
    this.listen(ResDragonActivateMsg, () => this.refresh());
    this.listen(DragonDataModel.DRAGON_UPDATE_INFO, () => this.refresh());
    // Heroes are trained here.
    this.listen(services.data.onChangGod, () => this.refresh());
    for (const step of [DragonDataModel.DRAGON_UP_LEVEL, DragonDataModel.DRAGON_UNLOCK])
      this.listen(step, (dragonId: number) => {
        // On a slow line the player may look at another one by now.
        if (dragonId === this.m_dragonInfo?.dragonId) this._showUpEffect();
      });
  }

  override onOpen(): void {
    this.m_title_sel = 0;
  }

  override onDisplay(): void {
    this.sendUIMsg(UIMsgType.background, LAIR_PICTURE, { AniBg: true });
    // A cool-down left over from an earlier showing must not swallow the first effect of this one.
    this.m_isEffectCd = false;
    this.m_head.addListener();
    // A step may have been paid for whose answer was lost.
    node().reqOpenPanel();
  }

  override onRemove(): void {
    // The model is given up below, so the cache is emptied as well. Otherwise the next showing of
    // the same dragon with the same stars would return early from _showMode and leave the stage
    // without its model.
    this.forgetModel();
    this.m_head.removeListener();
    uiModels.leave(this.View);
    for (const panel of this.m_coms) panel.onRemove();
  }

  override onResize(): void {
    super.onResize();
    coverHead(this.ui.head.m_backBg, this.ui.head.height);
  }

  override fill(_data: unknown, opening: PageArgsVO | null): void {
    const param = opening?.args;
    this._setHead();
    // Without dragon arguments just the head is renewed, and the page isn't redrawn from here.
    if (!(param instanceof DragonMainInfoParam)) return;
    // Later fills keep the dragon and the tab the player has moved to since. Taking the arguments
    // again would throw the player back to where the page opened.
    if (this.isFirstFill) {
      this.m_dragonInfo = param.dragon;
      // Dragons without a configuration row are left out of the stepping. The opening dragon
      // itself isn't checked, which is why refresh allows for a missing row.
      this.m_dragons = param.dragons.filter(dragon => dragon.dragonCfg);
      this.m_isPreview = param.isPreview;
      this.m_title_sel = param.titleIndex;
    }
    this.refresh();
  }

  /**
   * The order matters in one place: _setTitles may move the selection back to the first tab, and
   * showPanel then relies on the corrected index. The arrows show from two dragons upward, since
   * with one there is nowhere to step.
   */
  override refresh(): void {
    const { ui, m_dragonInfo: dragon } = this;
    if (!dragon) return;
    const row = dragon.dragonCfg;
    ui.name.text = row?.q_name ?? '';
    ui.kind.html = row ? `${DragonUtils.getDragonColorText(row.q_quality)} · ${row.q_sub_name}` : '';
    ui.power.visible = dragon.isActive;
    ui.power.m_Power.text = String(dragon.info?.fightPower ?? 0);
    ui.left.visible = ui.right.visible = this.m_dragons.length > 1;
    this._setTitles(dragon);
    this._showMode();
    this.showPanel();
  }

  private _setHead(): void {
    this.m_head.update();
    const leave = () => {
      // Should the page before refuse to open, the next tap leads on.
      this.m_head.setCloseCb(leave);
      DragonUtils.closeDragonMain();
    };
    this.m_head.setCloseCb(leave);
  }

  private _setTitles({ dragonId, isOpenSkill, isOpenTrain }: DragonMainInfo): void {
    const [growth, skills, training] = langList('dragonTabs');
    const tabs = [
      new TabItemInfo(TabIcon.level, growth).setRp(redPoints.getUpLevelTagRp(dragonId)),
      new TabItemInfo(TabIcon.skills, skills).setOpen(isOpenSkill).setRp(redPoints.getSkillTagRp(dragonId)),
      new TabItemInfo(TabIcon.training, training)
        .setOpen(isOpenTrain)
        .setRp(redPoints.getTrainTagRp(dragonId)),
    ];
    // A tab that is open for one dragon may be closed for the next. Stepping from a dragon with
    // training to one without it, index 2 falls back to 0, the growth tab.
    if (!tabs[this.m_title_sel]?.isOpen) this.m_title_sel = 0;
    this.m_tabUI.update(new TabUIParam(this.m_title_sel, tabs));
  }

  /**
   * A full refresh, so the check for a closed tab runs here too. The model isn't loaded again, as
   * neither the dragon nor its stars have changed.
   */
  private _onTopItemClick(index: number): void {
    this.m_title_sel = index;
    this.refresh();
  }

  /**
   * Runs on every refresh, so the selected panel gets onDisplay repeatedly and the others get
   * onRemove repeatedly. A panel must bear both calls without a matching opposite in between.
   */
  private showPanel(): void {
    this.m_head.setTitle(TAB_FUNCTIONS[this.m_title_sel]);
    this.m_coms.forEach((panel, index) => {
      panel.setVis(index === this.m_title_sel);
      if (index === this.m_title_sel && this.m_dragonInfo) panel.onDisplay(this.m_dragonInfo);
      else panel.onRemove();
    });
  }

  /** After the last dragon comes the first. */
  private step(by: number): void {
    // With three dragons, stepping on from place 2 gives 3 % 3 = 0, the first. Stepping back from
    // place 0 gives -1 % 3 = -1, which at() reads as the last, so neither end needs a case of its
    // own.
    const dragons = this.m_dragons;
    const place = dragons.findIndex(dragon => dragon.dragonId === this.m_dragonInfo?.dragonId);
    this.m_dragonInfo = dragons.at((place + by) % dragons.length);
    this.refresh();
  }

  /**
   * A preview shows the dragon with the most stars the tables allow. Otherwise its own stars
   * count, and a dragon without info is shown with one star.
   */
  private get shownStars(): number {
    return this.m_isPreview ? tables.getDragonMaxStars() : (this.m_dragonInfo?.info?.stars ?? 1);
  }

  private _showMode(): void {
    const id = this.m_dragonInfo?.dragonId;
    const stars = this.shownStars;
    // Loads just when the dragon or its stars differ from the last request. This keeps tab taps
    // and data events, which also end up here, from restarting the model.
    if (!id || (id === this.m_caceh_dragonId && stars === this.m_caceh_star)) return;
    this.m_caceh_dragonId = id;
    this.m_caceh_star = stars;
    const period = tables.getDragonPeriodCfg(id, stars);
    if (!period) return;
    const { modelHolder } = this.ui;
    const { q_mod, q_scale, q_y, q_angle } = period;
    // The scene is made with the first model and then reused. _showUpEffect puts its effect into
    // the same scene, and skips it while there is none.
    this.m_scene ??= new UI3DScene(modelHolder);
    uiModels.showDragonModel(this.m_scene, q_mod, q_scale, q_y, q_angle, modelHolder, id, stars);
  }

  private forgetModel(): void {
    this.m_caceh_dragonId = this.m_caceh_star = 0;
  }

  private _onGrowPre(): void {
    if (!this.m_dragonInfo) return;
    // Passes the stars shown on this page, so in a preview the dialog opens at the age that goes
    // with the most stars.
    DragonUtils.openGrowPreviewDlg(this.m_dragonInfo.dragonId, this.shownStars);
  }

  private _showUpEffect(): void {
    if (this.m_isEffectCd) return;
    // Set before the sound and the effect, so that a second step within the cool-down gives
    // neither.
    this.m_isEffectCd = true;
    this.later(UP_EFFECT.coolDown, () => {
      this.m_isEffectCd = false;
    });
    playSound(SoundType.GODEVO);
    // The life starts when the effect is handed over, not when it is asked for. It may have been
    // destroyed by other means before its time is up, hence the check.
    this.m_scene?.loadEffectEx(UP_EFFECT.name, UP_EFFECT.at, point3(1, 1, 1), effect =>
      clock.once(UP_EFFECT.life, effect, () => {
        if (!effect.destroyed) effect.destroy();
      }),
    );
  }
}
