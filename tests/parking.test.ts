/*
 * Plays the car park through the client's views: parking, visiting, robbing, the log, previews,
 * the shop, the sign and the tax. Before each test the player is grown and the main view is
 * opened, so the tests start from the player's own car park. They tap nodes by path, let game time
 * pass until the view has reacted, and compare the screen with the world's records. Commands such
 * as `parked` and `robbed`, and direct changes of those records, replace hours of waiting; after a
 * direct change the client has to ask for the car park again.
 */
import { beforeEach, expect, it } from "vitest"
import { MallType, Renewal } from "../src/config/contract/malls"
import { COIN, ParkKind } from "../src/config/contract/parking"
import type { EditBox } from "../src/engine/components/EditBox"
import { ParkingEventDefine, Preview } from "../src/game/places/parking/ParkingDefine"
import { PanelTabType } from "../src/ui/view/PanelTabType"
import type { Player } from "../world/Player"
import { stablesIn } from "../world/parking/stays"
import { leaveDuel } from "./harness/duel"
import { client, close, enterEachTest, play, player, press, redDot } from "./harness/game"
import { growTo } from "./harness/grow"
import { isShown, part, tap, textOf, view, yes } from "./harness/screen"

const main = view("ParkingMainView")
const content = `${main}/yard/view/content`
/**
 * Works for private car parks only. The spots of a public floor lie below `common` instead of
 * `own`.
 */
const spot = (place: number) => `${content}/own/spot${place}`
const park = view("ParkingHorseParkManageView")
const gain = view("ParkingGainView")
const find = view("ParkingSpaceView")

enterEachTest()
beforeEach(async () => {
  growTo(player, 40, 5)
  await play.run(2)
  client.realm.uiMgr.closeAllView(["BattleHubView"])
  client.realm.uiMgr.openView("ParkingMainView")
  // The visible view alone doesn't prove that the data of the car park has arrived, so this waits
  // for a name on the sign, too.
  await play.until("the car park", () => isShown(client, main) && textOf(client, `${content}/own/door/sign/txtName`))
  await play.run(0.5)
  await close("CommonGuideView")
})

/**
 * Takes the lowest free place. If all four were taken this would be undefined in spite of the `!`,
 * and the paths built from it would match no spot.
 */
const freeSpot = () => [1, 2, 3, 4].find(place => isShown(client, `${spot(place)}/free`))!
const passed = (minutes: number) => play.world.command(player, `parked ${minutes}`)

