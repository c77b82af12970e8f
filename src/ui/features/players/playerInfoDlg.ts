/*
 * Draws the card of a player or robot: who he is, his guild, best troop, dragons, honours, all
 * troops and the buttons for what can be done with him. fill stores the parameter and picks one of
 * three sources: the arena record of a robot, information that is already at hand, or a question
 * to the server. All three set the role and end in show, which fills the parts. The rows and
 * handlers read the stored parameter and role, so both must be set before. The height is settled
 * last, because it depends on the tab and the buttons.
 */
import { GameConfig } from '../../../core/gameConfig';
import { CutName } from '../../../core/playerName';
import { ResPath } from '../../../core/resPath';
import { q_troy_level } from '../../../data/config/arenas/crossArenaProtoManager';
import { ExpeditionProtoManager2 } from '../../../data/config/campaignTables';
import { q_card_frame } from '../../../data/config/honourProtoManagers';
import { q_item } from '../../../data/config/itemTables';
import { CrossLadderNode } from '../../../data/nodes/arenas/crossLadderNode';
import { RoleAttribute } from '../../../data/nodes/society/roleAttribute';
import { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { LvStr } from '../../../framework/utils/text';
import type { View as ViewOf } from '../../../platform/kit/package';
import { CrossArenaPlayerInfo } from '../../../protocol/crossArena';
import type { ResPlayerInfoMsg } from '../../../protocol/playerInfo';
import type { DragonOtherBean } from '../../../protocol/shownRecords';
import {
  drawArenaGrade,
  drawLeagueGrade,
  drawPlace,
  drawTrophies,
  type HonourItem,
} from '../../common/honours';
import * as CheckUtils from '../../common/players/checkUtils';
import { onTap } from '../../framework/buttonEffects';
import { dialog } from '../../framework/dialog';
import { qqBlueIcon } from '../../framework/icons/avatars';
import { itemRoleHead, setCardFrameCom, setGMIcon } from '../../framework/icons/portraits';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { PlayerInfoParam } from '../../framework/utils/playerLookup';
import { setBtnTxt, setTextScale } from '../../framework/utils/styling';
import { CommonCom } from '../../packages/CommonCom';
import {
  Action,
  actions,
  type CardButton,
  cardButtons,
  isLadderPlayer,
  pickedFrom,
  readyMadeInfo,
  showsRobot,
} from './cardButtons';
import { memberNews } from './guildMembers';
import { drawGods, onGListRender, type ShownGod, type ShownTroop } from './troopRows';

const View = layout(CommonCom, 'CheckPlayerWindow', {
  frame: 'm_bg',
  name: 'm_name',
  level: 'm_lv',
  sex: 'm_sex',
  server: 'm_n59',
  head: 'm_photo',
  cardFrame: 'm_cardFrame',
  office: 'm_n43',
  blue: 'm_blue',
  stage: 'm_n52',
  guild: 'm_guild',
  gains: 'm_n61',
  panel: 'm_n60',
  buttons: 'm_list_bt',
  dragons: 'm_c1',
  troy: 'm_troy',
  tab: 'm_tab',
});

/**
 * These numbers are the pages of two selectors, the dialog's and the panel's, which showTab keeps
 * equal. On the plain page neither tab button is marked.
 */
const Tab = { plain: 0, overview: 1, troops: 2 } as const;
const GUILD_WAR_TROOPS = 6;
/**
 * An item id, used here only to find the icon beside the hourly gains.
 */
const FORCE = -30;
/** From this grade of the great arena on, a player gains score by the hour. */
const Scoring = { aboveBigLevel: 5, perHour: 100 } as const;
/** By their number. */
const BUTTON_WIDTHS = [306, 236, 180];
const BUTTON_HEIGHT = 56;
const BELOW_THE_BUTTONS = 28;

/**
 * The label is a function because the list of honours is built when the module loads, while its
 * texts are looked up at drawing.
 */
interface Honour {
  label(): string;
  draw(item: HonourItem, label: string, role: RoleInfo): void;
}

/**
 * Makes the drawing function for a rank, which is read from the role under the given key.
 */
const place =
  (of: 'fightPowerRank' | 'arenaRank' | 'ladderRank'): Honour['draw'] =>
  (item, label, role) =>
    drawPlace(item, label, role[of]);

/**
 * The order matters to onHonourRender: it passes a different last argument to the bubble for the
 * first four, and treats the one at TROPHIES as the way to another dialog.
 */
const honours: readonly Honour[] = [
  { label: () => langList('107401')[2], draw: place('fightPowerRank') },
  { label: () => langList('107401')[3], draw: place('arenaRank') },
  {
    label: () => lang('107409'),
    draw: (item, label, { troyGrade }) => drawArenaGrade(item, label, troyGrade),
  },
  { label: () => lang('129010'), draw: place('ladderRank') },
  {
    label: () => lang('130014'),
    draw: (item, label, { extraGrade }) => drawLeagueGrade(item, label, extraGrade),
  },
  { label: () => '', draw: (item, label, role) => drawTrophies(item, label, role.egoCount) },
];
/**
 * The index of the last entry in honours. It has to move along if entries are added before it.
 */
const TROPHIES = 5;

/** The card of another player, or of a robot. */
export class PlayerInfoDlg extends dialog(View) {
  private param!: PlayerInfoParam;
  /**
   * An empty role stands here until the first information arrives.
   */
  private role = new RoleInfo();
  /** What the player has chosen to see. */
  private tab?: number;

  override initLogic() {
    const { panel, buttons, gains } = this.ui;
    const { m_n1: troop, m_n2: dragons, m_n3: reached } = panel.m_n1;
    panel.m_n0.m_n5.title = lang('107423');
    this.click(panel.m_n0.m_n5, () => this.showTab(Tab.overview));
    this.click(panel.m_n0.m_n6, () => this.showTab(Tab.troops));
    troop.m_n5.text = lang('116014');
    troop.m_n9.text = lang('107420');
    dragons.m_title.text = lang('107418');
    reached.m_n4.text = langList('107401')[0];
    const force = q_item.get(FORCE);
    gains.m_n0.url = force?.q_icon_id ? ResPath.getGoodsIcon(force.q_icon_id) : '';
    // While the buttons are hidden no player is shown, and show will make them from the latest
    // state anyway. Otherwise they are rebuilt and the dialog is measured again, since their
    // number may have changed.
    const offerAnew = () => {
      if (!buttons.visible) return;
      this.showButtons();
      this.resize();
    };
    // Challenges can be bought over the card of an opponent.
    this.listen(CrossLadderNode.UPDATE_CROSS_LADDER_INFO, offerAnew);
    // Who is a friend or blocked is told some seconds after a login.
    this.listen(services.data.onChangeSoci, offerAnew);
    for (const news of memberNews) this.listen(news, offerAnew);
    buttons.rows<CardButton>((button, view) => this.onButtonRender(button, view));
    reached.m_n1.rows<Honour>((honour, item, index) => this.onHonourRender(honour, item, index));
    dragons.m_dragonList.rows<DragonOtherBean>((dragon, head) => {
      CheckUtils.setDragonIcon(head, dragon.dragonId, dragon.level, dragon.stars);
      this.click(head, () => CheckUtils.openCheckDragonDlg(CheckUtils.CheckDragonParam.getParam(dragon)));
    });
    // What a row needs of the player is read when it is drawn, not when this is set up, so one
    // setup serves each player shown.
    panel.m_n2.rows<ShownTroop>((shown, row, index) =>
      onGListRender(shown, row, index, {
        id: this.param.roleId,
        fightPower: this.role.fightPower,
        isOfGuildWar: this.param.reqType === GUILD_WAR_TROOPS,
        troopCount: panel.m_n2.items.length,
      }),
    );
  }

  /**
   * Forgets the last tab, so that the parameter decides which one comes first. A further fill
   * without a new opening keeps the tab, because show looks at this field before the parameter.
   */
  override onOpen() {
    this.tab = undefined;
  }

  override fill(param: PlayerInfoParam) {
    if (!(param instanceof PlayerInfoParam)) return;
    this.param = param;
    // Only the first fill empties the card. A later one leaves what is shown in place until new
    // information replaces it.
    if (this.isFirstFill) this.showParts(false);
    const isRobot = showsRobot(param);
    const readyMade = readyMadeInfo(param);
    // The order decides: a robot marked skipRobot is drawn from its arena record even if
    // ready-made information exists, and the server is asked only when neither applies.
    if (param.skipRobot && isRobot) this.onBotHandler();
    else if (readyMade) this.showInfo(readyMade);
    else this.ask(isRobot);
  }

  private ask(isRobot: boolean): void {
    const { param } = this;
    const { roleId, serverId, showTab, reqType } = param;
    const take = (info: ResPlayerInfoMsg) => {
      // An answer may come when the dialog has been closed or already shows somebody else. It is
      // therefore compared with the parameter of now, not with the id that was asked for.
      if (!this.isDispose && this.dataVO && info.playerId === this.param.roleId) this.showInfo(info);
    };
    // The request type matters only for robots and for cards with tabs; any other question goes
    // out with 0.
    const type = isRobot || showTab ? reqType : 0;
    services.data.CharactorNode.getOtherPlayerInfoSync(this, roleId, serverId, take, type, pickedFrom(param));
  }

  override onRemove() {
    // Marks the dialog as closed for answers still on their way: take drops them when this is
    // null.
    this.dataVO = null;
  }

  /** Until the player is known the frame stands empty, and can be closed should the answer never come. */
  private showParts(isShown: boolean): void {
    const { ui } = this;
    const parts = [ui.name, ui.level, ui.sex, ui.server, ui.head, ui.cardFrame, ui.office, ui.blue, ui.stage];
    for (const part of [...parts, ui.guild, ui.panel, ui.buttons]) part.visible = isShown;
    // Back to the first page; onPlayerHandler chooses the other one when the parameter has
    // showTroy.
    ui.troy.selectedIndex = 0;
    this.title = lang('52');
  }

  /**
   * A ladder robot that comes without troops gets its arena gods as its single troop. With two
   * troops it keeps those two, and a real player without troops shows none.
   */
  private showInfo({ roleInfo, arenaGods, dragons, troops }: ResPlayerInfoMsg): void {
    const isLadderRobot = isLadderPlayer(this.param.data) && showsRobot(this.param);
    // A server id of 0 counts as missing, and the parameter's takes its place.
    this.role = new RoleInfo(roleInfo, roleInfo.serverId || this.param.serverId);
    this.show(arenaGods, dragons, troops.length || !isLadderRobot ? troops : [arenaGods]);
  }

  private onBotHandler(): void {
    const { data, serverId } = this.param;
    if (!(data instanceof CrossArenaPlayerInfo)) return;
    const { playerInfo, troops } = data;
    // Finds the troop with the greatest power; of equals the earlier one stays. Powers of 5, 9 and
    // 9 give the second troop. With no troops, or only ones of power 0, the result is undefined
    // and the team's power is used below.
    const best = troops.reduce<(typeof troops)[number] | undefined>(
      (strongest, troop) => (troop.fightPower > (strongest?.fightPower ?? 0n) ? troop : strongest),
      undefined,
    );
    this.role = new RoleInfo(playerInfo, playerInfo.serverId || serverId);
    // Set after the role is made, as it replaces the power taken from the record: the card shows
    // the strongest troop's power beside that troop's gods.
    this.role.setAttributeBean(
      RoleAttribute.fightPower,
      String(best?.fightPower ?? playerInfo.teamFightPower),
    );
    // The great arena's honour reads its grade from the role, so the grade has to be copied there.
    this.role.setAttributeBean(RoleAttribute.troyGrade, String(playerInfo.grade));
    this.show(best?.gods ?? [], [], troops);
  }

  private show(
    best: readonly ShownGod[],
    dragons: readonly DragonOtherBean[],
    troops: readonly ShownTroop[],
  ) {
    const { panel } = this.ui;
    // Has to come first: it shows all parts and restores the title, after which the handlers hide
    // a guild or card frame that this player lacks.
    this.showParts(true);
    drawGods(panel.m_n1.m_n1.m_n2, best, this.param.roleId);
    this.onDragonHandler(dragons);
    this.onPlayerHandler();
    this.onTroyHandler();
    this.onGuildHandler();
    this.showButtons();
    panel.m_n1.m_n3.m_n1.items = honours;
    panel.m_n2.items = troops;
    // Has to come last, since showTab measures the dialog and the buttons must already be in
    // place.
    this.showTab(this.tab ?? (this.param.showTab ? Tab.overview : Tab.plain));
  }

  private showButtons(): void {
    this.ui.buttons.items = cardButtons(this.param);
  }

  private onPlayerHandler(): void {
    const { role, param, ui } = this;
    ui.name.text = CutName(role.name);
    ui.panel.m_n0.m_n6.title = param.rTitle;
    ui.server.m_n1.text = `S${role.showServerId}`;
    ui.level.text = LvStr + role.level;
    ui.sex.url = ResPath.getSexIconUrl(role.sex);
    ui.panel.m_n1.m_n1.m_n3.m_num.text = String(role.fightPower);
    ui.troy.selectedIndex = Number(param.showTroy);
    ExpeditionProtoManager2.Instance.setMapStage(ui.stage, role.stageId);
    setGMIcon(ui.office, role.officeRank);
    qqBlueIcon(ui.blue, role.isBlue, role.blueLv, role.superBlue, role.yearBlue);
    const vip = param.showVip ? role.viptype : 0;
    itemRoleHead(ui.head, {
      avatar: role.avatarid,
      avatarFrame: role.avatarFrameMid,
      titleId: role.titleId,
      level: role.level,
      vipLv: vip,
      vipShowState: role.vipShowState,
    });
    setCardFrameCom(ui.cardFrame, role.cardFrameId);
    // A frame that the table doesn't know stays hidden. Where there is one, the title set by
    // showParts is blanked.
    ui.cardFrame.visible = !!q_card_frame.find(role.cardFrameId);
    if (ui.cardFrame.visible) ui.frame.m_title.text = '';
  }

  private onGuildHandler(): void {
    const { guild } = this.ui;
    const { guildName, guildBadge } = this.role;
    guild.visible = guild.m_icon.visible = !!guildName;
    guild.m_title.text = guildName ? CutName(guildName) : lang('102017');
    guild.m_icon.url = guildName ? ResPath.getMedal(guildBadge) : '';
  }

  private onTroyHandler(): void {
    const { data } = this.param;
    const { m_n2: force, m_n3: score } = this.ui.gains;
    // Emptied before the type check, so that gains of a player shown earlier don't remain for one
    // who has none.
    force.text = score.text = '';
    if (!(data instanceof CrossArenaPlayerInfo)) return;
    const { perFore, perScore, grade } = data.playerInfo as Partial<typeof data.playerInfo>;
    // Used only when the record brings no score. Big level 5 then gives 0 and big level 6 gives
    // 100; a grade missing from the table counts as 0. A score of 0 that was sent stays 0.
    const scores = (q_troy_level.find(grade)?.q_biglevel ?? 0) > Scoring.aboveBigLevel;
    force.text = lang('perHour', perFore ?? 0);
    score.text = lang('perHour', perScore ?? (scores ? Scoring.perHour : 0));
  }

  private onDragonHandler(dragons: readonly DragonOtherBean[]): void {
    const { m_power, m_dragonList, m_none } = this.ui.panel.m_n1.m_n2;
    // The sum starts at 0, so a player without dragons shows 0 and not an empty field.
    m_power.m_num.text = String(dragons.reduce((sum, { fightPower }) => sum + fightPower, 0));
    m_dragonList.items = dragons;
    m_none.text = dragons.length ? '' : lang('107419');
    this.ui.dragons.selectedPage = dragons.length ? 'dragons' : 'no dragons';
  }

  private onHonourRender({ label, draw }: Honour, item: HonourItem, index: number): void {
    const block = this.ui.panel.m_n1.m_n3;
    draw(item, label(), this.role);
    // The trophies open a dialog of their own, and the other honours a bubble that explains them.
    onTap(item, () => {
      // The bubble belongs to the block: the list would cut it.
      const at = { x: block.m_n1.x + item.x + 70, y: block.m_n1.y };
      if (index === TROPHIES)
        openDialog(DialogWindowType.EgoWall, { roleId: this.param.roleId }, { isModal: true });
      else CheckUtils.ShowPlayerTalk(block, at, label(), index < 4 ? 1 : 0);
    });
  }

  private onButtonRender(
    { key, title }: CardButton,
    button: ViewOf<(typeof CommonCom)['components']['CardButton']>,
  ) {
    // One button is 306 wide, two are 236 each, three or more 180 each. The list is never empty
    // when a button is drawn, so the index can't fall below 0.
    const width = BUTTON_WIDTHS[Math.min(this.ui.buttons.items.length, BUTTON_WIDTHS.length) - 1];
    button.title = title;
    button.data = key;
    setBtnTxt(button, 1, GameConfig.IS_CN_TW ? 24 : 20);
    button.setSize(width, BUTTON_HEIGHT);
    // Needs the width that was just set, because the text is scaled to fit it.
    setTextScale(button, width);
    button.m_c1.selectedPage = key === Action.ladderFight ? 'gold' : 'blue';
    this.click(button, () => this.onButtonClick(key));
  }

  private onButtonClick(key: CardButton['key']): void {
    const { param, role } = this;
    actions[key](param, role);
    // On a ladder card the player stays after an action; any other card closes. The action runs
    // first, while the card is still open.
    if (!param.isLadder) this.onHideSelf();
  }

  private showTab(tab: number): void {
    const { panel } = this.ui;
    this.tab = tab;
    // Both selectors change before resize, which reads the page from the dialog's one.
    this.ui.tab.selectedIndex = panel.m_tab.selectedIndex = tab;
    panel.m_n0.m_n5.m_chosen.selectedIndex = Number(tab === Tab.overview);
    panel.m_n0.m_n6.m_chosen.selectedIndex = Number(tab === Tab.troops);
    this.resize();
  }

  /** Puts the buttons below the panel, and lets the dialog end below them. */
  resize(): void {
    const { panel, buttons, tab } = this.ui;
    const { m_n1: overview, m_n2: troops, m_well: well } = panel;
    // With tabs the panel reaches as far as the longer of the two pages, so switching between them
    // doesn't move the buttons. An overview ending at 600 and troops ending at 620 give 630. The
    // plain page ends with its well.
    const end = tab.selectedIndex
      ? Math.max(overview.y + overview.height, troops.y + troops.height + 10)
      : well.y + well.height;
    buttons.y = panel.y + end;
    // The rows are arranged and the list fitted to them before its height is read below. Without
    // buttons the top margin of 14 is dropped too.
    buttons.arrange({ margin: [0, buttons.numItems ? 14 : 0, 0, 0] });
    buttons.fitToRows();
    panel.height = end;
    // Buttons that start at 700 and are one row of 56 high let the dialog end at 784.
    this.growTo(buttons.y + buttons.height + BELOW_THE_BUTTONS);
  }
}
