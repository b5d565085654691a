import { type ResourceRow, cityGameMethod } from '../../data';

/** A piece of the text that names what a run makes; `g`: shown green. */
export interface ProdText {
  str: string;
  g?: boolean;
}

/** "钢材（10+10），污水（5）": a general manager doubles what a run makes, but not its waste. */
export const outputText = (
  products: Pick<ResourceRow, 'resName' | 'remainNum' | 'tags'>[],
  hasManage: boolean,
): ProdText[] =>
  products.flatMap((product, i) => [
    { str: `${i ? '，' : ''}${product.resName}（${product.remainNum}` },
    ...(hasManage && !cityGameMethod.isWaste(product) ? [{ str: `+${product.remainNum}`, g: true }] : []),
    { str: '）' },
  ]);
