/*
 * Builds the popup's panel around a list whose row pairs a name with a tick. A row of 52 and a gap
 * of 4 make a pitch of 56.
 */
import { Label, List, Node, Sprite } from "../../../ui/kit"

const row = (
  <Node name="extra" width={440} height={52} press>
    <Sprite width={440} height={50} picture="kit/plain-16/inset" />
    <Label name="txtName" bold width={340} />
    <Sprite name="imgChosen" size={32} right={12} picture="kit/token-32/go/tick" />
  </Node>
)

export default (
  <Node width={720} height={1280}>
    <Sprite name="panel" width={480} height={420} picture="kit/sheet-28/white" solid>
      <List name="scroll" width={464} height={404} row={row} gap={4} pad={12} />
    </Sprite>
  </Node>
)
