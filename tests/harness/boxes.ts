import type { Play } from "./Play"
import { isShown, tap } from "./screen"
import type { TestClient } from "./TestClient"

const box = "UIRoot/NormalView/MainView/subRoots/boxRoot/btnBox"
const buttons = "UIRoot/NormalView/EquipEditView/panels/offered/buttons"

/** Closes everything that covers the box: messages about unlocked functions, received goods, and tutorials. */
export async function clearView(play: Play, { realm }: TestClient): Promise<void> {
  do {
    realm.uiMgr.closeAllView(["BattleHubView"])
    realm.ISN("GuideView").close()
    await play.run(0.1)
    // Queued windows open now.
  } while (!realm.uiMgr.checkOnlyOpenView() || realm.uiMgr.curPopView || realm.uiMgr.isOpenGuide)
}

/** Opens one box, wears the piece if it is better, and sells the other one. */
export async function openBox(play: Play, client: TestClient): Promise<void> {
  const { realm } = client
  const model = realm.ISN("EquipModel")
  const piece = () => realm.uiMgr.getOpenView("EquipEditView")
  // Another window that opens at the same time delays the piece. Then tap again.
  for (let tries = 0; tries < 5 && !piece(); tries++) {
    await clearView(play, client)
    tap(client, box)
    for (let passed = 0; passed < 6 && !piece(); passed += 0.1) await play.run(0.1)
  }
  await play.until("the new piece", piece)
  // Tickets from the same box are shown above it.
  await play.run(0.1)
  realm.uiMgr.close("GoodsGetView")
  await play.run(0.1)
  const [id = 0] = model.getEmptyEquipIdList(true, 0)
  const isFirst = !isShown(client, `${buttons}/btnSell`)
  if (model.checkIsBetterEquip(id)) {
    tap(client, `${buttons}/btnWear`)
    await play.run(0.4)
  }
  if (isFirst) return
  tap(client, `${buttons}/btnSell`)
  await play.until("the sale", () => !model.hasWaiting())
  await play.run(0.7)
}
