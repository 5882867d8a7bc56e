/*
 * Checks guild life from founding to treasure hunts, with the client `anna` as the main player and
 * a second login, `ben`, where two players must see each other. Situations are prepared by
 * commands or by writing server data, then played through taps, and the outcome is read from the
 * client's cache, the screen or the server's saved data. The hook gives every test the same
 * experience and 5000 diamonds, and several expected sums depend on that. Client data follows the
 * server with a delay, so a command is followed by `run` or `until` before anything is read.
 */
import { beforeEach, expect, it } from "vitest"
import { Goods } from "../build/generated/goods"
import { update } from "../src/base/update"
import { ConfigGlobal } from "../src/config/ConfigGlobal"
import { Channel, ChatContentType } from "../src/config/contract/chat"
import { ItemIdDefine } from "../src/config/contract/goods"
import { GuildSetting, HelpType } from "../src/config/contract/guild"
import type { Label } from "../src/engine/components/Label"
import type { Node } from "../src/engine/Node"
import { pathOf } from "../src/engine/paths"
import { ViewType } from "../src/game/people/chat/ChatDefine"
import { PanelTabType } from "../src/ui/view/PanelTabType"
import { publish } from "../world/features/chat"
import { guildOf } from "../world/guilds/guilds"
import { huntBoard, recordsIn } from "../world/guilds/huntRecords"
import { warIn } from "../world/guildWar/War"
import { enterAs } from "./harness/enter"
import { client as anna, collectTips, enterEachTest, play, player, press } from "./harness/game"
import { isShown, nodeAt, tap, textOf, view, yes } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

enterEachTest()
beforeEach(async () => {
  player.saved.goods[ItemIdDefine.Experience] = 200_000
  // Clearing first makes the total exactly 5000 whatever the player started with. Later tests
  // subtract from it: 3000 remain after founding a guild, 3500 after saving a flag.
  player.saved.goods[ItemIdDefine.Diamond] = 0
  play.world.command(player, `add ${ItemIdDefine.Diamond} 5000`)
  await play.run(3)
  anna.realm.uiMgr.close("PreviewNewFuncView")
  await play.run(0.5)
})

const dataOf = ({ realm }: TestClient) => realm.ISN("GuildDataCache")
const main = ({ realm }: TestClient) => realm.uiMgr.getView("MainView")!
/** The page shown on the guild tab. */
const pageOf = (client: TestClient) =>
  [...(main(client).subViews.get("GuildMainView")?.subViews.values() ?? [])].find(
    page => page.isActive && page.node?.activeInHierarchy,
  )
/**
 * Throws if no guild page is shown, so wait for `pageOf` first. The path is computed on each call
 * because the page changes when the player joins a guild.
 */
const inPage = (client: TestClient, path: string) => `${pathOf(pageOf(client)!.node)}/${path}`
/**
 * `row` is the position in the applicant list, counted from 0.
 */
const accept = (row: number) => `${view("GuildApplyView")}/applicants/scroll/view/content/${row}/btnAccept`
const typeInto = ({ realm }: TestClient, path: string, text: string) =>
  realm.shared["engine/input"].typeInto(path, text)

