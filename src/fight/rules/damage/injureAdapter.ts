import { clock } from '../../../platform/clock';
import { onFightReset } from '../../registry';
import { FightMessageHandler } from './fightMessageHandler';
import type { FightMessageParam } from './hitRecords';

const TICK_MS = 33;
const PER_TICK = 3;

/** The queue of strikes of all fights. It spreads a blow on many targets over several frames. */
export class InjureAdapter {
  private static readonly m_injureVOs: FightMessageParam[] = [];
  private static m_isUsingFramLoop = false;

  static readonly reliveTarget = FightMessageHandler.Instance.handleReliveMessage;

  static makeInjure(message: FightMessageParam) {
    InjureAdapter.m_injureVOs.push(message);
    if (InjureAdapter.m_isUsingFramLoop) return;
    InjureAdapter.m_isUsingFramLoop = true;
    clock.loop(TICK_MS, InjureAdapter, InjureAdapter.tick);
  }

  /** Forgets what waits, for a new run of the client. */
  static reset() {
    InjureAdapter.m_injureVOs.length = 0;
    InjureAdapter.m_isUsingFramLoop = false;
    clock.clearAll(InjureAdapter);
  }

  private static tick() {
    const waiting = InjureAdapter.m_injureVOs;
    if (!waiting.length) InjureAdapter.reset();
    for (let left = Math.min(waiting.length, PER_TICK); left > 0 && waiting.length; left--)
      FightMessageHandler.Instance.handleFightMessage(waiting.shift()!);
  }
}

onFightReset(InjureAdapter.reset);
