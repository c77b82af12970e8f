export * from './arenas';
export * from './bosses';
export * from './compare';
export * from './copies';
export * from './reports';
