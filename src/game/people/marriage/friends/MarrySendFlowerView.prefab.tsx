import { Label, QuantityWindow } from "../../../../ui/kit"

export default (
  <QuantityWindow title="Give roses" action={{ name: "btnSend", text: "Give", look: "coral" }}>
    <Label name="txtFavor" color="good" bold width={500} />
  </QuantityWindow>
)