it("parks a mount, lets it earn and brings it home", async () => {
  const place = freeSpot()
  tap(client, spot(place))
  await play.until("the choice", () => isShown(client, `${park}/status/btnPark`))
  tap(client, `${park}/status/btnPark`)
  await play.until("the mount", () => isShown(client, `${spot(place)}/own`))
  await play.run(0.5)
  // The choice closes by itself, and the mount becomes the first entry in the list of cars.
  expect([isShown(client, park), isShown(client, `${main}/cars/scroll/view/content/0`)]).toEqual([false, true])

  // A second mount of the same player is refused.
  tap(client, spot(freeSpot()))
  await play.run(0.5)
  expect(isShown(client, park)).toBe(false)

  passed(600)
  tap(client, spot(place))
  await play.until("the earnings", () => isShown(client, `${gain}/btnStop`))
  // Ten hours have passed by now. Another minute must not change the shown time, because it stops
  // counting at eight hours.
  await play.run(61)
  expect(textOf(client, `${gain}/guard/time/txtTime`)).toBe("08:00:00")
  // Read before the mount is brought home, because the payment is compared with this number.
  const shownCoins = Number(textOf(client, `${gain}/income/income0/txtCount`))
  expect(shownCoins).toBeGreaterThan(1000)
  tap(client, `${gain}/btnStop`)
  await play.run(0.3)
  tap(client, yes)
  await play.until("a free spot", () => isShown(client, `${spot(place)}/free`))
  // Compares the whole stock, so it holds only because the player had no coins before.
  expect(player.saved.goods[COIN]).toBe(shownCoins)
  // The mount has learned something.
  expect(Object.values(player.data("parking").cars)).toEqual([expect.any(Number)])

  // The received goods are shown in a view of their own, which has to go before the next tap.
  await close("GoodsGetView")

  // The player has to wait for three minutes before parking here again.
  tap(client, spot(place))
  await play.until("the wait", () => isShown(client, `${park}/status/wait`))

  // Another player's mount appears at once.
  const isElsewhere = ({ id }: Player) => stablesIn(play.world).stays.every(({ owner }) => owner !== id)
  // The guest must not be parked anywhere yet. A second mount would be refused, and the search by
  // owner below would find the old stay instead of the new one.
  const guest = play.world.people.bots.find(member => member.saved.level > 35 && isElsewhere(member))!
  // Uses the spot that the player has just left: the wait holds back the player, not the guest.
  const stay = { type: 0, master_id: player.id, mount_id: 1, pos: place, is_replace: 0 }
  // A request with another tax than the current one is refused.
  player.data("parking").tax = { is_open: 1, protect_ratio: 20, protect_type: 0 }
  // Returns the tax that is recorded with the guest's stay, or undefined if the request created
  // none. The refused rate of 10 has to be tried first, since the guest is parked after the
  // request with 20.
  const paidBy = (is_protect: number) => {
    play.world.answer(guest, "car_park.car_park_parking_start_c2s", { ...stay, is_protect })
    return stablesIn(play.world).stays.find(({ owner }) => owner === guest.id)?.tax
  }
  expect([10, 20].map(paidBy)).toEqual([undefined, 20])
  await play.until("the guest", () => isShown(client, `${content}/own/timer${place}`))
})

it("visits an offered car park, adds it to the favourites, and shows it again after a lost connection", async () => {
  tap(client, `${main}/bar/btnSpace`)
  await play.until("the search", () => isShown(client, `${find}/tab/scrollTab/view/content/124`))
  tap(client, `${find}/tab/scrollTab/view/content/124`)
  const first = `${find}/ParkingSearchSpaceView/scroll/view/content/0/rows/itemPark`
  await play.until("the offered car parks", () => isShown(client, first))
  // The host's name identifies the car park in the rest of the test.
  const host = textOf(client, `${first}/txtName`)
  tap(client, `${first}/btnGo`)
  await play.until("the car park", () => textOf(client, `${content}/own/door/sign/txtName`) === host)
  await play.run(0.5)

  tap(client, `${main}/top/btnCollect`)
  await play.until("the mark", () => isShown(client, `${main}/top/btnCollect/selected`))
  expect(player.data("parking").favourites).toHaveLength(1)

  // A lost connection keeps the car park.
  player.session!.cut()
  // Waits for the loss first. Otherwise the next line could pass at once with the old connection.
  await play.until("the lost connection", () => !player.isOnline)
  await play.until("the new connection", () => player.isOnline)
  await play.run(2)
  expect(textOf(client, `${content}/own/door/sign/txtName`)).toBe(host)

  tap(client, `${main}/bar/leave/btnBack`)
  await play.until("the own car park", () => isShown(client, `${main}/bar/leave/btnClose`))

  // A reopened list shows its previous rows until the reply arrives.
  play.world.levers.silent = true
  // The world sends no replies now, so the host's name in the first row can only come from the
  // rows of the previous search.
  await press(`${main}/bar/btnSpace`)
  await press(`${find}/tab/scrollTab/view/content/124`)
  expect(textOf(client, `${first}/txtName`)).toBe(host)
})

