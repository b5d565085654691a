export * from './banks';
export * from './cards';
export * from './figure';
export * from './pictures';
export * from './stage';
export * from './stall';
export * from './town';
