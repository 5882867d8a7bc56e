import { expect, it } from "vitest"
import { differences } from "./differences"
import { AT_FIRST } from "./Screens"

it("prints each change once, and none that differs between two runs of the same build", () => {
  const before = {
    ShopView: {
      [`${AT_FIRST}ShopView/price`]: '"50" | bold',
      [`${AT_FIRST}ShopView/title`]: '"Loading"',
      "ShopView/price": '"50" | bold',
      "ShopView/title": '"Shop"',
      "ShopView/list": "a button",
      "ShopView/list/0": '"Apple"',
      "ShopView/visitors": '"3"',
    },
    OldView: {},
  }
  const now = {
    ShopView: {
      [`${AT_FIRST}ShopView/price`]: '"60" | bold',
      [`${AT_FIRST}ShopView/title`]: '"Farm"',
      "ShopView/price": '"60" | bold',
      "ShopView/title": '"Shop"',
      "ShopView/visitors": '"4"',
    },
  }
  const again = { ShopView: { ...now.ShopView, "ShopView/visitors": '"5"' } }
  expect(Object.fromEntries(differences(before, now, again))).toEqual({
    ShopView: [
      'at first, ShopView/title: "Loading" → "Farm"',
      'ShopView/price: "50" → "60"',
      "ShopView/list: a button → nothing",
    ],
    OldView: ["is gone"],
  })
})
