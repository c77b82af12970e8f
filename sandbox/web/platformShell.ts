/*
 * Makes operations for `window.native` that stand in for a platform's dialogs. The client passes
 * the name of a global function as `answer`, and details as JSON text. Some operations call that
 * function at once, others only show a line through the overlay, and the profile button answers
 * when clicked.
 */
import type { Overlay } from './overlay';

/**
 * What outside platforms add to the shell. The player shares, watches and allows everything at once; what would leave
 * the game only shows a line. Runs in the page, so it may use nothing but its arguments.
 */
export function makePlatformShell(page: Record<string, (answer: string) => void>, { put, tell }: Overlay) {
  // Shared by showing and hiding, so that one button at most is on the page.
  let platformButton: HTMLElement | undefined;

  // The answer comes in the same call as the line, without waiting for the player.
  const agree = (english: string, russian: string) => (answer: string) => {
    tell(english, russian);
    page[answer]('1');
  };

  return {
    SdkShowRewardedAd: agree('An advert would play here.', 'Здесь была бы реклама.'),
    SdkShareMessage: agree('Shared with your friends.', 'Друзья об этом узнали.'),
    SdkAuthorize: agree('The game may see your profile.', 'Игра может видеть ваш профиль.'),
    ChannelShare: agree('Shared with your friends.', 'Друзья об этом узнали.'),
    ChannelBind: agree('Your account is bound.', 'Аккаунт привязан.'),
    ChannelLike: () => tell('You like the game.', 'Игра вам нравится.'),
    ChannelLine: () => tell('The VIP line would open here.', 'Здесь открылась бы линия VIP.'),
    SdkOpenFacebook: () => tell("The game's page would open here.", 'Здесь открылась бы страница игры.'),
    SdkOpenDiscord: () =>
      tell("The game's community would open here.", 'Здесь открылось бы сообщество игры.'),
    SdkOpenBlueVip: () => tell('The membership would be sold here.', 'Здесь продавалась бы подписка.'),
    SdkLoadSubscription: () =>
      tell("The store's list of subscriptions would open here.", 'Здесь открылся бы список подписок.'),
    SdkRestoreSubscription: () => tell('There is nothing to restore.', 'Восстанавливать нечего.'),
    SdkSubscribe(answer: string, offer: string) {
      const { tmplIds } = JSON.parse(offer) as { tmplIds: string[] };
      // For the ids "a" and "b" the answer is {"a":"accept","b":"accept"}.
      page[answer](JSON.stringify(Object.fromEntries(tmplIds.map(id => [id, 'accept']))));
    },
    SdkShowUserInfoBtn(answer: string, wanted: string) {
      const { text, x, y, width, height, screenWidth } = JSON.parse(wanted);
      const game = globalThis.document?.querySelector('canvas')?.getBoundingClientRect();
      if (!game) return;
      // The client measures in its own units, `screenWidth` of them across the canvas. With a
      // canvas 400 pixels wide and a `screenWidth` of 800, the scale is 0.5, so x = 200 lies 100
      // pixels from the canvas's left edge. Heights use the same scale.
      const scale = game.width / screenWidth;
      const place = `left:${game.left + x * scale}px;top:${game.top + y * scale}px;width:${width * scale}px;height:${height * scale}px`;
      // `put` always appends, so without this an earlier button would stay beneath the new one.
      platformButton?.remove();
      platformButton = put('button', text, `background:#2f9e55;${place}`);
      platformButton?.addEventListener('click', () => page[answer]?.('1'));
    },
    SdkHideUserInfoBtn: () => platformButton?.remove(),
  };
}
