/** "标签：粮食、原料" */
export const tagLine = (tags: string[] = []) => `标签：${tags.join('、')}`;
