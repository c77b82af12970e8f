/*
 * Shows the buffs of every fighter in the fight on screen, the player's team in one list and the
 * enemy's in the other. While the panel is displayed, a timer calls `refresh`, which takes a new
 * snapshot of the running fight and hands each list its share as items. The lists draw their rows
 * through `drawFighter`, which in turn fills a nested list of icons through `drawBuff`. A click on
 * an icon passes that buff's snapshot on to the tips window.
 */
import { GameConfig } from '../../../core/gameConfig';
import { ResPath } from '../../../core/resPath';
import { GameCenter } from '../../../fight/entry/gameCenter';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { lang } from '../../../framework/utils/lang';
import type { View as ViewOf } from '../../../platform/kit/package';
import { dialog } from '../../framework/dialog';
import { HeroClick } from '../../framework/icons/clicks';
import { godItemUI, godItemUIType, monsterHead } from '../../framework/icons/heroIcon';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { PageFightBuff } from '../../packages/PageFightBuff';
import { FightBuffTipsPanel } from './fightBuffTipsPanel';
import {
  type PlayerBuffSnapshoot,
  type PlayerBuffSnapshootB,
  PlayerBuffSnapshootUtil,
} from './playerBuffSnapshoot';

type Components = (typeof PageFightBuff)['components'];

const View = layout(PageFightBuff, 'FightBuff', {
  frame: 'm_bg',
  hint: 'm_hint',
  myTitle: 'm_title1',
  theirTitle: 'm_title2',
  mine: 'm_lineList1',
  theirs: 'm_lineList2',
});

const REFRESH_PERIOD = 500;
const WITHOUT_NAME = 1;

/** Who carries which buffs in the fight on screen, as it goes on. */
export class FightBuffPanel extends dialog(View) {
  static open(): void {
    openDialog(DialogWindowType.FightBuffPanel, null, { isFullScreen: true });
  }

  override initLogic() {
    const { hint, myTitle, theirTitle, mine, theirs } = this.ui;
    this.title = lang('zd102');
    hint.text = lang('zd101');
    myTitle.text = lang('2905');
    theirTitle.text = lang('2906');
    // Both lists share one row drawer; the sides differ only in the items that `refresh` gives
    // them.
    for (const list of [mine, theirs])
      list.rows((one: PlayerBuffSnapshoot, row) => this.drawFighter(one, row));
  }

  override onDisplay() {
    this.every(REFRESH_PERIOD, () => this.refresh());
  }

  override refresh() {
    const fight = GameCenter.displayFight;
    // Without a fight on screen both lists are given no items, so no rows of an earlier fight stay
    // behind.
    const all = fight ? PlayerBuffSnapshootUtil.makeFromFight(fight) : [];
    for (const [list, teamID] of [
      [this.ui.mine, GameConfig.TEAM_ID_MY],
      [this.ui.theirs, GameConfig.TEAM_ID_ENEMY],
    ] as const) {
      list.items = all.filter(({ player }) => player.teamID === teamID);
    }
  }

  private drawFighter({ player, buffList }: PlayerBuffSnapshoot, row: ViewOf<Components['ComLine']>) {
    // He may have left the field since, while the list is scrolled.
    const data = player.fightDataGetter;
    // Returns before the row is touched, so it keeps what it showed until it is next drawn.
    if (player.isDeleted || !data) return;
    const { m_godItem: head, m_iconList: icons } = row;
    const monster = player.identity.getMonsterCfg();
    // A fighter with a monster's config gets that head, any other is drawn as a god with level and
    // stars.
    if (monster) monsterHead(head, monster.q_id, data.getLevel(), true);
    else {
      godItemUI(head, {
        modelId: player.identity.getGodCfg()?.q_id,
        click: HeroClick.none,
        level: data.getLevel(),
        starCnt: data.getStar(),
      });
      godItemUIType(head, WITHOUT_NAME);
    }
    icons.rows((buff: PlayerBuffSnapshootB, icon) => this.drawBuff(buff, icon));
    icons.items = buffList;
  }

  private drawBuff(buff: PlayerBuffSnapshootB, icon: ViewOf<Components['ComBuffIcon']>) {
    const { overlap, lessTime, detailCfg } = buff;
    icon.m_buffIcon.url = ResPath.getBuff(detailCfg.q_iconRes);
    // A count is written from two on: three layers give "X3", a single one gives no text.
    icon.m_overlap.text = overlap > 1 ? `X${overlap}` : '';
    // Milliseconds are rounded up to whole seconds, so 1200 reads "2" and 300 still reads "1".
    // Zero, negative and infinite times leave the text empty.
    icon.m_lessTime.text =
      lessTime > 0 && Number.isFinite(lessTime) ? String(Math.ceil(lessTime / 1000)) : '';
    this.click(icon, () => FightBuffTipsPanel.open(buff));
  }
}
