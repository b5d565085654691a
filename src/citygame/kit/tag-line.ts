/** "标签：粮食、原料" */
export const tagLine = (tags: readonly string[] = []) => `标签：${tags.join('、')}`;
