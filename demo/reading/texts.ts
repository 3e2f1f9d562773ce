/*
 * Supplies the wording of the `reading` group of texts.
 */
import type { TextsOf } from '../../src/core/tables/textIds.ts'

export const reading: TextsOf<'reading'> = {
  article_associate_title: '相关内容',
  feed_no_edit: '内容已被推荐，不能再修改了',
}
