import { Label, Page, Sprite } from "../../../ui/kit"

const whole = { left: 0, right: 0, top: 0, bottom: 0 }

export default (
  <Page background="" components={[{ type: "BlockInput" }]}>
    <Sprite name="imgMask" {...whole} width={720} height={1280} picture="kit/plain-8/ink" opacity={0.4} />
    <Sprite width={340} height={190} picture="kit/sheet-40/paper" />
    <Sprite name="wheel" width={84} height={84} y={26} picture="kit/glyph-84/coral/cog" />
    <Label text="One moment…" size="name" width={300} y={-48} />
  </Page>
)
