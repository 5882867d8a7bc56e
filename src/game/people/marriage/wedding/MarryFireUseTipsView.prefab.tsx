import { Button, QuantityWindow } from "../../../../ui/kit"

export default (
  <QuantityWindow title="Rockets" action={{ name: "btnUse", text: "Light them", look: "coral" }}>
    <Button name="btnBuy" text="Buy and light" look="gold" width={260} active={false} />
  </QuantityWindow>
)
