/*
 * Lays out the effect that `showBoxEffect` fills: rays and a skeleton behind a panel, with the
 * description above and the old number, an arrow and the new number below. The names of the
 * skeleton and the labels are looked up there.
 */
import { Icon, Label, Node, Sheet, Skeleton, Sprite } from "../../../ui/kit"

/**
 * `showBoxEffect` asks for the effect with this same string, so both must change together.
 */
export const path = "prefab/ui-effect/Qx_tx_zhuangyuan_zimu_zizhi_2"

/** The effect for an upgraded treasure box: a name, the old value and the new value. */
export default (
  <Node width={620} height={150} components={[{ type: "Clip", clip: "pop", playOnLoad: true }]}>
    <Sprite width={620} height={420} picture="kit/rays-420/gold" opacity={0.5} />
    <Skeleton name="Qx_tx_zhuangyuan_zimu" skeleton="effect/screen/Qx_tx_zhuangyuan_zimu" loop={false} />
    <Node name="flyLabel" width={560} height={132}>
      <Sheet width={560} height={132} look="violet" radius={36} />
      <Label name="flyLabelDesc" size="name" on="violet" width={520} y={36} />
      <Label name="flyOriNum" size="title" on="violet" width={200} align="right" x={-136} y={-16} />
      <Icon glyph="right" size={36} y={-16} />
      <Label name="flyNowNum" fontSize={46} on="gold" width={200} align="left" x={140} y={-14} />
    </Node>
  </Node>
)
