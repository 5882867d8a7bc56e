import { type Element, Sprite } from "../../../../ui/kit"

/** The pictures of a place for relics of one type. `showRelicSlot` fills them. `y`: the middle of the frame. */
export function relicPictures(size: number, y = 0): Element[] {
  const part = (share: number) => 2 * Math.round((size * share) / 2)
  const mark = part(0.35)
  const corner = { size: mark, x: part(0.34), y: y - part(0.3), active: false }
  return [
    <Sprite name="imgFrame" size={size} y={y} />,
    <Sprite name="imgPlace" size={part(0.47)} y={y + part(0.03)} opacity={0.4} />,
    <Sprite name="imgIcon" size={part(0.54)} y={y} />,
    <Sprite name="imgType" size={Math.max(20, part(0.18))} x={-part(0.31)} y={y + part(0.33)} opacity={0.6} />,
    <Sprite name="imgEmpty" {...corner} picture={`kit/token-${mark}/go/plus`} />,
    <Sprite name="imgLock" {...corner} picture={`kit/token-${mark}/disabled/padlock`} />,
  ]
}
