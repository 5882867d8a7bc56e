import { type Node, NodeEvent } from "../../src/engine/Node"
import type { BaseView } from "../../src/ui/view/BaseView"
import { closing, opening, type Sample, type Samples } from "../../tools/samples"
import { enterAs, keepAwake } from "./enter"
import type { Play } from "./Play"
import { visit } from "./sight"
import type { TestClient } from "./TestClient"

const STEP = 0.1
/** A copy of the constant in UIMgr: `npm run compare` also runs this file in older commits, which don't export it. */
const MAIN_SCREEN: readonly string[] = ["MainView", "BattleHubView"]

/** Opens views in a running client with the arguments of their samples, and finds their buttons. */
export class ScreenDriver {
  /** Names of the views that have samples of their own. As pages of other views they are skipped. */
  readonly #sampled: ReadonlySet<string>

  private constructor(
    readonly play: Play,
    readonly client: TestClient,
    features: readonly Samples[],
  ) {
    this.#sampled = new Set(features.flatMap(({ samples }) => Object.keys(samples)))
  }

  /** Logs a hero in, and stops the fight, the tutorial and restarts, which would disturb the screens. */
  static async enter(
    play: Play,
    name: string,
    features: readonly Samples[],
    prepare: Samples["prepare"],
  ): Promise<ScreenDriver> {
    prepare?.(play.world.addHero(name))
    const client = await enterAs(play, name)
    await play.run(1, STEP)
    client.realm.battleMain.update = () => {}
    client.realm.ISN("GuideModel").openGuide = () => {}
    client.realm.shared["engine/platform"].platform.restart = () => {}
    keepAwake(client)
    return new ScreenDriver(play, client, features)
  }

  /** Opens a view unless it is the only one open. Returns whether it had to be opened. */
  async show(view: string, sample: Sample): Promise<boolean> {
    if (this.isAlone(view)) return false
    await this.closeAll()
    this.open(view, sample)
    await this.#standStill(view)
    return true
  }

  /** Whether a view is the only one open above the main screen, without a question over it. */
  isAlone(view: string): boolean {
    const above = this.viewsAbove()
    return above.length === 1 && above[0] === this.rootOf(view) && !this.client.realm.ISN("MessageView").isBoxOpen
  }

  /** The open views above the main screen. */
  viewsAbove(): BaseView[] {
    return this.client.realm.uiMgr.openList.filter(({ name }) => !MAIN_SCREEN.includes(name))
  }

  open(view: string, sample: Sample): void {
    try {
      this.client.evaluate(opening(view, sample))
    } catch {
      // Some samples need a hero with a higher level.
    }
  }

  async closeAll(): Promise<void> {
    this.client.realm.ISN("MessageView").closeBoxTip("type_close")
    this.client.evaluate(closing)
    await this.play.run(STEP, STEP)
  }

  /** Closes all views and destroys them, so that they are created again when they are next opened. */
  async destroyAll(): Promise<void> {
    const { uiMgr } = this.client.realm
    await this.closeAll()
    // Closing views may have opened others.
    await this.closeAll()
    for (const pooled of [...uiMgr.closeList, ...uiMgr.getView("MainView")!.tabPanel.values()])
      if (!MAIN_SCREEN.includes(pooled.name))
        Object.assign(pooled, { poolTime: 0, closeTime: Number.NEGATIVE_INFINITY })
    await this.play.run(2 * STEP, STEP)
  }

  /** An open view, or an active page of one. */
  find(name: string, among: Iterable<BaseView> = this.client.realm.uiMgr.openList): BaseView | undefined {
    for (const view of among) {
      const found = view.name === name ? view : this.find(name, activePages(view))
      if (found) return found
    }
    return undefined
  }

  /** The open view itself, or the outermost view that it is a page of. */
  rootOf(name: string): BaseView | undefined {
    let view = this.find(name)
    while (view?.parentView) view = view.parentView
    return view
  }

  /** The active buttons of a view with their paths, without those that only close it. */
  buttonsOf(view: string): { node: Node; path: string }[] {
    const found: { node: Node; path: string }[] = []
    const root = this.find(view)
    if (root)
      visit(root.node, view, (node, path) => {
        if (!node.active || /^(btnClose|imgMask|mask|Block)$/.test(node.name)) return false
        // One row of a list stands for all, but each tab counts.
        if (/\/content\/[1-9]\d*$/.test(path) && !path.includes("/scrollTab/")) return false
        if (path !== view && this.#sampled.has(node.name)) return false
        if (node.hasListener(NodeEvent.Click)) found.push({ node, path })
        return true
      })
    return found
  }

  buttonAt(view: string, path: string): Node | undefined {
    return this.buttonsOf(view).find(button => button.path === path)?.node
  }

  /** Waits until the buttons of a view have stopped moving and growing. */
  async #standStill(view: string): Promise<void> {
    let before = ""
    for (let i = 0; i < 20; i++) {
      await this.play.run(STEP, STEP)
      const buttons = this.buttonsOf(view)
      const places = buttons.map(({ node, path }) => {
        const { x, y } = node.toWorld({ x: 0, y: 0 })
        return [path, Math.round(x / 20), Math.round(y / 20)]
      })
      const now = JSON.stringify(places)
      if (i >= 3 && now === before && buttons.every(({ node }) => hasGrown(node))) return
      before = now
    }
  }
}

/** Whether a node has a visible size. Goods and rows of stores start to grow from scale 0. */
function hasGrown(node: Node): boolean {
  const [from, to] = [node.toWorld({ x: 0, y: 0 }), node.toWorld({ x: 1, y: 0 })]
  return Math.hypot(to.x - from.x, to.y - from.y) > 0.01
}

export function activePages({ subViews }: BaseView): BaseView[] {
  return [...subViews.values()].filter(({ isActive, node }) => isActive && node)
}
