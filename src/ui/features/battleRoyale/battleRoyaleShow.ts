/*
 * Shows the leaders of the rankings, the player's own card with his model, and a countdown. Each
 * showing asks for the season and two rankings, and every ranking or notice of a stage redraws the
 * whole page from the shared model. The way to the map is a chain: the tick of each second sees
 * that play has begun and asks for the view, the view's answer asks for the player's castle, and
 * the castle's answer opens the map.
 */
import { CutName } from '../../../core/playerName';
import { ResPath } from '../../../core/resPath';
import { UIMBattleRoyale } from '../../../d3/ui/pages/uimBattleRoyale';
import { RankFlag } from '../../../data/config/battleRoyale/rules';
import type { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang, langList } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { serverLabel } from '../../../framework/utils/text';
import { secondToTimeStr } from '../../../framework/utils/times';
import {
  NotifyBRStageMsg,
  ResBRMyCastleInfoMsg,
  ResBRRankMsg,
  ResBRViewMsg,
} from '../../../protocol/battleRoyale';
import { openRoyaleMap } from '../../common/battleRoyale/entry';
import { drawRoleHead } from '../../common/players/roleHead';
import { itemRoleHead, itemRoleHeadnil, setGuildItem } from '../../framework/icons/portraits';
import { layout } from '../../framework/layout';
import { page } from '../../framework/page';
import { link_Click } from '../../framework/utils/links';
import { adaptScreenY } from '../../framework/utils/placing';
import { setTextScale } from '../../framework/utils/styling';
import { PageBattleRoyale } from '../../packages/PageBattleRoyale';
import { BattleRoyaleUtils } from './battleRoyaleUtils';
import { royaleData, royaleReq } from './map/mapUtils';
import type { ViewOf } from './map/views';
import { Menu, MenuInfo } from './menu';
import { ownRole } from './playerCards';
import { portraitModel } from './portraitModel';

const View = layout(PageBattleRoyale, 'BattleRoyaleShow', {
  guild: 'm_comp',
  first: 'm_rank_1',
  second: 'm_rank_2',
  third: 'm_rank_3',
  own: 'm_model',
  guildTitle: 'm_titieCom1',
  playersTitle: 'm_titieCom2',
  menu: 'm_menu',
  timeBack: 'm_timeBack',
  time: 'm_time',
});

const { DEEP_GREEN, ORANGE } = GlobalConst;
const PLACES = 3;
const OWN_NAME_WIDTH = 182;

/**
 * The index of an entry is its key in the menu and also finds its title in the language list, so
 * the order here must match that list.
 */
const menuEntries: readonly (readonly [icon: string, open: () => void])[] = [
  [`${ResPath.sysUrl}zhanmeng_icon_pm.png`, () => BattleRoyaleUtils.openRankDlg(0)],
  [`${ResPath.sysUrl}boss_jianglimingxi.png`, () => BattleRoyaleUtils.openRewardDlg(0)],
  [`${ResPath.sysUrl}icon_shop.png`, () => link_Click('panel_2053')],
  [`${ResPath.commUrl}bianqiang_wt.png`, BattleRoyaleUtils.openBattleRoyaleFAQ],
];

/** The lobby: the best of the last season, and the time until the next. It gives way to the map when play starts. */
export class BattleRoyaleShow extends page(View) {
  private m_uim?: UIMBattleRoyale;
  /**
   * The god and the skin drawn last, 0 for none. They spare the model a reload at each redraw.
   */
  private m_godMid = 0;
  private m_skinMid = 0;