it("parks on a public floor and opens the own mount there", async () => {
  const { realm } = client
  realm.ISN("ParkingControl").reqParkingInfo(ParkKind.Public, 1, 3)
  await play.until("the floor", () => isShown(client, `${content}/common`))
  // The places of this floor have the ids 11 to 15, not 1 to 4.
  const free = [11, 12, 13, 14, 15].find(id => isShown(client, `${content}/common/spot${id}/free`))!
  realm.ISN("ParkingDataCache").is_focus = true
  await press(`${content}/common/spot${free}`)
  await press(`${park}/status/btnPark`)
  await play.until("the mount", () => isShown(client, `${content}/common/spot${free}/own`))
  await play.run(0.5)
  // The same spot now opens the earnings instead of the choice, because the player's own mount
  // stands there.
  tap(client, `${content}/common/spot${free}`)
  await play.until("the earnings", () => isShown(client, `${gain}/btnStop`))
})

/** Parks a bot's mount in the player's car park, two hours ago. `share`: the bot's power relative to the player's. */
function guestOf(share: number): { place: number; guest: Player } {
  const [guest] = play.world.people.rivals(player, [share])
  const { stays } = stablesIn(play.world)
  // Takes over the first stay in the player's car park instead of adding one, so some mount must
  // be parked there already. Repeated calls find the same stay as long as it exists.
  const stay = stays.find(stay => stay.type === ParkKind.Private && stay.master === player.id)!
  // 7200 seconds are the two hours. `safeUntil: 0` ends any protection, so the new guest can be
  // robbed at once.
  Object.assign(stay, { owner: guest!.id, start: play.world.seconds() - 7200, safeUntil: 0 })
  return { place: stay.pos, guest: guest! }
}

it("wins and loses robberies, and sends a mount home after its time limit", async () => {
  // A guest with 0.6 of the player's power is weak enough for a victory, and one with three times
  // the power, further down, is strong enough for a defeat.
  const { place } = guestOf(0.6)
  const show = () => client.realm.ISN("ParkingControl").reqParkingInfo(ParkKind.Private, player.id)
  show()
  await play.run(0.5)
  const rob = view("ParkingRobView")
  tap(client, spot(place))
  await play.until("the guest", () => isShown(client, `${rob}/actions/rob/btnRob`))
  expect(textOf(client, `${rob}/health/txtHealth`)).toBe("100.00%")
  // The robber gets a fifth of the shown coins, rounded down: 1234 coins would give 246. It has to
  // be read before the fight, while the view is open.
  const loot = Math.floor(Number(textOf(client, `${rob}/income/coins/txtCount`)) / 5)
  const before = player.saved.goods[COIN] ?? 0
  tap(client, `${rob}/actions/rob/btnRob`)
  await leaveDuel(play, client)
  const outcome = `${view("ParkingPvpResultView")}/outcome`
  await play.until("the outcome", () => isShown(client, outcome))
  expect([isShown(client, `${outcome}/nodeWin`), player.saved.goods[COIN]! - before]).toEqual([true, loot])
  await play.run(0.5)
  tap(client, `${view("ParkingPvpResultView")}/imgMask`)
  await play.until("the car park", () => isShown(client, `${content}/own/timer${place}`))
  expect(isShown(client, `${main}/worn/debuff`)).toBe(true)

  // The robbed mount is protected now. For the next one the game asks first, because of the debuff.
  guestOf(3)
  // The second guest took over the same stay, so `place` is still right. The client doesn't know
  // about the change until it asks again.
  show()
  await play.run(0.5)
  tap(client, spot(place))
  await play.until("the guest", () => isShown(client, `${rob}/actions/rob/btnRob`))
  tap(client, `${rob}/actions/rob/btnRob`)
  await play.run(0.3)
  tap(client, yes)
  await leaveDuel(play, client)
  await play.until("the outcome", () => isShown(client, outcome))
  expect(isShown(client, `${outcome}/nodeDefeat`)).toBe(true)
  await play.run(0.5)
  tap(client, `${view("ParkingPvpResultView")}/imgMask`)

  // Together with the two hours from `guestOf`, 370 minutes make 490, ten more than the 480
  // minutes of the eight hours.
  passed(370)
  show()
  await play.until("the car park", () => isShown(client, `${content}/own/timer${place}`))
  await play.run(0.5)
  tap(client, spot(place))
  await press(`${rob}/actions/btnHelp`)
  await play.until("a free spot", () => isShown(client, `${spot(place)}/free`))
})

