/*
 * Runs the player's own page: his identity, level, guild and clock, the honours box and the
 * buttons for his account. initLogic does the lasting work once, which is captions, clicks, the
 * PlayerBox, the buttons and the listeners. Each display then empties the box's card, redraws from
 * services.data and asks the server for the honours. The answers return as messages that lead to
 * refresh or to a smaller redraw, while the card comes back through a callback.
 */
import { AntiAddictionSystem } from '../../../core/antiAddictionSystem';
import { GameConfig } from '../../../core/gameConfig';
import { CutName } from '../../../core/playerName';
import { ResPath } from '../../../core/resPath';
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { funcHasOpen } from '../../../data/config/qFuncopenProtoManger';
import { levelProgress, q_character } from '../../../data/config/roleProtoManagers';
import { CrossLadderNode } from '../../../data/nodes/arenas/crossLadderNode';
import { ExtraRankModel } from '../../../data/nodes/arenas/extraRankModel';
import { DragonDataModel } from '../../../data/nodes/holyLand/dragonDataModel';
import { NEW_GM_STATE_MESSAGE } from '../../../data/nodes/player/newOffice';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { plainClock } from '../../../framework/utils/calendar';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang } from '../../../framework/utils/lang';
import { LvStr, serverLabel } from '../../../framework/utils/text';
import { formatTimes, timestampFormat } from '../../../framework/utils/times';
import type { Button } from '../../../platform/kit/button';
import { ResCrossGradeRankMsg } from '../../../protocol/crossArena';
import { ResHonorWallInfoMsg, ResHonorWallUnlockMsg } from '../../../protocol/honorWall';
import { ResSiaSetFanTitleMsg } from '../../../protocol/invitation';
import { ResVipShowOpenMsg } from '../../../protocol/recharge';
import { qqBlueBySelf } from '../../framework/icons/avatars';
import { itemRoleHead, setGMIcon } from '../../framework/icons/portraits';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { openPage } from '../../framework/openPage';
import { page } from '../../framework/page';
import { link_Click } from '../../framework/utils/links';
import { showNameAuthDialog } from '../../framework/utils/openings';
import { setTextScale } from '../../framework/utils/styling';
import { PageSetting } from '../../packages/PageSetting';
import { type AccountButton, accountButtons } from './accountButtons';
import { PlayerBox } from './playerBox';
import { settingsText } from './settingsTexts';

/**
 * Ties the names used in this class to the children of the packed view; a child renamed there
 * needs a change only here.
 */
const View = layout(PageSetting, 'SetPage', {
  head: 'm_n5',
  server: 'm_n0',
  sex: 'm_sex',
  badge: 'm_blue',
  name: 'm_n21',
  level: 'm_n22',
  expBar: 'm_n9',
  exp: 'm_n23',
  idLabel: 'm_n24',
  id: 'm_n25',
  guildLabel: 'm_n26',
  guild: 'm_n27',
  clock: 'm_n33',
  office: 'm_n4',
  changeHead: 'm_n6',
  rename: 'm_n7',
  copy: 'm_n11',
  realName: 'm_n31',
  realNameLabel: 'm_n32',
  fans: 'm_sia',
  box: 'm_playerCom',
  buttons: 'm_n34',
  hasDragons: 'm_dragon',
});

const PORTRAITS = 175;
/**
 * One number with three uses: the panel the button leads to, the function that must be open, and
 * the red point on the button.
 */
const OFFICE = 107;
/** The red point of a reward that waits at the trophy wall. */
const TROPHY_WALL = 9701;
/**
 * The function that must be open before the button to the fans' page is shown.
 */
const SPONSORS = 15001;
/**
 * Used only to reckon the height of the list, so it must agree with how many buttons of this width
 * fit beside each other.
 */
const BUTTONS_IN_LINE = 3;
const BUTTON_WIDTH = 214;
const BUTTON_HEIGHT = 70;

/** The player's own page: who he is, what he has reached, and the way to his account. */
export class SetPage extends page(View) {
  /**
   * Set in initLogic; the listeners and the display methods rely on it being there.
   */
  private box!: PlayerBox;