  override initLogic() {
    const { guild, own, guildTitle, playersTitle, timeBack, time } = this.ui;
    guild.m_bg.url = `${ResPath.BattleRoyaleUrl}cs_di_red.png`;
    own.m_di.url = `${ResPath.CommonUIPath}zhanmeng_bg_di.png`;
    const { m_bg1, m_bg2, m_bg3 } = own.m_godDi;
    m_bg1.url = m_bg2.url = `${ResPath.CommonUIPath}zhanmeng_bossbg.png`;
    // The same picture serves for both halves, the second one mirrored.
    m_bg2.scaleX = -1;
    m_bg3.url = `${ResPath.CommonUIPath}zhanmeng_di_zs.png`;
    guildTitle.m_title.text = lang('205006');
    playersTitle.m_title.text = lang('205007');
    for (const part of [own, timeBack, time]) adaptScreenY(this.View!, part, part.y);

    const titles = langList('royaleLobbyMenu');
    const menu = new Menu(this.ui.menu);
    menu.setMenu(menuEntries.map(([icon], key) => new MenuInfo(key, icon, titles[key])));
    menu.addOnClick((_index, { key }) => menuEntries[key][1]());

    this.listen(ResBRRankMsg, () => this.refresh());
    this.listen(NotifyBRStageMsg, () => this.refresh());
    this.listen(ResBRViewMsg, () => royaleReq().reqBRMyCastleInfo());
    // An answer that the map was still waiting for when its season ended leads nobody back there.
    this.listen(ResBRMyCastleInfoMsg, () => royaleData().season.isStageBegin && openRoyaleMap());
    this.every(1000, () => this._setCd());
    // When the time until the start has run out the season is asked for again, so that the
    // beginning of play is taken from the server's answer and not from the countdown.
    this.whenOver(
      () => royaleData().season.getBeginSeasonCd() / 1000,
      () => royaleReq().reqBRRSeason(),
    );
  }

  override onDisplay() {
    const data = royaleData();
    royaleReq().reqBRRSeason();
    // `onRemove` threw the model away, so the ids are forgotten too. Otherwise `_showModel` would
    // find the same hero and leave the place empty.
    this.m_godMid = this.m_skinMid = 0;
    data.setEnterRp(false);
    // The mark lies in the shared model and not in this page, so the dialog does not open by
    // itself each time the lobby is shown.
    if (!data.isOpenedProcess) {
      data.isOpenedProcess = true;
      BattleRoyaleUtils.openProcessDlg();
    }
    for (const flag of [RankFlag.score, RankFlag.guilds]) royaleReq().reqBRRRank(flag, 1, PLACES);
  }

  override onRemove() {
    this.m_uim?.clear();
    this.m_uim = undefined;
    royaleData().rankInfo.init();
  }

  /**
   * Draws everything from the model whichever message came, so the two rankings may arrive in any
   * order. A card whose ranking is still missing is drawn empty and filled by a later call.
   */
  override refresh() {
    const { first, second, third } = this.ui;
    this._setComp();
    // Places count from 1, the entries of the array from 0.
    for (const [i, card] of [first, second, third].entries()) this._setRank(card, i + 1);
    this._setMyInfo();
    this._showModel();
    this._setCd();
  }

  /**
   * Made when first needed. After a removal the field is empty, and the next call makes a new one.
   */
  getUIM(): UIMBattleRoyale {
    return (this.m_uim ??= new UIMBattleRoyale(this.ui.own.m_modelNode));
  }

  /**
   * Only the first guild has a card here, and the head on it is that of its master.
   */
  private _setComp() {
    const card = this.ui.guild;
    const guild = royaleData().rankInfo.getGuildRank(RankFlag.guilds, 1)?.guildInfo;
    if (!guild) {
      this.showNobody(card, RankFlag.guilds);
      return;
    }
    card.m_state.selectedIndex = 1;
    card.m_icon.url = ResPath.getMedal(guild.badgeId);
    card.m_guildName.text = CutName(guild.guildName);
    card.m_server.m_n1.text = serverLabel(guild.serverId);
    card.m_master.text = lang('516');
    card.m_name.text = CutName(guild.masterName);
    const { masterAvatar, masterAvatarFrame, masterTitleID, masterLevel, masterVip, masterVipShowState } =
      guild;
    itemRoleHead(card.m_head, {
      avatar: masterAvatar,
      avatarFrame: masterAvatarFrame,
      titleId: masterTitleID,
      level: masterLevel,
      vipLv: masterVip,
      vipShowState: masterVipShowState,
    });
    // `showNobody` may have switched this off at an earlier redraw.
    card.m_head.touchable = true;
    this.click(card.m_head, () =>
      BattleRoyaleUtils.openPlayerTips({ id: guild.masterRoleId, serverId: guild.serverId }),
    );
  }

