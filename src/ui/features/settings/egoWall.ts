/*
 * Shows a player's trophies on shelves by sort and, on the own wall, the progress to the next
 * reward. `fill` sets whose wall it is, draws what is already known and then asks the server. The
 * own wall is read from the shared player data and redrawn on three messages, while another
 * player's wall is kept in this dialog when its answer comes. `refresh` draws either one through
 * `wall` and `nextLevel`, so it has to cope with both being undefined.
 */
import { ResPath } from '../../../core/resPath';
import { EgoWallProtoManager, q_trophy_reward, type Trophy } from '../../../data/config/honourProtoManagers';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { numberPairs } from '../../../framework/utils/text';
import type { View as ViewOf } from '../../../platform/kit/package';
import * as wire from '../../../protocol/honorWall';
import { dialog } from '../../framework/dialog';
import { ItemClick } from '../../framework/icons/clicks';
import { itemUIType, showItem } from '../../framework/icons/itemIcon';
import { layout } from '../../framework/layout';
import { openDialog } from '../../framework/openDialog';
import { RewardListRollCtrl } from '../../framework/widgets/rewardListRollCtrl';
import { PageSetting } from '../../packages/PageSetting';

const View = layout(PageSetting, 'EgoWall', {
  frame: 'm_frame',
  count: 'm_count',
  exp: 'm_exp',
  bar: 'm_bar',
  rewards: 'm_rewards',
  claim: 'm_claim',
  groups: 'm_groups',
});
type Views = (typeof PageSetting)['components'];

const FROM_THE_WALL = 0;
const SHELF_MARGIN = 10;

const protos = EgoWallProtoManager.Instance;

/** The trophies of a player. On his own wall he claims what they have earned him. */
export class EgoWall extends dialog(View) {
  /**
   * Decides through `isOwn` which data is read and which request is sent, so `fill` sets it before
   * anything else.
   */
  private roleId = 0n;
  private othersWall: wire.ResOtherHonorWallMsg | undefined;

  override initLogic() {
    const { groups, rewards, claim } = this.ui;
    this.title = lang('107410');
    claim.title = lang('132');
    groups.rows<string>((sort, shelf) => this.drawShelf(sort, shelf));
    rewards.rows<readonly number[]>(([item, count], icon) => {
      showItem(icon, item, count, ItemClick.tipsAndWays);
      itemUIType(icon, 1);
    });
    // The level is looked up at the click, so after a reward has been claimed the next click names
    // the following one.
    this.click(claim, () =>
      this.MsgDispatcher.sendNetData(new wire.ReqHonorWallRewardMsg({ level: this.nextLevel?.q_id })),
    );
    // These bring no data to `refresh` directly; it reads the player data again.
    for (const message of [wire.ResHonorWallInfoMsg, wire.ResHonorWallRewardMsg, wire.ResHonorWallUnlockMsg])
      this.listen(message, () => this.refresh());
  }

  override fill(owner: { roleId: bigint } = { roleId: services.data.CharactorInfo.personId }) {
    const { roleId } = owner;
    this.roleId = roleId;
    // A wall left from an earlier opening could be another player's. On later fills it stays
    // visible until the new answer replaces it.
    if (this.isFirstFill) this.othersWall = undefined;
    // Comes before the request, so that known data shows at once and the answer only updates it.
    this.refresh();
    this.ask();
  }

  private ask() {
    const { roleId } = this;
    const show = (wall: wire.ResOtherHonorWallMsg) => {
      this.othersWall = wall;
      this.refresh();
    };
    // The own request has no callback, as its answer is caught by the listeners of `initLogic`.
    // The other one accepts only an answer for the asked role, so that a late answer about someone
    // else isn't shown here.
    if (this.isOwn) this.MsgDispatcher.sendNetData(new wire.ReqHonorWallInfoMsg());
    else
      this.request(
        new wire.ReqOtherHonorWallMsg({ roleId }),
        wire.ResOtherHonorWallMsg,
        show,
        wall => wall.roleId === roleId,
      );
  }

