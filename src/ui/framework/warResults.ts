/** What a result window shows. There is one for the whole client, see `getWarResultVO`. */
export class WarResultVO {
  copyType = 0;
  /** The end panel as the server sent it. */
  serverMessageData: unknown = null;
  /** How much each fighter hurt and healed. */
  clientFightData: unknown = null;
  /** What the mode adds. */
  othersData: unknown = null;
  /** 1 fights the same again, 2 goes on to the next stage. */
  nextFightState = 0;
  isVideo = false;
  nextFightCD = 0;
  readonly fightDataDic = new Map<number, unknown>();
}
