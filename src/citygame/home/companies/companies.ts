import { CompanyEntry, CompanyItem, companyEntry } from '../../data';

/** Companies in use come first, types that aren't founded last. */
export const assemblyCompany = (items: CompanyItem[]): CompanyEntry[] =>
  [...items].sort((a, b) => b.state - a.state).map(companyEntry);