it("founds a guild, accepts applicants, promotes a member and expels another", async () => {
  const { realm } = anna
  main(anna).setIndex(PanelTabType.Main_Guild)
  await play.until("the list of guilds", () => pageOf(anna)?.name === "GuildMainApplyView")
  await play.run(0.5)
  tap(anna, pageOf(anna)!.need("buttons/btnCreate"))
  const dialog = view("GuildCreateView")
  await play.until("the dialog", () => isShown(anna, dialog))
  await play.run(0.5)
  // All three are strings that JavaScript can read as numbers: 1e3 is 1000 and 0x1A is 26. The
  // dialog staying open shows that the name was refused. Passing `name` to `expect` tells which
  // one failed.
  for (const name of ["12345", "1e3", "0x1A"]) {
    typeInto(anna, `${dialog}/edit`, name)
    tap(anna, `${dialog}/btnRename`)
    await play.run(0.2)
    expect(isShown(anna, dialog), name).toBe(true)
  }
  // Chinese characters count twice, so there is room for seven.
  typeInto(anna, `${dialog}/edit`, "公会公会公会公会")
  tap(anna, `${dialog}/btnRename`)
  await play.until("the grounds", () => pageOf(anna)?.name === "GuildMapSceneView")
  // Founding costs 2000 of the 5000 diamonds. The refused names before must have cost nothing, or
  // the sum would be lower.
  expect(player.saved.goods[ItemIdDefine.Diamond]).toBe(3000)
  expect(realm.ISN("RoleDataCache").GetGuildName()).toBe("公会公会公会公")

  const data = dataOf(anna)
  // At least three applicants are needed, because the loop below accepts people until there are
  // four members.
  await play.until("applicants", () => data.GetApplyList().length > 2)
  expect(data.HasApplyList()).toBe(true)
  realm.uiMgr.openView("GuildApplyView")
  // Starting with the founder alone, it runs for 1, 2 and 3 members and stops at 4. Row 0 is
  // pressed each time, which relies on an accepted applicant leaving the list. The size is read
  // anew in each pass, since waiting for a larger number is what proves the acceptance.
  for (let members = data.GetMemberList().size; members <= 3; members = data.GetMemberList().size) {
    await press(accept(0))
    await play.until("a member", () => data.GetMemberList().size > members)
  }
  // A Map keeps insertion order, so the first key is skipped as the founder's. The next two are
  // different members, one to promote and one to expel.
  const [, first, second] = [...data.GetMemberList().keys()]
  realm.uiMgr.openView("GuildMemberView", data.GetMemberList().get(first!)!)
  await press(`${view("GuildMemberView")}/root/btns/2`)
  await play.until("the new career", () => data.GetMemberList().get(first!)!.career === 2)

  realm.uiMgr.openView("GuildMemberView", data.GetMemberList().get(second!)!)
  await press(`${view("GuildMemberView")}/root/btns/btnExpel`)
  // Expelling asks for confirmation, and only this press carries it out. The member window must
  // then close by itself, as checked at the end.
  await press(yes)
  await play.until("the expulsion", () => !data.IsGuildMember(second!))
  expect(isShown(anna, view("GuildMemberView"))).toBe(false)
})

it("founds an empty guild after another was dissolved", async () => {
  const { world } = play
  const { ISN } = anna.realm
  // Some bots apply, and are accepted when the guild opens.
  world.command(player, "lead Greif")
  world.answer(player, "guild.guild_setting_c2s", { k: GuildSetting.AutoJoin, v: 1, s: "", l: [] })
  const old = guildOf(player)!
  // Fills the guild with war points, a chest and a hunt, so that there is something which could
  // wrongly survive the dissolution.
  for (const line of ["gvgpoints 1200", "den 1", "hunted"]) world.command(player, line)
  recordsIn(world).levels[old.id] = 5
  publish(player, Channel.Guild, { type: ChatContentType.Conetnt, content: "Hello" })
  // Collects one flag for each kind of trace a guild leaves, on the client and in the world. It
  // runs before and after the dissolution: all flags must first be true, which proves that they
  // can detect leftovers, and then all false.
  const read = async () => {
    await play.run(1)
    // Asks the server for the grounds again; the second wait lets the answer arrive before
    // `roleMap` is counted.
    ISN("GuildControl").send_29_24({ x: 0, y: 0 }, 0)
    await play.run(1)
    // Looked up here and not taken from `old`, because the player is in another guild on the
    // second call. Levels and war points are stored by guild id, so a leftover entry would show up
    // if an id were used twice.
    const guild = guildOf(player)!
    return {
      messages: ISN("ChatDataCache").GetChatInfo(Channel.Guild).length > 0,
      chests: ISN("GuildWarDataCache").getBoxRedPoint() > 0,
      hunts: huntBoard(player, guild).rank_list.length > 0,
      huntLevel: recordsIn(world).levels[guild.id] !== undefined,
      warPoints: warIn(world).seasonGuilds[guild.id] !== undefined,
      othersOnGrounds: dataOf(anna).grounds.roleMap.size > 1,
    }
  }
  const full = await read()
  expect(Object.values(full)).not.toContain(false)
  world.answer(player, "guild.guild_dissolve_c2s", {})
  world.command(player, "guild Kranich")
  expect(Object.values(await read())).not.toContain(true)
})

