import { fileURLToPath } from 'node:url';
import { chromium, type Page } from 'playwright-core';
import { createServer } from 'vite';

/**
 * An empty page, with what fails on it. Chromium runs as every machine without a graphics card has it, so that pictures
 * come out the same.
 */
export async function emptyPage(width: number, height: number) {
  const browser = await chromium.launch({
    executablePath: process.env.CHROMIUM || '/usr/bin/chromium',
    args: ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--no-sandbox'],
  });
  const page = await browser.newPage({ viewport: { width, height } });
  const errors: string[] = [];
  page.on('pageerror', error => errors.push(String(error)));
  page.on('console', message => {
    if (message.text().includes('Content Security Policy')) errors.push(message.text());
  });
  return { browser, page, errors };
}

export interface OpenPage {
  page: Page;
  /** What the page has logged as an error. */
  errors: string[];
  close(): Promise<void>;
}

/** Opens a page of this repository, with its TypeScript compiled as it is asked for. */
export async function openPage(path: string, width = 720, height = 1280): Promise<OpenPage> {
  const server = await createServer({
    configFile: false,
    root: fileURLToPath(new URL('../..', import.meta.url)),
    logLevel: 'error',
    server: { port: 0, host: '127.0.0.1', hmr: false, watch: null },
    optimizeDeps: { noDiscovery: true, include: ['three'] },
  });
  await server.listen();
  const { browser, page, errors } = await emptyPage(width, height);
  page.on('console', message => {
    if (message.type() === 'error') errors.push(message.text());
  });
  const address = server.httpServer!.address() as { port: number };
  await page.goto(`http://127.0.0.1:${address.port}/${path}`);
  return {
    page,
    errors,
    async close() {
      await browser.close();
      await server.close();
    },
  };
}
