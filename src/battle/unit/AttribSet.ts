import { AttribDefine } from "../attr/AttribDefine"
import type { MetaAttrib } from "../attr/MetaAttrib"

/** A unit's battle attributes by their id. They are read many times a frame, so they stand in a plain list. */
export class AttribSet {
  private readonly _list: (MetaAttrib | undefined)[] = new Array(AttribDefine.max - AttribDefine.min + 1).fill(
    undefined,
  )

  get(id: number): MetaAttrib | undefined {
    return this._list[id - AttribDefine.min]
  }

  /** An attribute keeps the id of its row. */
  add(attrib: MetaAttrib): void {
    this._list[attrib.config.id - AttribDefine.min] = attrib
  }

  forEach(fn: (attrib: MetaAttrib) => void): void {
    for (const attrib of this._list) if (attrib) fn(attrib)
  }
}