it("donates to the guild up to the daily limit, and buys in the guild store", async () => {
  const { realm } = anna
  play.world.command(player, "guild Origami")
  await play.until("the guild", () => dataOf(anna).GetGuildInfo().name === "Origami")
  const before = dataOf(anna).GetGuildInfo().exp
  realm.uiMgr.openView("GuildDonateView")
  const donate = view("GuildDonateView")
  await play.until("the window", () => isShown(anna, donate))
  await play.run(0.5)
  // Prices of the five donations of a day; the first is free and hides its price. Together they
  // cost 0 + 20 + 40 + 60 + 100 = 220 diamonds, and each brings 100 tokens and 100 guild
  // experience, which gives the 500 checked below.
  for (const [count, price] of [0, 20, 40, 60, 100].entries()) {
    expect(isShown(anna, `${donate}/cost/price`)).toBe(price > 0)
    if (price) expect(textOf(anna, `${donate}/cost/price/txtPrice`)).toBe(String(price))
    tap(anna, `${donate}/btnDonate`)
    await play.until("the donation", () => dataOf(anna).GetDonateNum() === count + 1)
    await play.run(0.5)
    // The reward window opens after a donation and has to go before the next tap on the button.
    realm.uiMgr.close("GoodsGetView")
    await play.run(0.5)
  }
  // No donation is left after the fifth, so the window has closed by itself.
  expect(isShown(anna, donate)).toBe(false)
  expect(player.saved.goods).toMatchObject({ [ItemIdDefine.Diamond]: 5000 - 220, [Goods.GuildToken]: 500 })
  expect(dataOf(anna).GetGuildInfo().exp).toBe(before + 500)

  realm.uiMgr.openView("GuildStoreView")
  await play.until("the store", () =>
    isShown(anna, `${view("GuildStoreView")}/scroll/view/content/2/cards/card/btnBuy`),
  )
  await play.run(0.5)
  // Picks the first component that holds a text value, so the node may carry others too. A wrong
  // path throws instead of giving an empty text.
  const read = (node: Node, path: string) => (node.find(path)!.components.find(p => "text" in p.values) as Label).text
  // Sold out goods move to the end, which may be another line.
  const keyCard = () => {
    const lines = nodeAt(anna, `${view("GuildStoreView")}/scroll/view/content`)!.children
    // Lines may hold cards that are not in use; leaving out the inactive ones avoids matching an
    // old name on a hidden card.
    const cards = lines.flatMap(line => line.find("cards")!.children).filter(card => card.activeInHierarchy)
    return cards.find(card => read(card, "txtName") === "Den key")!
  }
  // Searches for the card again on every call, as the purchase can move it and a kept node could
  // then show other goods.
  const says = (path = "btnBuy/Label") => read(keyCard(), path)
  expect([says(), says("txtNote")]).toEqual(["120", "1/1 left"])
  tap(anna, keyCard().find("btnBuy")!)
  await press(`${view("MallTipsView")}/btnBuy`)
  await play.until("the sold out mark", () => keyCard().find("out")!.active)
  expect([says(), says("txtNote"), says("out/Label")]).toEqual(["120", "0/1 left", "Sold out"])

  // Jumps to 30 seconds before midnight; the clock takes milliseconds, hence the factor 1000. The
  // 60 seconds played next end about 30 seconds into the new day, when the donation count must be
  // 0 again.
  play.time.advance((play.world.midnight(1) - play.world.seconds() - 30) * 1000)
  await play.run(60, 1)
  expect(dataOf(anna).GetDonateNum()).toBe(0)

  // The store closes when the player leaves the guild.
  play.world.command(player, "guild")
  await play.until("the closed store", () => !isShown(anna, view("GuildStoreView")))
  expect(dataOf(anna).GetGuildInfo().name).toBe("")
})

