/*
 * Draws the arena's ranking, the player's own rank and points, the season countdown and a bar with
 * reward boxes. The constructor builds the views first and then listens for rank, attempts and box
 * notices; refreshSelf() shows what is known and asks for the first page of the ranking. Replies
 * reach the panel through those listeners, which redraw their own part. Box states are worked out
 * from server data whenever they are needed, not stored. dispose() must undo the listeners, since
 * they hang on services that outlive the panel.
 */
import { CutName } from '../../../core/playerName';
import { ResPath } from '../../../core/resPath';
import { whenTold } from '../../../core/whenTold';
import { AchieveProtoManager } from '../../../data/config/achieveProtoManager';
import { ArenaProtoManager } from '../../../data/config/arenas/arenaProtoManager';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { funcHasOpen, q_funcopen } from '../../../data/config/qFuncopenProtoManger';
import { FuncKey2ShopType } from '../../../data/config/shopOfFunction';
import type { RankEntry } from '../../../data/nodes/arenas/clientRankData';
import { RankKind } from '../../../data/nodes/arenas/rankKind';
import { OpeningType } from '../../../data/troops/selectGodParam';
import { TroopIndex } from '../../../data/troops/troopIndex';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { clock } from '../../../platform/clock';
import { createView } from '../../../platform/kit/build';
import { ResArenaBoxAwardStatusMsg } from '../../../protocol/arena';
import { drawRankHead, rankLook, rankPager, writeRank } from '../../common/arenas/rankLists';
import { THAT_IS_YOU } from '../../common/players/roleHead';
import { onPress, onTap } from '../../framework/buttonEffects';
import { qqBlueIcon } from '../../framework/icons/avatars';
import { openPage } from '../../framework/openPage';
import { showGListEffect } from '../../framework/utils/listEffects';
import { setObjPos } from '../../framework/utils/placing';
import { CheckPlayer } from '../../framework/utils/playerLookup';
import { PageArenaCopy } from '../../packages/PageArenaCopy';
import { type ArenaView, attemptsText, FROM_ARENA, SeasonCountdown } from './panelParts';

const POINTS_ITEM = 1600010500;
const POINTS_MIDDLE = 370;
const HONOUR_SHOP = 122;
const BOX_Y = -5;
/** A shorter list has no place to keep. */
const SCROLLS_FROM = 8;

/** The ranking of the arena, the player's place in it, the week's boxes and the way into a fight. */
export class ArChallengePanel {
  private isDispose = false;
  private readonly _node = services.data.RankNode;
  /**
   * In the order of the box table: the place in this list is also the box's bit in the server's
   * state and the index sent to claim it.
   */
  private readonly _uiBoxList: ArenaView<'Box'>[] = [];
  private readonly season: SeasonCountdown;
  private rankDatas: readonly RankEntry[] = [];

  constructor(private readonly View: ArenaView<'ChallengePanel'>) {
    this.season = new SeasonCountdown(View.m_season);
    View.m_mask.url = `${ResPath.CommonUIPath}bg002_black.png`;
    // The boxes must exist before the box notice is listened for, as updateBoxStatus() walks
    // through them.
    this.initTreasure();
    this.initList();
    this.initLang();
    this.initClickEvent();

    const { data } = services;
    data.onRank.add(this, this.refreshRankList);
    data.onChangeMyRank.add(this, this.loadMyRank);
    data.onChangeArenaEnterCnt.add(this, this.updateFightCnt);
    MsgDispatcher.Instance.addNetListen(this, this.updateBoxStatus, ResArenaBoxAwardStatusMsg);

    View.m_icon_score.url = itemIconUrl(POINTS_ITEM);
  }

  refreshSelf(): void {
    this.updateFightCnt();
    this.season.startSeasonCD();
    this.updateBoxStatus();
    this.loadMyRank();
    // The ranking comes later through onRank, so what is drawn above does not wait for it.
    this._node.ReqRankData(RankKind.arena, 1);
    // The shop may open as the player advances, so this is looked up on each refresh, not once in
    // the constructor.
    this.View.m_honorShop.visible = this.View.m_n59.visible = funcHasOpen(HONOUR_SHOP);
  }

  dispose(): void {
    // loadMyRank() checks this flag and leaves the views alone afterwards.
    this.isDispose = true;
    const { data } = services;
    // Removal needs the same owner and the same method as the adding in the constructor.
    data.onRank.remove(this, this.refreshRankList);
    data.onChangeMyRank.remove(this, this.loadMyRank);
    data.onChangeArenaEnterCnt.remove(this, this.updateFightCnt);
    MsgDispatcher.Instance.removeNetListen(this);
    this.season.stopSeasonCD();
    // Also drops a ranking draw that refreshRankList() has put off to the next frame.
    clock.clearAll(this);
  }

