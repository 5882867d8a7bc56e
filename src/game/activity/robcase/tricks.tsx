import { type Element, Label, Sheet, Sprite } from "../../../ui/kit"

/** A trick that helps in the thieves' den, as `TrickRow` fills it. */
export function TrickSheet(): Element {
  return (
    <Sheet name="trick" width={560} height={124} press={3}>
      <Sprite name="frame" size={92} left={16} top={12} picture="kit/slot-92/q4">
        <Sprite name="icon" size={68} y={3} />
      </Sprite>
      <Label name="txtName" size="name" align="left" left={128} width={410} top={14} />
      <Label name="txtDesc" color="soft" align="left" lines={2} left={128} width={410} top={50} />
    </Sheet>
  )
}
