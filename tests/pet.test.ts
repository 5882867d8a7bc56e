import { afterEach, expect, it } from "vitest"
import { give } from "../world/economy"
import { enterAs } from "./harness/enter"
import { Play } from "./harness/Play"
import { isShown, nodeAt, tap, textOf } from "./harness/screen"

let play: Play
afterEach(() => play.stop())

const page = "UIRoot/NormalView/MainView/container/PetMainView/PetMainView"
const info = "UIRoot/NormalView/PetInfoView"
const EXPERIENCE = 3

it("brings pets, raises them, takes the best along and names a set; with them a hero wins who lost alone", async () => {
  play = await Play.start()
  const client = await enterAs(play, "anna")
  const { player } = play
  const { realm } = client
  const model = realm.ISN("PetModel")
  give(player, [[EXPERIENCE, 2_000_000]])
  await play.run(2)
  realm.uiMgr.close("PreviewNewFuncView")

  const enemy = play.world.addHero("ben")
  Object.assign(enemy.saved, { level: player.saved.level })
  const alone = realm.ISN("RoleDataCache").GetPowerInfoByID(0)

  // Two of a kind and one of each other race: the first piece of each calls its pet.
  give(player, [
    [22101, 40],
    [22102, 1],
    [22201, 1],
    [22202, 1],
    [22301, 1],
    [22501, 1],
  ])
  realm.ISN("PetControl").reqPetList()
  await play.until("six pets", () => realm.ISN("PetDataCache").pets.length === 6)
  realm.ISN("MainViewModel").TryJumpToMainViewPanel(2)
  await play.until("the page of pets", () => isShown(client, `${page}/buttons/btnWearAll`))
  await play.run(0.5)
  tap(client, `${page}/buttons/btnWearAll`)
  await play.until("company", () => model.getWearPetList().length === 5)
  // The finest of each of the three races, then the others.
  expect([1, 2, 3, 4, 5].map(place => model.getPetByPos(place)?.pet_id)).toEqual([2501, 2202, 2102, 2301, 2201])

  tap(client, nodeAt(client, `${page}/box/scroll/view/content`)!.children[0]!)
  await play.until("all about the mouse", () => textOf(client, `${info}/show/txtName`) === "Snip the Mouse")
  await play.run(0.5)
  tap(client, `${info}/buttons/btnUpgrade`)
  await play.until("its second level", () => model.getPetInfoByPetId(2101)?.level === 2)
  expect(isShown(client, "UIRoot/NormalView/PetUpgradeFinishView")).toBe(false)
  // Every place is taken: the player says who makes room.
  tap(client, `${info}/buttons/btnWear`)
  await play.until("the question", () => isShown(client, `${page}/txtChoose`) && !isShown(client, info))
  tap(client, `${page}/worn/slot2/slot`)
  await play.until("the exchange", () => model.getPetByPos(2)?.pet_id === 2101)
  expect(model.getPetInfoByPetId(2202)?.pos).toBe(0)
  expect(realm.ISN("RoleDataCache").GetPowerInfoByID(0)).toBeGreaterThan(alone)

  tap(client, `${page}/worn/btnTabs`)
  const second = `${page}/strip/panel/scroll/view/content/1`
  await play.until("the sets", () => isShown(client, second))
  await play.run(0.5)
  tap(client, `${second}/btnUse`)
  await play.until("an empty set", () => !model.getWearPetList().length)
})
