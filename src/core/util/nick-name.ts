export const isNickNameText = (name: string): boolean => /^[\u4E00-\u9FA5A-Za-z0-9_]+$/.test(name);
/** Chinese characters count twice. */
export const nickNameLength = (name: string): number =>
  Array.from(name, char => (char.charCodeAt(0) > 127 ? 2 : 1)).reduce<number>((sum, one) => sum + one, 0);

/** What is wrong with a nickname; nothing when it may be used. */
export function nickNameFault(name: string): string {
  if (!name) return '请输入昵称';
  if (!isNickNameText(name)) return '昵称仅为数字、字母、汉字构成';
  const length = nickNameLength(name);
  if (length >= 15) return '昵称长度超过限制';
  return length <= 1 ? '昵称长度不足' : '';
}
