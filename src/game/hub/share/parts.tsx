/*
 * Builds the window that both share views use, with a title and height of their own. "btnShare"
 * and "btnClaim" occupy the same place, so a row must show just one of them. The claim button has
 * no text here because `ShareTaskItem` sets it according to the state.
 */
import { Bar, Button, type Element, GoodsSlot, Label, List, RichText, Sheet, Well, Window } from "../../../ui/kit"

const row = (
  <Sheet name="share" height={126} pad={0}>
    <GoodsSlot name="itemGrid" size={90} left={16} top={14} />
    <Label name="txtDesc" bold align="left" left={122} right={190} top={18} />
    <Bar name="bar" height={28} look="go" left={122} right={190} top={66} />
    <RichText name="txtNum" align="center" left={122} right={190} top={66} />
    <Button name="btnShare" text="Share" look="sky" small width={160} right={14} top={26} />
    <Button name="btnClaim" text="" small width={160} right={14} top={26} badge active={false} />
  </Sheet>
)

/** A window with rewards for sharing. Its rows are filled by `ShareTaskItem`. */
export function ShareWindow({ title, height }: { title: string; height: number }): Element {
  return (
    <Window title={title} height={height}>
      <Well grow>
        <List name="scroll" row={row} />
      </Well>
    </Window>
  )
}
