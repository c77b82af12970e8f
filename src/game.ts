import { MessageRegPool } from './core/connection/messageRegPool';
import { translateMessages } from './core/translateMessages';
import { DataSystem } from './data/dataSystem';
import { services } from './framework/services';
import { offerGameUI } from './ui/game';

/** Brings what the login screen does without. Runs once, before the client connects to a game server. */
export function offerGame(): void {
  MessageRegPool.Instance;
  translateMessages();
  services.data = new DataSystem();
  offerGameUI();
}