  override initLogic() {
    const { changeHead, rename, copy, realName, realNameLabel, office, fans, idLabel, guildLabel } = this.ui;
    idLabel.text = settingsText(0);
    guildLabel.text = settingsText(1);
    this.click(office, () => link_Click(`Panel_${OFFICE}`));
    changeHead.title = changeHead.m_n6.text = lang('107427');
    // Measures the caption just set: type 0 if it is narrower than the button, otherwise type 1.
    // Done before the caption is written, this would measure the old text.
    changeHead.m_type.selectedIndex = changeHead.titleField!.textWidth < changeHead.width ? 0 : 1;
    this.click(changeHead, () => openDialog(DialogWindowType.ChangeHead));
    this.button(rename, 'changeName', () => openDialog(DialogWindowType.ChangeName, [0]));
    this.button(copy, 'copyId', () => {
      // The notice appears only if the clipboard reports success.
      if (SDKOperate.setClipboarTxt(this.ui.id.text)) services.floatTip(lang('idCopied'));
    });
    this.button(realName, '107707', showNameAuthDialog);
    realNameLabel.text = lang('107708');
    this.click(fans, () => openPage(PageUIType.sia));

    const openTrophies = () => openDialog(DialogWindowType.EgoWall);
    this.box = new PlayerBox(this.ui.box, openTrophies);
    this.button(this.ui.box.m_honourCom.m_n1, '107410', openTrophies);
    this.showButtons();
    // Comes after the box has been created, because the listeners draw into it.
    this.follow();
    // Twice a second, so that the seconds on the clock lag by about half a second at most.
    this.every(500, this.showTime);
  }

  /**
   * The caption has to be there before it is scaled to fit 16 units less than the button's width.
   */
  private button(button: Button, title: string, act: () => void) {
    button.title = lang(title);
    setTextScale(button, button.width - 16);
    this.click(button, act);
  }

  private showButtons() {
    const { buttons } = this.ui;
    // The way to draw a row is given before the items are assigned at the end.
    buttons.rows<AccountButton>(({ title, colour, style, act }, button) => {
      button.setSize(BUTTON_WIDTH, BUTTON_HEIGHT);
      button.title = button.m_n1.text = title;
      for (const text of [button, button.m_n1]) setTextScale(text, BUTTON_WIDTH - 20);
      button.m_color.selectedPage = colour;
      button.m_type.selectedIndex = style;
      this.click(button, act);
    });
    // None of them is a choice that stays.
    buttons.on('itemClick', () => {
      buttons.selectedIndex = -1;
    });
    // Taken once, when the page is built; later refreshes don't ask for the buttons again.
    const all = accountButtons();
    const lines = Math.ceil(all.length / BUTTONS_IN_LINE);
    // The gap counts only between lines, so one is taken off again. Seven buttons make three
    // lines; with a gap of 10 that is 80 * 3 - 10 = 230.
    const height = (BUTTON_HEIGHT + buttons.rules.lineGap) * lines - buttons.rules.lineGap;
    // They stand at the lower edge.
    buttons.y -= height - buttons.height;
    // Must stay after the shift of y, which needs the old height: from 150 to 230 the list moves
    // up by 80 and its lower edge keeps its place.
    buttons.height = height;
    buttons.items = all;
  }

  /**
   * Connects news with the smallest redraw that covers it: only the honours, the office, the red
   * points or the real name where that is enough, otherwise the whole page.
   */
  private follow() {
    const { data } = services;
    const honours = () => this.box.drawHonours();
    this.listen(ResVipShowOpenMsg, () => this.refresh());
    this.listen(ResSiaSetFanTitleMsg, () => this.showFans());
    for (const message of [ResCrossGradeRankMsg, ResHonorWallInfoMsg, ResHonorWallUnlockMsg])
      this.listen(message, honours);
    this.listen(data.onChangeMyRank, honours);
    this.listen(ExtraRankModel.MSG_UPDATE_MYGRADE_INFO, honours);
    this.listen(CrossLadderNode.UPDATE_CROSS_LADDER_INFO, honours);
    // They are told some seconds after a login.
    this.listen(DragonDataModel.DRAGON_UPDATE_INFO, () => this.refresh());
    this.listen(data.onChangeSet, () => this.refresh());
    this.listen(data.onRPDataChange, () => this.showRedPoints());
    this.listen(data.onChangeBagPack, () => this.showOffice());
    this.listen(NEW_GM_STATE_MESSAGE, () => this.showOffice());
    this.listen(data.onFuncOpenChange, () => this.refresh());
    this.listen(AntiAddictionSystem.MSG_UPDATE_ANTIADDICTION, () => this.showRealName());
  }

  override onDisplay() {
    // Another account may have been here before.
    this.box.drawCard();
    this.refresh();
    this.showTime();
    this.askForHonours();
  }

