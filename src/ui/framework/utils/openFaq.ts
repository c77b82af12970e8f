import { AIHelp } from '../../../core/shell/aiHelp';
import { cfg } from '../../../framework/cfg';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { openDialog } from '../openDialog';

/** Opens the help: the outside service where the settings choose it and the page has it, else the game's own answers. */
export function OpenFAQ(): void {
  if (String(cfg.faqPlatform) === '1' && AIHelp.Instance.isPresent) AIHelp.Instance.init();
  else openDialog(DialogWindowType.FAQ);
}
