import { Button, Label, Popup, Sprite } from "../../../ui/kit"

export default (
  <Popup title="Double speed" gap={24}>
    <Sprite size={150} picture="kit/token-150/orange/sprint" />
    <Label text="Fights run twice as fast for a while." lines={2} width={460} />
    <Button name="btnAD" icon="play-button" label="txtCount" look="sky" width={320} />
  </Popup>
)
