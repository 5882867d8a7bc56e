/*
 * Drives two tab rows on one view by calling the click callbacks of their nodes, and logs what
 * `onTap` and `onAgain` do. One row selects the tapped tab and has no `onAgain`. The other never
 * calls `choose`, so its first tab stays selected.
 */
import { expect, test } from "vitest"
import type { PrefabNode } from "../../engine/Prefab"
import { platform } from "../../engine/platform"
import { quickTaps } from "../../engine/quickTaps"
import { frames, prefabs, startUi } from "../testing/uiStage"
import { BaseView } from "../view/BaseView"
import { TabRow } from "./TabRow"

declare global {
  interface TestViews {
    TabbedView: unknown[]
  }
}

const calls: string[] = []

class TabbedView extends BaseView {
  override url = "test/tabbed"
  quiet!: TabRow
  named!: TabRow<"a" | "b">

  override onInit(): void {
    // The callback can use `this.quiet` because the constructor selects the first tab without
    // calling `onTap`. It first runs on a tap, after the assignment.
    this.quiet = new TabRow(this, "tab", [1, 2], tab => {
      calls.push(`to ${tab}`)
      this.quiet.choose(tab)
    })
    this.named = new TabRow(
      this,
      "tab_",
      ["a", "b"],
      () => calls.push("refused"),
      tab => calls.push(`${tab} again`),
    )
  }

  press(name: string): void {
    this.getComponentClickCallBack(this.need(name))?.()
  }
}

const tab = (name: string): PrefabNode => ({ name, children: [{ name: "normal" }, { name: "selected" }] })

test("onTap runs for taps on other tabs, onAgain for taps on the selected one", async () => {
  startUi()
  prefabs["test/tabbed"] = { name: "TabbedView", children: ["tab1", "tab2", "tab_a", "tab_b"].map(tab) }
  ModuleInclude.TabbedView = TabbedView
  const view = uiMgr.openView("TabbedView") as TabbedView
  await frames(5)
  const open = () => ["tab1", "tab2", "tab_a", "tab_b"].filter(name => view.need(`${name}/selected`).active)

  expect(open()).toEqual(["tab1", "tab_a"])
  for (const name of ["tab1", "tab2", "tab2", "tab_a", "tab_b", "tab_a"]) view.press(name)
  // The taps on tab1 and the second one on tab2 log nothing, as that row has no `onAgain`. The tap
  // on tab_b logs "refused" and leaves tab_a selected, so the next tap on tab_a runs `onAgain`
  // once more.
  expect(calls).toEqual(["to 2", "a again", "refused", "a again"])
  expect(open()).toEqual(["tab2", "tab_a"])
  expect(view.need("tab2/normal").active).toBe(false)

  // The second tap of a quick pair is meant for the tab that the first one has selected.
  const now = platform.now()
  quickTaps.record(0, 0, now)
  view.press("tab1")
  quickTaps.record(0, 0, now + 100)
  expect(quickTaps.isMeantFor(view.need("tab1"))).toBe(false)
})
