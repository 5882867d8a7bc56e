/*
 * Lays out the language window, a list in two columns. Each row holds two looks in the same place,
 * plain and selected; the code shows one of them and fills the `txtName` of both.
 */
import { Label, List, Node, Sprite, Well, Window } from "../../../../ui/kit"

const row = (
  <Node name="itemLanguage" height={76} press>
    <Sprite name="normal" width={290} height={72} picture="kit/sheet-24/white">
      <Label name="txtName" bold width={260} y={4} />
    </Sprite>
    <Sprite name="selected" width={290} height={72} picture="kit/sheet-24/go" active={false}>
      <Label name="txtName" on="go" width={260} y={4} />
    </Sprite>
  </Node>
)

export default (
  <Window mask="still" title="Language" height={604}>
    <Node name="languages" width={632} grow>
      <Well inset={0} />
      <List name="scroll" row={row} columns={2} left={4} right={4} top={8} bottom={8} />
    </Node>
  </Window>
)
