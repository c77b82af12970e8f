/** What the page that shows a sample asks for again and again. */
export interface LiveState {
  feature: string;
  sample: string;
  /** Grows with each build that has succeeded. */
  build: number;
  /** Why the last save couldn't be built. */
  fault: string;
}
