/** A node stands for one 16-bit unit of the names that pass through it. */
class CDFANode<Value> {
  _map_children = new Map<string, CDFANode<Value>>()
  _is_tail = false
  _tail_note?: Value

  SetTailNode(value: Value) {
    this._is_tail = true
    this._tail_note = value
  }

  /** In ascending order of their units. */
  GetSortedChildren(): CDFANode<Value>[] {
    return [...this._map_children].sort(([a], [b]) => (a < b ? -1 : 1)).map(([, child]) => child)
  }
}

/** Finds the names that contain a text at any place, and answers what is stored with them. */
export class MgrDFAPattern<Value> {
  private _root_node = new CDFANode<Value>()
  /** Every node that stands for a unit, in order of creation: the places where a search may start. */
  private _map_word = new Map<string, CDFANode<Value>[]>()
  private _is_init = false

  /** Loads the names once; later calls change nothing and answer false. */
  InitByMap(names?: ReadonlyMap<string, Value>): boolean {
    if (this._is_init || !names) return false
    for (const [name, value] of names) this.addName(name, value)
    this._is_init = true
    return true
  }

  private addName(name: string, value: Value) {
    let node = this._root_node
    for (const unit of name.split('')) {
      node = node._map_children.get(unit) ?? this.addChild(node, unit)
    }
    node.SetTailNode(value)
  }

  private addChild(parent: CDFANode<Value>, unit: string) {
    const child = new CDFANode<Value>()
    parent._map_children.set(unit, child)
    const places = this._map_word.get(unit)
    if (places) places.push(child)
    else this._map_word.set(unit, [child])
    return child
  }

  GetAllContainingFields(text: unknown): Value[] {
    if (typeof text !== 'string' || !text) return []
    const [first, ...rest] = text.split('')
    let matches = this._map_word.get(first!) ?? []
    for (const unit of rest) {
      matches = matches.flatMap((node) => node._map_children.get(unit) ?? [])
    }
    return [...new Set(matches.flatMap(collectValues))]
  }
}

/** The values of all names that end at the node or below it, the shortest first. */
function collectValues<Value>(start: CDFANode<Value>): Value[] {
  const nodes = [start]
  for (const node of nodes) nodes.push(...node.GetSortedChildren())
  return nodes.flatMap((node) => (node._is_tail ? [node._tail_note as Value] : []))
}
