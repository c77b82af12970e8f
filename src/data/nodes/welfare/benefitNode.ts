import { GameUtils } from '../../../framework/utils/gameUtils';
import {
  ReqGetOnlineBenefitsMsg,
  ReqOnlineBenefitsMsg,
  ResGetOnlineBenefitsMsg,
  ResOnlineBenefitsMsg,
} from '../../../protocol/benefits';
import { DataNode } from '../dataNode';

/** Benefits for staying online, each with its cooldown. */
export class BenefitNode extends DataNode {
  private benefits: ResOnlineBenefitsMsg | undefined;
  /** Server time of their arrival. */
  private receivedAt = 0;

  init(): void {
    this.on(ResOnlineBenefitsMsg, benefits => {
      this.benefits = benefits.onlineTime >= 0 ? benefits : undefined;
      this.receivedAt = GameUtils.ServerTime;
    });
  }

  override getData(): ResOnlineBenefitsMsg | undefined {
    return this.benefits;
  }

  clickHandler(benefitId: number, callback?: (reply: ResGetOnlineBenefitsMsg) => void): void {
    this.ask(new ReqGetOnlineBenefitsMsg({ benefitId }), ResGetOnlineBenefitsMsg, callback);
    this.send(new ReqOnlineBenefitsMsg());
  }

  /** Whole seconds left of a cooldown; nothing for a benefit without one. When it is over, the server is asked. */
  cdString(benefitId: number): number | undefined {
    const cooldown = this.benefits?.onlineStatus.findLast(one => one.benefitId === benefitId)?.remainTime;
    if (!cooldown) return undefined;
    const left = Math.floor(cooldown - (GameUtils.ServerTime - this.receivedAt) / 1000);
    if (left > 0) return left;
    this.send(new ReqOnlineBenefitsMsg());
    return 0;
  }
}
