import { DialogWindowType } from '../../../framework/dialogTypes';
import { Dictionary } from '../../../framework/dictionary';
import { createCommand } from '../composite';
import type { UIWndBase } from '../dialog';
import type { DialogWindowVO } from '../dialogVo';
import { neighbours } from '../neighbours';
import { dialogs, warResults } from '../registry';
import { WarResultVO } from '../warResults';

const { WarResultCmd } = DialogWindowType;

const warResultName = (copyType: number): string => neighbours.warResultName?.(copyType) ?? '';

/** Makes the object of each dialog type at its first opening, and keeps it for the player's next. */
export class DialogKeyToCMD {
  readonly dic = new Dictionary<number, UIWndBase>();

  /** Nothing when no class is registered for the type, or when it isn't loaded yet. */
  getCmdByType({ type, args }: DialogWindowVO): UIWndBase | undefined {
    if (type === WarResultCmd && args instanceof WarResultVO) return this.getWarResultCmd(args, type);
    return this.living(type) ?? this.make(type, dialogs.get(type));
  }

  getWarResultCmd({ copyType }: WarResultVO, type: number): UIWndBase | undefined {
    return this.living(type) ?? this.make(type, warResults.get(warResultName(copyType)) ?? dialogs.get(type));
  }

  removeCmdByType(type: number): void {
    this.dic.remove(type);
  }

  /** An object that isn't kept any more ends with its showing, as the one of a result does. */
  keeps(command: UIWndBase): boolean {
    return this.dic.values().includes(command);
  }

  forgetAll(): void {
    for (const command of this.dic.values()) if (!command.hasParent) command.dispose();
    this.dic.clear();
  }

  /** Loads the class that an opening needs. */
  static async load({ type, args }: DialogWindowVO): Promise<void> {
    if (type === WarResultCmd && args instanceof WarResultVO) {
      await warResults.load(warResultName(args.copyType));
    }
    await dialogs.load(type);
  }

  /** Whether an opening can go on at once. */
  static isLoaded({ type, args }: DialogWindowVO): boolean {
    const result = type === WarResultCmd && args instanceof WarResultVO && warResultName(args.copyType);
    if (result && warResults.has(result) && !warResults.get(result)) return false;
    return !dialogs.has(type) || !!dialogs.get(type);
  }

  private living(type: number): UIWndBase | undefined {
    const command = this.dic.get(type);
    return command?.View && !command.isDispose ? command : undefined;
  }

  private make(type: number, dialogClass: (new () => UIWndBase) | undefined): UIWndBase | undefined {
    if (!dialogClass) return undefined;
    const command = createCommand(dialogClass);
    command.dialogType = type;
    this.dic.set(type, command);
    return command;
  }
}
