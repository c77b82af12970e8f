import { ResOpenFunPanelMsg } from '../../src/protocol/functionOpen';
import { playerButton } from './buttons';

// Dialogs that only the server opens.

for (const [title, funId, addParam] of [
  ['Ask for a name', 1001, ''],
  ['Tell who fights in the war of camps', 204, '1'],
  ['Tell of the final battle of camps', 204, '2'],
  ['Suggest binding the account', 14003, ''],
  ['Suggest joining the group', 14005, ''],
] as const)
  playerButton('Dialogs that the server opens', title, ({ send }) =>
    send(new ResOpenFunPanelMsg({ funId, addParam, panelFlg: 1 })),
  );
