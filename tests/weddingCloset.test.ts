/*
 * Checks that a look chosen for weddings is kept apart from the look worn elsewhere. The hat is
 * hidden in the closet's window, and the result is compared in the stored wedding data, in the
 * client's normal equipment and in the figure that a wedding party shows.
 */
import { beforeEach, expect, it } from "vitest"
import { FigurePart, HIDDEN_LOOK } from "../src/config/contract/equipment"
import { ItemIdDefine } from "../src/config/contract/goods"
import { bridesOf } from "../world/wedding/Party"
import { client, enterEachTest, play } from "./harness/game"
import { isShown, tap, view } from "./harness/screen"

const closet = view("MarryClosetView")

enterEachTest("anna", { [ItemIdDefine.Experience]: 2_000_000 })
beforeEach(async () => {
  await play.run(2)
  // Closes whatever opened by itself after the login and could cover the closet.
  client.realm.uiMgr.closeAllView(["BattleHubView", "MainView"])
})

it("changes the look for weddings without changing the normal one", async () => {
  const { player } = play
  // Undefined until a wedding look has been stored.
  const onHead = () => player.data("wedding").figure?.equip_list.find(({ k }) => k === FigurePart.Head)?.v
  const normalLook = client.realm.ISN("EquipModel").getEquipFigureByLocation(FigurePart.Head)
  client.realm.uiMgr.openView("MarryClosetView")
  await play.until("the closet", () => isShown(client, `${closet}/btnWear`))
  await play.run(0.5)
  tap(client, `${closet}/tabs/tab1`)
  await play.run(0.5)
  // The second item hides the hat.
  tap(client, `${closet}/items/grid/view/content/1`)
  await play.run(0.3)
  tap(client, `${closet}/btnWear`)
  await play.until("the hidden hat", () => onHead() === HIDDEN_LOOK)
  await play.run(0.5)
  expect(isShown(client, `${closet}/items/grid/view/content/1/imgUsed`)).toBe(true)
  expect(client.realm.ISN("EquipModel").getEquipFigureByLocation(FigurePart.Head)).toBe(normalLook)
  const [seen] = bridesOf([player])
  // The party needs a complete figure: parts 1 to 5 in this order, none with a negative look. The
  // head is therefore found at its number minus one, and the hidden hat arrives there as 0.
  expect(seen!.figure.equip_list.map(({ k, v }) => [k, v >= 0])).toEqual([1, 2, 3, 4, 5].map(k => [k, true]))
  expect(seen!.figure.equip_list[FigurePart.Head - 1]!.v).toBe(0)
})
