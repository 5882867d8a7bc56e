import { type Element, Node, Slip } from "../../../ui/kit"
import { OfferWindow } from "./parts"

const Mark = ({ name, text }: { name: string; text: string }): Element => (
  <Node name={name} width={120} height={36} left={48} top={28}>
    <Slip text={text} width={120} />
  </Node>
)

export default <OfferWindow marks={[<Mark name="hot" text="Hot" />, <Mark name="new" text="New" />]} />
