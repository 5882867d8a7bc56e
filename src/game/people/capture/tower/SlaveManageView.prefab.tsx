/*
 * Lays out the screen of the player's own captives on the shared `TowerBoard`. It adds a countdown
 * and a button for letting go to each captive's row, and a search button below.
 */
import { Button, Column, HelpButton, Icon, Label, Row } from "../../../../ui/kit"
import { TowerBoard } from "./TowerBoard"

/**
 * Goes into each row as its `tool`, so the row class finds these nodes under `held/`.
 */
const free = (
  <Column name="held" width={150} height={96} gap={4}>
    <Row name="wait" live height={28} gap={8}>
      <Icon glyph="hourglass" size={22} color="coral" />
      <Label name="txtTime" size="small" bold color="warm" hug />
    </Row>
    <Button name="btnFree" text="Let go" look="quiet" small width={150} />
  </Column>
)

export default (
  <TowerBoard title="Your tower" tool={free}>
    <HelpButton left={20} top={20} />
    <Button name="btnSearch" text="Go hunting" icon="crossed-swords" width={320} bottom={28} />
  </TowerBoard>
)
