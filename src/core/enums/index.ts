/** One file a topic: what start-up needs of one then carries nothing of the others. */
export * from './activity';
export * from './app';
export * from './business-return-code';
export * from './chat';
export * from './community';
export * from './game';
export * from './guild';
export * from './market';
export * from './news';
export * from './rpc-error-code';
export * from './task';
export * from './token-type';
export * from './transfer-event-code';
export * from './user';
export * from './vip';
export * from './wallet';
