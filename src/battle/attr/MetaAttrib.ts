import { FixMath } from "../../base/FixMath"
import { WHOLE } from "../../base/shares"
import type { AttributeRow } from "../rows"

const { round, roundInt } = FixMath

/** `num_type` of attributes that are stored in ten-thousandths and read as fractions. */
const FRACTION = 2

/** One attribute of a unit: its base value and the changes that buffs make and undo. */
export class MetaAttrib {
  private _baseValue = 0
  private _addValue = 0
  private _time = 1
  private _value = 0
  private _change = true

  constructor(
    readonly config: AttributeRow,
    from?: MetaAttrib,
  ) {
    if (!from) return
    this._baseValue = from._baseValue
    this._addValue = from._addValue
    this._time = from._time
  }

  get baseValue(): number {
    return this._baseValue
  }

  /** A value that isn't a number counts as 1 for fractions, else as 0. */
  set baseValue(value: number | string | undefined) {
    const number = Number(value)
    this._baseValue = Number.isNaN(number) ? (this.config.num_type === FRACTION ? WHOLE : 0) : roundInt(number)
    this._change = true
  }

  addValue(delta: number): void {
    this._addValue = round(this._addValue + delta)
    this._change = true
  }

  /** Changes the multiplier: 0.2 raises the value by 20 %. Several changes add up. */
  addMultiples(delta: number): void {
    this._time = round(this._time + delta)
    this._change = true
  }

  get value(): number {
    if (this._change) this.#compute()
    return this._value
  }

  #compute(): void {
    const { up_limit, num_type } = this.config
    let value = roundInt(roundInt(this._baseValue + this._addValue) * this._time)
    if (up_limit) value = Math.min(value, up_limit)
    if (num_type === FRACTION) value = round(value / WHOLE)
    this._value = value || 0
    this._change = false
  }
}
