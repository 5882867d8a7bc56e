import type { Label } from "../../src/engine/components/Label"
import type { Node, NodeEvent } from "../../src/engine/Node"

declare global {
  /** The number of taps so far, and by the path of each red dot the number of the tap that last followed it. */
  var taps: { count: number; seed: number; readonly followed: Map<string, number> } | undefined
  /** Position of the last tap. */
  var lastTap: { readonly x: number; readonly y: number } | undefined
}

/** Repeats the last tap at the same position. Returns whether a question is open. Runs in the page. */
export function tapAgain(): boolean {
  const { input } = shared["engine/input"]
  if (globalThis.lastTap) {
    const { x, y } = globalThis.lastTap
    input.touchStart(0, x, y)
    input.touchEnd(0, x, y)
  }
  return ISN("MessageView").isBoxOpen
}

/**
 * Makes one tap as a new player would: on the tutorial, a better piece of equipment, a red dot, a task. `tries` is how
 * many of ten taps go to a random button instead. Runs in the page.
 */
export function tapAsNewcomer(tries: number): void {
  const { input, tap } = shared["engine/input"]
  const { findInScene } = shared["engine/scene"]
  globalThis.lastTap = undefined
  if (!globalThis.taps) {
    globalThis.taps = { count: 0, seed: 7, followed: new Map() }
    input.on("touch-start", ({ x, y }: { x: number; y: number }) => {
      globalThis.lastTap = { x, y }
    })
  }
  const { followed } = globalThis.taps
  const now = ++globalThis.taps.count
  /** Returns a pseudo-random number from 0 to 1. The sequence is the same in every run. */
  const random = () => {
    globalThis.taps!.seed = (globalThis.taps!.seed * 48271) % 0x7fffffff
    return globalThis.taps!.seed / 0x7fffffff
  }

  const isShown = (path: string) => !!findInScene(path)?.activeInHierarchy
  const tryTap = (target: string | Node) => {
    if (typeof target === "string" && !isShown(target)) return false
    try {
      tap(target)
      return true
    } catch {
      // Another node covers it.
      return false
    }
  }

  const dotsIn = (node: Node, path: string): { node: Node; path: string }[] => {
    if (!node.active) return []
    const isDot = node.name === "red" || (node.parent?.name === "RedPoint" && node.name.startsWith("point"))
    return isDot ? [{ node, path }] : node.children.flatMap(child => dotsIn(child, `${path}/${child.name}`))
  }
  const answersTaps = (node: Node) =>
    node.hasListener("click" as typeof NodeEvent.Click) ||
    node.components.some(({ onClick, enabled }) => onClick && enabled)
  /** Taps the button of the red dot followed least recently. Dots followed in the last `rest` taps are skipped. */
  const followDot = (below: Node, rest: number) => {
    const lastOf = ({ path }: { path: string }) => followed.get(path) ?? Number.NEGATIVE_INFINITY
    const dots = dotsIn(below, below.name).filter(dot => now - lastOf(dot) > rest)
    for (const dot of dots.sort((a, b) => lastOf(a) - lastOf(b))) {
      followed.set(dot.path, now)
      let button: Node | null = dot.node
      while (button && button !== below && !answersTaps(button)) button = button.parent
      if (button && button !== below && tryTap(button)) return true
    }
    return false
  }

  /** Taps a random button, except those that log out, delete the hero, or change the language or the server. */
  const trySomething = (below: Node) => {
    if (random() * 10 > tries) return false
    const find = (node: Node): Node[] => {
      if (!node.active || !node.opacity || /GM|Logout|Delete|Language|Server/.test(node.name)) return []
      const inside = node.children.flatMap(find)
      return answersTaps(node) ? [node, ...inside] : inside
    }
    const nodes = find(below)
    for (let i = 0; i < 5 && nodes.length; i++) if (tryTap(nodes[Math.floor(random() * nodes.length)]!)) return true
    return false
  }

  const guide = "UIRoot/GuideView/GuideView"
  if (tryTap(`${guide}/btnClick`) || tryTap(`${guide}/btnMask`)) return
  if (tryTap("UIRoot/TopView/MessageView/boxTips/dialog/buttons/btnEnsure")) return
  const piece = uiMgr.getOpenView("EquipEditView")?.openArgs[0]
  if (piece) {
    const model = ISN("EquipModel")
    // After a swap, this piece is worn and no longer better, so the removed one is sold.
    const isBetter = model.checkIsBetterEquip(piece) && model.isWearable(piece)
    if (tryTap(`UIRoot/NormalView/EquipEditView/panels/offered/buttons/${isBetter ? "btnWear" : "btnSell"}`)) return
  }
  // Opens the first piece of the list. If the list were closed, it would reappear with the next box.
  if (tryTap("UIRoot/NormalView/EquipTempBagView/scroll/view/content/0")) {
    // A second tap at this position would close the piece again.
    globalThis.lastTap = undefined
    return
  }
  const dialog = uiMgr.GetTopOpenView(["MainView", "BattleHubView"])
  if (dialog) {
    if (!trySomething(dialog.node) && !followDot(dialog.node, 20)) dialog.close()
    return
  }

  const main = uiMgr.getOpenView("MainView")
  if (!main) return
  if (main.hasActivePanel()) {
    // The selected tab has a button that returns to the fight.
    const back = main.node.find("tab/scrollTab/view/content")?.children.find(tab => tab.find("back")?.active)
    const panel = main.need("container")
    if (!trySomething(panel) && !followDot(panel, 20) && back) tryTap(back)
    return
  }
  if (trySomething(main.node)) return
  const lower = "UIRoot/NormalView/MainView/subRoots"
  if (isShown(`${lower}/taskRoot/mark/done`) && tryTap(`${lower}/taskRoot`)) return
  if (followDot(main.node, 200)) return
  const count = findInScene(`${lower}/boxRoot/btnBox/imgCount/txtNum`)
  const hasBoxes = count?.components.some(part => "text" in part.values && (part as Label).text !== "0")
  if (hasBoxes && tryTap(`${lower}/boxRoot/btnBox`)) return
  if (tryTap("UIRoot/BattleView/BattleHubView/BattleMainPanel/btnBoss")) return
  // Opens the view in which the task can be done.
  tryTap(`${lower}/taskRoot`)
}
