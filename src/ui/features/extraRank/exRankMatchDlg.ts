/*
 * Shows the player's troop at the bottom and the opponent at the top while a match is searched and
 * then counted down. The data node owns the match state; button presses go to it, and its update
 * message brings showMatch, which picks the buttons, the words in the middle and the search
 * effect. Changes to the troop or to the player's power go through showOwnTroop instead. Both
 * paths end in update, which paints one side.
 */
import { commonPicture } from '../../../core/resPath';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { changeGodPictorialInfo } from '../../../data/gods/godRecordCopies';
import type { ExtraPlayer } from '../../../data/nodes/arenas/extraRankEntries';
import { ExtraRankModel, MatchNews } from '../../../data/nodes/arenas/extraRankModel';
import type { TroopSlots } from '../../../data/troops/selectGodPageParam';
import { TROOP_SIZE, TroopIndex } from '../../../data/troops/troopIndex';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { secondToTimeStr } from '../../../framework/utils/times';
import { ResHolyInfoMsg } from '../../../protocol/holy';
import { ResTruncheonMarkInfoMsg } from '../../../protocol/items';
import { layTiles } from '../../common/arenas/crossModes';
import { drawRole } from '../../common/arenas/crossRows';
import { ExRankUtils } from '../../common/arenas/exRankUtils';
import { dialog } from '../../framework/dialog';
import { HeroClick } from '../../framework/icons/clicks';
import { godItemUI, godItemUInil } from '../../framework/icons/heroIcon';
import { layout } from '../../framework/layout';
import { setGodTroop } from '../../framework/utils/rewards';
import { PageSuperDan } from '../../packages/PageSuperDan';

const View = layout(PageSuperDan, 'MatchDlg', {
  tiles: 'm_n0',
  versus: 'm_n1',
  top: 'm_n2',
  down: 'm_n3',
  leave: 'm_n4',
  fight: 'm_n5',
  edit: 'm_n6',
  cancel: 'm_n7',
  effects: 'm_n8',
  state: 'm_button',
});
type Side = ReturnType<typeof View.parts>['top'];

const State = { waiting: 0, matching: 1, idle: 2 } as const;
const GRADE_TITLE = { size: 24, y: 168 };
const VERSUS_AT = { x: 242, y: 467 };
const SEARCH_AT = { x: 242, y: 580 };
const REVEAL = { x: -2, y: 124, step: 121, ms: 100 };

/** The search for an opponent, and then both troops face to face. */
export class ExRankMatchDlg extends dialog(View) {
  override readonly renewal = 'goesOn';
  private readonly node = services.data.ExtraRank;
  private scene!: UI3DScene;
  /** Stands for one search, from the order to load its effect on. */
  private search?: { effect?: { destroy(): void } };

  override initLogic() {
    const { ui, node } = this;
    this.scene = new UI3DScene(ui.effects);
    ui.versus.m_n0.url = ui.versus.m_n1.url = commonPicture('cf_vs_di.png');
    ui.versus.m_n2.url = commonPicture('buzhen_vsdi.png');
    for (const { m_n1: grade, m_n3: gods, m_n4: head } of [ui.top, ui.down]) {
      grade.m_title.fontSize = GRADE_TITLE.size;
      grade.m_title.y = GRADE_TITLE.y;
      head.m_n0.url = commonPicture('cf_n_di.png');
      // The five-or-so icons of a troop are drawn in place, so the strip must not slide under a
      // finger.
      gods.scrollPane.touch = false;
    }
    ui.leave.title = lang('130017');
    ui.fight.title = lang('goon');
    ui.edit.title = lang('130008');
    ui.cancel.title = lang('cancel');
    this.click(ui.leave, () => node.onQuitHandler());
    this.click(ui.fight, () => node.onFightHandler());
    this.click(ui.edit, () => {});
    this.clickSilently(ui.cancel, () => node.onCancelMatchHandler());
    this.listen(ExtraRankModel.MSG_UPDATE_MATCH, this.showMatch);
    this.listen(services.data.WarTeamData.updateNotify, this.showOwnTroop);
    // After a lost connection the power is known only with these.
    this.listen(ResHolyInfoMsg, this.showOwnTroop);
    this.listen(ResTruncheonMarkInfoMsg, this.showOwnTroop);
  }

  /** Whoever leaves before the dialog is there must not be sent into a fight. */
  override onOpen() {
    this.node.getData().onMatchMsgHandler();
  }

  /**
   * showMatch gets no news here, so an opponent who is already known when the dialog appears is
   * drawn without the reveal.
   */
  override onDisplay() {
    this.showOwnTroop();
    this.showMatch();
    this.nextFrame(() => this.scene.loadEffectAtSprite('UIEffect_camparena5', this.ui.top, VERSUS_AT));
  }

  override onRemove() {
    // Has to be unset here, because an effect may still be loading. Its callback then finds
    // another value in this.search and destroys the effect instead of leaving it in a closed
    // dialog.
    this.search = undefined;
    this.scene.clearEffect();
    // However the dialog was closed, no fight begins by itself behind the player's back.
    this.node.getData().stopMatch();
    this.node.getData().clearAutoFight();
  }