  override refresh() {
    const { count, exp, bar, rewards, claim, groups } = this.ui;
    const { cups = [], cupExp = 0 } = this.wall ?? {};
    const next = this.nextLevel;
    // Nobody knows them before the server has told, nor which trophies are won.
    count.visible = exp.visible = !!this.wall;
    count.html = `${lang('107410')} ${warpColorStr(GlobalConst.DEEP_GREEN, cups.length)}/${protos.maxCupNum}`;
    // With 30 points and a need of 50 it ends in "30/50". After the last level there is no next
    // need and only "30" remains.
    exp.text = `${lang('107411')} ${cupExp}${next ? `/${next.q_exp}` : ''}`;
    bar.visible = claim.visible = !!next;
    // Never 0, even without a next level or with a need of 0. The value is then capped by it, so
    // 70 points against 50 fill the bar exactly.
    bar.max = next?.q_exp || 1;
    bar.value = Math.min(cupExp, bar.max);
    rewards.items = numberPairs(next?.q_reward);
    RewardListRollCtrl.Inst.addList(rewards, rewards);
    // The red mark and the touch state share one condition: a next level exists and its points are
    // reached. The colour below is read from the result, so it has to follow.
    claim.touchable = claim.m_rp.visible = !!next && cupExp >= next.q_exp;
    claim.m_color.selectedPage = claim.touchable ? 'gold' : 'grey';
    groups.items = protos.mCupSorts;
    // Shown once there is a wall, or once the matching answer has been heard even though it left
    // none. Before that, every trophy would look as if it had not been won.
    groups.alpha = Number(
      !!this.wall || this.hasHeard(this.isOwn ? wire.ResHonorWallInfoMsg : wire.ResOtherHonorWallMsg),
    );
  }

  private get isOwn(): boolean {
    // Compares ids, so the own wall is recognised also when it is opened with an explicit role.
    return this.roleId === services.data.CharactorInfo.personId;
  }

  private get wall() {
    return this.isOwn ? services.data.CharactorNode.egoInfo : this.othersWall;
  }

  /** The level of his own wall whose reward the player gets next. */
  private get nextLevel() {
    // Undefined on another player's wall, which is what hides the bar and the claim button there.
    // At level 3 the row with id 4 is next; after the last row there is none.
    const own = this.isOwn ? services.data.CharactorNode.egoInfo : undefined;
    return own && q_trophy_reward.get(own.level + 1);
  }

  private drawShelf(sort: string, shelf: ViewOf<Views['TrophyShelf']>) {
    const { m_title, m_cups } = shelf;
    m_title.text = sort;
    m_cups.rows<Trophy>((trophy, row) => this.drawTrophy(trophy, row));
    m_cups.items = protos.q_trophy_proto_by_sort.get(sort) ?? [];
    // The list has to take the height of its rows before the shelf is measured. With the list at y
    // 40 and 300 high, the shelf becomes 40 + 300 + 10 = 350.
    m_cups.fitToRows();
    // The list is as high as its content, so it needs no scrolling of its own within the shelf.
    m_cups.scrollPane.touch = false;
    shelf.height = m_cups.y + m_cups.height + SHELF_MARGIN;
  }

  private drawTrophy({ q_id, q_icon, q_name }: Trophy, row: ViewOf<Views['Trophy']>) {
    row.m_icon.url = ResPath.getEgoIcon(q_icon);
    row.m_name.text = ModeTextProtoManager.Instance.get_q_trophy_desc(q_name);
    // Without a wall the search gives undefined, which counts as not won.
    row.m_won.selectedIndex = this.wall?.cups.some(({ cupId }) => cupId === q_id) ? 1 : 0;
    this.click(row, () =>
      openDialog(DialogWindowType.EgoCup, { roleId: this.roleId, cupId: q_id }, { others: FROM_THE_WALL }),
    );
  }
}
