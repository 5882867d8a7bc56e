import { Bar, CloseButton, Label, Node, Page, Sheet, Sprite } from "../../../../ui/kit"

/** The lands of a realm: four round the holy one. */
const places: [id: number, land: string, x: number, y: number, size: number][] = [
  [1, "meadow", -170, 290, 200],
  [2, "autumn", 180, 240, 200],
  [3, "desert", -190, -230, 200],
  [4, "snow", 170, -290, 200],
  [5, "sakura", 0, 10, 250],
]

export default (
  <Page background="scenery/beach/page">
    <Sprite name="imgSea" width={720} height={1280} picture="kit/plain-8/sky" left={0} right={0} top={0} bottom={0} />
    <Node name="top" width={720} height={150} top={20}>
      <Sheet name="score" width={280} height={64} left={16} top={0} radius={28} pad={0}>
        <Sprite size={36} left={16} picture="kit/glyph-36/gold/laurel-crown" />
        <Label name="txtNum" bold align="left" left={62} right={10} />
      </Sheet>
      <Sheet name="time" width={240} height={64} left={312} top={0} pad={0} radius={24}>
        <Label name="txtTime" bold width={210} top={4} />
        <Bar name="pbTime" width={200} height={14} look="gold" top={38} />
      </Sheet>
      <CloseButton right={16} top={0} />
    </Node>
    <Node name="content" width={720} height={900}>
      {places.map(([id, land, x, y, size]) => (
        <Node name={`node${id}`} width={size + 40} height={size + 60} x={x} y={y} press={5}>
          <Sprite size={size + 20} y={20} picture={`kit/knob-${size + 20}/paper`} />
          <Sprite size={size} y={20} fill="disc" picture={`ui/atlas/cross_warmap/${land}`} />
          <Sheet name="sign" width={190} height={72} bottom={0} radius={22} pad={0}>
            <Label name="txtName" bold width={176} top={4} />
            <Label name="txtLevel" size="small" color="soft" width={176} top={34} />
          </Sheet>
          {id === 5 && <Sprite name="imgLock" size={64} y={30} picture="kit/token-64/quiet/padlock" active={false} />}
        </Node>
      ))}
    </Node>
  </Page>
)
