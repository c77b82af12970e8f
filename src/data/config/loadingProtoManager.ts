import { random } from '../../framework/random';
import { num, table, txt } from './table';

export const q_loading_tips = table(
  'q_loading_tips',
  { q_id: num, q_text: txt },
  { each: tip => tip.q_text !== '' },
);

export class LoadingProtoManager {
  static readonly Instance = new LoadingProtoManager();

  /** A tip for the loading screen. The first and the last come up half as often as the others. */
  get loadingTips(): string {
    const tips = q_loading_tips.values();
    return tips[Math.round(random() * (tips.length - 1))]?.q_text ?? '';
  }
}