it("requests help with a timer, and helps other members", async () => {
  play.world.command(player, "guild Origami")
  await play.run(2)
  // Brings all bots into the player's surroundings, since the test needs other members who help
  // and who ask for help.
  for (const { saved } of play.world.people.bots) play.world.command(player, `people here ${saved.name}`)
  play.world.command(player, `add ${Goods.Ore} 100000`)
  anna.realm.uiMgr.openView("ScienceView")
  const panel = `${view("ScienceView")}/panel`
  await press(`${panel}/idle/research/btnResearch`)
  await play.until("the research", () => player.data("science").doing)
  // Sets the end ten hours ahead. The research can then not finish during the wait of up to 130
  // seconds, and an end time below `end` can only come from a member's help.
  const end = play.world.seconds() + 36_000
  player.data("science").etime = end
  await press(`${panel}/running/ways/btnHelp`)
  await play.until("help from a member", () => player.data("science").etime < end, 130)
  play.world.command(player, "help 2")
  await play.until("requests of other members", () => dataOf(anna).openHelps().length >= 2)
  anna.realm.uiMgr.openView("GuildHelpView")
  await press(`${view("GuildHelpView")}/requests/scroll/view/content/0/paper/btnHelp`)
  await play.until("the first help", () => dataOf(anna).dailyHelpCount === 1)
  await play.until("its reward", () => isShown(anna, view("GoodsGetView")))
  anna.realm.uiMgr.close("GoodsGetView")
  await play.run(0.3)
  await press(`${view("GuildHelpView")}/btnHelp`)
  await play.until("the help for all", () => dataOf(anna).dailyHelpCount >= 2)
  // Collecting starts only now, so that tips from the earlier steps do not spoil the exact
  // comparison below.
  const tips = collectTips()
  const unknownRequest = -1
  anna.realm.ISN("GuildControl").send_29_30(unknownRequest)
  await play.run(0.5)
  expect(tips).toEqual(["No more help is needed"])

  // Help can be requested again after the timer has ended early.
  const isAsked = () => dataOf(anna).IsAskHelp(HelpType.Science, 1)
  expect(isAsked()).toBe(true)
  // Ends the research on the server's side without waiting for the ten hours. The client must drop
  // its request on its own, otherwise the player would still count as asking.
  update(player.data("science"), { doing: 0, etime: 0 })
  await play.until("the end of the request", () => !isAsked())

  play.time.advance((play.world.midnight(1) - play.world.seconds() - 2) * 1000)
  await play.until("the daily reset", () => dataOf(anna).dailyHelpCount === 0)
})

it("shows other members and their movements on the grounds", async () => {
  const ben = await enterAs(play, "ben")
  const friend = play.heroOf("ben")
  // The hook above prepares only anna's player, so ben needs the same experience before he can use
  // the guild tab.
  friend.saved.goods[ItemIdDefine.Experience] = 200_000
  play.world.command(player, "lead Origami")
  await play.run(2)
  ben.realm.uiMgr.close("PreviewNewFuncView")
  main(ben).setIndex(PanelTabType.Main_Guild)
  await play.until("the guilds", () => pageOf(ben)?.name === "GuildMainApplyView")
  typeInto(ben, inPage(ben, "nodeSearch/EditBox"), "Origami")
  await press(inPage(ben, "nodeSearch/btnSearch"), ben)
  await play.until("the guild", () => textOf(ben, inPage(ben, "scroll/view/content/0/txtName")) === "Origami")
  await press(inPage(ben, "scroll/view/content/0/join/btnJoin"), ben)
  const asks = () =>
    dataOf(anna)
      .GetApplyList()
      .some(({ apply_uid }) => apply_uid === friend.id)
  await play.until("the application", asks)
  anna.realm.uiMgr.openView("GuildApplyView")
  await play.until("the applicant", () => isShown(anna, accept(0)))
  // Bots may apply as well, so ben's row is looked up by his id. This assumes that the window
  // shows applicants in the order of the list.
  const row = dataOf(anna)
    .GetApplyList()
    .findIndex(({ apply_uid }) => apply_uid === friend.id)
  await press(accept(row))
  await play.until("a new member", () => ben.realm.ISN("RoleDataCache").HasGuild())
  main(anna).setIndex(PanelTabType.Main_Guild)
  type Scene = { owner: { position: { x: number; y: number } }; unitMap: Map<string, Scene["owner"]> }
  // The page type does not declare `mapScene`, hence the cast. The result is undefined while no
  // page or scene exists, which lets `until` call it early.
  const sceneOf = (client: TestClient) => (pageOf(client) as unknown as { mapScene: Scene } | undefined)?.mapScene
  await play.until("both heroes", () => [anna, ben].every(client => sceneOf(client)?.owner))
  // Anna's position as ben's client sees it. Reading it there proves that the movement went
  // through the server and not just through anna's own scene.
  const seen = () => sceneOf(ben)!.unitMap.get(`role:${player.id}`)!.position
  const goal = { x: 300, y: -200 }
  ;(sceneOf(anna) as unknown as { moveToTarget(to: object): boolean }).moveToTarget(goal)
  // Ben's copy may end slightly off the goal, so a distance below 2 is enough. Anna's own hero and
  // her remembered entry position must match exactly.
  await play.until("anna at the goal", () => Math.hypot(seen().x - goal.x, seen().y - goal.y) < 2)
  expect(sceneOf(anna)!.owner.position).toMatchObject(goal)
  expect(dataOf(anna).enterPos).toEqual(goal)

  // Leaves and returns while the server's replies are late.
  const isAway = () => dataOf(anna).grounds.roleMap.get(friend.id)?.break
  main(ben).setIndex(PanelTabType.Main_Shop)
  await play.until("ben away", () => isAway() === 1)
  await play.run(0.5)
  play.world.levers.answerDelay = 1500
  // Switches three times in quick succession while the answers are held back, ending on the guild
  // tab. A late reply to the earlier visit to the shop must not win: `break` is 1 for a member who
  // is away, and has to be 0 at the end.
  for (const tab of [PanelTabType.Main_Guild, PanelTabType.Main_Shop, PanelTabType.Main_Guild]) {
    main(ben).setIndex(tab)
    await play.run(0.2)
  }
  await play.run(3)
  play.world.levers.answerDelay = 0
  expect(isAway()).toBe(0)
})