  override onResize() {
    layTiles(this.ui.tiles, commonPicture('cf_bg2.jpg'));
  }

  /**
   * The list has TROOP_SIZE entries however many places are filled. An empty place stays in it as
   * undefined, so the gods keep their slots.
   */
  private showOwnTroop() {
    const ids = WarTeamMsg.Instance.getWarTeam(TroopIndex.superRank);
    const gods = Array.from({ length: TROOP_SIZE }, (_, slot) =>
      ids[slot] ? GodDataCtrl.Instance.getGodPicByGodId(ids[slot]) : undefined,
    );
    this.update(this.ui.down, this.node.getData().mExtraRank, gods);
  }

  /**
   * Called for each update of the match, so it must be repeatable. The news says what happened,
   * and only MatchNews.found plays the reveal; otherwise each update would play it again.
   */
  private showMatch(news: number = MatchNews.none) {
    const { top, state, versus } = this.ui;
    const { matchedPlayer, inMatching, matchedTime, waitFighting, autoFightTime } = this.node.getData();
    top.visible = !!matchedPlayer;
    if (matchedPlayer) {
      // An opponent without a group yields an empty list, and the side is then drawn with no icons
      // at all.
      const elves = matchedPlayer.group ? setGodTroop([...matchedPlayer.group.godElfs]) : [];
      const gods = elves.map(elf => elf && changeGodPictorialInfo(elf));
      this.update(top, matchedPlayer, gods);
      if (news === MatchNews.found) this.reveal(gods);
    }
    // A running search wins over a waiting fight, and idle is what remains when neither holds.
    state.selectedIndex = inMatching ? State.matching : waitFighting ? State.waiting : State.idle;
    // matchedTime is in milliseconds and is rounded up, so 4200 shows as 5 seconds. autoFightTime
    // below is already in seconds and is passed on unchanged.
    if (inMatching) versus.m_n4.text = `${lang('130009')} ${secondToTimeStr(Math.ceil(matchedTime / 1000))}`;
    else
      versus.m_n4.text = waitFighting
        ? `${lang('130010')} ${secondToTimeStr(autoFightTime)}`
        : lang('130010');

    // Updates keep coming during a search. The token in this.search makes sure that the effect is
    // ordered once for each search.
    if (inMatching && !this.search) this.loadEffect();
    if (inMatching) return;
    // Reached when no search is running. The effect is missing if it hasn't finished loading;
    // unsetting the token then makes its callback destroy it.
    this.search?.effect?.destroy();
    this.search = undefined;
  }

  /**
   * The token is stored before the wait for the next frame, so a second update in the meantime
   * doesn't order another effect. It also tells searches apart: if one is cancelled and another
   * begins before the first effect has loaded, the objects differ and the late effect is
   * destroyed.
   */
  private loadEffect() {
    const search: typeof this.search = {};
    this.search = search;
    this.nextFrame(() =>
      this.scene.loadEffectAtSprite('UIEffect_cfdw_01', this.ui.top, SEARCH_AT, undefined, effect => {
        if (this.search === search) search.effect = effect;
        else effect.destroy();
      }),
    );
  }

  /**
   * Plays one effect on each filled slot, from left to right. Slot 3 gets x = -2 + 3 * 121 = 361
   * and starts after 300 ms. Empty slots are skipped but keep their share of the delay.
   */
  private reveal(gods: TroopSlots) {
    for (const [slot, god] of gods.entries()) {
      const at = { x: REVEAL.x + REVEAL.step * slot, y: REVEAL.y };
      if (god)
        this.later(slot * REVEAL.ms, () =>
          this.scene.loadEffectAtSprite('UIEffect_DuanZaoSucceed', this.ui.top, at),
        );
    }
  }

  private update(side: Side, entry: ExtraPlayer, gods: TroopSlots) {
    ExRankUtils.SetGradeIcon(side.m_n1, entry.grade, '', true);
    // The flag tells the node whose power is wanted, true for the player's own side. A power that
    // isn't known shows as an empty text instead of "undefined".
    side.m_n2.m_Power.text = String(this.node.getFightPower(side === this.ui.down) ?? '');
    drawRole(entry.roleInfo, side.m_n4.m_n1, side.m_n4.m_n2, side.m_n4.m_n3);
    // The renderer holds the gods and the entry of this very call. It is therefore replaced on
    // each update, before the number of icons is set.
    side.m_n3.itemRenderer = (slot, icon) => {
      const god = gods[slot];
      if (!god) godItemUInil(icon);
      else
        godItemUI(icon, {
          modelId: god.modelId,
          godId: god.godId,
          ownerId: entry.roleId,
          click: HeroClick.none,
          level: god.level,
          starCnt: god.starCnt,
          skinModelId: god.skinModelId,
          reincarnateLv: god.reincarnateLv,
        });
    };
    side.m_n3.numItems = gods.length;
  }
}
