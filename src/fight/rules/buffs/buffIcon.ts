/** What a buff shows on its carrier's hit-point bar. */
export class BuffIcon {
  constructor(
    private readonly m_mvName: string,
    private readonly m_overlap: number,
  ) {}

  getMVName(): string {
    return this.m_mvName;
  }

  getOverlap(): number {
    return this.m_overlap;
  }

  onDelete() {}
}
