/** What the hall asks of the peak arena, which isn't built yet. */
export const PeakUtils = {
  ReqTopArenaInfo(): void {},
  GetPeriodIcon: (_period: number): string => '',
  GetLangText_113001: (_index: number): string => '',
};
