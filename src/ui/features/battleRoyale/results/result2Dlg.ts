/*
 * Presents the three best players next to the player's own result. Two things arrive
 * independently: the player's ranks, through fill, and the list of champions, through a message
 * requested on display. Both paths lead to showCards, which starts the reveal once ranks and at
 * least one champion are there. The reveal then runs as a chain: statistics, stamped score,
 * sliding cards. Stopping clears the timers, slides and fades, so that a new fill can begin from a
 * clean state.
 */
import { CutName } from '../../../../core/playerName';
import { ResPath } from '../../../../core/resPath';
import { UIMBattleRoyaleFinishPanel } from '../../../../d3/ui/pages/uimBattleRoyale';
import { PlayInfo, RankFlag } from '../../../../data/config/battleRoyale/rules';
import type { RoleInfo } from '../../../../data/nodes/society/roleInfo';
import { Message } from '../../../../framework/message';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { warpColorStr } from '../../../../framework/utils/markup';
import { getSpaces, serverLabel } from '../../../../framework/utils/text';
import { clock } from '../../../../platform/clock';
import type { DisplayNode } from '../../../../platform/node';
import { stopTweens } from '../../../../platform/tween';
import { ResBRRankMsg } from '../../../../protocol/battleRoyale';
import { dialog } from '../../../framework/dialog';
import { setGuildItem } from '../../../framework/icons/portraits';
import { layout } from '../../../framework/layout';
import { coverScreen } from '../../../framework/utils/placing';
import { CARD_WAY } from '../../../packages/battleRoyale/results';
import { PageBattleRoyale } from '../../../packages/PageBattleRoyale';
import { BattleRoyaleGuideMgr } from '../guide/guideMgr';
import { MapUtils, royaleData, royaleReq } from '../map/mapUtils';
import { ownRole } from '../playerCards';
import { portraitModel } from '../portraitModel';
import { backToLobby, fadeIn, ResultDataAnim, setScore, stampScore } from './situationLines';

const View = layout(PageBattleRoyale, 'BattleRoyaleResult2Dlg', {
  back: 'm_bg',
  plate: 'm_bg1',
  light: 'm_guang',
  first: 'm_rank0',
  second: 'm_rank1',
  third: 'm_rank2',
  firstIn: 'm_t0',
  secondIn: 'm_t1',
  thirdIn: 'm_t2',
  name: 'm_name',
  server: 'm_server',
  guild: 'm_guild',
  personalText: 'm_personalText',
  personalRank: 'm_personalRank',
  noPersonalRank: 'm_noPersonalRank',
  guildText: 'm_guildText',
  guildRank: 'm_guildRank',
  noGuildRank: 'm_noGuildRank',
  model: 'm_modelNode',
  lines: 'm_items',
  score: 'm_score',
  sure: 'm_sureButton',
});

const PLACES = 3;
const CARD_DELAY = 200;
/** The key of the player's own model; those of the cards are their indexes. */
const OWN = -1;

const image = (name: string) => `${ResPath.BattleRoyaleUrl}${name}.png`;

/** The champions: the best three slide in beside the player's own hero and statistics. */
export class BattleRoyaleResult2Dlg extends dialog(View) {
  override readonly renewal = 'goesOn';
  /**
   * Model holders by card index, or by OWN. The sliding cards look up their holders here to move
   * the models along.
   */
  private readonly m_uimList = new Map<number, UIMBattleRoyaleFinishPanel>();
  private lines!: ResultDataAnim;
  /**
   * Set from the start of the reveal until stop, so that a further message with ranks redraws the
   * cards without starting the animation again.
   */
  private isRevealing = false;

  private get cards() {
    return [this.ui.first, this.ui.second, this.ui.third];
  }

  private get slides() {
    return [this.ui.firstIn, this.ui.secondIn, this.ui.thirdIn];
  }

  override initLogic() {
    const { back, plate, light, lines, sure, personalText } = this.ui;
    [back.url, plate.url, light.url] = ['cs_js_bg', 'cs_js_bg2', 'cs_js_g'].map(image);
    this.lines = new ResultDataAnim(lines);
    personalText.text = lang('jswdpm');
    sure.title = lang('sure');
    this.click(sure, () => this.goBack());
    this.listen(ResBRRankMsg, this.showCards);
    // The list is requested again after a reconnection just when the first champion is still
    // unknown, since the answer may have been lost.
    this.listen(Message.RECONNECT_SOCKET, () => champion(0) || this.askForChampions());
  }

  override goBack() {
    // Before the season's play the way leads back to the lobby; otherwise the dialog merely
    // closes.
    if (royaleData().season.isBeforePlay) backToLobby();
    else this.onHideSelf();
  }

  /** On higher stages the heroes stand lower, and the dialog with them. */
  override onResize() {
    const view = this.View!;
    view.y = UIMBattleRoyaleFinishPanel.lowered;
    coverScreen(view, this.ui.back);
  }

  override onDisplay() {
    BattleRoyaleGuideMgr.Instance.removeGuide();
    fadeIn(this.ui.sure);
    this.askForChampions();
  }

  private askForChampions() {
    royaleReq().reqBRRRank(RankFlag.score, 1, PLACES);
  }

