import type { Label } from "../../src/engine/components/Label"
import type { Node, NodeEvent } from "../../src/engine/Node"

declare global {
  /** The taps that have been made, and after how many each red dot was followed last, by its path. */
  var taps: { count: number; seed: number; readonly followed: Map<string, number> } | undefined
  /** Where the last tap was, if there was one. */
  var lastTap: { readonly x: number; readonly y: number } | undefined
}

/** Taps where the last tap was, whatever is there by now, and tells whether a question is open. Runs in the page. */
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
 * One tap, as somebody would who plays for the first time and is curious about every red dot. `tries` is how often in ten
 * taps it is anything else that answers. Runs in the page.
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
  /** Chance that falls the same way in every run. */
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
      // Something lies over it.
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
  /** Taps what has a red dot, the least known first. One that stays has to wait for so many taps. */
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

  /** Taps anything but what would end the game or speak another language. */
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
  const piece = "UIRoot/NormalView/EquipEditView/panels/offered"
  if (isShown(piece)) {
    const isBetter = isShown(`${piece}/head/txtBetter`)
    if (tryTap(`${piece}/buttons/${isBetter ? "btnWear" : "btnSell"}`)) return
  }
  // Of several finds the first is looked at; closed, the list would come back with the next box.
  if (tryTap("UIRoot/NormalView/EquipTempBagView/scroll/view/content/0")) {
    // A second tap lies beside the piece that has opened, and would put it away again.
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
    // The chosen tab leads back to the fight.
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
  // It leads to where it can be done.
  tryTap(`${lower}/taskRoot`)
}
