import { WordBossProtoManager } from '../../../data/config/copies/wordBossProtoManager';
import { ReqWorldBossPanelInfoMsg, ResWorldBossPanelInfoMsg } from '../../../protocol/worldBoss';
import type { Composite } from '../../framework/composite';
import type { PageArgsVO } from '../../framework/pageArgs';
import { TabbedPage } from '../../framework/pages/tabbedPage';

export class Page_BossCopy extends TabbedPage {
  protected tabName = (index: number) => ['WorldBoss'][index];

  /** The player's challenges are asked for at each opening, when the tab is there to hear of them. */
  protected override feed(tab: Composite, _args: PageArgsVO | null, _index: number, opens: boolean): void {
    if (!opens) return;
    const qids = WordBossProtoManager.Instance.Protos.values().map((_, i) => i + 1);
    this.request(new ReqWorldBossPanelInfoMsg({ qids }), ResWorldBossPanelInfoMsg, reply =>
      tab.performDisplay(reply),
    );
  }
}