  private _setRank(card: ViewOf<'LobbyPlace'>, place: number) {
    const entry = royaleData().rankInfo.getPersonalRank(RankFlag.score, place);
    card.m_bg.url = `${ResPath.BattleRoyaleUrl}cs_di_qz${place}.png`;
    card.m_rank.m_rankIndex.selectedIndex = place;
    if (entry) this.showRole(card, entry.role);
    else this.showNobody(card, RankFlag.score);
  }

  private _setMyInfo() {
    const { own } = this.ui;
    const { rankInfo } = royaleData();
    const entry = rankInfo.getMyPersonalRank(RankFlag.score);
    // A missing rank and a rank of 0 both show a dash, while a rank of 7 shows the 7.
    const line = (key: string, rank?: number) => `${lang(key)} ${warpColorStr(ORANGE, rank || '–')}`;
    // Who is not in the ranking still sees his own card, drawn from his own data.
    this.showRole(own, entry?.role ?? ownRole());
    setTextScale(own.m_name, OWN_NAME_WIDTH);
    // A score of 0 still has an icon. Without an entry, or with a score below 0, the address is
    // emptied so that no earlier icon stays.
    own.m_sss.url = entry && entry.score >= 0 ? BattleRoyaleUtils.getScoreIcon(entry.score) : '';
    own.m_prTxt.html = line('zm111', entry?.rank);
    // The place of the guild is shown only if the player himself has an entry.
    own.m_grTxt.html = line('zm112', entry && rankInfo.getMyGuildRankIndex(RankFlag.guilds));
  }

  private showRole(card: ViewOf<'LobbyPlace'> | ViewOf<'LobbyOwn'>, role: RoleInfo) {
    card.m_state.selectedIndex = 1;
    card.m_name.text = CutName(role.name);
    card.m_server.m_n1.text = serverLabel(role.serverId);
    setGuildItem(card.m_guild, role.guildName, role.guildBadge);
    drawRoleHead(card.m_head, role);
    card.m_head.touchable = true;
    this.click(card.m_head, () => BattleRoyaleUtils.openPlayerTips(role));
  }

  private showNobody(card: ViewOf<'LobbyPlace'> | ViewOf<'LobbyGuild'>, ranking: number) {
    card.m_state.selectedIndex = 0;
    // That a place is empty can be said only after the ranking has been told. Before that the text
    // stays blank, or the card would deny a leader who is still to come.
    card.m_nobody.text = royaleData().rankInfo.hasTold(ranking) ? lang('107114') : '';
    itemRoleHeadnil(card.m_head);
    card.m_head.touchable = false;
  }

  private _showModel() {
    const hero = portraitModel(ownRole());
    // Every ranking answer leads here, so a hero already on show is left alone. Both ids must
    // agree, as a change of skin alone also needs a new model.
    if (!hero || (hero.god === this.m_godMid && hero.skinId === this.m_skinMid)) return;
    [this.m_godMid, this.m_skinMid] = [hero.god, hero.skinId];
    this.getUIM().clear();
    this.getUIM().refreshModel(hero.model, hero.skin, hero.god);
  }

  private _setCd() {
    const { season } = royaleData();
    // Both sources are brought to seconds: the season's own countdown comes in milliseconds, and
    // the time used without a season is taken as it is.
    const seconds = season.hasSeason ? season.getSeasonCd() / 1000 : BattleRoyaleUtils.getStartSeasonTime();
    const left = warpColorStr(DEEP_GREEN, secondToTimeStr(Math.max(seconds, 0), true));
    this.ui.time.html = `${lang('205001')}<br>${ResPath.clockHTMLURL}${left}`;
    // Asked again each second until the answers lead to the map, so a lost answer delays the
    // change but does not prevent it.
    if (season.isStageBegin) royaleReq().reqBRView();
  }
}
