import { DialogWindowType } from '../src/framework/dialogTypes';
import { clock } from '../src/platform/clock';
import type { Component } from '../src/platform/kit/component';
import { type DisplayNode, stage } from '../src/platform/node';
import { pointer } from '../src/platform/pointer';
import { createCommand } from '../src/ui/framework/composite';
import { getDialogWindowVO } from '../src/ui/framework/descriptors';
import type { UIWndBase } from '../src/ui/framework/dialog';
import type { DialogWindowVO } from '../src/ui/framework/dialogVo';
import { offerAfterLogin } from '../src/ui/framework/system/offerAfterLogin';

offerAfterLogin();

/**
 * A dialog on the stage, opened with these arguments. Its parts are found by their names in the package:
 * `part('n43/closeBtn')`.
 */
export function givenDialog<D extends UIWndBase>(
  type: new () => D,
  args: Parameters<D['fill']>[0] | null = null,
  settings: Partial<DialogWindowVO> = {},
  onClose: () => void = () => {},
) {
  const dialog = createCommand(type);
  const view = dialog.View!;
  dialog.onHideByType = () => {
    view.removeSelf();
    onClose();
  };
  stage.add(view);
  dialog.performDisplay(Object.assign(getDialogWindowVO(DialogWindowType.AlertDialog), { args }, settings));

  const part = <T = Component>(path: string) =>
    path.split('/').reduce<DisplayNode>((node, name) => (node as Component).child(name)!, view) as T;
  /** Taps as a player does, who takes his time. */
  const tap = (path: string) => {
    clock.step(1000);
    pointer.click(part(path));
  };
  return { dialog, part, tap };
}
