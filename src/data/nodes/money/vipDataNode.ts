/*
 * Keeps the server's last word on the VIP rewards, and whether the VIP page has been looked at.
 * The level and the show state go on to CharactorInfo, where other nodes read them.
 */
import { services } from '../../../framework/services';
import { ResMyPlayerInfoMsg, ResPlayerVipInfoMsg } from '../../../protocol/player';
import {
  ReqVipShowOpenMsg,
  ResRewardVipMsg,
  ResVipInfosMsg,
  ResVipShowOpenMsg,
} from '../../../protocol/recharge';
import { DataNode } from '../dataNode';

/** The player's VIP level and its rewards. */
export class VipDataNode extends DataNode {
  private infos?: ResVipInfosMsg;
  private _openVIP = false;

  init(): void {
    this.on(ResVipInfosMsg, infos => {
      this.infos = infos;
    });
    this.on(ResRewardVipMsg, ({ vip }) => {
      // The list grows in place, and a reward told twice is entered once. Before the first
      // ResVipInfosMsg there is no list to add to.
      if (this.infos && !this.infos.vips.includes(vip)) this.infos.vips.push(vip);
    });
    this.on(ResPlayerVipInfoMsg, ({ playerId, vipLv }) => {
      if (playerId !== services.data.CharactorInfo.personId) return;
      services.data.CharactorInfo.vipLv = vipLv;
      // The level stands in two places, which must change together.
      if (this.infos) this.infos.vip = vipLv;
    });
    this.onQuietly(ResVipShowOpenMsg, ({ showState }) => {
      services.data.CharactorInfo.vipShowState = showState;
    });
    this.onQuietly(ResMyPlayerInfoMsg, () => {
      // Goes through the setter, so that the red points follow if the page had been opened.
      this.openVIP = false;
    });
  }

  override getData(): ResVipInfosMsg | undefined {
    return this.infos;
  }

  /** Whether the player has looked at the VIP page since the login: its red point shows no more. */
  get openVIP(): boolean {
    return this._openVIP;
  }
  set openVIP(isOpen: boolean) {
    // Without a change nobody is notified.
    if (isOpen === this._openVIP) return;
    this._openVIP = isOpen;
    this.notify();
    services.data.RPData.UpdateNotify();
  }

  reqVipShowOpen(showState: number): void {
    this.send(new ReqVipShowOpenMsg({ showState }));
  }
}
