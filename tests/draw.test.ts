/*
 * Draws skills at the shop's claw machine, once with scrolls that run out and once without any
 * means to pay. Commands sent over the client's own connection prepare level and goods, and
 * openMachine then walks through the shop and returns the path of the page that the taps build on.
 * The checks combine the pool's data, the bag and the texts on screen.
 */
import { beforeEach, expect, it } from "vitest"
import { Goods } from "../build/generated/goods"
import { Texts } from "../build/generated/texts"
import { DrawPool } from "../src/config/contract/draws"
import { ItemIdDefine } from "../src/config/contract/goods"
import { PanelTabType } from "../src/ui/view/PanelTabType"
import { client, collectTips, enterEachTest, inBag, play } from "./harness/game"
import { isShown, question, tap, textOf, yes } from "./harness/screen"

enterEachTest("dev anna")
beforeEach(async () => {
  await say("level 20")
  // Closes what the jump to level 20 has opened, since openMachine starts with a tap on the main
  // view.
  client.realm.uiMgr.closeAllView(["BattleHubView"])
  await play.run(0.1)
})

const main = "UIRoot/NormalView/MainView"
const results = "UIRoot/NormalView/DrawResultView"

async function say(content: string): Promise<void> {
  client.realm.netManager.send("system.system_gm_c2s", { content })
  // Leaves time for the command to take effect, so callers can read the new state right after
  // awaiting.
  await play.run(0.5)
}

/** Opens the shop's tab with the claw machine. */
async function openMachine(): Promise<string> {
  tap(client, `${main}/tab/scrollTab/view/content/${PanelTabType.Main_Shop}`)
  const shop = `${main}/container/ShopMainView/ShopMainView`
  const page = `${shop}/DrawMainView/page`
  await play.until("the shop", () => isShown(client, shop))
  // The shop opens at a tab with something free.
  tap(client, `${shop}/tab/scrollTab/view/content/${PanelTabType.Shop_Draw}`)
  await play.until("the machine", () => isShown(client, page))
  await play.run(0.3)
  return page
}

it("draws skills, asks before paying for missing items in diamonds, and levels up the pool", async () => {
  await say(`add ${Goods.Scroll} 57`)
  await say(`add ${ItemIdDefine.Diamond} 1000`)
  const page = await openMachine()
  const pool = () => client.realm.ISN("DrawModel").getPool(DrawPool.Skills)!
  const skills = () =>
    [...client.realm.ISN("BagModel").getGoodsInfos().values()].filter(
      ({ goods_gtid }) => client.realm.configGoods.getDataByKey(goods_gtid)?.type === 3,
    )
  // Each pass draws ten: the first from the page, the others from the results window that now lies
  // over it. Five passes use 50 of the 57 scrolls and leave 7.
  for (let i = 1; i <= 5; i++) {
    if (i > 1) await play.until("the prizes", () => isShown(client, `${results}/draws`))
    tap(client, i === 1 ? `${page}/draws/btnDraw1` : `${results}/draws/btnDraw1`)
    await play.until("the prizes", () => pool().count === 10 * i)
    await play.run(0.3)
  }
  expect([inBag(Goods.Scroll), pool().pool_lv]).toEqual([7, 1])
  expect(skills().length).toBeGreaterThan(3)

  // Ten draws need ten scrolls. Three are missing, and the question offers them for 90 diamonds,
  // 30 each.
  const before = inBag(ItemIdDefine.Diamond)
  await play.until("the prizes", () => isShown(client, `${results}/draws`))
  tap(client, `${results}/draws/btnDraw1`)
  await play.until("the question", () => isShown(client, question))
  expect(textOf(client, `${question}/txtShort`)).toContain("90 Diamonds")
  tap(client, yes)
  // The sixth set of ten makes 60 draws in all, which raises the pool to level 2.
  await play.until("the next level", () => pool().pool_lv === 2)
  expect([inBag(Goods.Scroll), inBag(ItemIdDefine.Diamond)]).toEqual([0, before - 90])
  // The prizes appear one after another; index 9 is the tenth.
  await play.run(12)
  expect(isShown(client, `${results}/scroll/view/content/9`)).toBe(true)
  tap(client, `${results}/btnClose`)
  await play.run(0.3)
  expect(textOf(client, `${page}/machine/imgBar/progress/txtProgress`)).toBe("0/180")
})

it("shows an error if the player can't pay", async () => {
  // Has to start before the tap, or the message would be missed.
  const tips = collectTips()
  const page = await openMachine()
  tap(client, `${page}/draws/btnDraw1`)
  await play.until("the question", () => isShown(client, question))
  tap(client, yes)
  await play.run(0.3)
  expect(tips).toEqual([client.realm.GetLanguage(Texts.YouCantAffordThat)])
})
