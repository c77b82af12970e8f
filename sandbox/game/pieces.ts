/*
 * Turns pieces into heroes, artifacts and skins, each kind with its own table of prices and
 * results. The handlers share one path: find the row of the piece, let payPieces check the count
 * and take the cost, and only then hand over what was made. payPieces turns down counts below 1
 * before it asks for payment.
 */
import { q_god_debris } from '../../src/data/config/godLookTables';
import { q_godartifact_debris } from '../../src/data/config/gods/godEquipTables';
import { q_god_rdebris } from '../../src/data/config/gods/godGrowthTables';
import { q_skin_debris } from '../../src/data/config/gods/godSkinProtoMgr';
import { GetNumArray, numberPairs } from '../../src/framework/utils/text';
import { ReqGodArtifactCompoundMsg, ResGodArtifactCompoundMsg } from '../../src/protocol/godEquip';
import {
  ReqComposeGodMsg,
  ReqComposeUniversalGodMsg,
  ReqGodSkinCompoundMsg,
  ResGodSkinCompoundMsg,
} from '../../src/protocol/gods';
import { ItemInfo } from '../../src/protocol/itemRecords';
import { GodSkinBean } from '../../src/protocol/roleRecords';
import { drawLot, welcome } from './boxes';
import { on, type Turn } from './handlers';
import { refuse } from './refuse';
import { giveSkin } from './skins';
import { give, pay } from './wallet';

// Making heroes, artifacts and skins of their pieces.

const payPieces = (turn: Turn, row: { q_id: number; q_needDebrisNum: number }, count: number) =>
  count >= 1 && pay(turn, `${row.q_id},${row.q_needDebrisNum}`, count);

on(ReqComposeGodMsg, (turn, { itemModelId, num }) => {
  const row = q_god_debris.get(itemModelId);
  // A row with a fixed q_godId yields that hero; where it is 0, a lot is drawn from q_proPreview.
  if (row && payPieces(turn, row, num))
    welcome(turn, num, () => row.q_godId || drawLot(turn, numberPairs(row.q_proPreview), 1)[0]);
});

on(ReqComposeUniversalGodMsg, (turn, { itemModelId, godModelId, num }) => {
  const row = q_god_rdebris.get(itemModelId);
  // The player names the hero he wants, so it must be on the row's list. This is checked before
  // paying, so a wrong choice costs nothing.
  if (!row || !GetNumArray(row.q_compondGodIds).includes(godModelId)) return refuse(turn);
  if (payPieces(turn, row, num)) welcome(turn, num, () => godModelId);
});

on(ReqGodArtifactCompoundMsg, (turn, { itemModelId, num: pieces }) => {
  const row = q_godartifact_debris.get(itemModelId);
  if (!row) return refuse(turn);
  // Here the request counts pieces, not artifacts: 7 pieces at 3 each make 2 and leave 1 unspent.
  // Too few give 0, which payPieces turns down.
  const num = Math.floor(pieces / row.q_needDebrisNum);
  if (!payPieces(turn, row, num)) return;
  give(turn, `${row.q_artifactId},${num}`, { shownBy: ResGodArtifactCompoundMsg });
  turn.send(new ResGodArtifactCompoundMsg({ items: [new ItemInfo({ itemModelId: row.q_artifactId, num })] }));
});

on(ReqGodSkinCompoundMsg, (turn, { itemQid, skincnt }) => {
  const row = q_skin_debris.get(itemQid);
  if (!row || !payPieces(turn, row, skincnt)) return;
  // The draws are made once and kept, so that the skins given and the skins told in the answer are
  // the same.
  const made = Array.from(
    { length: skincnt },
    () => row.q_directSkin || drawLot(turn, numberPairs(row.q_preview), 1)[0],
  );
  for (const skin of made) giveSkin(turn, skin);
  // Equal skins are not merged: two of a kind are two entries with `num` 1.
  turn.send(
    new ResGodSkinCompoundMsg({ godSkins: made.map(modelId => new GodSkinBean({ modelId, num: 1 })) }),
  );
});
