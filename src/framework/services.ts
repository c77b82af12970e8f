/**
 * What lower layers ask of those above them, whose modules they must not import. Start-up fills the slots. A layer
 * that needs one more adds a line here, with `import type` where the real class is at hand.
 */
export interface Services {
  /** The settings and values of the running client. */
  config: {
    uid: string;
    token: string;
    /** The chosen server. */
    Server: { serverID: number; startTime: number } | null;
    TRY_RECONNECT_CNT: number;
    ios_pay_enabled: boolean;
  };
  /** The data nodes of the player, by their fixed numbers. */
  data: { getNode(id: number): unknown };
  /** The name of the state in which the client is: login, main city, a fight. */
  engineState: () => string;
  /** Hands a message to the UI system, such as 2 for a page or 5 for a dialog. */
  sendUIMsg: (code: number, first?: unknown, second?: unknown) => void;
}

/** Reading a slot that nobody has filled fails, and the error names it. */
export const services = new Proxy({} as Services, {
  get(slots, name) {
    if (name in slots) return slots[name as keyof Services];
    throw new Error(`The service "${String(name)}" is asked for before start-up has filled it`);
  },
});