it("lists a robbery in the log, and replays its fight", async () => {
  await press(spot(freeSpot()))
  await press(`${park}/status/btnPark`)
  await play.run(1)
  passed(120)
  // The command names no robber. The test counts on the first player that `near` returns, and
  // notes the name beforehand.
  const robber = play.world.people.near(player, 1)[0]!.saved.name
  play.world.command(player, "robbed")
  await play.run(1)
  const red = () => redDot("ParkingMainView/btnReport")
  // There is one new entry in each of two lists. Opening the first list leaves 1, and opening the
  // second leaves 0.
  expect(red()).toBe(2)

  tap(client, `${main}/bar/btnReport`)
  const log = view("ParkingLogView")
  const entry = `${log}/container/ParkingDetailLogView/scroll/view/content/0`
  await play.until("the log", () => isShown(client, entry))
  // The space after the name prevents a match with a longer name that begins in the same way.
  expect(textOf(client, `${entry}/txtDesc`)).toContain(`${robber} `)
  await play.run(1)
  expect(red()).toBe(1)

  tap(client, `${log}/tab/scrollTab/view/content/122`)
  const report = `${log}/container/ParkingBattleLogView/scroll/view/content/0`
  await play.until("the report", () => isShown(client, report))
  await play.run(1)
  expect([red(), textOf(client, `${report}/left/txtName`)]).toEqual([0, robber])
  // The winner isn't known in advance, so the replay is compared with what the report says. This
  // is read before the replay leads away from the log.
  const hasLost = isShown(client, `${report}/right/lose`)
  tap(client, `${report}/btnPlayRecord`)
  await leaveDuel(play, client)
  const outcome = `${view("ParkingPvpResultView")}/outcome`
  await play.until("the outcome", () => isShown(client, outcome))
  expect([isShown(client, `${outcome}/nodeDefeat`), textOf(client, `${outcome}/head2/txtName`)]).toEqual([
    hasLost,
    robber,
  ])
})

it("keeps the reports open if a replay is refused", async () => {
  await press(spot(freeSpot()))
  await press(`${park}/status/btnPark`)
  await play.run(1)
  play.world.command(player, "robbed")
  // With this `vid` the world refuses the replay. Only the newest report, the one in row 0, is
  // tapped below.
  player.data("parking").reports[0]!.vid = 0
  tap(client, `${main}/bar/btnReport`)
  const log = view("ParkingLogView")
  await press(`${log}/tab/scrollTab/view/content/122`)
  await press(`${log}/container/ParkingBattleLogView/scroll/view/content/0/btnPlayRecord`)
  // An accepted replay would have led into a duel. After a refusal both the log and the main view
  // must still be there.
  expect([isShown(client, log), isShown(client, view("MainView"))]).toEqual([true, true])
})

it("stops the main chapter while a decoration is previewed", async () => {
  const { battleMain, normalEvent, uiMgr } = client.realm
  const preview = () => normalEvent.emit(ParkingEventDefine.PARKING_SKIN_PREVIEW_STATUS, Preview.Begins)
  preview()
  await play.run(0.5)
  expect(battleMain.isHalted).toBe(true)
  tap(client, `${main}/preview/btnNo`)
  // No game time passes between the tap and this check, so the button itself has to let the
  // chapter continue and bring back the bar.
  expect([battleMain.isHalted, isShown(client, `${main}/bar`)]).toEqual([false, true])

  // The chapter continues, too, if something else closes the view.
  preview()
  uiMgr.close("ParkingMainView")
  await play.run(0.5)
  expect(battleMain.isHalted).toBe(false)
})

