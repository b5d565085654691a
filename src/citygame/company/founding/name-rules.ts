const NAME = /^[\u4E00-\u9FA5A-Za-z0-9_]+$/;
const LONGEST_NAME = 20;
const LONGEST_NOTICE = 150;

/** A Chinese character counts as two letters. */
const lengthOf = (text: string) => [...text].reduce((sum, char) => sum + (/[^\0-\x7f]|\^/.test(char) ? 2 : 1), 0);

/** What is wrong with a company's name and notice; nothing: they are fine. White space around them doesn't count. */
export function checkUpdateName(name: string, notice: string): string {
  const [called, says] = [name.trim(), notice.trim()];
  if (!called || !says) return '请先完善公司名称以及介绍。';
  if (!NAME.test(called)) return '名称仅为数字、字母、汉字构成';
  if (lengthOf(called) > LONGEST_NAME) return '名称长度超出限制';
  return says.length > LONGEST_NOTICE ? '介绍字数超出限制' : '';
}
