/** The numbers in which the city game speaks to its server; the catalogue and the sandbox share them. */
export * from './companies';
export * from './goods';
export * from './trade';
export * from './banks';
export * from './records';
export * from './home-map';
