/*
 * Keeps at most one of three panels over the login screen and creates each when it is first
 * needed. A show method called with `true` first hides the other two by calling them with `false`,
 * then puts its own panel into `parent`. Hiding leaves the instance in its field, so the next
 * opening uses it again with what it already holds.
 */
import { askServerList, type KnownServer, type Notice } from '../../core/login/loginServer';
import { cfg } from '../../framework/cfg';
import type { Component } from '../../platform/kit/component';
import { NoticeCtrl } from './noticeCtrl';
import { RulePanel } from './rulePanel';
import { ServerListCtrl } from './serverListCtrl';

/** What lies over the login screen: the news, the rules or all servers. Each hides the others. */
export class OpenPanels {
  private noticeCtrl?: NoticeCtrl;
  private RulePanel?: RulePanel;
  private serverCtrl?: ServerListCtrl;

  constructor(private readonly parent: Component) {}

  showNotice(show: boolean, known: readonly Notice[] = []): void {
    // Any `auditState` but 0 turns a request to show into one to hide, and the other panels stay
    // as they are. `String` makes the number 0 and the text '0' count alike.
    if (!show || String(cfg.auditState) !== '0') {
      this.noticeCtrl?.onRemove();
      return;
    }
    this.showServerList(false);
    this.showRule(false);
    // `known` reaches the panel only when this call creates it.
    this.noticeCtrl ??= NoticeCtrl.create(known);
    this.noticeCtrl.onHttpRequest();
    this.noticeCtrl.open(this.parent);
  }

  /** `onAnswer` hears whether the player agrees, where the panel asks. */
  showRule(show: boolean, name = '', onAnswer: (agrees: boolean) => void = () => {}): void {
    if (!show) {
      this.RulePanel?.View?.removeSelf();
      return;
    }
    this.showNotice(false);
    this.showServerList(false);
    this.RulePanel ??= RulePanel.create();
    // Set at each opening because the panel is reused; otherwise the answer would go to the caller
    // before.
    this.RulePanel.onAnswer = onAnswer;
    this.RulePanel.showRule(this.parent, name);
  }

  /** `recent` are the servers on which the player has a role. */
  showServerList(show: boolean, recent: readonly KnownServer[] = []): void {
    if (!show) {
      this.serverCtrl?.View?.removeSelf();
      return;
    }
    this.showNotice(false);
    this.showRule(false);
    const list = (this.serverCtrl ??= ServerListCtrl.create());
    list.open(this.parent);
    askServerList(result => {
      // The list is already open while the request runs, so it may have been disposed before the
      // answer comes.
      if (list.isDispose) return;
      list.onHttpRequest(recent, result);
      if (list._areaKeys.length) list.showEntryEffect();
    });
  }

  get isOpen(): boolean {
    return this.all.some(panel => panel?.hasParent);
  }

  closeAll(): void {
    this.showNotice(false);
    this.showRule(false);
    this.showServerList(false);
  }

  fit(): void {
    for (const panel of this.all) if (panel?.hasParent) panel.fit();
  }

  dispose(): void {
    for (const panel of this.all) panel?.dispose();
  }

  private get all() {
    return [this.noticeCtrl, this.RulePanel, this.serverCtrl];
  }
}
