import { Button, GoodsSlot, Label, Node, Row, Sprite, Window } from "../../../../ui/kit"

const Seed = ({ name }: { name: string }) => (
  <Node name={name} width={176} height={196} press>
    <Sprite width={176} height={196} picture="kit/sheet-24/white" />
    <Sprite name="chosen" width={184} height={204} picture="kit/ring-28/coral" active={false} />
    <GoodsSlot name="item" size={104} top={18} still />
    <Label name="txtName" size="small" bold lines={2} width={160} bottom={14} height={48} />
  </Node>
)

export default (
  <Window title="What shall grow here?" width={620} gap={24}>
    <Row width={584} height={196} gap={16}>
      <Node name="found" width={176} height={196}>
        <Seed name="btnSeedGet" />
        <Button name="btnSeedAd" look="sky" width={176} height={196} label="txtFilm">
          <Label name="txtCount" size="small" on="blue" width={150} y={-34} />
          <Sprite name="imgFilm" size={44} y={48} picture="kit/token-44/blue/play-button" active={false} />
        </Button>
      </Node>
      <Seed name="btnSeedBuy" />
      <Seed name="btnSeedRare" />
    </Row>
    <Button name="btnUse" text="Plant" icon="plant-seed" width={280} />
  </Window>
)
