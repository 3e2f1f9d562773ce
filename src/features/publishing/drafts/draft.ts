import type { Area } from '@/core/areas/areaData'
import { followReply, type Sending } from '@/core/client/unknownOutcome'
import { type CardEdit, noteEdit } from '@/core/content/threads/edits'
import type { Circle } from '@/core/content/writing/circle'
import type { EditorType } from '@/core/content/writing/editorType'
import { checkConentHtmlEmpty, type EditorContentItem, pickThumbnails, switchContentToHtml } from './contentBlocks'
import { incomplete, lostReply, type NextPage, type Outcome, STAY } from './outcome'

/** The server takes two ids for it: "0", and "100000" from its list of areas. */
export const wholeCountry = (id = '0'): Area => ({ province: { name: '全国', id }, city: { name: '', id: '0' } })

/** The draft that is being published, one at a time */
let underWay: CEditor | undefined

/**
 * What a user writes, of one kind. It stays until it is published or cleared, also while another item of its kind is edited in its place.
 */
export abstract class CEditor implements Sending {
  abstract readonly type: EditorType
  title = ''
  contents: EditorContentItem[] = []
  categoryId = -1
  tag_content: unknown[] = []
  /** The ages of the children that it is for, in years */
  lower_age = 0
  upper_age = 18
  area = wholeCountry('100000')
  circleId = ''
  circleName = ''
  circleAppId = ''
  circleAppName = ''
  /** The channel of the circle */
  dist_id = ''
  /** The rating of the circle's app and what it cost, in fen */
  star: number | string = 0
  cost = 0
  /** Whether it is an item that the server has */
  isEdit = false
  articleId = ''
  /** Of the new item */
  loss: Sending['loss'] = ''
  protected readonly needsContent: boolean = false
  /** The new item that waits while another is edited */
  private waiting?: object

  get contentHtml() {
    return switchContentToHtml(this.contents)
  }

  get thumbnails() {
    return pickThumbnails(this.contents)
  }

  get vote_id_list() {
    return this.contents.flatMap((item) => (item.type === 'vote' ? item.voteId : []))
  }

  /** Whether the server takes a circle and an area with it */
  get hasPlace() {
    return true
  }

  get areaName() {
    const { province, city } = this.area
    return city.name && city.name !== '全部' ? `${province.name}-${city.name}` : province.name
  }

  /** What the cards in lists show of it */
  protected get card(): CardEdit {
    return { title: this.title, content_html: this.contentHtml, thumbnails: this.thumbnails }
  }

  protected get tag_area(): [province: string | number, city: string | number] {
    return [this.area.province.id, this.area.city.id]
  }

  /** Another circle forgets the rating of the old one's app. */
  setCircle({ id, name, appId, appName = '', distId = '' }: Circle) {
    if (id !== this.circleId) {
      this.star = 0
      this.cost = 0
    }
    this.circleId = id
    this.circleName = name
    this.circleAppId = appId
    this.circleAppName = appName
    this.dist_id = distId
  }

  /**
   * Sends the new item or saves the edited one, one at a time. Without a connection the draft stays.
   * `leave` closes the pages that show the draft, before it is emptied.
   */
  async publish(leave?: (nextPage: NextPage) => Promise<void>): Promise<Outcome> {
    if (underWay) return STAY
    if (this.needsContent && checkConentHtmlEmpty(this.contents)) return incomplete('内容不能为空')
    underWay = this
    try {
      this.title = mergeTitleWhitespace(this.title)
      const { isEdit } = this
      const outcome = await (isEdit ? this.saveEdit() : followReply(this, lostReply, this.sendPublish()))
      if (!outcome) return STAY
      if (outcome.nextPage === undefined) return outcome
      if (isEdit) noteEdit(this.articleId, this.card)
      await leave?.(outcome.nextPage)
      if (this.isEdit === isEdit) this.clear() // Closing the page of an edit has cleared it already.
      return outcome
    } finally {
      underWay = undefined
    }
  }

  protected abstract sendPublish(): Promise<Outcome>
  protected abstract saveEdit(): Promise<Outcome>

  protected beginEdit(articleId: string, item: Partial<CEditor>) {
    const waiting = this.waiting ?? { ...this }
    Object.assign(this, this.blank(), item, { isEdit: true, articleId, waiting })
  }

  clear() {
    Object.assign(this, this.blank(), this.waiting ?? { area: wholeCountry() })
  }

  /** Gives up the text for another one, which the user has come to write. */
  beginAnew() {
    this.clear()
  }

  private blank() {
    return new (this.constructor as new () => this)()
  }
}

/** Blanks and line breaks become single blanks, and none stands at the start. */
const mergeTitleWhitespace = (title: string) => title.replace(/[ \r\n]+/g, ' ').replace(/^ /, '')