  private initLang(): void {
    const { View } = this;
    View.m_defendBtn.title = lang('deftroop');
    View.m_n75.title = lang('fight');
    // The third entry of the list holds the name, cut at the first '#': "Shop#2" gives "Shop". A
    // list without a third entry falls back to the general word.
    View.m_n59.text = (langList('MenuPageShop')[2] ?? lang('honourShop')).split('#')[0];
    View.m_n61.text = lang('107028');
    View.m_n67.text = lang('107024');
    View.m_tf_week.text = lang('107006');
  }

  private initClickEvent(): void {
    onPress(this.View.m_n75, () => services.data.arenaSeasonNode.showFightWindow());
    onPress(this.View.m_defendBtn, () => {
      // The formation page is opened here to save the defence troop, not to start a fight, and the
      // callback closes it again.
      const defence = { zoneModelId: CopyTypeName.copyAthletics, troopIndex: TroopIndex.arenaDefence };
      WarTeamMsg.Instance.OpenSelectGodPage(
        defence,
        null,
        () => WarTeamMsg.Instance.closeFormation(),
        OpeningType.save,
      );
    });
    onPress(this.View.m_honorShop, () => {
      const { q_page_foot = 0 } = q_funcopen.get(HONOUR_SHOP) ?? {};
      // The place found through the shop tables goes first. Without one, the page comes from the
      // function's own row, or is 0, and no tab is passed.
      const place = shopPlace(HONOUR_SHOP);
      openPage(PageUIType.shop, place?.page ?? q_page_foot, { args: place?.tagIndex });
    });
  }

  private updateFightCnt(): void {
    this.View.m_fightCnt.text = attemptsText();
  }

  private loadMyRank(): void {
    if (this.isDispose) return;
    const { View } = this;
    const own = services.data.MyArenaRank;
    // Rank 0 means having no place. So there are three cases: no data leaves the texts empty, rank
    // 0 gives the words for no place, and rank 12 gives "12".
    const isRanked = !!own && own.myRank > 0;
    View.m_c1.selectedPage = isRanked ? 'ranked' : 'unranked';
    View.m_myRankText.text = isRanked ? String(own.myRank) : '';
    View.m_myRankText2.text = own ? lang('nomingci') : '';
    View.m_scoreValText.text = String(own?.myPoints ?? '');
    // The icon below is placed by m_n62, so this has to move that one first. With m_n62 at 300 and
    // 40 wide, an icon 30 wide goes to 305.
    setObjPos([View.m_n61, View.m_n62, View.m_scoreValText], POINTS_MIDDLE);
    View.m_icon_score.x = View.m_n62.x + (View.m_n62.width - View.m_icon_score.width) / 2;
  }

  // the week's boxes

  private initTreasure(): void {
    const rows = ArenaProtoManager.Instance.getSeasonBoxList();
    // The last row gives the full length of the bar, which relies on rows in rising order. The 1
    // keeps the division below from being one by zero if that value is 0.
    const top = rows.at(-1)?.q_activeValue || 1;
    const bar = this.View.m_all_box.m_progress;
    rows.forEach(({ q_activeValue }, i) => {
      const box = this.View.m_all_box.add(createView(PageArenaCopy, 'Box'));
      this._uiBoxList.push(box);
      box.name = `box${i}`;
      // A tap before the box status is known waits for it, or a claimable box would be taken for a
      // locked one.
      onPress(box, () => whenTold(ResArenaBoxAwardStatusMsg, () => this.onClickBox(i)));
      // Puts the middle of the box's m_n86 above its value on the bar. With the bar at 20 and 500
      // wide, a value of 30 out of 100 lies at 170; if the middle of m_n86 is 30 into the box, the
      // box goes to 140.
      box.setPosition(bar.x + (bar.width * q_activeValue) / top - (box.m_n86.x + box.m_n86.width / 2), BOX_Y);
      box.m_num.text = String(q_activeValue);
    });
    bar.max = top;
  }

  private updateBoxStatus(): void {
    const status = services.data.arenaBoxData.getBoxStatus();
    // Called on refresh as well as on the notice, so the status may still be missing; the boxes
    // then stay as they are.
    if (!status) return;
    const bar = this.View.m_all_box.m_progress;
    bar.value = status.progress;
    // Hidden at 0, so that an empty bar shows no remnant of its filling.
    bar.m_bar.visible = status.progress > 0;
    this.View.m_tf_week_box.text = lang('107017', status.progress);
    this._uiBoxList.forEach((box, i) => {
      const state = boxState(i);
      // Claimable and locked boxes share a picture; the glow tells them apart.
      box.m_box.url = `${ResPath.newBoxName}${state === 'claimed' ? 2 : 1}.png`;
      box.m_guang.visible = state === 'claimable';
    });
  }

