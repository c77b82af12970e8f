/*
 * Shows four mines with level, counts and a talking sprite, either the player's own or, during a
 * visit, those of `m_targetInfo`. Requests go through `mineNode()`, and the mine replies heard
 * here end in `_setCommon`, which redraws by `m_type`. A visit begins when a dialog's callback
 * hands a player to `_setOtherMine`, and ends with `_onBack` or the next `onOpen`. Between replies
 * a timer counts down to the next theft.
 */
import { CutName } from '../../../core/playerName';
import { MINE_KINDS, type MineLevel, type MineSettings } from '../../../data/config/copies/mineProtoMgr';
import { DIAMONDS } from '../../../data/config/currencies';
import { MinePrompt, replaceMines } from '../../../data/nodes/copies/mineDataNode';
import { cfg } from '../../../framework/cfg';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { SECOND } from '../../../framework/utils/durations';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang, langList } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { PassedSeconds } from '../../../framework/utils/passedSeconds';
import { LvStr } from '../../../framework/utils/text';
import { secondToTimeStr } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import * as wire from '../../../protocol/mine';
import { privilegeText } from '../../common/privilegeText';
import { NorTipsParam } from '../../framework/alerts';
import { setGMIcon } from '../../framework/icons/portraits';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { page } from '../../framework/page';
import { PageCmd } from '../../framework/pages/pageCmd';
import { adaptScreenY } from '../../framework/utils/placing';
import { SetProcessRect, setTextScale } from '../../framework/utils/styling';
import { PageMine } from '../../packages/PageMine';
import { drawMiner, type MineView, mineNode, minePicture, protos, Target } from './parts';
import { SceneMine } from './sceneMine';

const View = layout(PageMine, 'MainMine', {
  picture: 'm_bg',
  target: 'm_type',
  heading: 'm_myText',
  owner: 'm_owner',
  level: 'm_mineLv',
  counts: 'm_mineCount',
  menu: 'm_menu',
  privilege: 'm_privilegeIcon',
  sprite: 'm_sprite',
  steal: 'm_steal',
  harvestAll: 'm_oneKeyHarvestSelf',
  back: 'm_back',
  others: 'm_changeMine',
  stealAll: 'm_oneKeyHarvestOther',
});

const MINER_CARD = 1006;
const TITLE_WIDTH = 170;
const TALK_MS = 6000;
/** So that the hammers don't strike together. */
const FRAMES_APART = 3;

/**
 * Replies after which the own mines, level or counts may differ. The two theft replies are
 * listened to separately, because they must first be written into the visited player's data.
 */
const OWN_CHANGES = [
  wire.ResMineInfoMsg,
  wire.ResMineHarvestMsg,
  wire.ResMineOneKeyHarvestMsg,
  wire.ResMineRecoverMsg,
  wire.ResMineUpgardeMsg,
  wire.ResMineBuyMsg,
  wire.ResMineOnekeyRecoverMsg,
];

/** The player's four mines, or those of somebody whom he is about to rob. */
export class MainMine extends page(View) {
  private m_type: number = Target.own;
  /**
   * Set together with `m_type`: undefined at home, the visited player otherwise. Its `roleId`
   * tells whether a late reply still belongs to the visit.
   */
  private m_targetInfo: wire.MinePlayerBean | undefined;
  private mines: SceneMine[] = [];
  /**
   * Runs on over all displays, so the sprite goes on with the next saying instead of starting
   * over.
   */
  private sayings = 0;
  private readonly passed = new PassedSeconds();

  override initLogic() {
    const { m_mine1, m_mine2, m_mine3, m_mine4 } = this.View as MineView<'MainMine'>;
    // The order matters: the view at each place gets the kind at the same place in `MINE_KINDS`,
    // and `_setMines` later finds a scene's mine by that kind.
    this.mines = [m_mine1, m_mine2, m_mine3, m_mine4].map((view, i) => new SceneMine(MINE_KINDS[i], view));
    this._initView();
    for (const reply of OWN_CHANGES) this.listen(reply, () => this._setCommon());
    this.listen(wire.ResMineStealMsg, reply => this._updateStealOtherMine(reply.tagetPlayerId, [reply.mine]));
    this.listen(wire.ResMineOneKeyStealMsg, reply =>
      this._updateStealOtherMine(reply.tagetPlayerId, reply.mines),
    );
    // The page's head shows the products, but follows only moneys by itself.
    this.listen(services.data.onChangeBagPack, () => this.MsgDispatcher.sendEvent(PageCmd.updateMoney, null));
    this.every(SECOND, () => this.countToNextTheft());
  }

