/** `state` of a loan. */
export enum LoanState {
  LoanRequest = 0,
  Loaning = 1,
  RepayComplete = 2,
  Violate = 3,
}

/** Kind of a bank money record. */
export enum BankOperaType {
  Save = 0,
  TakeOut = 1,
  Transfer = 2,
  InterestSettlement = 3,
}
