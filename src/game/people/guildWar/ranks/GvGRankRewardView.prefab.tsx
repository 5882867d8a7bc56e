/*
 * Adds the content of the `battle` tab to a war board: one sheet for a victory and one for a
 * defeat, each with six reward slots. The view turns the `battle` node on only for that tab.
 */
import { Column, type Element, Label, Node, RewardRow, Sheet } from "../../../../ui/kit"
import { WarBoard } from "./WarBoard"

const Share = ({ name, text }: { name: string; text: string }): Element => (
  <Sheet name={name} width={620} pad={[16, 16, 24, 16]} gap={16}>
    <Label text={text} size="name" width={560} />
    <RewardRow count={6} size={84} gap={8} />
  </Sheet>
)

export default (
  <WarBoard tabs={{ guild: "Guilds", role: "Heroes", battle: "Battles" }}>
    <Node name="battle" width={652} height={880} top={110}>
      <Column width={652} gap={40} top={264}>
        <Share name="won" text="For a victory" />
        <Share name="lost" text="For a defeat" />
      </Column>
    </Node>
  </WarBoard>
)
