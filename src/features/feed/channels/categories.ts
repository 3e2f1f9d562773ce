import { markRaw, shallowReactive } from 'vue'

/** Where the ids of the chosen categories are kept; null and false stand for a failure. */
interface Keeper {
  read(options?: { canWait: boolean }): Promise<number[] | null>
  write(ids: number[]): Promise<boolean>
}

/** All categories of one kind, and those among them that the user has chosen. */
export class Choice<Category extends { id: number }> {
  readonly all = new Map<number, Category>()
  /** In the user's order; screens that show it follow it. */
  readonly mine: Category[] = shallowReactive([])
  private kept: number[] | null = null
  private writes = 0

  constructor(private readonly keeper: Keeper) {}

  /** Takes over what the server keeps; with null it is asked when the choice is next needed. */
  keep(ids: number[] | null) {
    this.kept = ids
    if (ids) this.choose(ids)
  }

  /** Takes over what the server keeps by now, unless the user changes the choice meanwhile. Nobody waits for it. */
  async renew() {
    const before = this.writes
    const ids = await this.keeper.read({ canWait: true })
    if (ids && before === this.writes) this.keep(ids)
  }

  /** Makes these the user's, in this order; `save` tells the server. */
  choose(ids: Iterable<number>) {
    this.mine.splice(0, this.mine.length, ...[...new Set(ids)].flatMap((id) => this.all.get(id) ?? []))
  }

  /** False when the server doesn't tell the choice: a change would overwrite it. */
  async isKnown() {
    if (!this.kept) this.keep(await this.keeper.read())
    return this.kept !== null
  }

  has({ id }: Category) {
    return this.mine.some((category) => category.id === id)
  }

  async add(category: Category) {
    if (!(await this.isKnown()) || this.has(category)) return
    this.mine.unshift(category)
    await this.save()
  }

  async remove(category: Category) {
    if (!(await this.isKnown()) || !this.has(category)) return
    this.choose(this.mine.flatMap(({ id }) => (id === category.id ? [] : id)))
    await this.save()
  }

  /** Has the server keep the choice as it stands. A refusal brings back what it kept before. */
  async save() {
    const write = ++this.writes
    const ids = this.mine.map(({ id }) => id)
    if (await this.keeper.write(ids)) this.kept = ids
    else if (write === this.writes) this.keep(this.kept)
  }
}

/** A channel: content is filed under it. */
export class CFeedsCategory {
  readonly categoryType: number = 20

  constructor(
    private readonly choice: Choice<CFeedsCategory>,
    readonly id: number,
    readonly title = '',
    /** For grids */
    readonly shortName = '',
  ) {
    markRaw(this)
  }

  get selected() {
    return this.choice.has(this)
  }

  /** Makes it the first of the user's. */
  select() {
    return this.choice.add(this)
  }

  deselect() {
    return this.choice.remove(this)
  }
}

/** Content about one school; users follow it like a channel. */
export class CSchoolTagCategory extends CFeedsCategory {
  override readonly categoryType = 2

  constructor(
    choice: Choice<CSchoolTagCategory>,
    id: number,
    readonly abbreviation: string,
    readonly fullName: string,
    readonly schoolId: string,
  ) {
    super(choice, id)
  }
}
