/*
 * Writes each paragraph from the opening arguments into a text node of its own below the scroll
 * view's content. The nodes stay for later openings, so their number only grows.
 */
import { Layout } from "../../../../engine/components/Layout"
import { RichText } from "../../../../engine/components/RichText"
import { ScrollView } from "../../../../engine/components/ScrollView"
import { cloneNode } from "../../../../engine/Prefab"
import { BaseView } from "../../../../ui/view/BaseView"
import { coloured, NEUTRAL } from "../../../shared/colours"

/** The distance between paragraphs. */
const GAP = 16
const TEXTS = "scroll/view/content"

/** Shows rules as paragraphs. Other features use it, too. */
export class GvGRuleTips extends BaseView {
  declare openArgs: [paragraphs?: readonly string[]]

  override onInit(): void {
    this.need(TEXTS, Layout).spacingY = GAP
  }

  override onAfterOpen(): void {
    const [paragraphs = []] = this.openArgs
    const content = this.need(TEXTS)
    // The first child serves as the template, so the prefab must supply one. With 1 node and 3
    // paragraphs, two clones are added.
    while (content.children.length < paragraphs.length) content.addChild(cloneNode(content.children[0]!))
    for (const [i, node] of content.children.entries()) {
      // Nodes beyond the paragraphs are hidden, not removed: after 5 paragraphs, a text with 3
      // leaves the last two inactive and empty.
      node.active = i < paragraphs.length
      node.get(RichText)!.text = coloured(paragraphs[i] ?? "", NEUTRAL)
    }
    this.need("scroll", ScrollView).scrollToTop()
  }
}
