// Every file of this folder and its subfolders adds its rows, so none has to be named anywhere.
import.meta.glob(['./**/*.ts', '!./**/*.test.ts', '!./index.ts'], { eager: true });

export { dataSheet, pageTables } from './output';
