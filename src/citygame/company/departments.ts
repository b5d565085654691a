/** The slides of a company, from left to right. A bank's business stands in the place of the production. */
export enum Department {
  overview,
  production,
  finance,
  market,
  staff,
}
/** The name of a department's button in the house, for the tutorial's finger (`data-control`). */
export const buttonOf = (department: Department) => `department-${department}`;