  private onClickBox(index: number): void {
    // Worked out anew at the tap, so the answer does not depend on when the box was last drawn.
    const state = boxState(index);
    if (state === 'claimable') services.data.arenaBoxData.reqBoxAward(index);
    else if (state === 'claimed') services.floatTip(lang('arenaBoxTaken'));
    else
      services.floatTip(lang('106998', ArenaProtoManager.Instance.getSeasonBoxList()[index].q_activeValue));
  }

  // the ranking

  private initList(): void {
    const list = this.View.m_challengeList;
    list.itemRenderer = (index, item) => this.renderListItem(index, item);
    rankPager(list, () => RankKind.arena);
  }

  private refreshRankList(): void {
    const list = this.View.m_challengeList;
    this.rankDatas = this._node.getRankInfos(RankKind.arena);
    // An empty ranking is cleared at once, as there is neither a place to keep nor an effect to
    // play.
    if (!this.rankDatas.length) {
      list.numItems = 0;
      return;
    }
    // Read before the number of rows changes, so that the list can return to the row the player
    // was looking at. A negative value becomes 0.
    const first = Math.max(list.firstInView, 0);
    clock.frameOnce(1, this, () => {
      // The panel may have been hidden during the frame in between.
      if (!this.View.isShown) return;
      list.numItems = this.rankDatas.length;
      // Further pages make the list longer; scrolling back to the former first row keeps the
      // player's place.
      if (this.rankDatas.length >= SCROLLS_FROM) list.scrollTo(first, { first: true });
      // The effect belongs to a fresh ranking, so later pages are added without it.
      if (this._node.Page === 1) showGListEffect(list);
    });
  }

  private renderListItem(index: number, item: ArenaView<'RankItem'>): void {
    const entry = this.rankDatas[index];
    // rankDatas is replaced a frame before the number of rows, so a row drawn in between can lie
    // beyond the end of a shorter ranking.
    if (!entry) return;
    // The drawing uses the converted data, while the tap handler passes on the raw entry as the
    // record.
    const data = this._node.getRankData(entry, RankKind.arena);
    item.m_rank.selectedIndex = rankLook(data.index);
    onTap(item.m_n2, () => this.onClickTuiJianlistItem(data.roleId, entry));
    drawRankHead(item.m_n2, data);
    writeRank(item.m_n5, data.index);
    item.m_n6.text = '';
    item.m_blue.x = item.m_n6.x;
    qqBlueIcon(item.m_blue, data.isBlue, data.blueLv, data.isSuperBlue, data.isYearBlue);
    item.m_n7.text = CutName(data.name);
    item.m_n8.text = String(data.arenaPoint);
    item.m_n9.text = String(data.power);
    item.m_n10.visible = data.guildBadge > 0;
    // List rows are used again for other entries, so a player without a badge must have the last
    // one's picture emptied.
    item.m_n10.url = data.guildBadge > 0 ? ResPath.getMedal(data.guildBadge) : '';
    item.m_n11.text = CutName(data.guildName);
    item.m_n14.url = AchieveProtoManager.Instance.getIconUrl(data.office) ?? '';
  }

  private onClickTuiJianlistItem(roleId: bigint, entry: RankEntry): void {
    // A tap on the player's own row gives a hint instead of opening his details.
    if (roleId === services.data.CharactorInfo.personId) services.showPrompt(THAT_IS_YOU);
    else CheckPlayer(roleId, FROM_ARENA, { record: entry });
  }
}

function boxState(index: number): 'claimed' | 'claimable' | 'locked' {
  // Without a status nothing counts as claimed, and the progress is 0.
  const { bitState = 0, progress = 0 } = services.data.arenaBoxData.getBoxStatus() ?? {};
  // Bit n stands for box n: a state of 5, binary 101, means that boxes 0 and 2 are claimed. This
  // goes before the progress, which is still high enough for a claimed box. A number's 32 bits are
  // the limit for this test.
  if (bitState & (1 << index)) return 'claimed';
  return progress >= ArenaProtoManager.Instance.getSeasonBoxList()[index].q_activeValue
    ? 'claimable'
    : 'locked';
}

/**
 * The result may be missing, and the caller falls back to the function table then.
 */
const shopPlace = (functionId: number) =>
  ModeTextProtoManager.Instance.get_shop_page_tag(FuncKey2ShopType(functionId, -1));