  override onOpen() {
    this.m_type = Target.own;
    this.m_targetInfo = undefined;
  }

  override onDisplay() {
    // Called for its effect alone: the time before this display isn't charged to the countdown,
    // whose value is asked for anew below.
    this.passed.take();
    this._setCommon();
    this._reqMineInfo();
    // `onOpen` clears the visit, so this applies when the page is displayed again without being
    // opened anew. The visited mines may have changed meanwhile.
    if (this.m_targetInfo) this.askAboutVisited(this.m_targetInfo.role.roleId);
    this._showJingLing();
    this._initTalk();
  }

  override onRemove() {
    for (const mine of this.mines) mine.clearTime();
  }

  private _initView() {
    const { picture, heading, counts, menu, privilege, steal, harvestAll, back, others, stealAll } = this.ui;
    picture.url = minePicture('valley.jpg');
    heading.text = lang('118001');
    privilege.m_name.text = lang('744');
    menu.m_up.m_title.text = lang('mineUpgrade');
    menu.m_diary.m_title.text = lang('118010');
    // Offers are given as functions, so price, counts and obstacles are read from the node's data
    // at that moment and not once when the page is built.
    this.offers(counts.m_add, () => ({
      told: wire.ResMineInfoMsg,
      whyNot: mineNode().harvestsForSale <= 0 && lang('101005'),
      needsVip: true,
      does: () => mineNode().openBuyCount(),
    }));
    this.offers(menu.m_up, () => ({
      told: wire.ResMineInfoMsg,
      whyNot: mineNode().isTopLevel && MinePrompt.topLevel,
      costs: [{ id: DIAMONDS, num: mineNode().levelPrice }],
      question: ask => ask(),
      does: () => mineNode().openUpLvDlg(),
    }));
    this.click(menu.m_diary, this._onMineLog);
    this.click(privilege, this._onPrivilegeClick);
    this.click(steal, this._onGotoSteal);
    this.offers(harvestAll, () => ({
      told: wire.ResMineInfoMsg,
      whyNot: mineNode().whyNoHarvest,
      does: () => this._onOneKeyHarvestSelf(),
    }));
    this.click(back, this._onBack);
    this.click(others, this._onChangeBatch);
    this.offers(stealAll, () => ({
      told: wire.ResMineInfoMsg,
      whyNot: !this.m_targetInfo?.mines.some(mine => mineNode().canSteal(mine)) && lang('mineNoLoot'),
      does: () => this._onOneKeyHarvestOther(),
    }));

    steal.m_n6.text = steal.m_title.text = lang('118006');
    stealAll.m_n6.text = stealAll.m_title.text = lang('118024');
    harvestAll.title = lang('mineHarvestAll');
    back.title = lang('back');
    others.title = lang('118008');
    setTextScale(others.m_title, TITLE_WIDTH);
    // Italian takes the layout with page 1 and leaves the title of `stealAll` unscaled; other
    // languages fit it into `TITLE_WIDTH`.
    const needsTwoLines = cfg.language === 'it';
    steal.m_type.selectedIndex = stealAll.m_type.selectedIndex = Number(needsTwoLines);
    if (!needsTwoLines) setTextScale(stealAll.m_title, TITLE_WIDTH);
    for (const part of [counts, steal, harvestAll, back, others, stealAll])
      adaptScreenY(this.View!, part, part.y);
  }

  private _reqMineInfo() {
    mineNode().reqMineInfo();
  }

  /**
   * The reply counts only while the page is on display and the same player is still being visited.
   * Otherwise it would pull the player back into a visit that he has left, or swap the new victim
   * for the old one.
   */
  private askAboutVisited(playerId: bigint) {
    mineNode().reqMinePlayer(playerId, ({ minePlayer }) => {
      if (this.hasParent && this.m_targetInfo?.role.roleId === playerId) this._setOtherMine(minePlayer);
    });
  }

  // drawing

  /** News of the own mines doesn't end a visit. */
  private _setCommon() {
    const info = mineNode().mineInfo();
    // Comes before the branch, since the counts are the player's own and stay on view during a
    // visit.
    this._setCounts();
    if (this.m_type === Target.other) return this.showVisitedMines();
    const { target, level, harvestAll } = this.ui;
    // Missing info and a level without a row in the table end alike: the level panel stays hidden
    // while the mines are still set.
    const row = info && protos.getLevelCfg(info.level);
    target.selectedIndex = Target.own;
    this._setMenuVsb(true);
    this._setSpriteVsb(true);
    level.visible = !!row;
    if (row) this._setLvExp(info.level, info.exp, row);
    this._setMines(Target.own, info?.mines ?? [], services.data.CharactorInfo.personId);
    harvestAll.title = lang(this.allWait ? 'mineFinishAll' : 'mineHarvestAll');
  }

