import { GameConfig } from '../../core/gameConfig';
import { random } from '../../framework/random';
import { lang } from '../../framework/utils/lang';
import { LocalStorge } from '../../framework/utils/localStorge';
import { SkinShape } from '../../platform/kit/skins';
import { storage } from '../../platform/storage';
import { onPress } from '../framework/buttonEffects';
import type { LoginPanel } from './loginPanel';

/** So many names that no two guests draw the same, and nobody guesses another's: whoever has it plays the account. */
const GUESTS = 36 ** 10;

/** Where no shell proves who plays, the player types a name: the account. */
export class DeveloperLogin {
  constructor(
    private readonly fields: LoginPanel['ui']['account'],
    private readonly onAccount: () => void,
    private readonly onServer: (id: number) => void,
  ) {
    const back = fields.add(new SkinShape(), 0);
    back.skin = 'toast';
    back.setSize(fields.width, fields.height);
    fields.m_sTitle.text = lang('serverNumber');
    fields.m_Account.on('blur', () => this.AccountChange());
    fields.m_serverid.on('blur', () => this.serverChange());
    const { m_title, m_names, m_note } = fields.m_recent;
    m_title.text = lang('recentAccounts');
    m_note.text = lang('nothingKept');
    m_names.rows((name: string, row) => {
      row.title = name;
      onPress(row, () => {
        fields.m_Account.text = name;
        this.AccountChange();
      });
    });
  }

  /** Begins with the name of the last time; whoever comes first gets one. */
  SetAccount(): void {
    LocalStorge.UID ||= `guest${Math.floor(random() * GUESTS).toString(36)}`;
    GameConfig.uid = this.fields.m_Account.text = LocalStorge.UID;
    this.showRecent();
  }

  /** A guest's name stands nowhere else, so whoever plays as somebody else finds it here again. */
  private showRecent(): void {
    const { m_recent } = this.fields;
    const { m_title, m_names, m_note } = m_recent;
    const others = LocalStorge.accounts.filter(name => name !== GameConfig.uid);
    const isForgotten = !!storage.store.isFleeting?.('uid');
    m_names.items = isForgotten ? [] : others;
    m_note.visible = isForgotten;
    m_title.visible = !isForgotten;
    m_recent.visible = isForgotten || others.length > 0;
  }

  askForName(): void {
    this.fields.m_Account.focus();
  }

  private AccountChange(): void {
    const name = this.fields.m_Account.text.trim();
    if (name === GameConfig.uid) return;
    GameConfig.uid = LocalStorge.UID = name;
    this.showRecent();
    if (name) this.onAccount();
  }

  private serverChange(): void {
    const id = Number(this.fields.m_serverid.text);
    if (id && id !== GameConfig.Server?.serverID) this.onServer(id);
  }
}
