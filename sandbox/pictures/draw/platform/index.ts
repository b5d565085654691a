export * from './brand';
export * from './coins';
export * from './files';
