/*
 * Tests the product list, the texts of VIP rights, the VIP and recharge pages, and the dialog for
 * a first payment. Config tables are filled with small rows through given, so each expectation can
 * be worked out from the rows beside it. The page and dialog tests then send protocol messages
 * with tell and read the controls that were drawn. In those the order of opening, tapping and
 * telling is part of what is tested.
 */
import { expect, test, vi } from 'vitest';
import { given } from '../../../../test/given';
import { givenDialog } from '../../../../test/givenDialog';
import { givenPlayer } from '../../../../test/givenPlayer';
import { GameConfig } from '../../../core/gameConfig';
import { D3ModelVideo } from '../../../d3/ui/pages/d3ModelVideo';
import { q_recharge, q_speaker_gift } from '../../../data/config/moneyTables';
import { q_first_charge, q_first_charge_show } from '../../../data/config/reFirstManager';
import { q_vip, q_vip_text } from '../../../data/config/vipProtoManager';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { GameUtils } from '../../../framework/utils/gameUtils';
import type { Component } from '../../../platform/kit/component';
import type { View } from '../../../platform/kit/package';
import { stage } from '../../../platform/node';
import {
  RechargeInfoBean,
  ResFirstRechargeInfoMsg,
  ResGetFirstRechargeRewardIndexMsg,
  ResRechargeInfoMsg,
  ResVipInfosMsg,
} from '../../../protocol/recharge';
import { createCommand } from '../../framework/composite';
import { getDialogWindowVO } from '../../framework/descriptors';
import { PageArgsVO } from '../../framework/pageArgs';
import type { PageVip } from '../../packages/PageVip';
import { FirstRe } from './firstRe';
import { VipTab } from './parts';
import { rowInUse, visibleList } from './products';
import { ReczhargePage } from './reczhargePage';
import { VipPage } from './vipPage';
import { getDepictArray } from './vipTexts';

// Each case gives its name, the player's settings, the changes to GameConfig and the kinds
// expected before the speaker gift.
test.each([
  ['plainly', {}, {}, [1]],
  ['with cards that are bought', { cardType: '1' }, {}, [2, 1]],
  ['with cards that are subscribed to', { cardType: '2' }, {}, [1]],
  ['in review on iOS', { auditState: '1', moneyType: 'USD' }, { IS_IOS: true }, [11, 1]],
  ['in review, without a price', { auditState: '1', moneyType: 'EURO' }, { IS_IOS: true }, [1]],
  ['in review elsewhere', { auditState: '1', moneyType: 'USD' }, {}, [1]],
  ['with test payment', {}, { charge_test: true }, [100, 1]],
])('products are listed %s, and speaker gifts last', (_, settings, config, kinds) => {
  givenPlayer({}, { language: 'en', ...settings });
  // GameConfig is shared by the cases, so both flags are put back before a case sets its own.
  Object.assign(GameConfig, { IS_IOS: false, charge_test: false }, config);
  // The index is the negated kind, so larger kinds come first: 2 has index -2 and stands before 1
  // with -1. Kind 100 alone is not visible, which shows that charge_test decides about it. Only
  // the dollar column has a price, so the case with EURO finds 0 and drops kind 11.
  given(
    q_recharge,
    [1, 2, 11, 12, 100].map(kind => ({
      q_id: kind,
      q_type: kind,
      q_index: -kind,
      q_visible: Number(kind < 100),
      q_cost_dollar: 99,
    })),
  );
  // The gift names product 12, which is in the table but is not listed by itself in any of the
  // cases.
  given(q_speaker_gift, [{ q_id: 9, q_open: 1, q_type: 54, q_recharge_id: 12 }]);
  const listed = visibleList();
  expect(listed.map(product => product.q_type)).toEqual([...kinds, 54]);
  // Checks identity, not likeness: the gift must be laid over the table's own row.
  expect(rowInUse(listed.at(-1)!)).toBe(q_recharge.get(12));
  // The row keeps its q_id 12 and doesn't take the gift's 9, while the type changes from 12 to 54.
  expect(q_recharge.get(12)).toMatchObject({ q_id: 12, q_type: 54 });
});

test("a level's rights are filled from its row", () => {
  given(q_vip, [{ q_id: 1, q_hook_pro: 550, q_goldnum: '1,7;2,8', q_month_card_fra: '30,4' }]);
  // The three placeholders take their values in order: 550 is written as 5.5, q_goldnum gives 8
  // from the pair that starts with 2, and 30,4 gives 4. The second row is for level 11 and must
  // not be taken for level 1.
  given(q_vip_text, [
    {
      q_id: 1,
      q_vipLv: '0,1',
      q_text: '{0}% {1} {2}',
      q_value: 'q_hook_pro;q_goldnum,2;q_month_card_fra',
      q_ratio: 1,
    },
    { q_id: 2, q_vipLv: '11', q_text: 'of another level' },
  ]);
  expect(getDepictArray(1)).toEqual(['5.5% 8 4']);
});

