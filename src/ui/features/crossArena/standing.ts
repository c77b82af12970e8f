/*
 * Draws the header of the cross arena's page from crossArenaNode and runs the two animations of
 * the force box. draw may be called again after any change of the data: it rewrites the texts,
 * while the box's movement and glow start only when they are not already running. stop ends both
 * and resets their flags, so that a later draw can start them again.
 */
import { hasTold } from '../../../core/orders';
import { ResPath } from '../../../core/resPath';
import { UI3DScene } from '../../../d3/ui/ui3DScene';
import { CrossArenaProtoManager } from '../../../data/config/arenas/crossArenaProtoManager';
import { WHOLE } from '../../../data/config/shares';
import { troopIndexs } from '../../../data/nodes/arenas/crossArenaDataNode';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { countInColour, inGreen, UBB2HTML } from '../../../framework/utils/markup';
import { ResCrossArenaInfoMsg, ResCrossSocreRankMsg } from '../../../protocol/crossArena';
import { setIconItem3 } from '../../framework/icons/labels';
import { drawBadge, type Part } from './players';

const RATE_SIZE = 24;
const BOX_EFFECT_AT = { x: -100, y: 100 };
const BOX_POINT_SCALE = 1 / 0.6;

const perHour = (amount: number) => inGreen(lang('perHour', amount));

/** The head of the cross arena's page: the player's grade, place and rates, and the box in which force piles up. */
export class Standing {
  /**
   * Created when the box first has to shine, then kept and used again for later effects.
   */
  private _effectScene?: UI3DScene;
  /**
   * Remembers that the effect has been asked for, so that repeated draws do not load it again.
   */
  private _effectLoaded = false;
  private isBoxMoving = false;

  /**
   * Sets what stays the same for the header's whole life; draw does not touch these values.
   */
  constructor(private readonly view: Part<'Header'>) {
    view.m_rankLabel.text = lang('crossPlace');
    view.m_box.m_rp.scaleX = view.m_box.m_rp.scaleY = BOX_POINT_SCALE;
  }

  draw(): void {
    const { view } = this;
    const node = services.data.crossArenaNode;
    const { mRank, mScoreRank, Score, perScore, perForce } = node;
    view.m_rank.text = mRank > 0 ? String(mRank) : '';
    // Rank 0 is called unranked only once the info message has been told. Before that both texts
    // stay empty, since 0 may merely mean that no answer has come.
    view.m_noRank.text = mRank || !hasTold(ResCrossArenaInfoMsg) ? '' : lang('nomingci');
    view.m_ticket.m_icon.url = node.ticketIcon;
    view.m_ticket.m_count.ubb = countInColour(node.ticketCnt);
    // Either a score or an hourly gain is enough for the second state; the first is for a player
    // who has neither.
    view.m_score.selectedIndex = Score || perScore ? 1 : 0;
    view.m_scoreRank.text = hasTold(ResCrossSocreRankMsg)
      ? lang('crossScorePlace', mScoreRank || lang('nomingci'))
      : '';
    view.m_gradeName.text = drawBadge(view.m_badge, node.mGrade, perForce);
    // Depends on drawBadge in the line before, which decides whether the stars show. The name
    // gives way to them, so the two are not seen together.
    view.m_gradeName.visible = !view.m_badge.m_stars.visible;
    view.m_power.m_Power.text = String(node.getTeamPower(troopIndexs) ?? '');
    setIconItem3(view.m_forceRate, node.sForcesItem.icon, UBB2HTML(perHour(perForce)), RATE_SIZE);
    setIconItem3(
      view.m_scoreRate,
      ResPath.crossAreanScoreIcon(),
      UBB2HTML(`${Score}(${perHour(perScore)})`),
      RATE_SIZE,
    );
    this.drawBox(node.forceInBox);
  }

  stop(): void {
    this.moveBox(false);
    this.shine(false);
  }

  private drawBox(force: number): void {
    const { maxForces, rewardReminder } = CrossArenaProtoManager.Instance;
    this.view.m_box.m_rp.visible = force > 0;
    this.view.m_boxAmount.ubb = `${inGreen(force)}/${maxForces}`;
    // The filled share is counted in units of WHOLE: a box half full gives WHOLE / 2, which is
    // compared with rewardReminder. Without the test of maxForces, a positive force over a limit
    // of 0 would give Infinity and make the box shine.
    this.shine(maxForces > 0 && (WHOLE * force) / maxForces >= rewardReminder);
    this.moveBox(force > 0);
  }

  /**
   * Plays the endless transition only when going from rest to motion, as playing it on each draw
   * would start it over. Stopping needs no such test.
   */
  private moveBox(moves: boolean): void {
    const { m_t0 } = this.view.m_box;
    if (!moves) m_t0.stop();
    else if (!this.isBoxMoving) m_t0.play({ times: Infinity });
    this.isBoxMoving = moves;
  }

  /**
   * Turning the glow off before it was ever on does nothing, because no scene exists yet. Clearing
   * the flag below lets the next call with true load the effect anew.
   */
  private shine(shines: boolean): void {
    if (!shines) this._effectScene?.clearEffect();
    else if (!this._effectLoaded) {
      this._effectScene ??= new UI3DScene(this.view.m_box);
      this._effectScene.loadEffectAtSprite('pk_box_effect_xiao2', this.view.m_box, BOX_EFFECT_AT);
    }
    this._effectLoaded = shines;
  }
}
