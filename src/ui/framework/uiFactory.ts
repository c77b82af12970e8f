/** What opens the common dialogs and fills icons, in one place: `import * as UIFactory`. */
export * from './alerts';
export * from './icons/clicks';
export * from './icons/gearIcons';
export * from './icons/heroIcon';
export * from './icons/itemIcon';
export * from './icons/labels';
export * from './icons/marks';
export * from './icons/overlay';
export * from './icons/portraits';
