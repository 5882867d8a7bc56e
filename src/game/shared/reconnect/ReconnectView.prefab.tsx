/*
 * Puts a small sheet with a wheel over a darkened page that blocks input. `ReconnectView` finds
 * the wheel by its name and turns it.
 */
import { Icon, Label, Page, Plain, Sheet, STILL } from "../../../ui/kit"

export default (
  <Page background="" components={[{ type: "BlockInput" }]}>
    <Plain name={STILL} inset={0} width={720} height={1280} look="ink" radius={8} opacity={0.4} />
    <Sheet width={340} height={190} look="paper" radius={40} />
    <Icon name="wheel" glyph="cog" size={84} color="coral" y={26} />
    <Label text="One moment…" size="name" width={300} y={-48} />
  </Page>
)
