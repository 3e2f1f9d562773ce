/*
 * Answers a reactive object at once and starts one lookup for each id, whose text is written into
 * that object when it arrives, in whatever order.
 */
import { reactive } from 'vue'
import { getTextById, type TextArguments } from '@/core/tables/dataMgr'
import { ParamEnum } from '@/core/tables/parameters'
import type { TextId } from '@/core/tables/textIds'

/** A screen's texts by their ids, each empty until the texts table has arrived. */
export function useTexts<Id extends TextId>(...ids: Id[]): Readonly<Record<Id, string>> {
  const texts: Partial<Record<TextId, string>> = reactive(Object.fromEntries(ids.map((id) => [id, ''])))
  initTextJson(texts, ids)
  return texts as Record<Id, string>
}

/**
 * An id without an entry here is looked up with `undefined` as its arguments.
 */
const ARGUMENTS: Partial<Record<TextId, TextArguments>> = {
  password_format: [ParamEnum.PASSWORD_MIN_LENGTH, ParamEnum.PASSWORD_MAX_LENGTH],
}

function initTextJson(texts: Partial<Record<TextId, string>>, ids: TextId[]) {
  for (const id of ids) {
    void getTextById(id, ARGUMENTS[id]).then((text) => {
      // Goes through the reactive proxy; a write to the plain object would redraw nothing.
      texts[id] = text
    })
  }
}
