/*
 * Fills the list of a player's results and runs the effects around it: the count up, the badge,
 * the fade and the way back to the lobby. `ResultDataAnim` keeps one share between 0 and 1, and
 * the row renderer multiplies each value by it, so counting up means changing the share and
 * redrawing. `setDatas` has to supply the rows before `action` has anything to count. The badge
 * takes two steps: `setScore` hides it and loads its pictures, `stampScore` reveals it.
 */
import { closeAll } from '../../../../core/dialogs';
import { ResPath } from '../../../../core/resPath';
import { PlayInfo } from '../../../../data/config/battleRoyale/rules';
import { lang } from '../../../../framework/utils/lang';
import { UBB2HTML } from '../../../../framework/utils/markup';
import { getSpaces } from '../../../../framework/utils/text';
import { secondToTimeStr } from '../../../../framework/utils/times';
import type { DisplayNode } from '../../../../platform/node';
import { tween } from '../../../../platform/tween';
import { openRoyaleLobby } from '../../../common/battleRoyale/entry';
import { NumberValueTween } from '../../../framework/widgets/valueTweens';
import { BattleRoyaleUtils } from '../battleRoyaleUtils';
import { atlasUrl } from '../campItem';
import type { ViewOf } from '../map/views';

const COUNT_TIME = 500;
const LABEL_GAP = 8;
const FADE_TIME = 500;

/** The statistics in their order, by their key in `PlayInfo`. */
const kinds = [
  { key: PlayInfo.mined, icon: `${atlasUrl}ck_icon_ck`, label: '205017', scale: 1 },
  { key: PlayInfo.plundered, icon: `${atlasUrl}cs_icon_ld`, label: '205018', scale: 1 },
  { key: PlayInfo.seconds, icon: `${atlasUrl}cs_icon_scsj`, label: '205019', scale: 1 },
  { key: PlayInfo.kills, icon: `${atlasUrl}cs_icon_slcs`, label: '205020', scale: 1 },
  { key: PlayInfo.eliminations, icon: `${ResPath.sysUrl}slz_die.png`, label: '205073', scale: 0.7 },
];

/** One statistic. Without a value it shows a stroke. */
export class SituationInfo {
  constructor(
    readonly kind: (typeof kinds)[number],
    readonly value: number | undefined,
  ) {}

  /**
   * The stroke depends on `this.value`, not on the argument, so a statistic without a value keeps
   * its "/" while the others count. The argument lets the caller show a part of the value.
   */
  getText(value = this.value ?? 0): string {
    const { key, label } = this.kind;
    const number = key === PlayInfo.seconds ? secondToTimeStr(value) : value;
    return `[color=#8CB4DC]${lang(label)}[/color]${getSpaces(LABEL_GAP)}${this.value === undefined ? '/' : number}`;
  }
}

/** Shows the five statistics in a list, and counts them up. */
export class ResultDataAnim {
  private readonly counter = new NumberValueTween();
  /** Of their values, so much is shown. */
  private share = 0;

  constructor(private readonly list: ViewOf<'BattleRoyaleResultDlg'>['m_items']) {
    this.counter.setDuration(COUNT_TIME);
    list.rows<SituationInfo>((line, row) => {
      row.m_icon.url = line.kind.icon;
      row.m_icon.setScale(line.kind.scale);
      // Rounded down so that whole numbers show on the way: a value of 7 at a share of 0.5 reads
      // 3. At a share of 1 a whole value comes out exactly.
      row.m_name.html = UBB2HTML(line.getText(Math.floor((line.value ?? 0) * this.share)));
    });
  }

  /**
   * A share of 0 lists the rows ready for `action`, a share of 1 shows the final values at once.
   * It is set before the items because the renderer reads it.
   */
  setDatas(valueFor: (key: number) => number | undefined, share: 0 | 1): void {
    this.share = share;
    this.list.items = kinds.map(kind => new SituationInfo(kind, valueFor(kind.key)));
  }

  action(onEnd: () => void): void {
    const show = (share: number) => {
      this.share = share;
      this.list.redraw();
    };
    // The tween runs over the share, not over a statistic, so large and small values reach their
    // ends together.
    this.counter.setValue(0, 1);
    this.counter.action(show, onEnd);
  }

  clear(): void {
    this.counter.stop();
  }
}

/** The badge stays hidden until it is stamped. */
export function setScore(badge: ViewOf<'ScoreBadge'>, score: number): void {
  badge.m_t0.stop();
  badge.visible = false;
  badge.m_score.url = badge.m_score2.url = BattleRoyaleUtils.getScoreIcon(score);
}

export function stampScore(badge: ViewOf<'ScoreBadge'>, onEnd: () => void): void {
  badge.visible = true;
  badge.m_t0.play(onEnd);
}

export function fadeIn(...parts: DisplayNode[]): void {
  for (const part of parts) {
    // Transparent before the tween starts, so a part that was hidden doesn't flash up at full
    // strength.
    Object.assign(part, { visible: true, alpha: 0 });
    tween(part, { alpha: 1 }, FADE_TIME);
  }
}

export function backToLobby(): void {
  closeAll();
  openRoyaleLobby();
}
