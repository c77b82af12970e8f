/*
 * Plays effects in a running game whose loader is replaced, so that each effect is an empty sprite
 * that can be counted by name. Most effects are started by messages, as the game does it, and the
 * rest by calls on the manager. The parts of the first test share one manager and one list of
 * sprites, so what an earlier part leaves alive can show in a later one.
 */
import { expect, test, vi } from 'vitest';
import { play } from '../../../test/headless';
import { DisplayLayerManager } from '../../core/displayLayerManager';
import { UpdateCore } from '../../d3/core/updateCore';
import { Other3DResLoader } from '../../d3/res/other3DResLoader';
import { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { GameCenter } from '../../fight/entry/gameCenter';
import { DialogWindowType } from '../../framework/dialogTypes';
import { Message } from '../../framework/message';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { services } from '../../framework/services';
import { clock } from '../../platform/clock';
import { DisplayNode, stage } from '../../platform/node';
import { pointer } from '../../platform/pointer';
import { openDialog } from '../framework/openDialog';
import { UIEffectKind as Kind } from './effectKinds';
import { Drop2DItem, Fly2DItem } from './flying2DItems';
import { UIEffectManager } from './uiEffectManager';

test('effects over the pages', async () => {
  const player = await play({ account: 'veteran' });
  await services.loadViews('D3');
  const manager = UIEffectManager.Instance;
  manager.prepareRes();
  const send = (event: string, ...values: unknown[]) => MsgDispatcher.Instance.sendEvent(event, ...values);
  const loaded: Sprite3D[] = [];
  // `push` returns the new length, so one less is the index of the sprite just added. It arrives
  // within the call to `load`, which lets the checks below look for it without waiting.
  vi.spyOn(Other3DResLoader.Instance, 'load').mockImplementation((name, arrive) =>
    arrive(loaded[loaded.push(new Sprite3D(name)) - 1]),
  );
  // Destroyed sprites stay in `loaded`, so they have to be filtered out here.
  const alive = (name: string) => loaded.filter(effect => effect.name === name && !effect.destroyed);

  // each kind has its life
  for (const kind of [Kind.unlock, Kind.getReward, Kind.luckyCatNumber, Kind.twelveStars, 77])
    for (const x of [1, 2]) send(Message.Play_UIEffect, kind, x, 0, 3);
  await player.wait(3100);
  const names = ['UIEffect_UnLock', 'UIEffect_GetReward', 'UIEffect_LuckyCatNumber', 'UIEffect_12XingGong3'];
  // The x tells which of the two sprites is left. Unlock has ended by itself, the second reward
  // and the second stars have replaced the first, and the cat's numbers live side by side.
  expect(names.map(name => alive(name).map(effect => effect.position.x))).toEqual([[], [2], [1, 2], [2]]);
  for (const kind of [Kind.getReward, Kind.luckyCatNumber, Kind.twelveStars])
    send(Message.Delete_UIEffect, kind);
  expect(names.flatMap(alive)).toEqual([]);

  // one that has been deleted meanwhile doesn't come late
  vi.mocked(Other3DResLoader.Instance.load).mockImplementationOnce((name, arrive) => {
    // Sent from inside `load`, before the sprite is handed over, so the deletion falls between the
    // request and the arrival. Only this one load behaves so.
    send(Message.Delete_UIEffect, Kind.getReward);
    arrive(loaded[loaded.push(new Sprite3D(name)) - 1]);
  });
  send(Message.Play_UIEffect, Kind.getReward, 0, 0);
  expect(alive('UIEffect_GetReward')).toEqual([]);

  // one follows its cell
  const cell = stage.add(new DisplayNode());
  send(Message.Play_UIEffect, Kind.drawGrid, 0, 0, [cell, 0]);
  const [overCell] = alive('UIEffect_ChouKaS');
  await player.wait(100);
  // The place is brought up to date as frames pass, hence the wait before it. The comparison
  // allows for rounding in the quotient, -0.9375.
  expect(overCell.position.y).toBeCloseTo(-60 / 64);
  cell.visible = false;
  await player.wait(100);
  // Hiding the cell must switch its effect off too, though nobody has sent a message to delete it.
  expect(overCell.active).toBe(false);

  // a mask that is taken over still tells its first caller, and the layer ends where it was
  const layer = DisplayLayerManager.Instance.layer_UI3DEffect;
  const heard: string[] = [];
  const cover = (who: string, order: number) =>
    manager.showHookSceneMask(
      false,
      () => heard.push(`${who} black`),
      () => heard.push(`${who} end`),
      order,
    );
  cover('a', 5);
  // Starts while the first mask is still running, and asks for another order of the layer.
  cover('b', 99999);
  await player.wait(400);
  // The first caller hears both of its calls before the second hears its first, so nobody waits
  // for a mask that has been taken over. The layer now has the order of the second.
  expect([heard.join(), layer.sortingOrder]).toEqual(['a black,a end,b black', 99999]);
  await player.wait(1000);
  // The fourth entry is the end of the second mask. The layer returns to its own 22222 and not to
  // 5, which is what the second mask found when it took over.
  expect([heard.length, layer.sortingOrder]).toEqual([4, 22222]);

  // idle earnings rain as their window closes, and every item arrives, also in long frames
  const flying = () => UpdateCore.Instance.getList(10).filter(member => member instanceof Fly2DItem).length;
  const diamonds = [{ itemModelId: -2, num: 5 }];
  openDialog(DialogWindowType.GetGiftTip, diamonds, { others: 'hookreward_60', isModal: true });
  await player.wait(1000);
  // The tap closes the window, which sets off the rain.
  pointer.tap(10, 10);
  await player.wait(500);
  expect(flying()).toBe(90);
  // Each step is a frame of 250 ms, of which a flying item counts 100. An item that starts at -1
  // has a speed of -1 + 50 × 0.06 = 2 after 50 frames and moves up to 200 units at once, far more
  // than the 50 that count as arrival. It would leap over its target if passing it did not count
  // as well.
  for (let frame = 0; frame < 70; frame++) clock.step(250);
  // An empty list alone would not show that the items arrived, so a light from their arrival has
  // to be there too.
  expect([flying(), alive('UIEffect_DropItemLight').length > 0]).toEqual([0, true]);

  manager.playFireworks();
  expect(alive('Effect_trojanFireworksx3')).toHaveLength(1);
});

test('what the road has thrown does not fly through the fight with its boss', async () => {
  const player = await play({ account: 'veteran' });
  await player.taps('Fight');
  const flying = async () => {
    UIEffectManager.Instance.player2DUIGoldEffect(300, 300);
    await player.wait(50);
    return UpdateCore.Instance.getList(10).filter(member => member instanceof Drop2DItem).length > 0;
  };
  // Shows first that a throw on the road does leave an item in the air. Without this, the last
  // check would also hold if nothing were ever thrown.
  expect(await flying()).toBe(true);
  await player.taps('bossButton', 'fight');
  await player.until(() => GameCenter.hookFight?.m_fightingBoss, 'the boss');
  await player.wait(1000);
  // `Drop2DItem` ends itself at its next update once the box is not shown, so the 50 ms inside
  // `flying` are enough for it to be gone.
  expect(await flying()).toBe(false);
});
