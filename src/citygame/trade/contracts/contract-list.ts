/*
 * Asks the server for contracts that match a query and turns them into rows, either in one go or
 * through a paged list. In the paged form the list's page number and size are spread last, so they
 * win over the same fields in the query.
 */
import { type Api, api } from '../../../core/api';
import type { ParamsOf } from '../../../core/api/method';
import { answerOf } from '../../../core/rpc/answer-of';
import { PagedList } from '../../../framework/paged-list';
import { type ContractRow, cityGameMethod } from '../../data';

type ContractQuery = ParamsOf<Api['cityGameTrade']['getConstractOrder']>;

/** Contracts as the company sees them. */
export async function findContracts(query: ContractQuery, playerCompanyId = 0): Promise<ContractRow[]> {
  // An answer without the field counts as no contracts.
  const { constractDetails = [] } = await answerOf(api.cityGameTrade.getConstractOrder(query));
  return cityGameMethod.assemblyConstractData(constractDetails, playerCompanyId);
}
/** The same page by page. */
export const contractList = (query: ContractQuery, playerCompanyId?: number) =>
  new PagedList(10, ({ pageNum: pageNo, pageSize }) => findContracts({ ...query, pageNo, pageSize }, playerCompanyId));
