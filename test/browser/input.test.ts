/*
 * Drives one page with real mouse, keyboard and input-method events and checks what its stage
 * makes of them. The page keeps one scene, with a text field and a button whose touches are noted
 * in `told`. The tests share its state and build on one another: window size, field settings and
 * unfinished writing pass from one to the next. A test that provokes an error must empty
 * `open.errors`, or a later check for none fails.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { soundFile } from '../../sandbox/sound';
import { type OpenPage, openPage } from './chromium';

let open: OpenPage;

// Half the design's size, so that places on the page are not those on the stage.
beforeAll(async () => {
  open = await openPage('test/browser/scenes.html', 360, 640);
  await open.page.waitForFunction('window.show');
  await open.page.evaluate(`show('form')`);
});
afterAll(() => open.close());

test('touches and the wheel reach the stage in its own units', async () => {
  const { page } = open;
  // Twice 60 and 110 is 120 and 220, inside the button, which covers 100 to 200 across and 200 to
  // 300 down. The wheel's 30 isn't doubled.
  await page.mouse.click(60, 110);
  await page.mouse.wheel(0, 30);
  await page.waitForFunction('told.length === 4');
  expect(await page.evaluate('told')).toEqual([
    'press 120 220 0',
    'release 120 220 0',
    'click 120 220 0',
    'wheel 120 220 30',
  ]);
});

test('after a touch sounds play, and each tells its end, a broken one too', async () => {
  const play = (url: string) =>
    open.page.evaluate(`new Promise(end => SoundManager.playSound('${url}', () => end('over')))`);
  const sound = Buffer.from(soundFile('button')).toString('base64');
  expect(await play(`data:audio/flac;base64,${sound}`)).toBe('over');
  expect(open.errors).toEqual([]);
  expect(await play('data:audio/wav;base64,AAAA')).toBe('over');
  expect(open.errors.splice(0)).toEqual([expect.stringContaining("Sound can't be played")]);
});

test('the player writes into a field of the stage with the browser’s own input', async () => {
  const { page } = open;
  await page.mouse.click(60, 60);
  const input = page.locator('input');
  expect(await input.boundingBox()).toEqual({ x: 50, y: 50, width: 200, height: 20 });
  await page.keyboard.type('Osiris');
  // `maxLength` is 5, so the last letter of 'Osiris' is dropped.
  expect(await page.evaluate('[field.text, field.focused]')).toEqual(['Osiri', true]);
  await page.keyboard.press('Enter');
  expect(await page.evaluate('[field.text, field.focused]')).toEqual(['Osiri', false]);
  expect(await input.count()).toBe(0);
  expect(open.errors).toEqual([]);
});

test('the stage keeps its size under a keyboard, and follows a window that changes while the player writes', async () => {
  const { page } = open;
  const height = () => page.evaluate('stage.height');
  await page.mouse.click(60, 60);
  await page.setViewportSize({ width: 360, height: 700 });
  await expect.poll(height).toBe(1400);
  await page.setViewportSize({ width: 360, height: 640 });
  // While the field is written into, the smaller height must not reach the stage. No change can be
  // polled for, so the pause gives a wrong one time to show.
  await page.waitForTimeout(300);
  expect(await height()).toBe(1400);
  // Leaving the field lets the stage follow the window again: 640 × 2 = 1280.
  await page.keyboard.press('Enter');
  await expect.poll(height, { timeout: 5000 }).toBe(1280);
});

test('words of several keys come whole into a field, also when a press elsewhere ends them', async () => {
  const { page } = open;
  const keyboard = await page.context().newCDPSession(page);
  const compose = (text: string) =>
    keyboard.send('Input.imeSetComposition', {
      text,
      selectionStart: text.length,
      selectionEnd: text.length,
    });
  await page.evaluate(`field.text = '神'`);
  await page.mouse.click(60, 60);
  // Six characters are more than the field's limit of 5, but they aren't its text yet; what is
  // committed next makes just three.
  await compose('ni hao');
  expect(await page.evaluate('field.text')).toBe('神');
  await keyboard.send('Input.insertText', { text: '你好' });
  expect(await page.evaluate('field.text')).toBe('神你好');
  await compose('한');
  // Stage point 120, 500 lies below the field and the button; losing the focus must commit the
  // open syllable.
  await page.mouse.click(60, 250);
  expect(await page.evaluate('[field.text, field.focused]')).toEqual(['神你好한', false]);
});

test('a field that code has emptied while it is written into is empty', async () => {
  const { page } = open;
  await page.mouse.click(60, 60);
  await page.evaluate(`field.text = ''`);
  // Without this wait the letter could land behind the old text still in the element.
  await page.waitForFunction(`document.querySelector('input').value === ''`);
  await page.keyboard.type('a');
  expect(await page.evaluate('field.text')).toBe('a');
});

test('the game goes on while its page is hidden, and knows by the next frame that it is seen again', async () => {
  const { page } = open;
  const now = (): Promise<number> => page.evaluate('clock.now');
  // Holds back the next frame that the page asks for, as a hidden page gets none. The real
  // function is put back at once, and the timeout lets the asking code finish first.
  await page.evaluate(`new Promise(hidden => {
    const ask = requestAnimationFrame;
    window.requestAnimationFrame = frame => {
      window.comeBack = () => ask(frame);
      window.requestAnimationFrame = ask;
      setTimeout(hidden);
    };
  })`);
  await page.evaluate(`{
    Object.defineProperty(document, 'visibilityState', { value: 'hidden' });
    document.dispatchEvent(new Event('visibilitychange'));
  }`);
  const hiddenAt = await now();
  await expect.poll(now, { timeout: 5000 }).toBeGreaterThan(hiddenAt + 900);
  expect(await page.evaluate('stage.pageVisible')).toBe(false);
  // `visibilityState` still says 'hidden' and no event is sent, so the frame alone must tell the
  // stage that it is seen.
  await page.evaluate('comeBack()');
  await page.waitForFunction('stage.pageVisible');
});

test('lines that the player writes stand in the middle of their field, and more than fit are scrolled whole', async () => {
  const { page } = open;
  // The test of the emptied field left it being written into; after the blur, the next click opens
  // it with the new settings.
  await page.evaluate('field.blur()');
  await page.evaluate(
    `Object.assign(field, { text: 'Hello', wordWrap: true, valign: 'middle', fontSize: 20, height: 60, maxLength: 0 })`,
  );
  await page.mouse.click(60, 60);
  /** Room above, the lines' height, and how far a line is cut. */
  const lines = () =>
    page.evaluate(`{
      const { clientTop, clientHeight, scrollTop } = document.querySelector('textarea');
      [clientTop, clientHeight, scrollTop % 24];
    }`);
  // One line of 24 in a height of 60 leaves 36, half of it above: 18.
  await expect.poll(lines).toEqual([18, 24, 0]);
  await page.keyboard.type(
    ', and a very good evening to everybody in the whole wide world, wherever they may be',
  );
  // A third line would need 72, so two stay in view: (60 - 48) / 2 = 6. A remainder of 0 means
  // that no line is cut.
  await expect.poll(lines).toEqual([6, 48, 0]);
  expect(await page.evaluate(`document.querySelector('textarea').scrollTop`)).toBeGreaterThan(0);
});
