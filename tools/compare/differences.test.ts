/*
 * Compares three handmade sets of screens, in which each place stands for one rule of
 * `differences`, and checks the exact lines and their order.
 */
import { expect, it } from "vitest"
import { differences } from "./differences"
import { AT_FIRST, TAP } from "./Screens"

it("prints each change once, and ignores differences between two runs of the same build", () => {
  const before = {
    ShopView: {
      [`${AT_FIRST}ShopView/price`]: '"50" | bold',
      [`${AT_FIRST}ShopView/title`]: '"Loading"',
      "ShopView/price": '"50" | bold',
      "ShopView/title": '"Shop"',
      "ShopView/list": "a button",
      "ShopView/list/0": '"Apple"',
      "ShopView/fish/0": '"Carp" | a dot',
      "ShopView/fish/1": '"Pike" | a dot',
      "ShopView/visitors": '"3"',
      [`${TAP}ShopView/list`]: "opens FruitView",
      [`${TAP}ShopView/help`]: "opens RulesView",
    },
    OldView: {},
  }
  // The price changes at both moments but is printed once, without the unchanged "bold". The title
  // differs only at first, so that line stays. The missing list hides its child and the tap on it,
  // and the second fish repeats the change of the first.
  const now = {
    ShopView: {
      [`${AT_FIRST}ShopView/price`]: '"60" | bold',
      [`${AT_FIRST}ShopView/title`]: '"Farm"',
      "ShopView/price": '"60" | bold',
      "ShopView/title": '"Shop"',
      "ShopView/fish/0": '"Carp"',
      "ShopView/fish/1": '"Pike"',
      "ShopView/visitors": '"4"',
      [`${TAP}ShopView/help`]: "opens nothing",
    },
  }
  // Visitors go from 4 to 5 between runs of the same build, so their change from 3 isn't reported.
  const again = { ShopView: { ...now.ShopView, "ShopView/visitors": '"5"' } }
  expect(Object.fromEntries(differences(before, now, again))).toEqual({
    ShopView: [
      'at first, ShopView/title: "Loading" → "Farm"',
      'ShopView/price: "50" → "60"',
      "ShopView/list: a button → nothing",
      "ShopView/fish/0: a dot → nothing",
      "a tap on ShopView/help: opens RulesView → opens nothing",
    ],
    OldView: ["is gone"],
  })
})