it("hides expired offers, and renews limits and offers every week", async () => {
  tap(client, `${main}/bar/btnShop`)
  const special = `${view("ParkingShopView")}/scroll/view/content/0/cards/card3`
  const note = () => textOf(client, `${special}/txtNote`)?.split("\n")
  // The note has two lines: the time left, and below it the limit.
  await play.until("what is left of its time", () => note()?.length === 2)
  expect(note()![1]).toBe("This week: 1/1")
  const data = client.realm.ISN("MallDataCache")
  const [offer] = [...data.GetLimitInfoByType(MallType.Parking).values()]
  // Only the client's cache learns that the offer ended a second ago. The world keeps its own
  // state, so the offer can return with the new week.
  data.UpdateLimitInfo({ shop_type: 11, shop_list: [{ ...offer!, et: play.world.seconds() - 1 }] })
  await play.run(0.5)
  expect(isShown(client, special)).toBe(false)

  // A new week renews the offer and the limits while the shop is open.
  const { world } = play
  const rows = world.tables.Mall.getDataByList("type", 11)!
  // A daily limit is renewed on Monday as well, since a new day begins then, too.
  const { id, limit } = rows.find(({ refresh_way }) => refresh_way === Renewal.Daily)!
  player.saved.goods[COIN] = 1_000_000
  // Buys the whole limit at once, so that the count has something to lose at the renewal.
  world.answer(player, "shop.shop_buy_c2s", { shop_type: 11, shop_id: id, num: limit })
  await play.until("an empty shelf", () => data.getBuyInfoById(11, id) === limit)
  // Jumps to 30 seconds before Monday and then plays 60 seconds, so the week changes while the
  // game runs with the shop open. The clock counts milliseconds, hence the factor 1000.
  play.time.advance((world.nextMonday() - world.seconds() - 30) * 1000)
  await play.run(60, 1)
  expect([isShown(client, special), data.getBuyInfoById(11, id)]).toEqual([true, 0])
})

it("renames the car park, sets its tax, and raises a parking level with books", async () => {
  const { realm } = client
  tap(client, `${content}/own/door`)
  const name = view("ParkingRenameView")
  await play.until("the sign", () => isShown(client, `${name}/edit`))
  // The first text is refused, so the old name stays. Of the four characters in the second, three
  // fit, since 3 × 2 = 6.
  for (const [text, kept] of [
    ["1e3", "Anna"],
    // The field takes six characters. Chinese ones count twice.
    ["马马马马", "马马马"],
  ] as const) {
    part<EditBox>(client, `${name}/edit`, "maxLength")!.text = text
    tap(client, `${name}/btnRename`)
    await play.run(0.5)
    expect(textOf(client, `${content}/own/door/sign/txtName`)).toBe(kept)
  }

  tap(client, `${content}/own/board`)
  const tax = view("ParkingTaxSettingView")
  await play.until("the tax", () => isShown(client, `${tax}/btnSure`))
  await play.run(0.3)
  // The taps switch the tax on, open the list of payers, pick one and confirm, so their order
  // matters. `payer2` becomes `protect_type` 2, while the ratio of 5 is left as it was.
  for (const path of ["head/toggle", "btnPayers", "payers/list/payer2", "btnSure"]) tap(client, `${tax}/${path}`)
  await play.run(0.5)
  expect(player.data("parking").tax).toEqual({ is_open: 1, protect_ratio: 5, protect_type: 2 })

  // Goods 203 are the books that the view below uses up.
  play.world.command(player, "add 203 3")
  realm.uiMgr.close("ParkingMainView")
  realm.uiMgr.openView("HorseView", PanelTabType.Horse_Rebuild)
  const page = `${view("HorseView")}/HorseRebuildView`
  await press(`${page}/growth/exp/btnAdd`)
  const books = view("ParkingHorseExpAddView")
  await press(`${books}/btnUse`)
  await play.until("the next level", () => textOf(client, `${page}/growth/level/txtLevel`) === "Lv.2")
})
