import { MessageRegPool } from './core/connection/messageRegPool';
import { translateMessages } from './core/translateMessages';
import { DataSystem } from './data/dataSystem';
import { offerPrices } from './data/offerPrices';
import { ownTexts } from './data/ownTexts';
import { offerFights } from './fight';
import { inflate } from './framework/inflate';
import { services } from './framework/services';
import { offerGameUI } from './ui/game';
import { offerFightScreen } from './ui/offerFightScreen';

/** Brings what the login screen does without. Runs once, before the client connects to a game server. */
export function offerGame(): void {
  MessageRegPool.Instance;
  translateMessages();
  services.texts.bringAlong(ownTexts);
  offerPrices();
  services.inflate = inflate;
  services.data = new DataSystem();
  offerFights();
  offerFightScreen();
  offerGameUI();
}
