/*
 * Lays out the page for a received look: the caller gives only the title, while `txtName` and the
 * empty `item` node wait for the name and effect set on opening.
 */
import { Dim, type Element, GoOn, Label, Node, Page, Sprite } from "../../../ui/kit"

/** A look that the player has just received. `NewLookView` fills it. */
export function NewLook({ title }: { title: string }): Element {
  return (
    <Page background="">
      <Dim />
      <Sprite size={860} picture="kit/rays-860/gold" opacity={0.8} />
      <Label name="txtTitle" text={title} fontSize={46} on="coral" width={600} y={360} />
      <Node name="item" width={10} height={10} components={[{ type: "Clip", clip: "pop" }]} />
      <Label name="txtName" fontSize={40} on="ink" width={600} y={-250} />
      <GoOn y={-360} />
    </Page>
  )
}
