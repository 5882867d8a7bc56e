/*
 * Lays out the seed window with three places for seeds and a button to plant. The first place,
 * `found`, holds both a seed and an ad button of the same size, and SeedSelectView shows at most
 * one of them. That view finds the nodes by path, so their names and nesting must match.
 */
import { Button, Label, Node, Row, Sprite, Window } from "../../../../ui/kit"
import { Choice } from "./Choice"

const Seed = ({ name }: { name: string }) => <Choice name={name} width={176} height={196} />

export default (
  <Window title="What shall grow here?" width={620} gap={24}>
    <Row width={584} height={196} gap={16}>
      <Node name="found" width={176} height={196}>
        <Seed name="btnSeedGet" />
        <Button name="btnSeedAd" look="sky" width={176} height={196} label="txtAd">
          <Label name="txtCount" size="small" on="blue" width={150} y={-34} />
          <Sprite name="imgAd" size={44} y={48} picture="kit/token-44/blue/play-button" active={false} />
        </Button>
      </Node>
      <Seed name="btnSeedBuy" />
      <Seed name="btnSeedRare" />
    </Row>
    <Button name="btnUse" text="Plant" icon="plant-seed" width={280} />
  </Window>
)
