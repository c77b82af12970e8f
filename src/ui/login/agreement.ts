import { cfg, isOn } from '../../framework/cfg';
import { lang } from '../../framework/utils/lang';
import { UBB2HTML } from '../../framework/utils/markup';
import type { Component } from '../../platform/kit/component';
import { storage } from '../../platform/storage';
import type { TextField } from '../../platform/text/textField';
import { onTap } from '../framework/buttonEffects';
import type { LoginPanel } from './loginPanel';
import { TERMS } from './rulePanel';

/** 0 without an agreement, 1 with one to tick, 2 with a line that says that playing means consent. */
type Mode = 0 | 1 | 2;

const STORED = 'privacyPolicy';
const MARGIN = 4;

const key = (name: string) => `${name}${cfg.agreementRuleId ?? ''}`;

/** The line of the login screen about the terms of play, and its tick. The device remembers who has ticked it. */
export class Agreement {
  readonly mode: Mode;

  constructor(
    private readonly panel: LoginPanel,
    isZandro: boolean,
    openRule: (name: string) => void,
  ) {
    const { rule, newRule, consent } = panel.ui;
    this.mode = isZandro || !isOn(cfg.enableRule) ? 0 : Number(cfg.showRuleType) === 1 ? 2 : 1;
    rule.visible = false;
    newRule.visible = this.mode === 2;

    write(rule, lang(key('LoginAgreement')));
    write(newRule, lang(key('NewLoginAgreement')));
    write(consent.m_rule, `[url=${TERMS}]${lang('116')}[/url]`);
    for (const line of [rule, newRule, consent.m_rule]) line.m_font.on('link', openRule);
    for (const line of [rule, newRule]) line.x = (panel.view.width - line.width) / 2;
    this.initCheckPrivacyPolicy();
    onTap(rule.m_n0, () => this.onCheckPrivacyPolicy());
    onTap(consent.m_gou, () => {
      consent.m_gou.m_gou.visible = !consent.m_gou.m_gou.visible;
    });
  }

  /** The agreement to tick comes with the login. */
  show(): void {
    this.panel.ui.rule.visible = this.mode === 1;
  }

  hide(): void {
    this.panel.ui.rule.visible = false;
  }

  /** Whether nothing that is shown still waits for its tick. */
  get isAccepted(): boolean {
    const { rule, consent } = this.panel.ui;
    return (!rule.visible || rule.m_n1.visible) && (!consent.visible || consent.m_gou.m_gou.visible);
  }

  get isTicked(): boolean {
    return this.panel.ui.rule.m_n1.visible;
  }

  accept(isAccepted: boolean): void {
    this.panel.ui.rule.m_n1.visible = isAccepted;
    storage.store.setItem(STORED, isAccepted ? '1' : '0');
  }

  /** The rule to read first: the one that the agreement names before others. */
  get firstRule(): string | undefined {
    return /\[url=([^\]]+)\]/.exec(lang(key('LoginAgreement')))?.[1];
  }

  private initCheckPrivacyPolicy(): void {
    this.panel.ui.rule.m_n1.visible = storage.store.getItem(STORED) === '1';
  }

  private onCheckPrivacyPolicy(): void {
    this.accept(!this.panel.ui.rule.m_n1.visible);
  }
}

/** Makes the line as wide as its text. */
function write(line: Component & { readonly m_font: TextField }, markup: string): void {
  const font = line.m_font;
  font.html = UBB2HTML(markup);
  const width = font.textWidth + MARGIN;
  line.width = font.x + width;
  font.width = width;
}
