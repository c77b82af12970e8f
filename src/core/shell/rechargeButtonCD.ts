import { clock } from '../../platform/clock';

/** How long the player must wait between two payments, in whole seconds. */
export class RechargeButtonCD {
  m_cd = 0;

  setCD(seconds: number): void {
    if (seconds <= 0) return;
    this.m_cd = seconds;
    clock.loop(1000, this, this.tick);
  }

  getCD(): number {
    return this.m_cd;
  }

  removeCD(): void {
    this.m_cd = 0;
  }

  private tick(): void {
    this.m_cd = Math.max(this.m_cd - 1, 0);
    if (!this.m_cd) clock.clear(this, this.tick);
  }
}
