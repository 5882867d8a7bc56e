import { Button, Column, HelpButton, Label } from "../../../../ui/kit"
import { TowerBoard } from "./TowerBoard"

const free = (
  <Column name="held" width={150} height={96} gap={4}>
    <Label name="txtTime" size="small" bold color="warm" />
    <Button name="btnFree" text="Let go" look="quiet" small width={150} />
  </Column>
)

export default (
  <TowerBoard title="Your tower" tool={free}>
    <HelpButton size={64} left={16} bottom={34} />
    <Button name="btnSearch" text="Go hunting" icon="crossed-swords" width={320} bottom={28} />
  </TowerBoard>
)
