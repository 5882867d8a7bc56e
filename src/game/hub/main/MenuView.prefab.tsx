/*
 * Lays out the side menu as a dimmed page with a panel that holds the title, the hero's card, a
 * grid of entries and the close button. The grid is generated from `menuEntries`, and each token
 * takes its node name from its row, so a new row there needs no change here. Sizes follow from the
 * inside out: the grid fits its cells, and the panel's vertical layout fits the grid.
 */
import type { PrefabComponent } from "../../../engine/Prefab"
import { CloseButton, Dim, Head, Label, Node, Page, Sheet, Title, Token } from "../../../ui/kit"
import { menuEntries } from "./menuEntries"

/**
 * For a child that the panel's vertical layout should leave alone; the close button's corner is
 * placed by its `Widget` instead.
 */
const free: PrefabComponent = { type: "LayoutItem", free: true }

/** Its height follows the number of unlocked entries. */
const panel: PrefabComponent[] = [
  { type: "Sprite", picture: "kit/sheet-40/paper" },
  { type: "BlockInput" },
  { type: "Clip", clip: "drop" },
  {
    type: "Layout",
    kind: "vertical",
    resizeMode: "container",
    spacingY: 20,
    paddingTop: 18,
    paddingBottom: 40,
  },
]
/**
 * The list's width of 492 holds exactly four columns: 4 × 84 + 3 × 52 = 492. Change the cell
 * width, spacing or list width together, or the columns will break differently.
 */
const grid: PrefabComponent = {
  type: "Layout",
  kind: "grid",
  resizeMode: "container",
  cellWidth: 84,
  cellHeight: 120,
  spacingX: 52,
  spacingY: 8,
}

export default (
  <Page background="">
    <Dim />
    <Node name="panel" width={600} height={700} components={panel}>
      <Title text="Menu" top={18} />
      <Sheet name="hero" width={528} height={116} top={110} press>
        <Head size={88} left={14} top={10} />
        <Label name="txtName" size="name" align="left" left={120} right={20} top={12} />
        <Label name="txtServer" color="warm" align="left" left={120} width={210} top={58} />
        <Label name="txtId" size="small" color="soft" align="right" right={20} width={170} top={58} />
      </Sheet>
      <Node name="list" width={492} height={520} top={246} components={[grid]}>
        {menuEntries.map(({ node, text, glyph, look }) => (
          <Token name={node} glyph={glyph} look={look} size={84}>
            <Label name="txtName" text={text} size="small" bold width={130} y={-56} />
          </Token>
        ))}
      </Node>
      <Node
        name="corner"
        width={72}
        height={72}
        right={-8}
        top={-16}
        components={[free, { type: "Widget", right: -8, top: -16 }]}
      >
        <CloseButton />
      </Node>
    </Node>
  </Page>
)
