import { services } from '../../../framework/services';
import { pageListeners } from '../../common/guildWar/gvgUtils';

const guildWar = 1701;

/** Keeps the guild war's clock running while its page is open, and lets it ask for what is new. */
export function gvgListeners(): { dispose(): void } {
  const match = services.data.gvgMatch;
  const isOn = services.data.FuncOpenData.funcHasOpen(guildWar) && !!match?.canEnter;
  if (!isOn) return { dispose() {} };
  pageListeners.listen();
  match.startTimer();
  return {
    dispose() {
      pageListeners.stopListening();
      match.stopTimer();
    },
  };
}
