/*
 * Announces a devil that has just come, with its face, name, level, hit points and the time it
 * stays. `refresh` takes it from the node, resets the node's coming devil and keeps just the
 * `befallId`. From then on `tick` looks the devil up by that id, each second and on news of hit
 * points or tickets. The fight button closes the dialog before it turns to the fight page.
 */
import { ResPath } from '../../../core/resPath';
import { tutorial } from '../../../core/tutorial';
import { SECOND } from '../../../framework/utils/durations';
import { lang } from '../../../framework/utils/lang';
import { millisecondToTimeStr } from '../../../framework/utils/times';
import { ResBefallBossHpMsg, ResTicketInfoMsg } from '../../../protocol/devilBefall';
import { DevilArrival } from '../../common/bosses/devilArrival';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PageBoss } from '../../packages/PageBoss';
import { devils, drawHp, drawTickets, pictureOf, tables } from './parts';

const View = layout(PageBoss, 'DevilComes', {
  stage: 'm_n0',
  banner: 'm_n1',
  heading: 'm_n3',
  face: 'm_face',
  name: 'm_name',
  strength: 'm_n2',
  level: 'm_level',
  hp: 'm_hpBar',
  time: 'm_time',
  tickets: 'm_ticket',
  nextTicket: 'm_cd',
  fight: 'm_fight_bt',
  fightTitle: 'm_fightTitle',
  close: 'm_close',
});

const GUIDE_FIGHT = 100076;

/** Tells that a devil has come, once for each. */
export class DevilComingPopInfoDialog extends dialog(View) {
  override readonly renewal = 'goesOn';
  /** 0 for none. */
  private befallId = 0n;
  private arrival!: DevilArrival;

  override initLogic() {
    const { stage, banner, heading, tickets, fight, fightTitle } = this.ui;
    heading.text = lang('101001');
    fightTitle.text = lang('fight');
    fight.url = pictureOf('shendeng_kaizhan2.png');
    banner.url = pictureOf('shendeng_jianglinzi.png');
    this.arrival = new DevilArrival(stage);
    this.offers(tickets, () => devils().tickets, tickets.m_add);
    this.click(fight, this.fight);
    this.listen(ResBefallBossHpMsg, this.tick);
    this.listen(ResTicketInfoMsg, this.tick);
    this.every(SECOND, this.tick);
  }

  override onDisplay() {
    this.arrival.playEffect();
  }

  override onRemove() {
    this.arrival.clearEffect();
  }

  override refresh() {
    const { face, name, strength, level, hp, time } = this.ui;
    // Has to be read before the reset below. If there is none, the id becomes 0n and the parts
    // that describe a devil are hidden, while the tickets stay.
    const devil = devils().getComingDevil();
    this.befallId = devil?.befallId ?? 0n;
    devils().resetComingDevil();
    for (const part of [face, name, strength, level, hp, time]) part.visible = !!devil;
    if (devil) {
      face.url = pictureOf(tables.getBossFaceImg(devil.befallId));
      name.text = tables.getBossName(devil.befallId);
      level.text = String(devil.bossLv);
      tables.setupBossLvTitle(devil.befallId, strength);
    }
    // Fills in the time and the hit points at once; they would otherwise show old values until the
    // timer's next second.
    this.tick();
  }

  private tick() {
    const { tickets, nextTicket, hp, time } = this.ui;
    drawTickets(tickets, nextTicket);
    // One that has gone has no time left.
    const left = millisecondToTimeStr(devils().getBossLeaveTime(this.befallId), true);
    time.ubb = `${ResPath.clockURL} [color=#00FF00]${left}[/color]`;
    const devil = devils().getDevilBoss(this.befallId);
    // The node may have dropped the devil while the dialog is open; the bar then keeps its last
    // state.
    if (devil) drawHp(hp, devil, Math.ceil);
  }

  private fight() {
    // Kept in a local, so that the steps after `onHideSelf` do not depend on a field of the closed
    // dialog.
    const { befallId } = this;
    tutorial.guide?.triggerGuideByCodeModel(GUIDE_FIGHT);
    this.onHideSelf();
    // Checked at the tap, as the devil may have left since it was announced.
    if (devils().isDevilOkOrTipsAndRemove(befallId)) tables.showDevilFightPage(befallId);
    else devils().resetComingDevil();
  }
}
