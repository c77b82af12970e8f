/*
 * Pops up a single red packet and asks the server for a share of it when tapped. The packet itself
 * is the dialog's args: fill draws it and sets the timer for its end, the tap sends it to
 * GuildNode, and hasGone looks it up by its redId. The view grows in when displayed, and those
 * tweens are stopped on removal.
 */
import { PAID_PACKET, q_red_envelopes } from '../../../../data/config/guild/guildPkgManager';
import { Message } from '../../../../framework/message';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { GetNumArray } from '../../../../framework/utils/text';
import { stopTweens, tween } from '../../../../platform/tween';
import type { GuildRedPacketBean } from '../../../../protocol/guildHelp';
import { onTap } from '../../../framework/buttonEffects';
import { dialog } from '../../../framework/dialog';
import { layout } from '../../../framework/layout';
import { CommonCom } from '../../../packages/CommonCom';
import { drawAmount, greetingOf, packetPicture, senderLine } from './packetParts';

const View = layout(CommonCom, 'RedPkgTip', {
  back: 'm_n0',
  icon: 'm_n2',
  sender: 'm_n8',
  greeting: 'm_n9',
  amount: 'm_n10',
  shares: 'm_shares',
  hint: 'm_hint',
});

/** A red packet that waits for a tap. It goes when it expires, or has been opened. */
export class RedPkgTipDialog extends dialog(View) {
  override readonly renewal = 'goesOn';
  override onTapBeside = () => this.onHideSelf();

  override initLogic() {
    this.ui.hint.text = lang('guildGrab');
    // The answer to the tap may have been lost with the connection.
    this.closeWhenGone(Message.GUILD_REDPKG_UPDATE);
    // The whole view takes the tap, not just a button.
    onTap(this.View!, () => {
      this.playBtnSound();
      // Only an exact true in others is passed on as true. A missing value counts as false.
      services.data.GuildNode.ReqGuildRedReceive(this.args, this.dataVO?.others === true);
    });
  }

  override hasGone() {
    return services.data.GuildNode.pkgIsGeted(this.args.redId);
  }

  override onDisplay() {
    const view = this.View!;
    // With the pivot in the middle the view grows from its centre instead of from a corner.
    view.setPivot(0.5, 0.5);
    view.setScale(0);
    tween(view, { scaleX: 1.1, scaleY: 1.1 }, 180);
    // Waits out the 180 of the first tween, then settles from 1.1 back to full size.
    this.later(180, () => tween(view, { scaleX: 1, scaleY: 1 }, 100));
  }

  override onRemove() {
    // A removal during the animation would otherwise leave a tween running on the view.
    stopTweens(this.View!);
  }

  override fill(packet: GuildRedPacketBean) {
    const { back, icon, sender, greeting, amount, shares } = this.ui;
    const model = q_red_envelopes.get(packet.modelId);
    const left = services.data.GuildNode.getDisTime(packet);
    // A packet whose model is unknown gets the picture of a paid one.
    back.url = packetPicture((model?.q_type ?? PAID_PACKET) === PAID_PACKET);
    sender.text = senderLine(packet);
    greeting.ubb = greetingOf(model, packet.taskId);
    drawAmount(icon, amount, GetNumArray(model?.q_red_envelopes), this.View!.width / 2);
    shares.text = model ? lang('guildPacketShares', model.q_num) : '';
    // The timer is set only for a time above 0.
    if (left > 0) this.later(left, this.onHideSelf);
  }
}