  override fill([myRank, guildRank]: readonly [personal: number, guild: number]) {
    const told = royaleData().getResult()?.playInfo.beans ?? [];
    // A statistic that wasn't told, or a result that isn't there yet, counts as 0.
    const statistic = (wanted: number) => Number(told.find(({ key }) => key === wanted)?.value ?? 0);
    // Has to come first: a slide or timer still running would move the cards after they are reset,
    // and the flag must be down for the reveal to start.
    this.stop();
    for (const card of this.cards) Object.assign(card, { alpha: 0, x: CARD_WAY[0] });
    setScore(this.ui.score, statistic(PlayInfo.score));
    this.showOwn(myRank, guildRank);
    // A player without a rank gets undefined for the lines instead of zeros.
    this.lines.setDatas(key => (myRank > 0 ? statistic(key) : undefined), 1);
    // The champions may already be known at this point, in which case the reveal starts at once;
    // otherwise the message starts it.
    this.showCards();
  }

  override onRemove() {
    this.stop();
    stopTweens(this.ui.sure);
    // Models are cleared before the map is emptied, as the map holds the references to them.
    for (const holder of this.m_uimList.values()) holder.clear();
    this.m_uimList.clear();
  }

  private stop() {
    this.isRevealing = false;
    // Ends the delayed slides and the per-frame following of the cards, both of which are
    // registered on this dialog.
    clock.clearAll(this);
    this.lines.clear();
    for (const slide of [...this.slides, this.ui.score.m_t0]) slide.stop();
    for (const rank of [this.ui.personalRank, this.ui.guildRank]) {
      stopTweens(rank);
      rank.alpha = 0;
    }
  }

  private showOwn(myRank: number, guildRank: number) {
    const { ui } = this;
    const role = ownRole();
    const hasGuild = MapUtils.getMyGuildId() !== 0n;
    // Fills a pair of texts of which one is blank: rank 7 gives "7" and nothing, rank 0 gives
    // nothing and the words for having no rank.
    const placeOrNone = (rank: number) => (rank > 0 ? [String(rank), ''] : ['', lang('nomingci')]);
    ui.name.text = CutName(role.name);
    ui.server.m_n1.text = serverLabel(role.serverId);
    [ui.personalRank.text, ui.noPersonalRank.text] = placeOrNone(myRank);
    // Without a guild both texts stay blank, so no missing rank is claimed for a guild that
    // doesn't exist.
    [ui.guildRank.text, ui.noGuildRank.text] = hasGuild ? placeOrNone(guildRank) : ['', ''];
    ui.guildText.text = hasGuild ? lang('zm112') : '';
    ui.guild.html = hasGuild
      ? `${lang('207011')}${getSpaces(2)}${warpColorStr(GlobalConst.ORANGE, CutName(role.guildName))}`
      : '';
    this.showModel(OWN, ui.model, role);
  }

  private showCards() {
    for (const [index, card] of this.cards.entries()) {
      const role = champion(index);
      // A place nobody holds, or that hasn't been told yet, is passed over; its card remains
      // transparent.
      if (!role) continue;
      card.m_bg.url = image('cs_js_k');
      card.m_rank.m_c1.selectedIndex = index + 1;
      card.m_name.text = CutName(role.name);
      card.m_server.m_n1.text = serverLabel(role.serverId);
      setGuildItem(card.m_guild, role.guildName, role.guildBadge);
      this.showModel(index, card.m_modelNode, role);
    }
    // Called from fill and from the message, in either order. The ranks must be there because the
    // first decides which form of the reveal is played.
    if (this.args && !this.isRevealing && this.cards.some((_, index) => champion(index)))
      this.reveal(this.args[0] > 0);
  }

  private showModel(key: number, node: DisplayNode, role: RoleInfo) {
    // A holder is reused for its key and emptied before it is filled, so a repeated call replaces
    // the model. If the role yields no figure, the place stays empty.
    const holder = this.m_uimList.get(key) ?? new UIMBattleRoyaleFinishPanel(node);
    const hero = portraitModel(role);
    this.m_uimList.set(key, holder);
    holder.clear();
    if (hero && key === OWN) holder.showMyModel(hero.model, hero.skin, hero.god);
    else if (hero) holder.showLeftModel(hero.model, hero.skin, hero.god, key);
  }

  private reveal(hasMyRank: boolean) {
    const { score, personalRank, guildRank } = this.ui;
    this.isRevealing = true;
    // With no rank there are no statistics to count up, so the cards slide at once and the rank
    // texts appear without a fade.
    if (!hasMyRank) {
      this.slideCardsIn();
      personalRank.alpha = guildRank.alpha = 1;
      return;
    }
    this.lines.action(() =>
      stampScore(score, () => {
        this.slideCardsIn();
        fadeIn(personalRank, guildRank);
      }),
    );
  }

  private slideCardsIn() {
    for (const [index, card] of this.cards.entries()) {
      // Places the 3D model according to the card's present x. This function is made once per
      // card, and the same one is needed to remove it from the clock.
      const follow = () => this.m_uimList.get(index)?.updateLeftModelPos(...CARD_WAY, card.x);
      const arrive = () => {
        clock.clear(this, follow);
        // One more update after the loop has ended, so that the model rests at the card's final
        // place and not at that of the last frame.
        follow();
      };
      const slide = () => {
        // Checked when the delay is over, so a champion who became known in the meantime still
        // slides in.
        if (!champion(index)) return;
        clock.frameLoop(1, this, follow);
        this.slides[index].play(arrive);
      };
      // The cards start one after another, after 0, 200 and 400.
      this.later(index * CARD_DELAY, slide);
    }
  }
}

/**
 * Places are counted from 1, so index 0 asks for place 1. The result is undefined while that place
 * is unknown.
 */
const champion = (index: number) => royaleData().rankInfo.getPersonalRank(RankFlag.score, index + 1)?.role;
