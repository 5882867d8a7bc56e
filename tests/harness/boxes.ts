import type { Play } from "./Play"
import { isShown, tap } from "./screen"
import type { TestClient } from "./TestClient"

const box = "UIRoot/NormalView/MainView/subRoots/boxRoot/btnBox"
const buttons = "UIRoot/NormalView/EquipEditView/panels/offered/buttons"

/** Puts away what lies over the box: news of what has opened, goods found beside a piece, and the tutorial's hints. */
export async function clearView(play: Play, { realm }: TestClient): Promise<void> {
  do {
    realm.uiMgr.closeAllView(["BattleHubView"])
    realm.ISN("GuideView").close()
    await play.run(0.1)
    // What waited its turn opens now.
  } while (!realm.uiMgr.checkOnlyOpenView() || realm.uiMgr.curPopView || realm.uiMgr.isOpenGuide)
}

/** Opens one box and decides as a player would: what is better is worn, the other is sold. */
export async function openBox(play: Play, client: TestClient): Promise<void> {
  const { realm } = client
  const model = realm.ISN("EquipModel")
  await clearView(play, client)
  tap(client, box)
  await play.until("the new piece", () => {
    // The first boss's treasure may open just then. The piece waits until it is closed.
    realm.uiMgr.close("LampGetView")
    return realm.uiMgr.getOpenView("EquipEditView")
  })
  // Tickets found beside it lie on top.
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
