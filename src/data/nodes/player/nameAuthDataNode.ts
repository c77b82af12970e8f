import { running } from '../../../core/running';
import { GlobalProto } from '../../config/globalProto';
import { DataNode } from '../dataNode';

/** In hundredths of a currency unit. */
type PayLimit = readonly [once: number, month: number];

/** Whether a grown-up pays, and what a minor may spend. The rules themselves are the anti-addiction system's. */
export class NameAuthDataNode extends DataNode {
  init(): void {}

  get hasAuthed(): boolean {
    return !!this.system?.hasAuthed;
  }
  get mAge(): number {
    return this.system?.mAge ?? 0;
  }
  get adultAge(): number {
    return this.system?.adultAge ?? 18;
  }
  get rechargeMonth(): number {
    return this.system?.data?.rechargeMonth ?? 0;
  }
  get rechargeLimit16(): PayLimit {
    return limitBelow(16);
  }
  get rechargeLimit18(): PayLimit {
    return limitBelow(this.adultAge);
  }

  private get system() {
    return running.process?.antiAddictionSystem;
  }
}

function limitBelow(age: number): PayLimit {
  const { limitWeek, limitMonth } = GlobalProto.Instance._getPayLimitArr(age - 1);
  return [limitWeek, limitMonth];
}
