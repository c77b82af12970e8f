import { readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { build, minifySync, transformWithOxc } from 'vite';
import { root } from './setup.mjs';

/**
 * Builds the page and its code. Tells how many compressed bytes of code a browser must load before it
 * can show the first screen. `base` is the address at which the page finds its code. The folder is put into place as a
 * whole, as another game may be serving it.
 */
export async function buildClient(place = join(root, 'dist', 'client'), base = '/') {
  const outDir = `${place}-${process.pid}`;
  try {
    const sizes = await buildPage(outDir, base);
    rmSync(place, { recursive: true, force: true });
    renameSync(outDir, place);
    return sizes;
  } finally {
    rmSync(outDir, { recursive: true, force: true });
  }
}

async function buildPage(outDir, base) {
  await build({ root, base, logLevel: 'error', build: { outDir, emptyOutDir: true, manifest: true } });
  // The builder only copies it. It comes before all other code, and tells also those browsers what they lack that are too
  // old for the rest.
  const splash = join(outDir, 'splash.js');
  const target = 'es2017';
  const { code } = await transformWithOxc(readFileSync(splash, 'utf8'), splash, { target });
  writeFileSync(splash, minifySync(splash, code, { compress: { target } }).code);
  const manifest = JSON.parse(readFileSync(join(outDir, '.vite', 'manifest.json'), 'utf8'));
  const needed = new Set();
  const need = name => {
    if (needed.has(name)) return;
    needed.add(name);
    for (const other of manifest[name].imports ?? []) need(other);
  };
  need('index.html');
  const sizes = [...needed].map(name => gzipSync(readFileSync(join(outDir, manifest[name].file))).length);
  return { startBytes: sizes.reduce((sum, size) => sum + size, 0) };
}

/** Adds the gallery to a built client. It is built apart, so that it doesn't change how the game's code is split. */
export async function buildGallery(outDir = join(root, 'dist', 'client')) {
  const rolldownOptions = { input: join(root, 'gallery.html') };
  await build({
    root,
    logLevel: 'error',
    build: { outDir, emptyOutDir: false, copyPublicDir: false, assetsDir: 'gallery', rolldownOptions },
  });
}

export async function buildSandbox(outDir = join(root, 'dist', 'sandbox'), entry = 'sandbox/main.ts') {
  const [ring] = await Promise.all([bundleRing(), buildForNode(outDir, entry)]);
  writeFileSync(join(outDir, 'ring.cjs'), ring);
}

export async function buildForNode(outDir, entry) {
  await build({ root, logLevel: 'error', build: { ssr: entry, outDir, emptyOutDir: true } });
}

/** The client's fights with all that they need, as the text of one file. The sandbox's referee runs it. */
export async function bundleRing() {
  const rolldownOptions = { output: { format: 'cjs', codeSplitting: false } };
  const { output } = await build({
    root,
    configFile: false,
    logLevel: 'silent',
    ssr: { noExternal: true },
    build: { ssr: 'sandbox/referee/ring.ts', write: false, rolldownOptions },
  });
  return output[0].code;
}

/** Builds the page with another entry, which brings the samples along. */
export async function buildStudio(outDir, entry = 'test/camera/studio.ts') {
  const handler = page => page.replace('/src/main.ts', `/${entry}`);
  await build({
    root,
    logLevel: 'error',
    plugins: [{ name: 'studio', transformIndexHtml: { order: 'pre', handler } }],
    build: { outDir, emptyOutDir: true, minify: false, reportCompressedSize: false },
  });
}
