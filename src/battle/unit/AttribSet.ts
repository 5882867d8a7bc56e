import { AttribDefine } from "../../config/contract/attributes"
import type { MetaAttrib } from "../attr/MetaAttrib"

/** A unit's battle attributes by id. An array, because they are read many times per frame. */
export class AttribSet {
  private readonly _list: (MetaAttrib | undefined)[] = new Array(AttribDefine.max - AttribDefine.min + 1).fill(
    undefined,
  )

  get(id: number): MetaAttrib | undefined {
    return this._list[id - AttribDefine.min]
  }

  /** Stores the attribute under the id of its row. */
  add(attrib: MetaAttrib): void {
    this._list[attrib.config.id - AttribDefine.min] = attrib
  }

  forEach(fn: (attrib: MetaAttrib) => void): void {
    for (const attrib of this._list) if (attrib) fn(attrib)
  }
}
