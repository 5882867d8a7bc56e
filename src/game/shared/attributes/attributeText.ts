import { percent } from "../../../base/numbers"
import { StringUtil } from "../../../core/util/StringUtil"

/** How an attribute's value is shown: a column of the table `Attribute`. Other values are plain amounts. */
export enum ShowType {
  Percentage = 2,
  Factor = 3,
}

/** Formats an attribute's value. Percentages and factors are in parts of 10000. `write` formats the number. */
export function attributeText(showType: number | undefined, value: number, write = StringUtil.GetNumString): string {
  if (showType === ShowType.Percentage) return percent(write(value / 100))
  if (showType === ShowType.Factor) return write(Math.floor(value / 100) / 100)
  return write(value)
}
