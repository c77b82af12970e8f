/*
 * Shows a player two ways to cheer for his guild, once or tenfold, and below them the war's
 * journal, day by day. Displaying the dialog asks for the journal. Its messages and changes of the
 * match data lead to `refresh`, which hands the lists to the row renderers. The offers come from a
 * fixed table here, the days from the match data, and a day's row fetches its own entries and
 * turns them into lines of HTML. One helper words the bonuses, both for the offers and for the
 * journal's lines about cheers.
 */
import { GameConfig } from '../../../core/gameConfig';
import { hasTold } from '../../../core/orders';
import { CutName } from '../../../core/playerName';
import { ResPath, sysPicture } from '../../../core/resPath';
import { playSound } from '../../../core/soundType';
import { DIAMONDS } from '../../../data/config/currencies';
import { GVGMatchProtoMgr } from '../../../data/config/guildWar/gvgMatchProtoMgr';
import { q_property } from '../../../data/config/propertyTables';
import { CheerKind } from '../../../data/nodes/guildWar/gvgMatchDataNode';
import { GVGMatchModel } from '../../../data/nodes/guildWar/gvgMatchModel';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { getDigits, LvStr, rich, warpWords } from '../../../framework/utils/text';
import type { View as ViewOf } from '../../../platform/kit/package';
import { type CrossGvgLog, ResCrossGvgLogAddMsg, ResCrossGvgLogMsg } from '../../../protocol/crossGuildWar';
import { GVGUtils } from '../../common/guildWar/gvgUtils';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { CommonCom } from '../../packages/CommonCom';
import { Effect } from './effect';
import { getUBBImg, green, medalUrl, war } from './parts';

const View = layout(CommonCom, 'GVGCheerDlg', {
  frame: 'm_n0',
  picture: 'm_n1',
  medal: 'm_n16',
  guild: 'm_n4',
  master: 'm_n5',
  level: 'm_n18',
  cheerIcon: 'm_n6',
  cheers: 'm_n7',
  offers: 'm_n8',
  logHead: 'm_n12',
  days: 'm_n9',
  emptyPicture: 'm_n14',
  emptyText: 'm_n15',
  hasLog: 'm_hasLog',
});
type Rows = (typeof CommonCom)['components'];

/**
 * The log type whose params are a name and a number of cheers. `logLine` reads the params of other
 * types as two guilds with badges, and points.
 */
const CHEER_LOG = 5;
const IconSize = { property: 50, medal: 42, points: 36 } as const;
/**
 * The order counts: the row renderer finds an offer and its horn by the same index.
 */
const offers = [
  {
    kind: CheerKind.once,
    count: 1,
    caption: '111071',
    color: GlobalConst.DEEP_GREEN,
    frame: 'zhanmeng_lvk1',
  },
  {
    kind: CheerKind.tenTimes,
    count: 10,
    caption: '111072',
    color: GlobalConst.PURPLE,
    frame: 'zhanmeng_zik1',
  },
] as const;

/** Cheers for the guild, and its journal of the war. */
export class GVGCheerDlg extends dialog(View) {
  /**
   * One effect for each offer, in the same order, so `horns[index]` belongs to the row whose
   * button was tapped.
   */
  private readonly horns = offers.map(() => new Effect('UIEffect_gvghorn', { x: 170, y: -160 }));

  override initLogic() {
    const { ui } = this;
    this.title = lang('111070');
    ui.picture.url = `${ResPath.GVGPath}gvg_bg5.png`;
    ui.logHead.text = lang('111079');
    ui.emptyText.text = lang('111081');
    ui.emptyPicture.url = `${ResPath.UIPath}paihang_hbxhh.png`;
    ui.cheerIcon.url = GVGUtils.cheerIconURL;
    ui.offers.rows((_, row, index) => this.onCheerRender(index, row));
    ui.days.rows<string>(onLogDateRender);
    this.listen(services.data.onGuild, this.updateGuild);
    this.listen(ResCrossGvgLogMsg, this.refresh);
    this.listen(ResCrossGvgLogAddMsg, this.refresh);
    this.listen(GVGMatchModel.MSG_UPDATE_INFO, this.refresh);
  }

  override onDisplay() {
    for (const horn of this.horns) this.own(horn);
    services.data.gvgMatch.ReqCrossGvgLog();
  }

  override refresh() {
    const { ui } = this;
    const { LogKeys } = services.data.gvgMatch;
    this.updateGuild();
    // Page 0, the empty one, needs two things: no days are held, and the reply has come. Until
    // then page 1 stays, so a journal still on its way isn't shown as empty.
    ui.hasLog.selectedIndex = Number(LogKeys.length > 0 || !hasTold(ResCrossGvgLogMsg));
    ui.days.items = LogKeys;
    // The list is constant but is handed over on each refresh, because its rows read `canCheer`
    // while they are drawn.
    ui.offers.items = offers;
    ui.cheers.text = String(war().cheerCnt);
  }

  /**
   * Also runs alone when the guild's data changes, leaving the lists as they are. Without a guild
   * the master and level become empty, so no label stands there without its value.
   */
  private updateGuild() {
    const { ui } = this;
    const guild = GVGUtils.guildInfo;
    ui.medal.url = medalUrl(guild?.badgeQid);
    ui.guild.text = CutName(guild?.guildName);
    ui.master.text = guild ? `${lang('516')} ${CutName(guild.masterName)}` : '';
    ui.level.text = guild ? `${LvStr}${guild.guildLevel}` : '';
  }