  _setOtherMine(player: wire.MinePlayerBean) {
    const row = protos.getLevelCfg(player.mineLvl);
    // Somebody beyond this client's table can't be shown, so the visit doesn't begin.
    if (!row) return;
    // State and controller have to change before `showVisitedMines`, which draws only if both a
    // target and the visiting page are set.
    this.m_type = Target.other;
    this.m_targetInfo = player;
    this.ui.target.selectedIndex = Target.other;
    this._setPlayer(player);
    this._setLvExp(player.mineLvl, player.exp, row);
    this.showVisitedMines();
    this._setMenuVsb(false);
    this._setSpriteVsb(false);
  }

  private showVisitedMines() {
    const player = this.m_targetInfo;
    if (player && this.ui.target.selectedIndex === Target.other)
      this._setMines(Target.other, player.mines, player.role.roleId);
  }

  private _updateStealOtherMine(ownerId: bigint, robbed: readonly wire.MineBean[]) {
    // Only the robbed mines are replaced, and only if their owner is still the one visited. The
    // redraw follows in either case, because a theft also changes the counts.
    if (this.m_targetInfo?.role.roleId === ownerId) replaceMines(this.m_targetInfo, robbed);
    this._setCommon();
  }

  private _setPlayer({ role: bean }: wire.MinePlayerBean) {
    const { m_head, m_gm, m_name } = this.ui.owner;
    const role = drawMiner(m_head, bean);
    setGMIcon(m_gm, role.officeRank, role.totalMarkLv);
    m_name.text = CutName(role.name);
  }

  private _setMines(target: number, mines: readonly wire.MineBean[], ownerId: bigint) {
    // Handed to each scene. For own mines it asks for fresh info; for visited ones it does
    // nothing.
    const onReady = () => target === Target.own && this._reqMineInfo();
    for (const [i, scene] of this.mines.entries()) {
      // A scene without a matching mine gets undefined. The frame offsets that follow are 0, 3, 6
      // and 9.
      const mine = mines.find(({ index }) => index === scene.type);
      scene.setMine(target, mine, ownerId, i * FRAMES_APART, onReady);
    }
  }

  /**
   * Shared by own and visited mines. With `q_exp` 100 and `exp` 30 it shows "30/100" and a bar
   * filled to match; a `q_exp` of 0 has no next step to measure, so a fixed text and a full bar
   * stand instead.
   */
  _setLvExp(level: number, exp: number, { q_exp, q_profit1 }: MineLevel) {
    const view = this.ui.level;
    view.visible = true;
    view.m_lvDesc.text = lang('118018');
    view.m_level.text = `${LvStr}${level}`;
    view.m_addition.text = lang('118002', q_profit1);
    view.m_recover.visible = view.m_rp.visible = false;
    view.m_process.text = q_exp > 0 ? `${exp}/${q_exp}` : lang('118023');
    if (q_exp > 0) SetProcessRect(view.m_fg, exp, q_exp);
    else SetProcessRect(view.m_fg, 1, 1);
  }

  private _setCounts() {
    const info = mineNode().mineInfo();
    const settings = protos.mainCfg;
    this.ui.counts.visible = !!info && !!settings;
    if (!info || !settings) return;
    this._setStealCnt(info.stealCnt, settings);
    this._setHarvestCnt(settings);
    this.showTheftTime(info.stealRemainTime);
  }

  /**
   * Takes the thefts already made, not those left: 2 of 5 gives "3/5".
   */
  _setStealCnt(thefts: number, { q_stealmine_Times }: MineSettings) {
    const { m_stealDesc, m_stealContent } = this.ui.counts;
    m_stealDesc.text = lang('118004');
    m_stealContent.html = allowance(q_stealmine_Times - thefts, q_stealmine_Times);
  }

  _setHarvestCnt({ q_mining_Num }: MineSettings) {
    const { m_harvestDesc, m_harvestContent } = this.ui.counts;
    m_harvestDesc.text = lang('118005');
    m_harvestContent.html = allowance(mineNode().harvestsLeft, q_mining_Num);
  }

