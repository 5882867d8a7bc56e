/*
 * Lays out the offer of double speed. The label inside the button sits below it and shows the ads
 * left.
 */
import { Button, Label, Popup, Sprite } from "../../../ui/kit"

export default (
  <Popup title="Double speed" gap={24} pad={[16, 16, 64, 16]}>
    <Sprite size={150} picture="kit/token-150/orange/sprint" />
    <Label text="Fights run twice as fast for a while." lines={2} width={460} />
    <Button name="btnAD" text="Watch" icon="play-button" look="sky" width={260}>
      <Label name="txtCount" color="soft" width={200} bottom={-40} />
    </Button>
  </Popup>
)
