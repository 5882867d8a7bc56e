import { Label, Node, Sheet, Sprite } from "../../../ui/kit"

/** A bubble below and to the right of the tapped node. If the body has to move, its tail stays in place. */
export default (
  <Node width={720} height={1280}>
    <Node name="tips" width={0} height={0}>
      <Sprite size={30} x={-90} y={-146} angle={45} picture="kit/tilted-4/ink" />
      <Sheet name="body" look="ink" width={330} height={112} y={-200} pad={0} solid>
        <Label name="txtDesc" size="small" color="white" lines={4} lineHeight={24} width={300} height={96} />
      </Sheet>
    </Node>
  </Node>
)