  private countToNextTheft() {
    // Taken before the early return, so seconds that pass while nothing counts down aren't
    // subtracted from a later countdown.
    const passed = SECOND * this.passed.take();
    const info = mineNode().mineInfo();
    if (!info || info.stealRemainTime <= 0) return;
    // Changes the node's own object, so a redraw by `_setCounts` goes on from the reduced time.
    info.stealRemainTime -= passed;
    this.showTheftTime(info.stealRemainTime);
    // Reached once per countdown: from then on the early return above holds until new info brings
    // a positive time.
    if (info.stealRemainTime <= 0) this._reqMineInfo();
  }

  private showTheftTime(ms: number) {
    // Rounded up so that a remainder doesn't read as zero: 1500 ms shows as 2 seconds, 500 ms as
    // 1, and 0 clears the text.
    this.ui.counts.m_time.text = ms > 0 ? secondToTimeStr(Math.ceil(ms / SECOND)) : '';
  }

  private _setMenuVsb(visible: boolean) {
    this.ui.menu.visible = this.ui.privilege.visible = visible;
  }

  // the sprite who keeps the mines

  private _setSpriteVsb(visible: boolean) {
    this.ui.sprite.visible = visible;
  }

  private _showJingLing() {
    this.ui.sprite.m_figure.url = minePicture('sprite.png');
  }

  private _initTalk() {
    clock.loop(TALK_MS, this, this.talk);
    this.talk();
  }

  /** One saying after the other, to the left and to the right in turn. */
  private talk() {
    const { m_left, m_right } = this.ui.sprite;
    const words = langList('mineTalk');
    // Turn 0 speaks on the left, turn 1 on the right, and so on; the other balloon is hidden
    // first.
    const turn = this.sayings++;
    const [next, last] = turn % 2 ? [m_right, m_left] : [m_left, m_right];
    last.visible = false;
    next.visible = words.length > 0;
    // With no sayings the remainder is NaN and the lookup undefined, hence the empty string.
    next.m_word.text = words[turn % words.length] ?? '';
    next.m_alphaShow.play();
  }

  // buttons

  private get allWait(): boolean {
    const mines = mineNode().mineInfo()?.mines ?? [];
    // The length is checked because `every` is true for an empty list, and without info there
    // would be an offer to finish mines that don't exist.
    return mines.length > 0 && mines.every(mine => mine.remainTime > 0);
  }

  /**
   * Asks the same getter as the button's title, so the tap does what the title says: finish all
   * while every mine is still working, else harvest.
   */
  private _onOneKeyHarvestSelf() {
    if (this.allWait) mineNode().openOneKeyRecoverDlg();
    else mineNode().reqOneKeyHarvest();
  }

  private _onOneKeyHarvestOther() {
    if (this.m_targetInfo) mineNode().reqOneKeySteal(this.m_targetInfo.role.roleId);
  }

  private _onMineLog() {
    this.chooseVictim(DialogWindowType.MineLogDlg);
  }

  private _onGotoSteal() {
    this.chooseVictim(DialogWindowType.MineListDlg);
  }

  private _onChangeBatch() {
    this._onGotoSteal();
  }

  /**
   * Opens either dialog and starts the visit with the player it answers with. Mines from the log
   * were requested at the tap there, so only those from the list are asked for again.
   */
  private chooseVictim(list: typeof DialogWindowType.MineListDlg | typeof DialogWindowType.MineLogDlg) {
    const callback = (player: wire.MinePlayerBean) => {
      if (!this.hasParent) return;
      this._setOtherMine(player);
      // The mines have gone on while the player was choosing among them.
      if (list === DialogWindowType.MineListDlg) this.askAboutVisited(player.role.roleId);
    };
    openDialog(list, null, { isModal: true, callback });
  }

  /** The own mines' times stood still while they weren't shown. */
  private _onBack() {
    // Must change before `_setCommon`, which would otherwise take the visiting branch and leave
    // the other player's level and page in place.
    this.m_type = Target.own;
    this.m_targetInfo = undefined;
    this._setCommon();
    this._reqMineInfo();
  }

  private _onPrivilegeClick() {
    const tip = Object.assign(new NorTipsParam(this._getText()), { hasButton: false });
    openDialog(DialogWindowType.NorTips, [tip], { isModal: true });
  }

  _getText(): string {
    return privilegeText(MINER_CARD, '742', '743');
  }
}

/**
 * Three of 5 left gives a green 3 and "/5"; none left gives a red 0. A negative rest is shown as
 * 0.
 */
const allowance = (left: number, most: number) =>
  `${warpColorStr(left > 0 ? GlobalConst.GREEN : GlobalConst.DEEP_RED, Math.max(left, 0))}/${most}`;
