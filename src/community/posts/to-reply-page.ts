/*
 * Opens the reply editor for a comment, with the author's public name in the page's title.
 */
import type { CommentRecord } from '../../core/api/community';
import { publicName } from '../../core/util/texts';
import { pageHelp } from '../../framework/page-help';

export function toReplyPage({ id, userInfo }: CommentRecord) {
  void pageHelp.push('CommentReplyEditPage', { commentId: id, title: `回复 @${publicName(userInfo)}` });
}