it("opens each house by a tap on its sign", async () => {
  play.world.command(player, "guild Origami")
  await play.run(2)
  main(anna).setIndex(PanelTabType.Main_Guild)
  const scene = () => (pageOf(anna) as unknown as { mapScene?: { root: Node } } | undefined)?.mapScene
  const houses = () => scene()?.root.children.flatMap(node => node.find("nodeClickBtn")?.children ?? [])
  await play.until("the houses", () => houses()?.length)
  // Works out for each sign which house would receive a tap on its centre. Signs are children, so
  // their offset is added to the position of the house. With a house 100 wide, a sign 60 to the
  // side would lie outside, as half the width is 50.
  const reached = houses()!.map(({ x, y, children }) => {
    const sign = children.find(({ name }) => name === "sign")!
    const isIn = (house: Node) =>
      Math.abs(x + sign.x - house.x) < house.width / 2 && Math.abs(y + sign.y - house.y) < house.height / 2
    // Houses can overlap, and a later sibling is drawn on top and gets the tap first, so the last
    // match counts. Without any match the name is undefined and the comparison fails.
    return houses()!.findLast(isIn)?.name
  })
  expect(reached).toEqual(houses()!.map(({ name }) => name))
})

it("restores the flag in the editor, and saves a chosen emblem", async () => {
  play.world.command(player, "lead Origami")
  await play.run(2)
  const emblem = () => dataOf(anna).guildInfo.guild_flag[2]!.v
  const before = emblem()
  // Always differs from the present emblem, or the wait for the new flag would end at once without
  // anything having been saved.
  const chosen = before === 5 ? 6 : 5
  const editor = view("GuildPinEditView")
  const emblems = `${editor}/view/scroll/view/content/2`
  anna.realm.uiMgr.openView("GuildPinEditView")
  await play.until("the editor", () => isShown(anna, emblems))
  await play.run(0.5)
  // Changes the flag at random and then takes that back, so the selection checked below must again
  // be the saved one.
  for (const button of ["btnRandom", "btnBack"]) tap(anna, `${editor}/view/stage/${button}`)
  tap(anna, `${emblems}/head`)
  await play.run(0.5)
  // The row also contains nodes such as the header, which have no selection mark; without this
  // filter the positions would be shifted.
  const options = nodeAt(anna, emblems)!.children.filter(node => node.active && node.find("imgSelected"))
  // Emblems count from 1 and array positions from 0, so emblem 3 is expected at index 2. The tap
  // on `chosen` below uses the same shift.
  expect(options.findIndex(node => node.find("imgSelected")!.active)).toBe(before - 1)
  tap(anna, options[chosen - 1]!)
  tap(anna, `${editor}/view/btnSave`)
  await play.until("the question", () => isShown(anna, yes))
  await play.run(0.5)
  tap(anna, yes)
  await play.until("the new flag", () => emblem() === chosen)
  expect(player.saved.goods[ItemIdDefine.Diamond]).toBe(3500)
})

