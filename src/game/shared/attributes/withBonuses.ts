import { WHOLE } from "../../../base/shares"

/**
 * Adds an attribute's bonus to a value, then applies the percentages for the attribute one after another: the rows of
 * `Attribute` whose `group` it is. The result isn't rounded.
 */
export function withBonuses(base: number, attribute: number, bonusOf: (attribute: number) => number): number {
  const percentages = configAttribute.getDataByList("group", attribute) ?? []
  return percentages.reduce((value, { id }) => value * (1 + bonusOf(id) / WHOLE), base + bonusOf(attribute))
}
