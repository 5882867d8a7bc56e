import type { BaseView } from "../../../ui/view/BaseView"

/** Tabs `tabs/tab1` and on, of which the first is chosen at each opening. */
export class TabRow {
  /** 0 while the view is closed. */
  current = 0

  constructor(
    readonly view: BaseView,
    readonly count: number,
    readonly onTurn: (tab: number) => void,
  ) {
    for (let tab = 1; tab <= count; tab++) view.onClick(`tabs/tab${tab}`, () => this.turnTo(tab))
  }

  open(): void {
    this.current = 0
    this.turnTo(1)
  }

  turnTo(tab: number): void {
    if (tab === this.current) return
    this.current = tab
    for (let other = 1; other <= this.count; other++) {
      this.view.need(`tabs/tab${other}/normal`).active = other !== tab
      this.view.need(`tabs/tab${other}/selected`).active = other === tab
    }
    this.onTurn(tab)
  }
}