it("opens a treasure box on the grounds", async () => {
  play.world.command(player, "guild Origami")
  await play.run(2)
  main(anna).setIndex(PanelTabType.Main_Guild)
  await play.until("the grounds", () => dataOf(anna).grounds.roleMap.size)
  await play.run(1)
  play.world.command(player, "treasure")
  await play.until("boxes", () => dataOf(anna).boxMap.size)
  type Scene = { moveToTarget(to: object): boolean; unitMap: Map<string, { position: object }> }
  const { mapScene } = pageOf(anna) as unknown as { mapScene: Scene }
  // Bots may open a box first. Then the next one is tried.
  for (let tries = 0; tries < 5 && !dataOf(anna).boxInfo!.my_open; tries++) {
    // Takes the box opened by the fewest people, which is the likeliest to be still available when
    // the hero arrives. The list is read again for each try, because bots go on opening boxes
    // during the 14 seconds of walking.
    const box = [...dataOf(anna).boxMap.values()].sort((a, b) => a.open_num - b.open_num)[0]!
    mapScene.moveToTarget(mapScene.unitMap.get(`box:${box.n}`)!.position)
    await play.run(14)
  }
  expect(player.saved.goods[Goods.GuildToken]).toBe(40)
  expect(nodeAt(anna, "SceneRoot/GuildMapScene")?.active).toBe(true)

  // The hunt ends while the connection is lost. After ten minutes the client has to log in again.
  anna.realm.netManager.disconnect()
  // Moves the clock by ten steps of 60,000 ms and ticks the world after each, so the hunt runs out
  // on the server while the client hears nothing of it. After the new login the client must not
  // keep the old boxes.
  for (let minutes = 0; minutes < 10; minutes++) {
    play.time.now += 60_000
    play.world.tick()
  }
  anna.realm.loginControl.reconnectLogin()
  await play.until("the end of the hunt", () => !dataOf(anna).boxMap.size)
})

it("rewards a right quiz answer in the chat, and shows the dice rewards when the panel closes", async () => {
  const { realm } = anna
  play.world.command(player, "guild Origami")
  await play.run(2)
  realm.uiMgr.openView("ChatView", ViewType.Guild)
  await play.until("the chat", () => isShown(anna, view("ChatView")))
  play.world.command(player, "quiz")
  const content = realm.uiMgr.getView("ChatView")!.need("container/content/chatContentView")
  await play.until("a question", () => content.find("questionView")!.activeInHierarchy)
  // A player without tokens may have no entry yet, which has to count as 0 for the sum below.
  const before = player.saved.goods[Goods.GuildToken] ?? 0
  const { question } = dataOf(anna).GetGuildQuestion()!
  const [answer = ""] = play.world.tables.Quiz.getDataByKey(question)!.answers
  const line = `${view("ChatView")}/container/input/input`
  // The answer is sent inside a longer message, so finding it within the text must be enough.
  typeInto(anna, `${line}/inputField`, `The ${answer}`)
  await press(`${line}/sendBtn`)
  await play.until("its reward", () => (player.saved.goods[Goods.GuildToken] ?? 0) === before + 150)
  await play.until("the points of the guild", () =>
    dataOf(anna)
      .GetGuildQuestion()!
      .rank_list.some(row => row.guild_name === "Origami"),
  )

  play.world.command(player, "dice")
  await play.until("the dice", () => content.find("guildQuesDice")!.activeInHierarchy)
  // Closes the window of the quiz reward first. When it is shown again after the round, it can
  // only be due to the dice.
  realm.uiMgr.close("GoodsGetView")
  await play.run(0.5)
  tap(anna, content.find("guildQuesDice/click")!)
  await play.run(12)
  expect(content.find("guildQuesDice")!.active).toBe(false)
  expect(isShown(anna, view("GoodsGetView"))).toBe(true)

  // After a refused throw the panel closes at the end of the round.
  realm.uiMgr.close("GoodsGetView")
  const left = ConfigGlobal.quiz_dice_time - 5
  // Only the client is told of a new round, with `left` seconds to go. If the configured time were
  // 20, `left` would be 15 and the run below would last 17 seconds, just past the end of the
  // countdown.
  player.send("guild.guild_dice_start_s2c", { countdown: play.world.seconds() + left })
  await play.until("the next round", () => content.find("guildQuesDice")!.activeInHierarchy)
  await play.run(0.5)
  tap(anna, content.find("guildQuesDice/click")!)
  await play.run(left + 2, 0.5)
  expect(content.find("guildQuesDice")!.active).toBe(false)
})