// The last number is a position in the list, not a level. The permission names 0, 1 and 3, so
// level 3 is expected at position 2. Level 9 is not named and ends at position 2 as well, and
// level 2 ends at position 1.
test.each([
  ['one that the player may look at', 3, 2],
  ['a later one', 9, 2],
  ['one that the list leaves out', 2, 1],
])("a link to %s shows a level's rights, and no empty page", (_, wanted, shown) => {
  const { tell } = givenPlayer({ vipLv: 1 }, { language: 'en' });
  given(
    q_vip,
    [0, 1, 2, 3, 9].map(q_id => ({ q_id, q_display_permission: '0,1,3' })),
  );
  // The VIP information is there before the page is created, so the page can draw on its first
  // display.
  tell(new ResVipInfosMsg({ vip: 1 }));
  const page = createCommand(VipPage);
  stage.add(page.View!);
  page.performDisplay(null, new PageArgsVO(VipTab.vip, wanted));
  const { m_info, m_textList } = page.View as unknown as View<(typeof PageVip)['components']['VipPage']>;
  // The chosen cell is the first whose controller is not at 0. If none is, the result is -1 and
  // the test fails.
  const chosen = m_textList.children.findIndex(cell => (cell as Component).controller('c1')?.selectedIndex);
  expect([m_info.visible, chosen]).toEqual([true, shown]);
});

test('a month card that runs is not sold again', () => {
  const { tell } = givenPlayer({}, { language: 'en', cardType: '1' });
  given(q_recharge, [{ q_id: 201, q_type: 2, q_visible: 1 }]);
  // With no speaker gifts, the card's cell is the only one in the list.
  given(q_speaker_gift, []);
  const page = createCommand(ReczhargePage);
  stage.add(page.View!);
  // The cell is taken before the answer arrives, so the redraw must reach this same cell.
  const [cell] = (page.View as unknown as { m_ChargeList: { children: { m_button: { title: string } }[] } })
    .m_ChargeList.children;
  // End times count in seconds, so the server time is divided by 1000. The card runs for 60
  // seconds more.
  const expireTime = GameUtils.ServerTime / 1000 + 60;
  tell(new ResRechargeInfoMsg({ cardInfos: [new RechargeInfoBean({ modelId: 201, expireTime })] }));
  // Looks for the key that the page hands to lang, not for a translated text.
  expect(cell.m_button.title).toContain('hasbuyed');
});

test('the offer for a first payment comes back from the shop as it was left', () => {
  const { tell } = givenPlayer({}, { language: 'en' });
  given(q_first_charge, [{ q_id: 1, q_type: 1, q_reward_type: 1 }]);
  const { dialog, part, tap } = givenDialog(FirstRe, [2, 1]);
  const shown = () => [dialog.View?.controller('type')?.selectedIndex, part('n9').visible];
  tap('n7');
  // The same dialog object is put back and displayed again, not created anew, so what it kept from
  // the first opening counts.
  stage.add(dialog.View!);
  dialog.performDisplay(getDialogWindowVO(DialogWindowType.FirstRe));
  tell(new ResFirstRechargeInfoMsg());
  expect(shown()).toEqual([1, true]);
});

test('the offer for a first payment shows what is due, also to a player who was there before the answer', () => {
  const { tell } = givenPlayer({}, { language: 'en' });
  given(q_first_charge, [
    { q_id: 1, q_type: 1, q_reward_type: 1 },
    { q_id: 2, q_type: 2, q_reward_type: 1 },
  ]);
  const { dialog, tap } = givenDialog(FirstRe, null);
  // Both rows are named, but only 1 is among the ids already taken, which leaves the row of type 2
  // due.
  const answer = new ResFirstRechargeInfoMsg({ totalMoney: 99, qid1: 1, qid2: 2, gotIds: [1] });
  const shown = () => dialog.View?.controller('type')?.selectedIndex;
  tell(answer);
  expect(shown()).toBe(1);
  tap('n3');
  // The same answer comes a second time, after the player's tap, and must not lead away from what
  // the tap chose.
  tell(answer);
  expect(shown()).toBe(0);
});

test('it shows the hero of the rewards that the server has chosen', () => {
  const { data, tell } = givenPlayer({}, { language: 'en', firstChargeType: 1 });
  given(q_first_charge_show, [
    { q_id: 1, q_model_id: 'one' },
    { q_id: 2, q_model_id: 'two' },
  ]);
  // The loader is replaced, so nothing is loaded and the calls are only recorded.
  const models = vi.spyOn(D3ModelVideo.prototype, 'loadModel').mockReturnValue(undefined);
  data.RechargeNode.ReqFirstChargeType();
  givenDialog(FirstRe, null);
  // The reward index comes before the recharge information, after the dialog has opened with type
  // 1 from the settings.
  tell(new ResGetFirstRechargeRewardIndexMsg({ rewardIndex: 2 }), new ResFirstRechargeInfoMsg());
  // Holds the arguments of all calls in order, so a model loaded twice or too early would fail the
  // test too.
  expect(models.mock.calls.flat()).toEqual(['one', 'two']);
  // The spy sits on the shared prototype and would otherwise outlive this test.
  models.mockRestore();
});
