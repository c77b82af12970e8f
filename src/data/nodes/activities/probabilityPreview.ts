/** A god or an item, see `RewardType`, with its weight inside of its group. */
export interface ProbabilityItem {
  modelId: number;
  num: number;
  type: number;
  rate: number;
}

export interface ProbabilityGroup {
  index: number;
  /** In hundredths of a percent. */
  rate: number;
  quality: number;
  /** The sum of its items' weights. */
  allRate: number;
  items: ProbabilityItem[];
}

/** The chances of a draw whose prizes lie in groups. */
export class ProbabilityPreviewInfo {
  readonly groups: ProbabilityGroup[] = [];
}
