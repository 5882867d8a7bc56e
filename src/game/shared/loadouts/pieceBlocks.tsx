import { Button, type Element, Label, Node, Plain } from "../../../ui/kit"

/** The quality of a skill or pet. */
export const QualityMark = (): Element => (
  <Plain name="quality" width={150} height={38} radius={19} pad={4}>
    <Label name="txtQuality" size="small" bold width={134} />
  </Plain>
)

/** Marks skills and pets that are only available during a festival. */
export const FestivalMark = (): Element => (
  <Plain name="imgEvent" width={110} height={38} look="coral" radius={19} active={false}>
    <Label text="Festival" size="small" on="coral" width={100} />
  </Plain>
)

/** The buttons for a skill or pet. The visible ones stand side by side. */
export const PieceButtons = (): Element => (
  <Node
    name="buttons"
    width={580}
    height={84}
    components={[{ type: "Layout", kind: "horizontal", justify: "center", spacingX: 24 }]}
  >
    <Button name="btnGo" text="Summon" look="gold" width={260} />
    <Button name="btnRemove" text="Remove" look="quiet" width={260} />
    <Button name="btnWear" text="Take along" look="sky" width={260} />
    <Button name="btnUpgrade" text="Raise" width={260} />
    <Button name="btnCompose" text="Combine" look="violet" width={260} />
  </Node>
)
