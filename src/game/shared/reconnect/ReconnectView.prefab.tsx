import { Label, Page, Plain, Sheet, Sprite, STILL } from "../../../ui/kit"

const whole = { left: 0, right: 0, top: 0, bottom: 0 }

export default (
  <Page background="" components={[{ type: "BlockInput" }]}>
    <Plain name={STILL} {...whole} width={720} height={1280} look="ink" radius={8} opacity={0.4} />
    <Sheet width={340} height={190} look="paper" radius={40} />
    <Sprite name="wheel" size={84} y={26} picture="kit/glyph-84/coral/cog" />
    <Label text="One moment…" size="name" width={300} y={-48} />
  </Page>
)
