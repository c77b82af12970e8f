/*
 * Draws the reward dialog of a boss in two shapes, chosen by the copy type. For a world boss one
 * short list shows the two drops named in the given row. Otherwise the dialog grows, the ranks
 * come from the zone in the guild boss data, and a second list appears below. Both ways end as
 * plain lines of label and items, which `showLines` hands to a list.
 */
import { DropOutManager, q_sgl_zone_drop } from '../../../data/config/copies/dropOutManager';
import type { WorldBossRow } from '../../../data/config/copies/wordBossProtoManager';
import { CopyAllProtoManager } from '../../../data/config/copyAllProtoManager';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { numberPairs } from '../../../framework/utils/text';
import type { BossView } from '../../common/bosses/damageRow';
import { dialog } from '../../framework/dialog';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { PageBoss } from '../../packages/PageBoss';

const View = layout(PageBoss, 'AwardBiao', {
  frame: 'm_bg1',
  heading: 'm_RandAward',
  ranks: 'm_rankingList',
  more: 'm_nextList',
});

/** The guild's boss needs no row. */
export type BossAwradArgs = readonly [boss: WorldBossRow | null, copyType: number];
type Line = { label: string; items: readonly (readonly number[])[] };

/**
 * A last rank with this value marks a range that has no upper end.
 */
const OPEN_END = 999999;
const FOR_EVERYBODY = '10000,-10,0';
const SECOND_LIST_FONT = 26;
const Height = { worldBoss: 440, guildBoss: 1000 } as const;

const drops = DropOutManager.Instance;
const zones = CopyAllProtoManager.Instance;

/** What a boss of the world or of the guild gives, by rank. */
export class BossAwrad extends dialog(View) {
  override initLogic() {
    this.title = lang('showreward');
    this.ui.heading.text = lang('hurtRank_1');
  }

  override fill([boss, copyType]: BossAwradArgs) {
    const { ranks, more } = this.ui;
    more.visible = copyType !== CopyTypeName.copyWorldBoss;
    this.growTo(more.visible ? Height.guildBoss : Height.worldBoss);
    // The upper list ends 24 above the second list, or above the bottom of the short dialog: with
    // `ranks.y` at 60 that leaves 440 - 60 - 24 = 356.
    ranks.height = (more.visible ? more.y : Height.worldBoss) - ranks.y - 24;
    if (!more.visible) {
      // Without a row both drops become 0, and the two labelled lines still appear.
      const lines = [boss?.q_top_damage_reward, boss?.q_fight_reward].map((drop = 0, i) => ({
        label: langList('PageBossCopy')[i],
        items: drops.getDropShow(drop).map(([id]) => [id, 0]),
      }));
      showLines(ranks, lines);
      // Empties the hidden list, so that it keeps no rows of an earlier filling.
      showLines(more, []);
      return;
    }
    const zone = services.data.getGuildBossData()?.zoneId ?? 0;
    const rows = zones.getGuildBossRewardsByCopyType(zone) ?? [];
    showLines(
      ranks,
      rows.map(row => ({ label: rankText(row.q_rank, row.q_rank_end), items: dropsOf(row.q_rank_reward) })),
    );
    const further = [dropsOf(zones.getGuildBossReward(zone)?.q_rank_reward ?? 0), itemsIn(FOR_EVERYBODY)];
    showLines(
      more,
      further.map((items, i) => ({ label: langList('BossAwrad')[i + 1], items })),
      SECOND_LIST_FONT,
    );
  }
}

/**
 * The open end is tested first: 4 and 999999 give "4 +", 3 and 3 give "3", 4 and 10 give "4 - 10".
 */
export function rankText(first: number, last: number): string {
  if (last === OPEN_END) return `${first} +`;
  return first === last ? String(first) : `${first} - ${last}`;
}

/**
 * The first number of each entry is cut off, since the icons take only what follows it.
 */
const itemsIn = (text: string | undefined) => numberPairs(text).map(entry => entry.slice(1));
const dropsOf = (dropId: number) => itemsIn(q_sgl_zone_drop.get(dropId)?.q_drops);

function showLines(list: BossView<'AwardBiao'>['m_rankingList'], lines: readonly Line[], fontSize?: number) {
  // The renderer is set before `numItems`, because setting the number draws the rows, and an older
  // renderer would still read the earlier lines.
  list.itemRenderer = (index, row) => {
    if (fontSize) row.m_rand.fontSize = fontSize;
    row.m_rand.text = lines[index].label;
    rollRewards(row.m_ItemList1, lines[index].items);
  };
  list.numItems = lines.length;
}