  /** The places in the rankings, the grade in the league, and who defends the player. */
  private askForHonours() {
    const { RankNode, ExtraRank, LadderNode, CharactorNode, CharactorInfo } = services.data;
    // The numbers -1 and 2 are the rankings that PlayerBox reads as ARENA_RANKING and
    // POWER_RANKING, so both places must change together.
    RankNode.ReqRankData(-1, 1);
    RankNode.ReqRankData(2, 1);
    ExtraRank.reqMyGradeInfo();
    LadderNode.ReqCrossLadderPanelInfo();
    const { personId } = CharactorInfo;
    const server = GameConfig.Server?.serverID ?? 0;
    // Keep this request last: PlayerBox takes the card's arrival as the sign that the other
    // answers are in, and from then on shows "None yet" where nothing is known.
    CharactorNode.ReqPlayerInfo(personId, server, 0, this, info => this.box.drawCard(info), true);
  }

  /**
   * Reads everything anew from the shared data and keeps no copy, so it can be called at any time
   * after initLogic, in any state of the data.
   */
  override refresh() {
    const { head, server, sex, badge, name, id, guild, level, exp, expBar, hasDragons } = this.ui;
    const player = services.data.CharactorInfo;
    itemRoleHead(head, player);
    server.m_n1.text = serverLabel(GameConfig.Server?.serverID ?? 0);
    sex.url = ResPath.getSexIconUrl(player.sex);
    qqBlueBySelf(badge);
    name.text = CutName(player.name);
    id.text = String(player.personId);
    // A player without a guild has an empty name here, and the substitute text takes its place.
    guild.text = CutName(player.guildName) || settingsText(4);
    level.text = LvStr + player.level;
    exp.text = experienceText(player);
    // The bar runs from 0 to 1, because levelProgress gives a share of the level and not points.
    expBar.max = 1;
    expBar.value = levelProgress(player);
    hasDragons.selectedIndex = services.data.DragonNode.getData().dragons.length ? 1 : 0;
    this.box.refresh();
    this.showOffice();
    this.showRealName();
    this.showFans();
    this.showRedPoints();
  }

  /**
   * Redrawn alone when the bag or the office state changes, and as part of each refresh.
   */
  private showOffice() {
    const { office } = this.ui;
    const { CharactorInfo, FuncOpenData, RPData } = services.data;
    office.visible = FuncOpenData.funcHasOpen(OFFICE);
    office.m_rp.visible = RPData.hasRP(OFFICE);
    setGMIcon(office, CharactorInfo.guanzhiLv, CharactorInfo.totalMarkLv);
  }

  private showRedPoints() {
    const { RPData } = services.data;
    this.ui.changeHead.m_rp.visible = RPData.hasRP(PORTRAITS);
    this.ui.box.m_honourCom.m_rp.visible = RPData.hasRP(TROPHY_WALL);
  }

  /** Only where players must prove how old they are, and this one hasn't yet. */
  private showRealName() {
    const { realName, realNameLabel } = this.ui;
    realName.visible = realNameLabel.visible =
      GameConfig.needRealNameAuth && !services.data.authNode.hasAuthed;
  }

  private showFans() {
    const { fans } = this.ui;
    fans.visible = funcHasOpen(SPONSORS);
    fans.m_n1.title = services.data.WXNode.fanTitle || lang('fanGroup');
  }

  private showTime() {
    const now = GameUtils.SrvZoneTimeMs;
    // The offset is in seconds and rounded up to whole hours: -12600 is -3.5 hours and shows as
    // UTC-3, while 46800 shows as UTC+13. Only the label is rounded, not the time.
    const hours = Math.ceil(GameUtils.tzOffset / 3600);
    // Negative numbers bring their own sign; zero and above need the plus.
    const zone = hours < 0 ? hours : `+${hours}`;
    this.ui.clock.text = `${timestampFormat(now, plainClock)} ${formatTimes(now, plainClock)} (UTC${zone})`;
  }
}

/** What a level needs is known only where the tables have it. */
function experienceText({ level, exp }: { level: number; exp: bigint }): string {
  // Undefined for a level that the table lacks; the player's points then stand alone, as "17".
  const needed = q_character.get(level)?.q_exp;
  if (needed === undefined) return String(exp);
  // With points still needed this reads like "17/100"; a need of 0 marks the highest level.
  return needed > 0 ? `${exp}/${needed}` : lang('fullLevel');
}
