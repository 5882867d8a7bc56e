import { Button, Node, Sprite } from "../../../../ui/kit"

export const path = "ui/module/crosswar/scene/SelectInfo"

/** The marker of the selected target, with the button that starts the fight. */
export default (
  <Node width={240} height={340}>
    <Sprite name="ring" size={150} picture="kit/hoop-150/coral" />
    <Node name="buttons" width={200} height={80}>
      <Button name="btnBattle" text="Fight" look="danger" width={190} />
    </Node>
  </Node>
)
