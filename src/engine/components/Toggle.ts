import { registerComponent, withValues } from "../Component"
import { type Node, NodeEvent } from "../Node"
import { ToggleGroup } from "./ToggleGroup"

interface ToggleValues {
  isOn: boolean
  interactable: boolean
  /** Paths of the nodes that are visible only while the toggle is on, and only while it is off. */
  onNode: string
  offNode: string
}

/** A switch. Among the children of a node with a `ToggleGroup`, switching one on switches the others off. */
export class Toggle extends withValues<ToggleValues>({
  isOn: false,
  interactable: true,
  onNode: "checkmark",
  offNode: "",
}) {
  #wasOn: boolean | null = null

  override changed(): void {
    super.changed()
    const { node, isOn } = this
    if (!node || isOn === this.#wasOn) return
    this.#wasOn = isOn
    this.#show(this.onNode, isOn)
    this.#show(this.offNode, !isOn)
    if (!isOn) return
    for (const other of this.#group?.node.children ?? []) {
      const toggle = other === node ? null : other.get(Toggle)
      if (toggle) toggle.isOn = false
    }
  }

  override onClick(): void {
    const { node, isOn, interactable } = this
    if (!interactable) return
    if (!isOn || !this.#group || this.#group.allowNone) {
      this.isOn = !isOn
      node.emit(NodeEvent.Toggle, this)
    }
    node.emit(NodeEvent.Click, this)
  }

  get #group(): ToggleGroup | null {
    return this.node.parent?.get(ToggleGroup) ?? null
  }

  #show(path: string, shown: boolean): void {
    const node: Node | null = path ? this.node.find(path) : null
    if (node) node.active = shown
  }
}

declare module "../Component" {
  interface ComponentNames {
    Toggle: Toggle
  }
}
registerComponent("Toggle", Toggle)
