import { fights } from '../../../core/fights';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { clock } from '../../../platform/clock';
import { q_funcopen } from '../../config/qFuncopenProtoManger';

const ANNOUNCED = 1;

/** Announces functions that have just opened, one after another, as soon as nothing else holds the player. */
export class NewFunctions {
  /** Those that need the lowest level come first. */
  newOpenFuncList: number[] = [];

  constructor(private readonly isShielded: (functionId: number) => boolean) {
    MsgDispatcher.Instance.addListener(Message.RESET_CHECK_OPEN_TIME, this, this.waitAnew);
  }

  add(id: number): void {
    if (q_funcopen.get(id)?.q_opendoor !== ANNOUNCED || this.newOpenFuncList.includes(id)) return;
    this.newOpenFuncList.push(id);
    this.newOpenFuncList.sort((a, b) => levelOf(a) - levelOf(b));
    clock.frameOnce(1, this, this.start);
  }

  clear(): void {
    this.newOpenFuncList = [];
  }

  readonly start = (): void => {
    if (!clock.has(this, this.showNext)) clock.loop(1000, this, this.showNext);
  };

  private waitAnew(): void {
    if (clock.has(this, this.showNext)) clock.loop(1000, this, this.showNext);
  }

  private showNext(): void {
    if (!this.newOpenFuncList.length) {
      clock.clear(this, this.showNext);
      return;
    }
    if (isBusy()) return;
    const id = this.newOpenFuncList.shift()!;
    if (this.isShielded(id)) return;
    clock.clear(this, this.showNext);
    services.windows.openNewFuncDlg(q_funcopen.get(id)!, this.start);
  }
}

const levelOf = (id: number) => q_funcopen.get(id)?.q_needlv ?? 0;

const isBusy = () =>
  !services.uiState.isMainAndGuideInited ||
  // A talk is no dialog, and would stand over the announcement.
  services.isGuiding() ||
  !!fights.center?.tempFight ||
  !!fights.center?.hookFight?.m_fightingBoss ||
  services.uiSystem.getOpeningDialogs().length > 0;
