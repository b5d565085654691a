import { fetch } from '../util/http';
import { scriptCall } from '../util/script-call';

export interface RuleText {
  title?: string;
  /** Rich text. */
  content?: string;
}

/** Rules that the operators wrote, from a file of the content server. Empty when it can't be had: the page does without. */
export async function ruleText(url: string): Promise<RuleText> {
  try {
    return scriptCall<RuleText>(await fetch(url, { callback: 'rule' }), 'rule') ?? {};
  } catch (error) {
    console.error('获取公告失败, err:', error);
    return {};
  }
}