  private onCheerRender(index: number, row: ViewOf<Rows['GVGCheerOffer']>) {
    const { kind, count, caption, color, frame } = offers[index];
    const { m_cheer: button } = row;
    const isCompact = GameConfig.IS_CJK_LANGUAGE;
    const coin = getUBBImg(ResPath.getGoodsIcon('money_2'));
    // With CJK texts the price and the label share a line. Otherwise a break puts the price above
    // the label, and the leading of -4 below draws the two lines together.
    const price = `${coin}${GVGMatchProtoMgr.Instance.q_cheerPrice}${isCompact ? ' ' : '<br>'}`;
    button.touchable = !!war().canCheer;
    button.m_c1.selectedPage = button.touchable ? 'ready' : 'spent';
    button.m_label.leading = isCompact ? 0 : -4;
    // The price shows just on the tenfold offer, and only while cheering is possible; a spent
    // button has its own text.
    button.m_label.html = button.touchable
      ? (kind === CheerKind.once ? '' : price) + lang('111069')
      : lang('111080');
    row.m_frame.url = sysPicture(frame);
    row.m_icon.url = GVGUtils.cheerIconURL;
    row.m_caption.text = lang(caption);
    row.m_caption.color = color;
    row.m_count.text = `X${count}`;
    row.m_bonuses.rows<string>((bonus, line) => {
      line.m_text.html = bonus;
    });
    row.m_bonuses.items = bonuses(count);
    // Fixed when the row is drawn, so a change of `canCheer` reaches the costs with the next
    // drawing. A single cheer lists no costs. The configured price stands for the whole tenfold
    // offer and isn't multiplied by `count`.
    const isPaid = kind !== CheerKind.once && button.touchable;
    const num = Number(GVGMatchProtoMgr.Instance.q_cheerPrice);
    this.offers(button, () => ({
      costs: isPaid ? [{ id: DIAMONDS, num }] : [],
      priceField: button.m_label,
      does: () =>
        services.data.gvgMatch.ReqCrossGvgCheer(kind, () => {
          // The reply may come after the dialog was closed; then there is nothing to play the horn
          // on.
          if (!this.hasParent) return;
          this.horns[index].play(this.View!, row.m_icon);
          playSound('cheer');
        }),
    }));
  }
}

/** A picture for lines of text; empty without a name. */
const lineIcon = (name: string | undefined) =>
  name ? `${ResPath.UBBIcon}${name.replace(/\.png$/, '')}.png` : '';

/**
 * A value of 30 ends in "+30", or for a percent property in "+", the digits of 30 and "%". A
 * property missing from the table is treated as a plain number, with an empty icon path.
 */
function getAttDesc(propertyId: number, value: number, iconSize?: number): string {
  const property = q_property.get(propertyId);
  const icon = getUBBImg(lineIcon(property?.q_property_icon), iconSize);
  return icon + green(`+${property?.q_isPercent ? `${getDigits(value)}%` : value}`);
}

/**
 * Scales each configured bonus by the number of cheers: a bonus of 5 becomes 50 for ten. The order
 * is that of `cheerParam`, and the journal's sentence relies on it, for there the bonuses fill the
 * placeholders after the first three.
 */
const bonuses = (cheers: number, iconSize?: number) =>
  [...GVGMatchProtoMgr.Instance.cheerParam].map(([id, bonus]) => getAttDesc(id, bonus * cheers, iconSize));

function onLogDateRender(day: string, row: ViewOf<Rows['GVGLogDay']>): void {
  const { gvgMatch } = services.data;
  const { m_entries: entries } = row;
  row.m_n2.text = day;
  entries.rows<CrossGvgLog>((log, entry) => {
    entry.m_time.text = gvgMatch.GetLogTime(log.time);
    entry.m_line.html = logLine(log);
    // Heights are settled from the inside out: the line's text gives the entry its height, the
    // entries then give the list its own, and the row ends where the list ends. A list at y 40
    // that is 120 high makes a row of 160.
    entry.height = entry.m_line.height;
  });
  entries.items = gvgMatch.GetLogs(day);
  entries.fitToRows();
  row.height = entries.y + entries.height;
}

function logLine({ type, params }: CrossGvgLog): string {
  const key = GVGMatchProtoMgr.Instance.logEvents.get(type);
  // A type without a configured sentence gives an empty line.
  if (!key) return '';
  const sentence = UBB2HTML(lang(key));
  if (type === CHEER_LOG) {
    const [name, cheers = '1'] = params;
    return warpWords(sentence, [
      CutName(name),
      rich(getUBBImg(GVGUtils.cheerIconURL)),
      cheers,
      ...bonuses(Number(cheers), IconSize.property).map(rich),
    ]);
  }
  const [firstBadge, first, secondBadge, second, points = '0'] = params;
  // A missing badge or one that isn't a number becomes 0: "12" passes 12 to `medalUrl`, while "x"
  // gives NaN and so 0.
  const medal = (badge = '0') => rich(getUBBImg(medalUrl(Number(badge) || 0), IconSize.medal));
  const pointsIcon = rich(getUBBImg(lineIcon('gvg_points'), IconSize.points));
  return warpWords(
    sentence,
    medal(firstBadge),
    CutName(first),
    medal(secondBadge),
    CutName(second),
    pointsIcon,
    points,
  );
}
