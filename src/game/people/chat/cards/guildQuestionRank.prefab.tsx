/*
 * Lays out the result of the guild's quiz: a podium of three players above a strip with the
 * guild's own rank and score.
 */
import { Head, Icon, Label, Node, Sprite } from "../../../../ui/kit"
import { Paper } from "./papers"

/**
 * Listed from left to right, so the winner stands in the middle: the offsets are -186, 0 and 186.
 * Nodes are named by place, not by index, so `playerInfo2` is the left one.
 */
const places = [
  { place: 2, color: "B9C4D6" },
  { place: 1, color: "gold" },
  { place: 3, color: "D99A66" },
]

/**
 * Both captions of the strip have a child `num`, which therefore needs its full path, such as
 * `rank/num`.
 */
export default (
  <Paper card="guildQuestionRank">
    <Label text="The guild's quiz is over" size="name" width={540} top={14} />
    {places.map(({ place, color }, i) => (
      <Node name={`playerInfo${place}`} width={180} height={136} x={(i - 1) * 186} top={place === 1 ? 44 : 58}>
        <Head size={72} top={8} />
        <Icon glyph="laurel-crown" size={32} color={color} x={30} top={4} />
        <Label name="name" bold size="small" width={170} top={84} />
        <Label name="score" size="small" color="soft" width={170} top={108} />
      </Node>
    ))}
    <Sprite width={560} height={48} bottom={18} picture="kit/plain-18/inset" />
    <Label
      name="rank"
      text="Guild rank"
      size="small"
      color="soft"
      align="left"
      width={150}
      height={48}
      left={40}
      bottom={18}
    >
      <Label name="num" bold color="warm" align="left" width={80} left={154} />
    </Label>
    <Label name="score" size="small" color="soft" align="left" width={150} height={48} left={290} bottom={18}>
      <Label name="num" bold color="warm" align="left" width={110} left={154} />
    </Label>
  </Paper>
)
