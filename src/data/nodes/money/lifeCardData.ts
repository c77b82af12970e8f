/** The card that is bought once and brings something every day. */
export class LifeCardData {
  private day = 1;
  private obtain = 0;
  private recharge = 0;

  setDay(day: number): void {
    this.day = day;
  }
  setObtain(obtain: number): void {
    this.obtain = obtain;
  }
  setRecharge(recharge: number): void {
    this.recharge = recharge;
  }

  /** For how many days the player has had it. */
  get getDay(): number {
    return this.day;
  }
  /** Whether today's rewards are taken. */
  get isObtain(): boolean {
    return this.obtain === 1;
  }
  get isRecharge(): boolean {
    return this.recharge === 1;
  }
}
