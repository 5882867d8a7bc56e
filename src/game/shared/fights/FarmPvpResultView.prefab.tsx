import { Button, Row } from "../../../ui/kit"
import { DuelOutcome } from "./DuelOutcome"

export default (
  <DuelOutcome height={450}>
    <Row name="buttons" live width={560} height={76}>
      <Button name="btnReplay" text="Again" icon="play-button" look="sky" width={220} />
      <Button name="btnShare" text="Share" icon="share" width={220} />
    </Row>
  </DuelOutcome>
)
